#include "minigames/merge/LevelUpUI.h"

#include "game/save/GameUtils.h"
#include "minigames/kit/EditionLook.h"

REGISTER(LevelUpUI)

void LevelUpUI::Show(const MergeEdition& edition, int level) {
    ApplyLook(Object(), edition);
    const std::string piece = "Main_" + std::to_string(level);
    iconEntity->SetSprite(edition.Rules().pieces + "[" + piece + "]");
    textName->SetText(GameUtils::GetTranslateText("name_" + piece + edition.Rules().suffix));
    textDes->SetText(GameUtils::GetTranslateText("des_story_" + piece + edition.Rules().suffix));
    Open();
}

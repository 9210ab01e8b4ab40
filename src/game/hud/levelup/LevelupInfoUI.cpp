#include "game/hud/levelup/LevelupInfoUI.h"

#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/rewards/RewardElement.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(LevelupInfoUI)

void LevelupInfoUI::Show() {
    const int level = DataWrapperInfo::Level();
    Open();
    const bool isHighest = level >= ConfigWrapperLevel::GetMaxLevel();
    RewardElement::Fill(*rewardElements, elementTemplate, ConfigWrapperLevel::GetLevelData(level + 1)->rewards);
    textNext->SetKey(isHighest ? "level_highest_gave" : "level_next_gives");
    textLevel->SetText(std::to_string(level));
    if (isHighest) sliderExp->Show(1.0f, GameUtils::GetTranslateText("level_highest"));
    else sliderExp->Show(DataWrapperInfo::Exp(), ConfigWrapperLevel::GetLevelData(level)->expNeed);
}

#include "game/hud/levelup/LevelupInfoUI.h"

#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/rewards/RewardElement.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(LevelupInfoUI)

void LevelupInfoUI::Show() {
    const int level = DataWrapperInfo::Level();
    Open();
    RewardElement::Fill(*rewardElements, elementTemplate, ConfigWrapperLevel::GetLevelData(level + 1)->rewards);
    textLevel->SetText(std::to_string(level));
    sliderExp->Show(DataWrapperInfo::Exp(), ConfigWrapperLevel::GetLevelData(level)->expNeed);
}

#include "game/crafting/salvage/SalvageUI.h"

#include "game/core/Constants.h"
#include "game/crafting/salvage/Salvage.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/rewards/PopupGift.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/RunningTutorial.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(SalvageUI)

void SalvageUI::Init(std::string buildingId) {
    forceClose = false;
    OpenOn(std::move(buildingId));
}

void SalvageUI::EarnReward(std::vector<CountObject> rewards) { PopupGift::Init({std::move(rewards), Salvage::source}); }

void SalvageUI::EarnRewardOutside(std::vector<CountObject> rewards) {
    MapManager::Instance()->GetBuildingById(Constants::ID::SALVAGE_ID)->OpenFunctionPanel();
    EarnReward(std::move(rewards));
    forceClose = true;
}

void SalvageUI::Close() {
    if (forceClose) Object().SetActive(false);
    else CraftingPopup::Close();
}

std::vector<CountObject> SalvageUI::Missing() const {
    const bool isFree = RunningTutorial::Name() == Constants::SpecialID::TUTORIAL_SALVAGE ||
                        DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, currentToolDrag)->count < 1;
    return isFree ? std::vector<CountObject>() : CraftingPopup::Missing();
}

// Opens the shop for missing energy or gems; offers only the other missing items for sale.
void SalvageUI::ConfirmCrafting() {
    if (!EnsureFreeSlot()) return;
    std::vector<CountObject> missing = Missing();
    if (missing.empty()) return CraftNewTool();
    const auto takeOut = [&](std::string_view id) {
        return std::erase_if(missing, [&](const CountObject& item) { return item.id == id; });
    };
    if (takeOut(Constants::ID::ENERGY_ID)) OpenEnergyTab();
    if (takeOut(Constants::ID::GEM_ID)) ShopPanel::StaticShow();
    if (!missing.empty()) OfferToBuy(std::move(missing));
}

#include "game/objects/OfferMissingItem.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/save/GameUtils.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/missing/ResourceShowInfo.h"
#include "game/shell/popups/Notify.h"
#include "game/story/EnergyTutorial.h"

void OfferMissingItem(const std::string& itemId, int missing, std::function<void()> retry) {
    const auto say = [](std::string_view key) { Notify::Instance()->Show(GameUtils::GetTranslateText(key)); };
    if (itemId == Constants::ID::ENERGY_ID) {
        if (EnergyTutorial::IsDue()) {
            say("Not enough energy");
            EnergyTutorial::Begin();
        }
        OpenEnergyOffers();
    } else if (itemId == Constants::ID::GEM_ID) {
        OpenGemOffers();
        say("Not enough item");
    } else if (itemId.size() < 2 || itemId[1] != '_') {
        say("Not enough item");
    } else if (!ConfigWrapperItem::IsItemCanBuy(itemId)) {
        ResourceShowInfo::Instance()->Show(itemId);
    } else if (!ResourceMissingSingle::Instance()->IsOpen()) {
        ResourceMissingSingle::Instance()->Show(itemId, missing, [retry = std::move(retry)] { Routines::DelayInvoke(retry); });
    }
}

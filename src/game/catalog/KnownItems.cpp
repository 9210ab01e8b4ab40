#include "game/catalog/KnownItems.h"

#include "game/catalog/events/CardCollectionConfig.h"
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/core/Constants.h"

using namespace Constants::ID;

namespace {
bool IsCardPack(std::string_view id) {
    for (int pack = 1; pack <= CardCollectionConfig::packCount; ++pack)
        if (id == CardCollectionConfig::PackItem(pack)) return true;
    return false;
}

// Only a garden's ground can be given. The objects on it must be bought, because the garden's rewards depend on the points spent.
bool IsGroundOfAGarden(std::string_view id) {
    return std::ranges::any_of(ConfigWrapperEventGarden::GetAllEvent(),
                               [&](const auto& garden) { return id == "g_0_" + std::to_string(garden->id); });
}
}

bool KnownItems::CanBeHeld(std::string_view id) {
    if (id == SALVAGE_BOX_ID) return false;             // it is opened when the player collects it from the workshop
    constexpr std::string_view throwOfADie = "ss_994";  // the winter board takes it from the inventory
    for (const std::string_view currency : {ENERGY_ID, GEM_ID, COIN_ID, TICKET_ADS_ID, throwOfADie})
        if (id == currency) return true;
    return ConfigWrapperItem::GetMaterialData(id) || ConfigWrapperItem::GetSpecialItemData(id) || ConfigWrapperItem::GetCraftableItem(id) ||
           ConfigWrapperItem::GetPickBoxData(id) || ConfigWrapperDecoration::GetDecorationData(id) ||
           ConfigWrapperAnimal::GetAnimalData(id) || ConfigWrapperEnergyPack::GetEnergyPackById(id) || IsCardPack(id);
}

bool KnownItems::CanBeGiven(std::string_view id) { return CanBeHeld(id) || id == EXP_ID || id == GARDEN_POINT_ID || IsGroundOfAGarden(id); }

std::vector<CountObject> KnownItems::Filter(std::vector<CountObject> gifts, std::string_view source) {
    std::erase_if(gifts, [&](const CountObject& gift) {
        const bool isKnown = CanBeGiven(gift.id);
        if (!isKnown) LogError("[KnownItems] " + std::string(source) + " contains the unknown item \"" + gift.id + "\"");
        return !isKnown;
    });
    return gifts;
}

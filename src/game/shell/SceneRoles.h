// Interfaces through which features use the island and its UI without including them. A component implements one by deriving
// from it. The functions below find that component in the loaded scenes and do nothing when there is none.
#pragma once

#include "runtime/scene/Scene.h"

// Shows where an item comes from.
class SourceFinder {
public:
    virtual ~SourceFinder() = default;
    virtual void FindSource(std::string_view id) = 0;
};
inline void FindSource(std::string_view id) {
    if (const auto finder = Scenes::FindFirst<SourceFinder>()) finder->FindSource(id);
}

// Opens offers for a player who has too few gems or too little energy.
class GemAndEnergyOffers {
public:
    virtual ~GemAndEnergyOffers() = default;
    virtual void OnClickAddGem() = 0;
    virtual void OfferFlashGems() = 0;    // skips the running sales
    virtual void OnClickAddEnergy() = 0;  // the "+" button beside the energy counter
    virtual void OnLackEnergy() = 0;
};
inline void OpenGemOffers() {
    if (const auto offers = Scenes::FindFirst<GemAndEnergyOffers>()) offers->OnClickAddGem();
}
inline void OpenFlashGemOffer() {
    if (const auto offers = Scenes::FindFirst<GemAndEnergyOffers>()) offers->OfferFlashGems();
}
inline void OpenEnergyOffers() {
    if (const auto offers = Scenes::FindFirst<GemAndEnergyOffers>()) offers->OnLackEnergy();
}

// A part of the main UI, such as the HUD or the quest list, that is hidden while an object with a HudHider is shown.
class MainUIPart {
public:
    virtual ~MainUIPart() = default;
    virtual void Hide() = 0;
    virtual void Show() = 0;
};
void HideMainUI();
void ShowMainUI();  // does nothing while a HudHider is active

// Shows the player's inventory.
class StorageView {
public:
    virtual ~StorageView() = default;
    virtual void ShowInventory() = 0;
};
inline void ShowInventory() {
    if (const auto view = Scenes::FindFirst<StorageView>()) view->ShowInventory();
}

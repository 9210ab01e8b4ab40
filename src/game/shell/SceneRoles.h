// What the island and its interface do for features that know neither. A component takes a role by deriving from it;
// where none has, nothing happens.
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

// Leads a player who is short of gems to the offers.
class GemOffers {
public:
    virtual ~GemOffers() = default;
    virtual void OnClickAddGem() = 0;
    virtual void OfferFlashGems() = 0;  // passes over the running sales
};
inline void OpenFlashGemOffer() {
    if (const auto offers = Scenes::FindFirst<GemOffers>()) offers->OfferFlashGems();
}
inline void OpenGemOffers() {
    if (const auto offers = Scenes::FindFirst<GemOffers>()) offers->OnClickAddGem();
}

// Leads a player who is short of energy to the offers.
class EnergyOffers {
public:
    virtual ~EnergyOffers() = default;
    virtual void OnLackEnergy() = 0;
    virtual void OnClickAddEnergy() = 0;  // the "+" beside the counter
};
inline void OpenEnergyOffers() {
    if (const auto offers = Scenes::FindFirst<EnergyOffers>()) offers->OnLackEnergy();
}

// The HUD and the list of quests, which make room for whatever has a HudHider.
class MainUIPart {
public:
    virtual ~MainUIPart() = default;
    virtual void Hide() = 0;
    virtual void Show() = 0;
};
void HideMainUI();
void ShowMainUI();  // not while a HudHider is shown

// Shows what the player keeps in store.
class StorageView {
public:
    virtual ~StorageView() = default;
    virtual void ShowInventory() = 0;
};
inline void ShowInventory() {
    if (const auto view = Scenes::FindFirst<StorageView>()) view->ShowInventory();
}

// HUD icon of the timed sales. Shows how many are running, and when the first of them ends.
#pragma once

#include "game/offers/OfferIcon.h"

class SaleCollectionController : public OfferIcon {
public:
    void OnClick();
    void HandleMessage(const Message&) override { Refresh(); }

private:
    void Begin() override;
    void Refresh() override;

    Handle<SceneObject> normalIcon, eventIcon;
    DESCRIBE(SaleCollectionController, OfferIcon, normalIcon, eventIcon, OnClick)
};

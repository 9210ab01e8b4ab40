// What all cards of the build menu share: a picture and a name, a lock until the player's level opens them, and the way
// in which they pop in. A card has the name of what it offers. Its lock lies above it and takes the taps.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MenuCard : public Component {
public:
    const std::string& Id() const { return id; }
    // Its tab is shown: it tells how things stand now, or hides when there is nothing left to offer.
    void Init();
    virtual void OnClick() = 0;

    static void PopIn(SceneObject& card);

protected:
    void Offer(std::string_view offeredId, std::string_view iconId);
    virtual bool IsOnOffer() const { return true; }
    virtual void Refresh() = 0;
    virtual bool HasPictures() const { return bool(icon->GetSprite()); }

    // False when it is locked.
    bool ShowLock(int unlockLevel, bool isLocked);
    bool ShowLock(int unlockLevel);
    void ShowCount(int owned, int most);

    // Who has too few is led from the menu to the offers; `demand` tells the shop's books why.
    static bool CanPayGems(int price, std::string_view demand);
    static void Pay(const CountObject& price, std::string_view source);

    std::string id;
    Handle<Image> icon;
    Handle<Text> textName, textQuantity, textPrice, required;
    Handle<SceneObject> lockPanel, bgUnlock, noti;
    DESCRIBE(MenuCard, Component, id, icon, textName, textQuantity, textPrice, required, lockPanel, bgUnlock, noti, OnClick)

private:
    Routine Appear();
};

// Base of all cards of the build menu: an icon and a name, a lock until the player has reached the required level, and
// the opening animation. The object is named after what the card offers. The lock covers the card and takes its taps.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MenuCard : public Component {
public:
    const std::string& Id() const { return id; }
    // Called when the tab is opened: updates the card, or hides it if there is nothing left to offer.
    void Init();
    virtual void OnClick() = 0;

    static void PopIn(SceneObject& card);

protected:
    void Offer(std::string_view offeredId, std::string_view iconId);
    virtual bool IsOnOffer() const { return true; }
    virtual void Refresh() = 0;
    virtual bool HasPictures() const { return bool(icon->GetSprite()); }

    // Returns false if the card is locked.
    bool ShowLock(int unlockLevel, bool isLocked);
    bool ShowLock(int unlockLevel);
    void ShowCount(int owned, int most);

    // If the player has too few gems, closes the menu and opens the gem offers. `demand` is logged as the reason.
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

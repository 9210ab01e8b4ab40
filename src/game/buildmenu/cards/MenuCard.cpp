#include "game/buildmenu/cards/MenuCard.h"

#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(MenuCard)

void MenuCard::Offer(std::string_view offeredId, std::string_view iconId) {
    Object().name = id = std::string(offeredId);
    icon->SetSprite(Sprite());
    SpriteController::ShowIcon(icon, iconId);
}

void MenuCard::Init() {
    Object().SetActive(IsOnOffer());
    if (!IsActive()) return;
    textName->SetKey("name_" + id);
    Refresh();
    StartRoutine(Appear());
}

// Waits for the icons, but not forever, as one may not exist.
Routine MenuCard::Appear() {
    constexpr int longestWait = 15;  // frames
    Tween::StopAll(&Object());
    Object().SetLocalScale(0);
    for (int frame = 0; frame < longestWait && !HasPictures(); ++frame) co_await NextFrame();
    PopIn(Object());
}

void MenuCard::PopIn(SceneObject& card) {
    Tween::StopAll(&card);
    card.SetLocalScale(0);
    ScaleTo(card, 1, 0.25f).Ease(EaseKind::OutBack);
}

bool MenuCard::ShowLock(int unlockLevel, bool isLocked) {
    required->SetKey("Level_", {std::to_string(unlockLevel)});
    lockPanel->SetActive(isLocked);
    bgUnlock->SetActive(!isLocked);
    icon->SetGrey(isLocked);
    return !isLocked;
}

bool MenuCard::ShowLock(int unlockLevel) { return ShowLock(unlockLevel, DataWrapperInfo::Level() < unlockLevel); }

void MenuCard::ShowCount(int owned, int most) { textQuantity->SetText(std::to_string(owned) + "/" + std::to_string(most)); }

bool MenuCard::CanPayGems(int price, std::string_view demand) {
    if (DataWrapperItem::Gem() >= price) return true;
    CloseBuildMenu();
    if (!demand.empty()) PlayerPrefController::DemandIAP = demand;
    OpenGemOffers();
    return false;
}

void MenuCard::Pay(const CountObject& price, std::string_view source) {
    DataWrapperItem::RemoveItem(price.id, price.count);
    GameUtils::LogCurrencySpend(price.id, source, price.count);
}

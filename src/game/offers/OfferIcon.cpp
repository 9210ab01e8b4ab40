/*
 * Runs the check on a persistent holder instead of the icon's own object, so that it continues
 * after OnCreated has hidden the icon.
 */
#include "game/offers/OfferIcon.h"

#include "game/core/MessageManager.h"

REGISTER(OfferIcon)

void OfferIcon::OnCreated() {
    Routines::PersistentHolder().StartRoutine(KeepWatch(this));
    Object().SetActive(false);
}

Routine OfferIcon::KeepWatch(Handle<OfferIcon> icon) {
    co_await NextFrame();
    if (icon) icon->Begin();
    // The handle becomes empty when the icon is destroyed, which ends the routine.
    while (icon) {
        icon->Refresh();
        co_await RealSeconds(1);
    }
}

void OfferIcon::Listen(std::initializer_list<QenMessageType> types) {
    for (const QenMessageType type : types) MessageManager::AddSubscriber(type, this);
}

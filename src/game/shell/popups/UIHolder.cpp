/*
 * Hides and locks the UI while at least one object is subscribed, and watches that the player is
 * not left with an empty screen. Subscribing starts a countdown that OnFrame runs down; when it
 * ends with subscribers left and no visible graphic, RestoreUI drops them all and shows the UI.
 * OnCreated also creates the preloaded popups, which are placed below this object.
 */
#include "game/shell/popups/UIHolder.h"

#include "game/shell/popups/Popup.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Graphic.h"

REGISTER(UIHolder)

namespace {
constexpr float checkSeconds = 5;
// So many seconds are more than 11 days, which in practice switches the check off without a
// separate flag.
constexpr float off = 999999;
constexpr float fadeSeconds = 0.1f;

void Fade(CanvasGroup& group, float alpha) {
    Tween::StopAll(&group);
    group.FadeTo(alpha, fadeSeconds).Ease(EaseKind::Linear);
}
}

void UIHolder::OnCreated() {
    Register(this);
    checkTime = off;
    canvasGroup->SetAlpha(1);
    blockTouch->SetActive(false);
    // Without a parent, these layers are not affected when the canvas group fades out and stops
    // taking touches.
    for (const Handle<SceneObject>& canvas : {itemPropCanvasOverlay, itemPropCanvasMain, blockTouch}) canvas->SetParent(nullptr);
    for (const Template& original : preloadPopups) {
        const Handle<Popup> popup = original.Original().Get<Popup>();
        if (!popup) throw ContentError(original.Key() + " is not a popup");
        // Called on the template's own component, this creates the shared instance through
        // Instance(). That needs the UIHolder, so Register has to come first.
        popup->SelfInstantiate();
    }
}

void UIHolder::SubscribeUIInactiveFactor(const SceneObject& factor) {
    // Only the first subscriber starts the fade; later ones find the UI hidden or fading already.
    if (inactiveSubscribers.empty()) Fade(*canvasGroup, 0);
    inactiveSubscribers[&factor] = factor.name;
    canvasGroup->SetInteractable(false);
    canvasGroup->SetBlocksTouches(false);
    checkTime = checkSeconds;
}

void UIHolder::UnsubscribeUIInactiveFactor(const SceneObject& factor) {
    // An object that was not subscribed, or was dropped by RestoreUI, must not start another fade
    // when it unsubscribes.
    const bool wasHidden = inactiveSubscribers.erase(&factor) > 0;
    if (!inactiveSubscribers.empty()) checkTime = checkSeconds;
    else if (wasHidden) ShowInterface();
}

void UIHolder::ShowInterface() {
    canvasGroup->SetInteractable(true);
    canvasGroup->SetBlocksTouches(true);
    Fade(*canvasGroup, 1);
    checkTime = off;
}

void UIHolder::OnFrame() {
    checkTime -= Clock::FrameSeconds();
    if (checkTime > 0) return;
    checkTime = checkSeconds;
    // While a subscriber still has something on screen, nothing is restored and the next check
    // follows 5 seconds later.
    if (!IsUIActive() && !IsAnyUIRendered()) RestoreUI();
}

bool UIHolder::IsAnyUIRendered() {
    const auto graphics = Scenes::FindAll<Graphic>();
    return std::any_of(graphics.begin(), graphics.end(), [](const auto& graphic) { return graphic->IsVisible(); });
}

void UIHolder::RestoreUI() {
    for (const auto& [factor, name] : inactiveSubscribers)
        LogError("[UIHolder] " + name + " is subscribed for too long and nothing is rendered on screen");
    // Cleared before the event, so that listeners already find IsUIActive true.
    inactiveSubscribers.clear();
    ShowInterface();
    onUnlocked->Invoke();
}

int UIHolder::GetPopupActive() const { return int(Object().GetAllInChildren<Popup>().size()); }

bool UIHolder::HasOpenPopup() const {
    return std::ranges::any_of(Object().GetAllInChildren<Popup>(), [](const auto& popup) { return popup->IsOpen(); });
}

void UIHolder::CloseAllPopups() {
    // AutoClose is virtual, so a popup can opt out, as Notify does with an empty override.
    for (const Handle<Popup>& popup : Object().GetAllInChildren<Popup>()) popup->AutoClose();
}

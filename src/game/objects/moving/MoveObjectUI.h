// Bar with the buttons yes, no and flip, shown while the player places or moves an object. There is only one bar, so only one object
// can be moved at a time. Yes is enabled while all cells below the object are green (free).
#pragma once

#include "game/core/CountObject.h"
#include "game/core/IMessageHandle.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Button.h"

class MoveObjectUI : public BasePopup<MoveObjectUI>, public IMessageHandle {
public:
    // Cancels the current move, if there is one.
    static void CancelMove();
    static void YesStatic() { Instance()->Yes(); }
    bool IsMovingState() const { return IsOpen(); }

    void Show();
    void Hide();
    // To be called after `Show`. Callbacks run in the order in which they were added. An empty one hides the button.
    void SubscribeYesCallBack(std::function<void()> callback) { Subscribe(onClickYes, *buttonYes, std::move(callback)); }
    void SubscribeNoCallBack(std::function<void()> callback) { Subscribe(onClickNo, *buttonNo, std::move(callback)); }
    void SubscribeFlipCallBack(std::function<void()> callback) { Subscribe(onClickFlip, *buttonFlip, std::move(callback)); }
    // To be called after `Show`: the price that a yes callback will take. If the player can no longer pay it, yes cancels.
    void RequireForYes(CountObject cost);

    bool CanConfirm() const { return buttonYes->IsInteractable(); }
    void Yes();
    void No();
    void Flip();
    void SetButtonYesActive(bool active) { SetButtonActive(*buttonYes, active); }
    void SetButtonNoActive(bool active) { SetButtonActive(*buttonNo, active); }

    bool HasCustomSound = false;  // the placed object plays its own sound

    void Initialize() override;
    void OnClickClose() override { SetButtonsInteractable(false); }
    void AutoClose() override { No(); }
    void HandleMessage(const Message&) override { No(); }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    using Callbacks = std::vector<std::function<void()>>;
    static void Subscribe(Callbacks& callbacks, Button& button, std::function<void()> callback);
    static void SetButtonActive(Button& button, bool active);
    void SetButtonsInteractable(bool on);
    void Answer(Callbacks callbacks);

    Handle<Button> buttonNo, buttonYes, buttonFlip;
    Sound placeClip;
    Callbacks onClickYes, onClickNo, onClickFlip;
    CountObject price;
    DESCRIBE(MoveObjectUI, Popup, buttonNo, buttonYes, buttonFlip, placeClip, Yes, No, Flip)
};

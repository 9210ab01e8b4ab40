// The bar with yes, no and flip while something is moved or put up. There is one for all, so only one thing is lifted at
// a time. Yes can be pressed while all the ground below it is green.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/IMessageHandle.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Button.h"

class MoveObjectUI : public BasePopup<MoveObjectUI>, public IMessageHandle {
public:
    // Says no, if anything is being moved.
    static void CancelMove();
    static void YesStatic() { Instance()->Yes(); }
    bool IsMovingState() const { return IsOpen(); }

    void Show();
    void Hide();
    // After `Show`. They run in the order in which they were added; an empty one takes the button away.
    void SubscribeYesCallBack(std::function<void()> callback) { Subscribe(onClickYes, *buttonYes, std::move(callback)); }
    void SubscribeNoCallBack(std::function<void()> callback) { Subscribe(onClickNo, *buttonNo, std::move(callback)); }
    void SubscribeFlipCallBack(std::function<void()> callback) { Subscribe(onClickFlip, *buttonFlip, std::move(callback)); }
    // After `Show`: what a yes callback will take. For who has spent it meanwhile, yes is no.
    void RequireForYes(CountObject cost) { price = std::move(cost); }

    bool CanSayYes() const { return buttonYes->IsInteractable(); }
    void Yes();
    void No();
    void Flip();
    void SetButtonYesActive(bool active) { SetButtonActive(*buttonYes, active); }
    void SetButtonNoActive(bool active) { SetButtonActive(*buttonNo, active); }

    bool HasCustomSound = false;  // what is placed makes its own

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

// The object of an order board on the island, such as the trade boat. A tick icon shows that an order can be filled.
// When all rewards are earned, the boat sails away, and a sign counts down to its return.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/ITouchableGridObject.h"
#include "game/trade/OrderBoard.h"
#include "runtime/animation/Animator.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class OrderSourceObject : public Component, public IMessageHandle, public ITouchableGridObject {
public:
    // Returns the first one in the scene with this ID whose level the player has reached.
    static Handle<OrderSourceObject> Find(std::string_view id);

    bool CanUnlock() const;
    bool HasComplete() const { return OrderBoard(id).HasComplete(); }
    void CheckTickIcon();
    void OnClickInactiveSource();

    void OnClick() override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position(); }
    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    void Unlock();
    Routine WatchClock();
    void Refresh();
    void Arrive();
    Routine SailAway();

    std::string id;
    int unlockLevel = 0;
    std::string unlockQuestId;
    Handle<SceneObject> sourceObject, sourceInactiveObject, tickIcon;
    Handle<Animator> animator;   // state "Appear"
    Handle<Animator> departure;  // the boat in `sourceInactiveObject`; states "Moored", "Leave", and "Idle" without a boat
    Handle<Text> textCountDown;
    Sound hornClip;
    SceneEvent onClickSource;
    double arrivedAt = 0;  // in real seconds; the tick icon is hidden until then
    DESCRIBE(OrderSourceObject, Component, id, unlockLevel, unlockQuestId, sourceObject, sourceInactiveObject, tickIcon, animator,
             departure, textCountDown, hornClip, onClickSource, OnClickInactiveSource)
};

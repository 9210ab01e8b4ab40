// What stands above a building that gives something: a bubble with the gift while it is ready, a clock until the next one.
// The building says when either is seen. Its template is `objects/buildings/Reward`.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/Message.h"
#include "game/objects/Countdown.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"

class BuildingObject;

class BuildingReward : public Component {
public:
    // Goes to the top of the building as it looks now, and shows nothing.
    void Init(BuildingObject& newBuilding);

    CountObject Gift() const;  // of the building's level
    std::int64_t SecondsLeft() const;
    bool IsCountingDown() const { return SecondsLeft() > 0; }
    bool WasEverCollected() const;

    void ShowButton();
    bool IsButtonShown() const { return buttonCollect->IsActiveSelf(); }
    // Stamps the time, and gives the gift as a harvest of that id, which `harvested` then announces.
    void Collect(const Message& harvested);

    // Counts down if there is time left; `onOver` comes at the end, else at once.
    void CountDown(std::function<void()> onOver);
    void ShowClockForAMoment();
    bool PayToFinish(void (*offer)() = OpenGemOffers) const;  // false when there is nothing to finish, or too few gems
    void FinishNow();

private:
    Routine CountDownCollect();
    void EndCountDown();

    Handle<SceneObject> buttonCollect;
    Handle<Image> icon;
    Handle<Text> textAmount;
    Handle<Countdown> countDownPanel;
    bool autoHideCooldownPanel = true;  // the clock is only seen after a tap
    Sound waitingClip, collectClip, finishGemClip;

    Handle<BuildingObject> building;
    std::function<void()> onCountDownOver;
    DESCRIBE(BuildingReward, Component, buttonCollect, icon, textAmount, countDownPanel, autoHideCooldownPanel, waitingClip, collectClip,
             finishGemClip)
};

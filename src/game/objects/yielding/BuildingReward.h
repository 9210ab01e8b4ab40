// UI above a building that gives rewards: a bubble with the reward when it is ready, and a countdown to the next one. The building
// decides when each is shown. Its template is `objects/buildings/Reward`.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/Message.h"
#include "game/objects/Countdown.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"

class BuildingObject;

class BuildingReward : public Component {
public:
    // Moves to the top of the building's current sprite and hides bubble and countdown.
    void Init(BuildingObject& newBuilding);

    CountObject Gift() const;  // the reward of the building's current level
    std::int64_t SecondsLeft() const;
    bool IsCountingDown() const { return SecondsLeft() > 0; }
    bool WasEverCollected() const;

    void ShowButton();
    bool IsButtonShown() const { return buttonCollect->IsActiveSelf(); }
    // Saves the time, gives the reward and sends `harvested`. Quests count the reward as a harvest of the id in that message:
    // Collect({QenMessageType::OnMiningResource, id, cell}).
    void Collect(const Message& harvested);

    // Starts the countdown. `onOver` is called at its end, or at once if no time is left.
    void CountDown(std::function<void()> onOver);
    void ShowClockForAMoment();
    // Only takes the price; FinishNow must follow. Returns false if there is nothing to finish, or if the player has too few gems.
    bool PayToFinish(void (*offer)() = OpenGemOffers) const;
    void FinishNow();

private:
    Routine CountDownCollect();
    void EndCountDown();

    Handle<SceneObject> buttonCollect;
    Handle<Image> icon;
    Handle<Text> textAmount;
    Handle<Countdown> countDownPanel;
    bool autoHideCooldownPanel = true;  // the countdown is shown only after a tap
    Sound waitingClip, collectClip, finishGemClip;

    Handle<BuildingObject> building;
    std::function<void()> onCountDownOver;
    DESCRIBE(BuildingReward, Component, buttonCollect, icon, textAmount, countDownPanel, autoHideCooldownPanel, waitingClip, collectClip,
             finishGemClip)
};

// Runs the calendar of seven gifts on the home island: starts it after its quest, shows its icon in the HUD, opens it
// when the player arrives and a gift is available, gives the claimed gifts, and ends it.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/kit/HudIcon.h"

class DailyRewardController : public Component, public IMessageHandle {
public:
    void OnClickBtnDailyReward();

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnEnabled() override;

private:
    void CheckShowBtn();
    void ShowButton();
    void HideButton();  // ends the calendar, and gives the gifts that are still available
    void ShowBadge();
    void OnNewDay();
    Routine ShowCalendarSoon();
    Routine WatchLifetime();
    void Grant(int day);
    static void PlaceDog();

    Handle<HudIcon> btnDailyReward;
    RoutineHandle lifetime;
    DESCRIBE(DailyRewardController, Component, btnDailyReward, OnClickBtnDailyReward)
};

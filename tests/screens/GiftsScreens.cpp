/*
 * Pictures two sources of gifts, the daily calendar and the pirate wheel, by preparing preferences
 * or map data and then tapping through the panels.
 */
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/OnTheFarm.h"
#include "tests/support/WatchAds.h"

SCREENS(GiftsCalendar) {
    StartGameAt({.level = 3, .quests = {"q2_14"}, .changeSave = [](GameData&) { Preferences::Delete("complete_daily_reward"); }});
    Await("Days/Day1");
    Tap("Days/Day1");
    Preferences::SetInt("day_can_get", 1);
    Picture<"DailyRewardPanel">("", 4s);
    Tap("Panel/Meet");
    Picture<"DailyRewardPanel">("dog", 2s);
}

SCREENS_WITH(WithAds<OnTheFarm<ScreenTest>>, GiftsWheel) {
    StartGameAt({.level = 5});
    StartAds();
    DataWrapperStorage::AddObjectToStorage("d_57", 1);
    PlaceFromMenu("Stored", "d_57");
    // Set before the tap on d_57 opens the wheel, so that the first picture already shows some
    // progress.
    DataWrapperInfo::CurrentMap().wheelState.progress = 13;
    Tap("d_57");
    Picture<"PirateWheel">();
    Tap("Spins/Free");
    Picture<"PirateWheel">("won", 4300ms);
}

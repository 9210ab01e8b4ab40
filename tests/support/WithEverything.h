// A late game with one timed event of every kind running at once: two minigames, the album, both dice boards, a garden and a discount. The
// popups that open at the start are already closed.
#pragma once

#include "game/core/RemoteSettings.h"
#include "tests/support/WithBoards.h"
#include "tests/support/WithMinigames.h"

template<class Base>
class WithEverything : public WithBoards<WithMinigames<Base>> {
protected:
    void StartWithEverything(const std::vector<std::string>& minigames = {"smash", "merge_valentine"}) {
        constexpr std::int64_t day = 24 * 3600;
        const std::string discounts = "texts/Config/ConfigMiniEventLoop.json", allDiscounts = *Content::Read(discounts);
        for (const std::string& minigame : minigames) this->ScheduleEvent(minigame);
        this->ScheduleEvent("Album_Easter_2026_01", Clock::UnixNow() - 3 * day, 23 * day);
        this->ChangeContent(discounts, "[]", allDiscounts);
        RemoteSettings::Activate();
        this->StartWith("liveops_dice", {.level = 24, .quests = {"q9_03", "q11_03", "qs_cau3"}, .changeSave = [](GameData& data) {
                                             data.miniEventData = {.currentIndex = 1};
                                             const std::int64_t begin = TimeManager::UnixTimeNow() - 6 * day;
                                             data.activeGardenEvent = std::make_shared<GardenEventState>(
                                                 GardenEventState{.id = 3, .startTimeStamp = begin, .endTimeStamp = begin + 14 * day});
                                         }});
    }
};

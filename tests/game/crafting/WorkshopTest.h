// Base of the tests for buildings with a crafting queue.
#pragma once

#include "game/crafting/Crafts.h"
#include "tests/support/Placed.h"

class WorkshopTest : public GameTest {
protected:
    void StartGameWithPlaced(std::string id, Progress progress) { StartGameAt(WithPlaced(std::move(id), std::move(progress))); }
    void Visit(std::string_view building) {
        Look(building);
        Tap(building);
        Play(1200ms);
    }
    void DragCard(const std::string& id, std::string_view target = "Panel/Queue") {
        Drag("Cards/" + id, target);
        Play(100ms);
    }
    void Leave(const std::string& popup) {
        Tap(popup + "/Panel/Close");
        AwaitGone(popup);
    }
    // Lets time pass in the background, then plays until building and slots are up to date.
    void Wait(std::chrono::duration<double> time) {
        Away(time);
        Play(1100ms);
    }
    static std::vector<std::int64_t> TimesLeft(std::string_view building) {
        std::vector<std::int64_t> times;
        for (const QueuedCraft& craft : Crafts::SortedQueue(building)) times.push_back(Crafts::TimeLeft(*craft));
        return times;
    }
    static auto About(std::int64_t seconds) { return testing::AllOf(testing::Le(seconds), testing::Ge(seconds - 8)); }
};

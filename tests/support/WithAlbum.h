// Runs a card album that started three days ago and ends in twenty days:
//
//     using AlbumTest = WithAlbum<GameTest>;
//     StartGameAt({.level = 8, .quests = {"q9_03"}});
#pragma once

#include "game/core/RemoteSettings.h"
#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/rewards/CardAlbum.h"
#include "runtime/base/Clock.h"
#include "tests/support/GameTest.h"

template<class Base>
class WithAlbum : public Base {
protected:
    WithAlbum() {
        const std::string miniEvents = "texts/Config/ConfigMiniEventLoop.json";
        this->ChangeContent(miniEvents, *Content::Read(miniEvents), "[]");  // otherwise their popups open by themselves
        Publish();
    }

    // Publishes the event calendar. Must be called in each run before the island is loaded.
    void Publish(int firstDay = -3) {
        const auto at = [this](int days) { return std::to_string(begin + days * 86400); };
        const std::string calendar = "texts/Config/ConfigEventSetting.json";
        this->ChangeContent(
            calendar, *Content::Read(calendar),
            R"([{"eventName":"Album_Easter_2026_01","timeOffset":1440,"timeSaleOffset":2880,"unlockQuest":"q9_03","timeStart":)" +
                at(firstDay) + R"(,"timeEnd":)" + at(20) + "}]");
        RemoteSettings::Activate();
    }
    void Own(const std::string& card, int count) { CardCollection::AddCard("easter_" + card, count); }

private:
    const std::int64_t begin = Clock::UnixNow();
};

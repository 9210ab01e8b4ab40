#include "game/events/album/CardAlbumRun.h"

#include "backend/VyrAnalytics.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/RemoteSettings.h"
#include "game/core/Utils.h"
#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/Consumption.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
constexpr std::string_view gemsKey = "albums_gem_spend_on_start", energyKey = "albums_energy_spend_on_start";

const CardConfigController& Album() { return CardConfigController::Instance(); }
const ConfigEventSetting* RunningWindow() { return Album().GetAlbumConfigByTime(CardCollection::Data().initTimeStamp); }

// Returns the player's album that has already ended in the current period, if there is one.
Record<CardCollectionData> FormerOfThisWindow() {
    const auto& album = Album().CurrentEventConfig();
    return FindRecord(DataController::Data().formerAlbums, [&](const CardCollectionData& former) {
        return album && album->timeStart <= former.initTimeStamp && former.initTimeStamp <= album->timeEnd;
    });
}

// Returns whether the album of the current period ended too early: the player can still win or spend something in it.
bool HasEndedTooEarly() {
    const auto former = FormerOfThisWindow();
    const auto& album = Album().CurrentEventConfig();
    const std::int64_t now = TimeManager::UnixTimeNow();
    return former && (!former->isFinalRewardClaimed || CardCollection::HasStarsToSpend(*former)) && album->timeStart <= now &&
           now <= album->timeEnd;
}

void ArchiveRun(const CardCollectionData& album) {
    constexpr std::size_t albumsToKeep = 3;
    auto& formerAlbums = DataController::Data().formerAlbums;
    formerAlbums.push_back(std::make_shared<CardCollectionData>(album));
    if (formerAlbums.size() > albumsToKeep) formerAlbums.erase(formerAlbums.begin());
}

int Spent(std::string_view currency) { return int(Consumption::Total(currency)); }

void Send(const std::vector<CounterItem>& counters) { VyrAnalytics::CounterLog(counters, "user_" + CardAlbumRun::EventAlbumName()); }

void Report() {
    CardCollectionData& data = CardCollection::Data();
    const std::int64_t today = TimeManager::UnixTimeNow() / Utils::secondsADay;
    const auto* window = RunningWindow();
    const std::int64_t lastDay = window ? std::min(today, window->timeEnd / Utils::secondsADay) : today;
    const int days = int(std::max<std::int64_t>(lastDay - data.initTimeStamp / Utils::secondsADay, 1));
    const auto opened = [&](const std::string& prefix) {
        std::vector<CounterItem> counters;
        for (int pack = 1; pack <= CardCollectionConfig::packCount; ++pack)
            counters.push_back({prefix + std::to_string(pack), data.GetValue(CardAlbumRun::LogKey("open_pack_" + std::to_string(pack)))});
        return counters;
    };
    std::vector<CounterItem> end{
        {"End", 1},
        {"End_day_play", days},
        {"Spend_gem_per_day", (Spent(Constants::ID::GEM_ID) - data.GetValue(gemsKey)) / days},
        {"Spend_energy_per_day", (Spent(Constants::ID::ENERGY_ID) - data.GetValue(energyKey)) / days},
        {"time_played_per_day", (DataWrapperInfo::TotalPlayTime() - data.GetValue(CardAlbumRun::LogKey("played_start"))) / days}};
    std::ranges::copy(opened("End_open_pack"), std::back_inserter(end));
    Send(end);
    if (!data.isFinalRewardClaimed) return;
    std::vector<CounterItem> complete = opened("Complete_open_pack");
    complete.push_back({"Complete_day_play", days});
    Send(complete);
}
}

CardAlbumRun::State CardAlbumRun::GetState() {
    if (!RemoteSettings::AreActive()) return State::Asleep;
    if (!CardCollection::IsActive()) return State::None;
    const std::int64_t now = TimeManager::UnixTimeNow();
    const auto* window = RunningWindow();
    if (window && window->timeStart <= now && now <= window->timeEnd) return State::Running;  // even if the saved start is in the future
    return CardCollection::Data().initTimeStamp > now ? State::None : State::Over;
}

bool CardAlbumRun::ShouldSpawnEvent() {
    const auto& album = Album().CurrentEventConfig();
    if (!album || GetState() != State::None || !DataWrapperQuest::IsQuestCompleted(album->unlockQuest)) return false;
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (FormerOfThisWindow()) return HasEndedTooEarly();
    return EventClockGuard::CanStartEvent(CardCollection::Data().initTimeStamp) && album->timeStart <= now &&
           now <= album->timeEnd - std::int64_t(album->timeOffset) * 60 &&
           !Contains(CardCollection::Data().eventsCompleted, album->eventName);
}

bool CardAlbumRun::Begin() {
    CardCollectionData& data = CardCollection::Data();
    if (HasEndedTooEarly()) {
        const auto former = FormerOfThisWindow();
        former->eventsCompleted = data.eventsCompleted;
        std::erase(DataController::Data().formerAlbums, former);
        if (CardCollection::IsActive()) ArchiveRun(data);
        data = *former;
        TimeManager::ClampToNow(data.initTimeStamp);
        DataController::SaveData(true);
        return false;
    }
    if (CardCollection::IsActive()) ArchiveRun(data);
    data.ResetEvent();
    CardCollection::ResetAllTagNew();
    data.initTimeStamp = TimeManager::UnixTimeNow();
    data.SetValue(LogKey("played_start"), DataWrapperInfo::TotalPlayTime());
    data.SetValue(gemsKey, Spent(Constants::ID::GEM_ID));
    data.SetValue(energyKey, Spent(Constants::ID::ENERGY_ID));
    data.SetValue(LogKey("start_time"), int(data.initTimeStamp));
    for (int pack = 1; pack <= CardCollectionConfig::packCount; ++pack) data.SetValue(LogKey("open_pack_" + std::to_string(pack)), 0);
    DataController::SaveData(true);
    Count("Start");
    return true;
}

void CardAlbumRun::End() {
    if (!CardCollection::IsActive()) return;
    Report();
    ArchiveRun(CardCollection::Data());
    if (const auto* window = RunningWindow()) CardCollection::Data().CompleteEvent(window->eventName);
    CardCollection::Data().initTimeStamp = 0;
    DataController::SaveData(true);
}

std::string CardAlbumRun::EventAlbumName() {
    const auto* window = CardCollection::IsActive() ? RunningWindow() : nullptr;
    return window ? window->eventName : Album().GetCurrentAlbumName();
}

std::string CardAlbumRun::LogKey(const std::string& what) {
    return "albums_" + CardConfigController::CollectionOf(EventAlbumName()) + "_" + what;
}

std::int64_t CardAlbumRun::GetTimeRemain() {
    const auto* window = RunningWindow();
    return (window ? window->timeEnd : Album().GetEndTime()) - TimeManager::UnixTimeNow();
}

void CardAlbumRun::Count(const std::string& name) { Send({{name, 1}}); }

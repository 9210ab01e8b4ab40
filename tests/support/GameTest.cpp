#include "tests/support/GameTest.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Contains.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/tiles/TiledMap.h"

namespace {
Vector2Int CellOnHomeMap(std::string_view id) {
    const TiledMap map("content/islands/island_1.tmx");
    const auto drawn = std::ranges::find(map.Objects(), id, &TiledMap::Object::name);
    return drawn == map.Objects().end() ? Vector2Int() : drawn->cell;
}

void MarkDone(GameData& data, const std::string& quest) {
    if (quest.empty() || Contains(data.questsCompleted, quest)) return;
    for (const std::string& previous : ConfigWrapperQuest::GetQuestData(quest)->previous) MarkDone(data, previous);
    data.questsCompleted.push_back(quest);
}

// Sets the save to a pause between timed events. Fixtures such as WithLiveops start them.
void RestTimedEvents(GameData& data) {
    constexpr int afterGemDiscount = 4;
    const auto line = std::make_shared<LiveopsLineData>();
    line->lineId = 1;
    line->restartTime = std::numeric_limits<int>::max();
    data.liveopsDatas = {line};
    data.miniEventData = {
        .currentIndex = afterGemDiscount, .id = "reduce_gem", .startTime = TimeManager::UnixTimeNow() - 3600, .hasRestarted = true};
    data.lastGardenEventEndTime = std::numeric_limits<std::int64_t>::max();
}

// Adds the source location of the caller to exceptions that the step throws.
template<class Step> auto AskedAt(std::source_location place, const Step& step) try { return step(); } catch (const GameError& error) {
    throw GameError(std::string(place.file_name()) + ":" + std::to_string(place.line()) + ": " + error.what());
}

void Reach(const Progress& progress) {
    GameData& data = DataController::Data();
    data.level = progress.level;
    for (const std::string& quest : progress.quests) MarkDone(data, quest);
    for (const auto& [helper, level] : {std::pair{CharacterName::Sandra, 4}, {CharacterName::Edwin, 20}})
        if (progress.level >= level) data.unlockCharacter.push_back(int(helper));
    DataWrapperInfo::CurrentMap().questStates.clear();
    for (const CountObject& item : progress.items) DataWrapperItem::SetItem(item.id, item.count);
    for (const CountObject& building : progress.buildings)
        DataWrapperBuilding::CreateBuilding(building.id, CellOnHomeMap(building.id))->level = building.count;
    for (const std::string& bridge : progress.bridges) {
        DataWrapperBridge::SubscribeBridgeState(bridge);
        DataWrapperBridge::UnlockBridge(bridge);
    }
    data.flags.insert(data.flags.end(), {"buy_ticket_tut", "old_user_ticket_ads"});  // no free tickets, and no message about them
    // Marks the offers that open on every arrival as just shown.
    for (const std::string offer : {"growth_pack", "sale_event"})
        Preferences::SetInt(offer + "_auto_show_on_load_map_time_stamp", TimeManager::UnixTimeNow());
    Preferences::SetInt("complete_daily_reward", 1);  // otherwise the daily calendar opens by itself on each new date
    RestTimedEvents(data);
    if (progress.changeSave) progress.changeSave(data);
    DataWrappers::Initialize(data);
    // Marks the dialogs of open quests as shown. Otherwise they would cover the island.
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest())
        if (DataWrapperQuest::CanQuestUnlock(*quest)) DataWrapperTutorialDialog::CompleteDialog(quest->dialogId);
    // The same for the final dialogs of completed islands.
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        if (DataWrapperQuest::IsQuestCompleted(island->finalQuest)) DataWrapperTutorialDialog::CompleteDialog(island->dialogId);
    DataController::SaveData(true);
}
}

void GameTest::ChangeContent(const std::string& path, std::string_view from, std::string_view to) {
    std::string text = Content::Read(path).value();
    const std::size_t at = text.find(from);
    if (at == std::string::npos) throw WrongValueError(path + " does not contain " + std::string(from));
    const std::filesystem::path changed = folder / "content";
    Files::Write(changed / path, text.replace(at, from.size(), to));
    auto folders = Content::Folders();
    if (folders.front() != changed) folders.insert(folders.begin(), changed);
    Content::SetFolders(folders);
}

void GameTest::StartGameAt(const Progress& progress) {
    bool isReached = false;
    const Subscription loading = DataController::OnDataLoaded->Listen([&] {
        if (!std::exchange(isReached, true)) Reach(progress);
    });
    StartNewGame();
    AwaitGone("Curtain");
}

void GameTest::Step(double seconds) {
    if (newsPause) *NewsQueue::pauseSeconds = *newsPause;
    if (newsPause > 0.0 && DataController::IsLoaded()) {
        DataController::Data().unheardEvents.clear();
        DataController::Data().endedEvents.clear();
    }
    FingerTest::Step(seconds);
}

void GameTest::AwaitThat(const std::function<bool()>& test, const std::string& what, Line asked) {
    AskedAt(asked, [&] {
        const double end = Clock::RealSeconds() + Script::timeout;
        for (; !test(); Step())
            if (Clock::RealSeconds() >= end) throw GameError("timed out waiting for " + what);
    });
}

void GameTest::Await(std::string_view name, Line asked) {
    TapReadiness watch;
    AwaitThat([&] { return watch.IsReady(name); }, std::string(name) + " to be tappable", asked);
}

void GameTest::Await(std::string_view name, std::string_view text, Line asked) {
    AwaitThat([&] { return Shows(name, text); }, std::string(name) + " to show '" + std::string(text) + "'", asked);
}

void GameTest::AwaitGone(std::string_view name, Line asked) {
    AwaitThat([&] { return !IsShown(name); }, std::string(name) + " to disappear", asked);
}

void GameTest::Away(std::chrono::duration<double> time) {
    SimulateAbsence(time.count());
    Step();
}

void GameTest::Look(std::string_view name, Line asked) {
    AskedAt(asked, [&] { LookAt(name); });
    Step();
}

void GameTest::Drag(std::string_view from, std::string_view to, std::chrono::duration<double> time, Line asked) {
    Drag(PlaceOf(from, asked), PlaceOf(to, asked), std::max(1, int(std::lround(time.count() * 60))));
}

Vector2 GameTest::PlaceOf(std::string_view name, Line asked) {
    return AskedAt(asked, [&] { return PlaceToTap(name); });
}

// A game that minigames visit, by a calendar of the test's own:
//
//     using SmashTest = WithMinigames<GameTest>;
//     Bring("smash");                    // for the next five days, before the start
//     StartGameAt({.level = 8});
//     SkipIntroduction();
//     OpenMinigame("Smash");             // by its icon
#pragma once

#include "game/catalog/events/ConfigEventSetting.h"
#include "game/quests/daily/DailyQuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/MinigameBoard.h"
#include "tests/support/GameTest.h"

template<class Base>
class WithMinigames : public Base {
protected:
    static constexpr std::int64_t day = 86400;

    static std::int64_t Stamp(const char* time) {
        return std::chrono::floor<std::chrono::seconds>(*ParseUtc(time)).time_since_epoch().count();
    }

    void Bring(const std::string& event, std::int64_t from = Clock::UnixNow(), std::int64_t seconds = 5 * day) {
        std::erase_if(windows, [&](const ConfigEventSetting& window) { return window.eventName == event; });
        windows.push_back({.eventName = event, .timeStart = from, .timeEnd = from + seconds});
        Files::Write(CalendarFolder() / "texts/Config/ConfigEventSetting.json", ToJson(windows));
        Files::Write(CalendarFolder() / "texts/Config/ConfigMiniEventLoop.json", "[]");  // their popups would open by themselves
        UseCalendar();
    }
    void Restart() {
        RunTest::Restart();
        StartAgain();
    }
    void KillAndRestart() {
        RunTest::Kill();
        StartAgain();
    }
    // Until its run has begun.
    void SkipIntroduction() {
        const auto isPlayed = [](const auto& edition) { return edition->CanBePlayed(); };
        this->AwaitThat([&] { return std::ranges::any_of(Editions::All(), isPlayed); }, "an event to begin");
        this->Step();
    }
    // The talk, and the popup that begins the event.
    void HearOfTheStart(bool popupComesFirst = false) {
        if (!popupComesFirst) this->Press("Box/Skip");
        this->Press("StartAndEndUI/Panel/Start/Go");
        this->AwaitGone("StartAndEndUI");
        if (popupComesFirst) this->Press("Box/Skip");
    }
    void OpenMinigame(const std::string& icon) {
        this->Press("LowerStrip/" + icon);
        this->AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, icon + " to open");
        this->AwaitGone("Curtain");
    }
    void LeaveMinigame() {
        this->AwaitThat([] { return MinigameBoard::Current()->IsAtRest(); }, "the last move to end");
        this->Press("Board/Close");
        AwaitIsland();
    }
    void AwaitIsland() {
        this->AwaitThat([] { return !MinigameBoard::Current(); }, "the game to go");
        this->PlayUntilScene("MAP_1");
        this->Play(2s);  // the HUD comes back, and the icon answers again
    }
    static void SpendEnergy(int amount) {
        DataWrapperItem::SetItem("ss_000", amount);
        DataWrapperItem::RemoveItem("ss_000", amount);
    }
    // Neither lessons nor a sale come between the player and the board.
    static void KnowTheGame(Edition& edition) {
        edition.Record().tutorialsCompleted = {edition.Row().lesson};
        edition.Record().respawnTimestamp = edition.Record().endTime;
    }
    // On the disk, as it lies there now.
    static void Save() { DataController::CheckSaveData(true); }

    // After a start on another device.
    void UseCalendar() {
        auto folders = Content::Folders();
        if (folders.front() != CalendarFolder()) folders.insert(folders.begin(), CalendarFolder());
        Content::SetFolders(folders);
        DailyQuestPanel::hasBeenShown = true;  // it would open by itself
    }

private:
    std::filesystem::path CalendarFolder() const { return this->folder / "calendar"; }
    void StartAgain() {
        Strings::Select("en");
        UseCalendar();
        if constexpr (requires { this->Connect(); }) this->Connect();
        this->StartGame();
    }

    std::vector<ConfigEventSetting> windows;
};

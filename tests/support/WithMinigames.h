// Runs minigames, according to an event calendar that the test writes:
//
//     using SmashTest = WithMinigames<GameTest>;
//     ScheduleEvent("smash");                    // for the next five days, before the start
//     StartGameAt({.level = 8});
//     AwaitRun();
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

    void ScheduleEvent(const std::string& event, std::int64_t from = Clock::UnixNow(), std::int64_t seconds = 5 * day) {
        std::erase_if(windows, [&](const ConfigEventSetting& window) { return window.eventName == event; });
        windows.push_back({.eventName = event, .timeStart = from, .timeEnd = from + seconds});
        Files::Write(CalendarFolder() / "texts/Config/ConfigEventSetting.json", ToJson(windows));
        Files::Write(CalendarFolder() / "texts/Config/ConfigMiniEventLoop.json", "[]");  // otherwise their popups open by themselves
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
    // Waits until the run of a minigame has started.
    void AwaitRun() {
        const auto isPlayed = [](const auto& edition) { return edition->CanBePlayed(); };
        this->AwaitThat([&] { return std::ranges::any_of(Editions::All(), isPlayed); }, "an event to begin");
        this->Step();
    }
    // Goes through the dialog and the popup that announce the event.
    void CloseIntroduction(bool popupComesFirst = false) {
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
        this->AwaitThat([] { return !MinigameBoard::Current(); }, "the minigame to close");
        this->PlayUntilScene("MAP_1");
        this->Play(2s);  // until the HUD is back and the icon accepts taps
    }
    static void SpendEnergy(int amount) {
        DataWrapperItem::SetItem("ss_000", amount);
        DataWrapperItem::RemoveItem("ss_000", amount);
    }
    // Marks the tutorial as completed, and prevents the sale from opening by itself.
    static void SkipLessonAndSale(Edition& edition) {
        edition.Record().tutorialsCompleted = {edition.Row().lesson};
        edition.Record().respawnTimestamp = edition.Record().endTime;
    }
    // Writes the save to disk now.
    static void Save() { DataController::CheckSaveData(true); }

    // Makes the game read the test's calendar. Needed again after a start on another device.
    void UseCalendar() {
        auto folders = Content::Folders();
        if (folders.front() != CalendarFolder()) folders.insert(folders.begin(), CalendarFolder());
        Content::SetFolders(folders);
        DailyQuestPanel::hasBeenShown = true;  // otherwise it opens by itself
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

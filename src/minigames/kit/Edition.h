// One edition of a minigame, such as Smash: the record of the player's current run, and the rules that all minigames share. It exists
// until the game quits; icon, board and popups only display it.
//
// An edition is open for some days of every month. The run starts as soon as the player can play it. It is settled exactly once,
// however late the player returns: the end is paid out, and the edition is entered among the completed events. In a later month, a new
// record replaces the settled one.
//
// The record is part of the player's save. In a trade, first change both sides, such as the tools in the record and the player's gems,
// then call `Changed`: both are written to disk together or not at all.
#pragma once

#include "backend/EventItem.h"
#include "game/catalog/events/ConfigEventSetting.h"
#include "game/online/cloud/BackupHandler.h"
#include "game/online/cloud/CloudSession.h"
#include "game/save/SaveCompanion.h"
#include "game/save/player/Reward.h"
#include "minigames/kit/EditionRow.h"
#include "minigames/kit/MinigameRecord.h"
#include "minigames/kit/RewardAny.h"
#include "runtime/base/Event.h"
#include "runtime/base/Routine.h"

class Edition : public RoutineOwner, public SaveCompanion {
public:
    // `row` must outlive the edition.
    Edition(const EditionRow& row, std::shared_ptr<MinigameRecord> record) : row(row), record(std::move(record)) {}
    const EditionRow& Row() const { return row; }
    MinigameRecord& Record() { return *record; }
    const MinigameRecord& Record() const { return *record; }

    // --- The run ---
    enum class Phase {
        NotStarted,  // no run has started, or its start lies in the future because the clock is or was wrong
        Running,     // until the time is up or the player has won
        Over,        // ended, but not settled yet
        Settled,
    };
    Phase GetPhase() const;
    bool CanBePlayed() const { return GetPhase() == Phase::Running; }
    std::int64_t SecondsLeft() const;
    std::int64_t Duration() const { return record->endTime - record->startTime; }
    // The sale opens some time after the start, once the lessons are completed. It closes for some time after a purchase or, in games with
    // a SaleLadder, after each completed tier.
    bool IsSaleDue() const;

    // The dates from the calendar; empty if the calendar has none.
    std::optional<ConfigEventSetting> window;
    // Returns whether a new run can start now.
    bool IsDue() const;
    // Starts a run that lasts until the end of the window. Skips the lessons inside if the player has completed them once.
    virtual void Begin();
    // Marks the run as complete when its time is up. OnEndEvent settles it.
    void CompleteEvent();
    // Settles the run, once: pays what the end gives, enters the edition among the completed events and sets the end flag, all in one
    // step. `NewsQueue` then shows the end: immediately if `isPlayerThere` (the player is leaving the minigame), and without the end popup
    // if `isSeen`.
    void OnEndEvent(bool isPlayerThere = false, bool isSeen = false);
    // Resumes an earlier run that a wrong clock has ended or replaced, if its time is now.
    void ResumeEarlierRun();
    // True if the run is settled and of another month, or if a file that could not be read is no longer needed. `StartNewRecord` then
    // starts a new record.
    bool IsRecordOutdated() const;
    void StartNewRecord();

    // Marks the lessons inside as completed, also for later runs.
    void CompleteLesson();

    // --- Changes ---
    // Call this after every change of the record. It stores the time of the change, requests a save and invokes `onChange`.
    void Changed();
    Event<> onChange;
    // Gives what was won or bought: tools and pieces go into the record, everything else to the player. Take the price in the same call.
    void Give(const std::vector<RewardAny>& rewards, const std::string& source, const std::string& group);
    // Gives the contents of a paid pack, whenever it arrives. If no run is active, gems replace the minigame's own items.
    void GivePack(const std::string& packName, const std::vector<RewardAny>& rewards, const std::string& source);

    // Returns the reward with the id of its picture. Editions may use the same id for items that look different.
    virtual RewardAny WithPictureId(const RewardAny& reward) const { return reward; }
    std::vector<CountObject> WithPictureId(const std::vector<RewardAny>& rewards) const;

    // --- Implemented by each game ---
    virtual bool IsWon() const = 0;
    // Reloads the catalogues; those of `event` (such as "Summer/") take precedence. An invalid catalogue is logged, and the last valid
    // one stays in use.
    virtual void LoadCatalogues(const std::string& event) = 0;
    virtual void OnPackPaid(const std::string& packName) = 0;  // called when one of its packs was paid, possibly after the run
    // Returns the free bundles of a paid sale tier that were not claimed yet.
    virtual std::vector<RewardAny> UnclaimedFreeBundles() const { return {}; }
    virtual void OnEnergySpent([[maybe_unused]] int amount) {}
    virtual void OnQuestCompleted([[maybe_unused]] const std::string& quest) {}
    // True if runs start only on the home island, or where the player completes the unlock quest. They continue everywhere.
    virtual bool StartsOnlyAtHome() const { return false; }
    // True if the end is shown only after leaving the board.
    virtual bool EndsOnTheIsland() const { return false; }
    // Returns what the player would lose if the run ended now: tools, which have no use on the island.
    virtual std::vector<CountObject> LostAtEnd() const { return {}; }
    // The number of tools or pieces ready to use, for the icon's badge.
    virtual int ReadyCount() const = 0;
    // In seconds. In the last fifth of this time, the countdown on the icon is red; never if it is 0.
    virtual int UsualLength() const { return 0; }
    // Progress towards the next tool: {done, needed}.
    virtual std::pair<int, int> Progress() const { return {0, 0}; }

    // --- For testers ---
    virtual void CheatSetTools([[maybe_unused]] int count) {}
    virtual void CheatSetLevel([[maybe_unused]] int level) {}
    void ResetData();  // starts a new record and changes nothing else

    // --- The copy in the cloud (EditionCloud.cpp) ---
    // Downloads the user's copy, once per sign-in and month, and uses it if it has more progress than the record on the device.
    void CheckCloudCopy();
    // True during the download, for 10 seconds at most: a new run must not start, because it could overwrite the copy.
    bool IsCheckingCloudCopy() const;
    void ResetCloudCheck() { checkedCopy.reset(); }
    // The player has chosen the save on the device, so its record may overwrite the copy.
    void PreferLocalRecord() { checkedCopy = CloudCheck{CloudSession::Current(), CollectionNow()}; }
    void RetryCloudCopy() { hasCopyFailed = false; }
    virtual BackupHandler MakeBackupHandler() = 0;

    // --- SaveCompanion ---
    std::string FilePrefix() const override { return row.filePrefix; }
    std::string FileName() const override;
    std::string Text() const override { return refused ? refused->text : TextOf(*record); }
    bool IsRunning() const override;
    void Load(const std::string& file, const std::string& text) override;
    void Drop() override;
    std::string CloudCollection() const override;

    // --- Reports ---
    void Count(std::vector<CounterItem> counters) const;

protected:
    // --- The game's own record type (EditionWith) ---
    // Throws if the text is not a valid record of this game.
    virtual std::shared_ptr<MinigameRecord> Read(const std::string& text) const = 0;
    virtual std::shared_ptr<MinigameRecord> NewRecord() const = 0;
    virtual std::string TextOf(const MinigameRecord& of) const = 0;
    // A shorter text for earlier runs, because they are part of every save.
    virtual std::string ShortTextOf(const MinigameRecord& of) const { return TextOf(of); }
    // The progress of a record. Of two copies, the one with more progress wins.
    virtual int MilestoneOf(const MinigameRecord& of) const = 0;
    void Replace(std::shared_ptr<MinigameRecord> by);

    // Returns the candidate texts for a catalogue, in order of preference. An event such as the album ("Card/") may have its own.
    static std::vector<std::string> TextsOf(const CatalogueName& catalogue, const std::string& event);

    // Adds the minigame's own tools and pieces to the record. Returns false for other rewards.
    virtual bool AddOwnItem(const RewardAny& reward) = 0;
    // Returns what the end pays, such as the value of leftovers.
    virtual Reward PayEnd() { return {}; }
    // More counters for the report of the end. `days`: length of the run, at least 1.
    virtual std::vector<CounterItem> EndCounters([[maybe_unused]] std::int64_t days) { return {}; }
    // Totals since the start of the run, on all islands.
    std::int64_t SpentSinceStart(std::string_view itemId, std::string_view baseline);
    std::int64_t MinutesPlayedSinceStart();
    std::string CollectionNow() const;

private:
    static constexpr std::string_view paidPrefix = "paid_";  // "paid_hammer" counts the hammers from paid packs
    static std::string MonthOf(std::int64_t time);           // "T4_2026", as in the names of files and cloud collections
    // A run ends no later than the month in which it started, even if the calendar is wrong.
    static std::int64_t EndOf(std::int64_t start, std::int64_t windowEnd);
    std::shared_ptr<MinigameRecord> ReadRun(const std::string& text) const;
    Routine FetchCopy(CloudSession session, std::string collection);
    void CompareWith(const std::string& copy, const std::string& collection);
    void RestorePaidItems(const MinigameRecord& replaced, const std::vector<RewardAny>& freeBundles);
    void ReportEnd();
    void ArchiveRun(const MinigameRecord& run, bool isReplaced) const;

    const EditionRow& row;
    std::shared_ptr<MinigameRecord> record;

    // A saved file that this version cannot read. The file stays unchanged, and the edition `NotStarted`, until the saved run would be
    // over.
    struct Refused {
        std::string file, text;
        std::int64_t until = 0;  // end of the run; if unknown (0), the end of its month counts
    };
    std::optional<Refused> refused;

    // The last check of the cloud copy.
    struct CloudCheck {
        CloudSession session;
        std::string collection;
    };
    std::optional<CloudCheck> checkedCopy;
    bool hasCopyFailed = false;
    RoutineHandle fetching;
    double fetchingSince = 0;
};

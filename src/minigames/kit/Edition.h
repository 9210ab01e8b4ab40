// One edition of a minigame, such as Smash: the record of the player's present run, and the rules that are the same for
// all. It lives as long as the game runs; icon, board and popups only show it.
//
// Every month an edition comes for some days. Its run begins when the player could play it, and is settled once, however
// late he comes: with what its end pays, and an entry among the completed. In another month it then gives way to a new one.
//
// The record is a part of the player's save. So whoever changes it calls `Changed`, after changing the other side of the
// deal, too: both are on the disk together or not at all.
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
    // `row` stands in a table, and outlives it.
    Edition(const EditionRow& row, std::shared_ptr<MinigameRecord> record) : row(row), record(std::move(record)) {}
    const EditionRow& Row() const { return row; }
    MinigameRecord& Record() { return *record; }
    const MinigameRecord& Record() const { return *record; }

    // --- Its run ---
    enum class Phase {
        Away,     // none has begun, or it comes later, for a clock is or was wrong
        Running,  // until its time is up or it is won
        Over,     // and not settled yet
        Settled,
    };
    Phase GetPhase() const;
    bool CanBePlayed() const { return GetPhase() == Phase::Running; }
    std::int64_t SecondsLeft() const;
    std::int64_t Duration() const { return record->endTime - record->startTime; }
    // Its sale comes some time after the beginning, after the lessons, and again some time after each purchase.
    bool IsSaleDue() const;

    // How the calendar has it now; nothing while it does not come.
    std::optional<ConfigEventSetting> window;
    // Whether its window lets a new run begin now.
    bool IsDue() const;
    // From now to the end of its window. Who has had the lesson inside knows it for good.
    virtual void Begin();
    void CompleteEvent();
    // Settles the run, once: what the end pays, the entry among the completed and the end's mark are one step. The herald tells of
    // it: at once if the player is just coming from there, and without its popup if he has seen that.
    void OnEndEvent(bool isPlayerThere = false, bool isSeen = false);
    // One that a clock ahead has ended goes on in the place of what has begun since.
    void TakeUpFormer();
    // A settled run gives way in another month.
    bool MustGiveWay() const;
    void GiveWay();

    // The player has been through the lesson inside.
    void CompleteLesson();

    // --- Changes ---
    // Every change of the record ends here: it notes the time, asks for a save and refreshes what shows the edition.
    void Changed();
    Event<> onChange;
    // Gives what was won or bought: tools and pieces to the record, all else to the player. In the same call as its price.
    void Give(const std::vector<RewardAny>& rewards, const std::string& source, const std::string& group);
    // What a paid pack holds, whenever it arrives. Where no run is going on, gems take the place of the minigame's own things.
    void GivePack(const std::string& packName, const std::vector<RewardAny>& rewards, const std::string& source);

    // What it is pictured as, where another edition has a thing of the same name.
    virtual RewardAny Pictured(const RewardAny& reward) const { return reward; }
    std::vector<CountObject> Pictured(const std::vector<RewardAny>& rewards) const;

    // --- What a game brings ---
    virtual bool IsWon() const = 0;
    // Reads them anew, those of an event "Summer/" where it has its own. What cannot be used is logged, and the last good ones
    // stay.
    virtual void LoadCatalogues(const std::string& event) = 0;
    virtual void SettlePack(const std::string& packName) = 0;  // one of its packs was paid, at whatever time
    // What comes free with a pack that was paid, and was not claimed yet.
    virtual std::vector<RewardAny> Presents() const { return {}; }
    virtual void OnEnergySpent([[maybe_unused]] int amount) {}
    virtual void OnQuestCompleted([[maybe_unused]] const std::string& quest) {}
    // A run that has begun goes on everywhere.
    virtual bool StartsOnlyAtHome() const { return false; }
    // Whether END waits until the board was left.
    virtual bool EndsOnTheIsland() const { return false; }
    // What the end takes from him as it stands: tools that are worth nothing on the island.
    virtual std::vector<CountObject> LostAtEnd() const { return {}; }
    // How much awaits the player inside, for the icon's badge, and how far the next piece is.
    virtual int Waiting() const = 0;
    virtual std::pair<int, int> Progress() const { return {0, 0}; }

    // --- For testers ---
    virtual void CheatSetTools([[maybe_unused]] int count) {}
    virtual void CheatSetLevel([[maybe_unused]] int level) {}
    void ResetData();  // a new record, nothing else

    // --- Its copy in the cloud (EditionCloud.cpp) ---
    // Looks for the user's copy, once per sign-in and month, and takes it if it is further on than what the device has.
    void LookForCopy();
    // A copy may be there that has not been looked at: a new run would play over it.
    bool MustWaitForCopy() const;
    void ForgetCopy() { lookedAt.reset(); }
    // The player has chosen the device's game: its record takes the copy's place.
    void KeepOwn() { lookedAt = Look{CloudSession::Current(), CollectionNow()}; }
    void TryCopyAgain() { hasCopyFailed = false; }
    virtual BackupHandler MakeBackupHandler() = 0;

    // --- SaveCompanion ---
    std::string FilePrefix() const override { return row.filePrefix; }
    std::string FileName() const override;
    std::string Text() const override { return refused ? refused->text : TextOf(*record); }
    bool IsRunning() const override;
    void Take(const std::string& file, const std::string& text) override;
    void Drop() override;
    std::string CloudCollection() const override;

    // --- Reports ---
    void Count(std::vector<CounterItem> counters) const;

protected:
    // --- The game's record (EditionWith) ---
    // Throws for what is no record of this game.
    virtual std::shared_ptr<MinigameRecord> Read(const std::string& text) const = 0;
    virtual std::shared_ptr<MinigameRecord> NewRecord() const = 0;
    virtual std::string TextOf(const MinigameRecord& of) const = 0;
    // The same for a former run, which every write of the save carries along.
    virtual std::string ShortTextOf(const MinigameRecord& of) const { return TextOf(of); }
    // How far it is: of two copies, the higher one counts.
    virtual int MilestoneOf(const MinigameRecord& of) const = 0;
    void Replace(std::shared_ptr<MinigameRecord> by);

    // The texts that may hold a catalogue, the first ones first: an event such as the album ("Card/") may have its own.
    static std::vector<std::string> TextsOf(const CatalogueName& catalogue, const std::string& event);

    // The minigame's own tools and pieces; false for everything else.
    virtual bool TakeOwn(const RewardAny& reward) = 0;
    // What the end pays beyond what was won on the way, such as leftovers.
    virtual Reward PayEnd() { return {}; }
    // For reports of the end, beside what all editions send.
    virtual std::vector<CounterItem> EndCounters([[maybe_unused]] std::int64_t days) { return {}; }
    // Since the run began, on all islands.
    std::int64_t SpentSinceStart(std::string_view itemId, std::string_view baseline);
    std::int64_t MinutesPlayedSinceStart();
    std::string CollectionNow() const;

private:
    static constexpr std::string_view paidPrefix = "paid_";  // how many of its own things packs have brought, by id
    static std::string MonthOf(std::int64_t time);           // "T4_2026", as files and collections call it
    // A run ends with the month in which it begins, also where the calendar is mistyped.
    static std::int64_t EndOf(std::int64_t start, std::int64_t windowEnd);
    std::shared_ptr<MinigameRecord> ReadRun(const std::string& text) const;
    Routine FetchCopy(CloudSession session, std::string collection);
    void CompareWith(const std::string& copy, const std::string& collection);
    void GiveWhatWasPaid(const MinigameRecord& replaced, const std::vector<RewardAny>& presents);
    void ReportEnd();
    void KeepAsFormer(const MinigameRecord& run, bool givesWay) const;

    const EditionRow& row;
    std::shared_ptr<MinigameRecord> record;

    // A file that this version cannot read: it stays as it is, and the edition away, until its time is over.
    struct Refused {
        std::string file, text;
        std::int64_t until = 0;  // unknown: until its month is over
    };
    std::optional<Refused> refused;

    struct Look {
        CloudSession session;
        std::string collection;
    };
    std::optional<Look> lookedAt;
    bool hasCopyFailed = false;
    RoutineHandle fetching;
    double fetchingSince = 0;
};

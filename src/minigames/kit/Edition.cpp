#include "minigames/kit/Edition.h"

#include "backend/VyrAnalytics.h"
#include "game/buildmenu/NotiController.h"
#include "game/core/OnlineServices.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/core/Utils.h"
#include "game/rewards/RewardPanel.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperMinigame.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/Consumption.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/UIHolder.h"
#include "game/store/IAPPackController.h"
#include "game/story/NewsQueue.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/RewardUI.h"

namespace {
constexpr std::string_view changedAt = "changed_at";  // counter of the record: the time of its last change
constexpr float gemsForADollar = 25;
}

std::string Edition::MonthOf(std::int64_t time) {
    const std::chrono::year_month_day date = Utils::DateOf(time);
    return "T" + std::to_string(unsigned(date.month())) + "_" + std::to_string(int(date.year()));
}

std::int64_t Edition::EndOf(std::int64_t start, std::int64_t windowEnd) {
    const std::chrono::year_month_day date = Utils::DateOf(start);
    const std::chrono::sys_seconds nextMonth = std::chrono::sys_days((date.year() / date.month() + std::chrono::months(1)) / 1);
    return std::min<std::int64_t>(windowEnd, nextMonth.time_since_epoch().count() - 1);
}

// --- The run ---

Edition::Phase Edition::GetPhase() const {
    if (refused || record->startTime < 1) return Phase::NotStarted;
    if (record->hasShowEndUI) return Phase::Settled;
    if (record->startTime > TimeManager::UnixTimeNow()) return Phase::NotStarted;
    return record->isComplete || SecondsLeft() < 1 ? Phase::Over : Phase::Running;
}

std::int64_t Edition::SecondsLeft() const { return record->endTime - TimeManager::UnixTimeNow(); }

bool Edition::IsDue() const {
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (refused || GetPhase() != Phase::NotStarted || !window || !EventClockGuard::CanStartEvent(record->startTime)) return false;
    const std::int64_t end = EndOf(now, window->timeEnd);
    return window->timeStart <= now && now <= end && now < end - std::int64_t(window->timeOffset) * 60 &&
           !DataWrapperMinigame::IsMinigameComplete(row.eventName, end) && DataWrapperQuest::IsQuestCompleted(window->unlockQuest);
}

void Edition::Begin() {
    if (record->startTime > 0) ArchiveRun(*record, true);  // a run that starts in the future is resumed in its own month
    const auto isOfThisMonth = [&](const std::string& run) { return MonthOf(Read(run)->startTime) == MonthOf(TimeManager::UnixTimeNow()); };
    const std::string early = EventClockGuard::TakeEarlyStart(row.eventName, isOfThisMonth);
    record = early.empty() ? NewRecord() : Read(early);
    record->respawnTimestamp = 0;
    record->isComplete = false;
    record->startTime = TimeManager::UnixTimeNow();
    record->endTime = EndOf(record->startTime, window->timeEnd);
    if (DataWrapperMinigame::HasCompletedLesson(row.eventName)) record->tutorialsCompleted = {row.lesson};
    record->Value(row.baselines.startTime) = int(record->startTime);
    record->Value(row.baselines.timePlayed) = int(DataWrapperInfo::TotalPlayTime());
    record->Value(row.baselines.gemsSpent) = int(Consumption::Total(Constants::ID::GEM_ID));
    record->Value(row.baselines.energySpent) = int(Consumption::Total(Constants::ID::ENERGY_ID));
    record->Value(row.baselines.secondsInGame) = 0;
    Count({{row.startCounter, 1}});
    Changed();
}

void Edition::CompleteLesson() {
    record->CompleteTut();
    DataWrapperMinigame::SetLessonCompleted(row.eventName);
    Changed();
}

void Edition::CompleteEvent() {
    record->isComplete = true;
    DataController::SaveData(false);  // not `Changed`: without a new time of change, a cloud copy with later moves still wins
    onChange();
}

void Edition::OnEndEvent(bool isPlayerThere, bool isSeen) {
    const Phase phase = GetPhase();
    if (phase == Phase::NotStarted || phase == Phase::Settled) return;
    const std::shared_ptr<MinigameRecord> asPlayed = Read(TextOf(*record));
    record->isComplete = true;
    record->hasShowEndUI = true;
    EndedEvent ended{.kind = "minigame", .event = row.eventName, .nameKey = row.look + "_name", .isWon = IsWon(), .isSeen = isSeen};
    if (!isSeen) ended.lost = LostAtEnd();
    Reward left = PayEnd();
    left.items = EventClockGuard::RemainingPrizes(record->logValues, left.items);
    if (!ended.isWon) {
        asPlayed->logValues = record->logValues;
        ArchiveRun(*asPlayed, false);
    }
    if (!left.items.empty()) {
        ended.prizes = left.items;
        ended.pending = {Rewards::AddPending(left)};
    }
    NewsQueue::EventEnded(std::move(ended), row.islandTutorial, isPlayerThere);
    DataWrapperMinigame::EndEvent(row.eventName, record->endTime);
    Changed();
    ReportEnd();
    Service<OnlineServices>::Get().PostData(false);
}

void Edition::ArchiveRun(const MinigameRecord& run, bool isReplaced) const {
    EventClockGuard::Keep({row.eventName, run.startTime, run.endTime, isReplaced, ShortTextOf(run)});
}

void Edition::ResumeEarlierRun() {
    const Phase phase = GetPhase();
    if (refused || phase == Phase::Running || phase == Phase::Over || (phase == Phase::Settled && IsWon())) return;
    const std::string former = EventClockGuard::TakeResumable(row.eventName);
    if (former.empty()) return;
    if (phase != Phase::Settled && record->startTime > 0) ArchiveRun(*record, true);
    Replace(Read(former));
    record->isComplete = false;
    DataWrapperMinigame::Resume(row.eventName, record->endTime);
    NewsQueue::EventResumed(row.eventName);
}

bool Edition::IsSaleDue() const {
    const std::int64_t now = TimeManager::UnixTimeNow();
    const std::int64_t offset = window ? std::int64_t(window->timeSaleOffset) * 60 : 0;
    return CanBePlayed() && now - record->startTime > offset && now >= record->respawnTimestamp && record->IsTutorialCompleted(row.lesson);
}

bool Edition::IsRecordOutdated() const {
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (refused) return refused->until > 0 ? refused->until < now : refused->file != row.filePrefix + MonthOf(now) + ".dat";
    return GetPhase() == Phase::Settled && MonthOf(record->startTime) != MonthOf(now);
}

void Edition::StartNewRecord() { Replace(NewRecord()); }

void Edition::ResetData() {
    record = NewRecord();
    Changed();
    DataController::CheckSaveData(true);
}

void Edition::Replace(std::shared_ptr<MinigameRecord> by) {
    refused.reset();
    record = std::move(by);
    DataController::SaveData(false);
    onChange();
}

// --- Changes ---

void Edition::Changed() {
    record->Value(changedAt) = int(TimeManager::UnixTimeNow());
    DataController::SaveData(false);
    onChange();
}

void Edition::Give(const std::vector<RewardAny>& rewards, const std::string& source, const std::string& group) {
    Reward rest{.source = source, .group = group, .cardSource = row.cardSource};
    for (const RewardAny& reward : rewards)
        if (!AddOwnItem(reward)) rest.items.push_back(reward);
    Changed();
    if (rest.items.empty()) return;
    if (std::ranges::any_of(rest.items, [](const CountObject& item) { return item.id.starts_with("d_"); }))
        NotiController::SetNotiBuilding(BuildMenu::DecorStorage, true);
    Rewards::Give(rest);
}

void Edition::GivePack(const std::string& packName, const std::vector<RewardAny>& rewards, const std::string& source) {
    std::vector<RewardAny> given = rewards;
    if (!CanBePlayed()) {
        const int gems = int(std::ceil(IAPPackController::GetPackPriceByName(packName) * gemsForADollar));
        if (std::erase_if(given, [](const RewardAny& reward) { return !reward.isMainGame; }) > 0)
            given.push_back({std::string(Constants::ID::GEM_ID), gems, true});
    }
    for (const RewardAny& reward : given)
        if (!reward.isMainGame) record->Value(std::string(paidPrefix) + reward.id) += reward.count;
    Give(given, source, std::string(Constants::GroupVyr::INAPP));
    if (!Scenes::FindFirst<UIHolder>()) return;
    if (MinigameBoard::IsOpen(*this)) RewardUI::Show(*this, given);
    else RewardPanel::ShowGiven(WithPictureId(given));
}

std::vector<CountObject> Edition::WithPictureId(const std::vector<RewardAny>& rewards) const {
    std::vector<CountObject> shown;
    for (const RewardAny& reward : rewards) shown.push_back(WithPictureId(reward));
    return shown;
}

// --- SaveCompanion ---

std::string Edition::FileName() const {
    if (refused) return refused->file;
    return record->startTime < 1 ? "" : row.filePrefix + MonthOf(record->startTime) + ".dat";
}

bool Edition::IsRunning() const {
    const Phase phase = GetPhase();
    return phase == Phase::Running || phase == Phase::Over;
}

std::shared_ptr<MinigameRecord> Edition::ReadRun(const std::string& text) const {
    std::shared_ptr<MinigameRecord> run = Read(text);
    run->endTime = EndOf(run->startTime, run->endTime);
    return run;
}

void Edition::Load(const std::string& file, const std::string& text) {
    try {
        record = ReadRun(text);
        if (record->IsTutorialCompleted(row.lesson)) DataWrapperMinigame::SetLessonCompleted(row.eventName);
    } catch (const std::exception& error) {
        LogError("[" + row.eventName + "] " + file + " is invalid and is left unchanged: " + error.what());
        refused = Refused{file, text, Json::Parse(text)["endTime"].AsInt()};
    }
}

void Edition::Drop() {
    refused.reset();
    record = NewRecord();
    onChange();
}

std::vector<std::string> Edition::TextsOf(const CatalogueName& catalogue, const std::string& event) {
    const auto textOf = [&](const std::string& owner) {
        return RemoteSettings::GetEventText(owner, catalogue.text, catalogue.remoteKey).value_or("");
    };
    std::vector<std::string> texts{textOf(""), TextAssetHolder::GetTextAssetContent(catalogue.text)};
    if (!event.empty()) texts.insert(texts.begin(), textOf(event));
    return texts;
}

// --- Reports ---

void Edition::Count(std::vector<CounterItem> counters) const {
    if (!counters.empty()) VyrAnalytics::CounterLog(counters, row.counterType);
}

std::int64_t Edition::SpentSinceStart(std::string_view itemId, std::string_view baseline) {
    return Consumption::Total(itemId) - record->Value(baseline);
}

std::int64_t Edition::MinutesPlayedSinceStart() { return DataWrapperInfo::TotalPlayTime() - record->Value(row.baselines.timePlayed); }

void Edition::ReportEnd() {
    const std::int64_t end = std::min(TimeManager::UnixTimeNow(), record->endTime);
    const std::int64_t days =
        std::max<std::int64_t>(end / Utils::secondsADay - record->Value(row.baselines.startTime) / Utils::secondsADay, 1);
    std::vector<CounterItem> counters{{row.endCounter, 1}};
    std::ranges::move(EndCounters(days), std::back_inserter(counters));
    Count(std::move(counters));
}

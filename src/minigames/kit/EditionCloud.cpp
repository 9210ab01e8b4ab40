// The cloud copy of a run, for players who are signed in. It is uploaded with every upload of the player's save.
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperMinigame.h"
#include "minigames/kit/Edition.h"
#include "minigames/kit/MinigameBoard.h"
#include "runtime/base/Awaited.h"

namespace {
constexpr double longestWait = 10;

FirebaseBackupController& CloudAccess() { return FirebaseServiceController::Instance()->BackupController(); }
}

std::string Edition::CollectionNow() const {
    return row.cloudPrefix + MonthOf(record->startTime > 0 ? record->startTime : TimeManager::UnixTimeNow());
}

std::string Edition::CloudCollection() const {
    const bool mayBePosted = checkedCopy && checkedCopy->session.IsCurrent() && checkedCopy->collection == CollectionNow();
    return mayBePosted && !refused && record->startTime > 0 ? CollectionNow() : "";
}

void Edition::CheckCloudCopy() {
    const std::string collection = CollectionNow();
    if (fetching || hasCopyFailed || refused || !CloudAccess().CanSyncCloudData()) return;
    if (checkedCopy && checkedCopy->session.IsCurrent() && checkedCopy->collection == collection) return;
    fetchingSince = Clock::RealSeconds();
    fetching = StartRoutine(FetchCopy(CloudSession::Current(), collection));
}

bool Edition::IsCheckingCloudCopy() const { return fetching && Clock::RealSeconds() - fetchingSince < longestWait; }

Routine Edition::FetchCopy(CloudSession session, std::string collection) {
    const Awaited<Document> copy;
    CloudSession::Database().Get(session.PathIn(collection), copy.Callback());
    co_await copy.Arrival();
    // The record must not change under an open board.
    co_await Until([this] { return !MinigameBoard::IsOpen(*this); });
    if (!session.IsCurrent() || !CloudAccess().CanSyncCloudData()) co_return;
    hasCopyFailed = !copy->fault.empty();
    if (hasCopyFailed) co_return LogWarning("[" + row.eventName + "] The copy in the cloud cannot be read: " + copy->fault);
    if (copy->exists) CompareWith(copy->fields["data"].AsText(), collection);
    checkedCopy = CloudCheck{session, collection};
}

// The copy may come from a device that did not know of a pack bought on this one.
void Edition::RestorePaidItems(const MinigameRecord& replaced, const std::vector<RewardAny>& freeBundles) {
    std::vector<RewardAny> missing;
    for (const auto& [key, count] : replaced.logValues) {
        if (!key.starts_with(paidPrefix) || record->Value(key) >= count) continue;
        missing.push_back({key.substr(paidPrefix.size()), count - record->Value(key), false});
        record->Value(key) = count;
    }
    if (missing.empty()) return;
    std::ranges::copy(freeBundles, std::back_inserter(missing));
    Give(missing, row.eventName, std::string(Constants::GroupVyr::INAPP));
}

void Edition::CompareWith(const std::string& copy, const std::string& collection) try {
    const std::shared_ptr<MinigameRecord> other = ReadRun(copy);
    const auto rank = [this](MinigameRecord& of) { return std::pair(MilestoneOf(of), of.Value("changed_at")); };
    const bool isOfThisMonth = other->startTime > 0 && row.cloudPrefix + MonthOf(other->startTime) == collection;
    const bool isSettledHere = DataWrapperMinigame::IsMinigameComplete(row.eventName, other->endTime) && !other->hasShowEndUI;
    const bool hasEndedTooEarly = other->hasShowEndUI && other->Value("changed_at") > TimeManager::UnixTimeNow();  // the clock was ahead
    if (!isOfThisMonth || CollectionNow() != collection || isSettledHere || hasEndedTooEarly) return;
    if (record->startTime > 0 && rank(*other) <= rank(*record)) return;
    const std::shared_ptr<MinigameRecord> replaced = record;
    const std::vector<RewardAny> freeBundles = UnclaimedFreeBundles();
    Replace(other);
    RestorePaidItems(*replaced, freeBundles);
} catch (const std::exception& error) {
    LogWarning("[" + row.eventName + "] The copy in the cloud is ignored: " + error.what());
}

#include "game/liveops/backend/LeaderBoardInstance.h"

#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperEvent.h"
#include "runtime/base/Text.h"

namespace {
int NumberIn(std::string_view text) {
    const auto number = ParseInt(Trim(text));
    if (!number) throw WrongValueError("not a number: " + std::string(text));
    return int(std::clamp<std::int64_t>(*number, 0, CountObject::largest));
}

// Splits a text into its entries (separated by '|') and their parts (by ','). Throws if an entry has another number of parts.
std::vector<std::vector<std::string>> EntriesOf(std::string_view text, std::size_t parts) {
    std::vector<std::vector<std::string>> entries;
    if (Trim(text).empty()) return entries;
    for (const std::string& entry : Split(text, '|')) {
        entries.push_back(Split(entry, ','));
        if (entries.back().size() != parts)
            throw WrongValueError("expected entries of " + std::to_string(parts) + " values: " + std::string(text));
    }
    return entries;
}

// The event's name becomes part of template names.
bool IsName(std::string_view text) {
    return !text.empty() && std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '_'; });
}
}

std::vector<CountObject> LeaderBoardInstance::FormatRewards(std::string_view text) {
    std::vector<CountObject> rewards;
    for (const auto& entry : EntriesOf(text, 2)) rewards.emplace_back(Trim(entry[0]), NumberIn(entry[1]));
    return rewards;
}

std::vector<MilestoneInfo> LeaderBoardInstance::FormatMileStone(std::string_view text) {
    std::vector<MilestoneInfo> milestones;
    for (const auto& entry : EntriesOf(text, 3)) milestones.push_back({NumberIn(entry[0]), {Trim(entry[1]), NumberIn(entry[2])}});
    return milestones;
}

LeaderBoardInstance::LeaderBoardInstance(EventData event) : Data(std::move(event)), mileStones(FormatMileStone(Data.milestones)) {
    if (!IsName(Data.eventName)) throw WrongValueError("invalid event name: " + Data.eventName);
    for (const auto& band : Data.rewards) FormatRewards(band.reward);
    const std::size_t cut = std::min(Data.scoreType.find('|'), Data.scoreType.size());
    const auto messageType = QenMessageType(NumberIn(std::string_view(Data.scoreType).substr(0, cut)));
    for (const auto& entry : EntriesOf(std::string_view(Data.scoreType).substr(std::min(cut + 1, Data.scoreType.size())), 2))
        progressInfo[std::string(Trim(entry[0]))] = NumberIn(entry[1]);

    state = DataWrapperEvent::GetEventState(TriggerPoint());
    if (!state) {
        state = std::make_shared<EventState>(Data.id, Data.eventName, TriggerPoint());
        DataWrapperEvent::StartEvent(state);
        DataController::SaveData(true);
    }
    MessageManager::AddSubscriber(messageType, this);
}

// Rounded up to full seconds: the backend is asked for the result at this time, and must have closed the event by then.
std::int64_t LeaderBoardInstance::EndTime() const { return (Data.endTime - ticksAtUnixEpoch + ticksPerSecond - 1) / ticksPerSecond; }

bool LeaderBoardInstance::IsAboutToEnd() const {
    constexpr int seconds = 30;  // longer than the 20 seconds in which scores are dropped
    return TimeManager::UnixTimeNow() >= EndTime() - seconds;
}

bool LeaderBoardInstance::IsClaimed(int milestone) const { return Contains(state->rewardsClaimed, milestone); }

bool LeaderBoardInstance::CanClaim(int milestone) const {
    return state->score >= mileStones.at(std::size_t(milestone)).score && !IsClaimed(milestone);
}

bool LeaderBoardInstance::HasMilestoneToClaim() const {
    for (int i = 0; i < int(mileStones.size()); ++i)
        if (CanClaim(i)) return true;
    return false;
}

void LeaderBoardInstance::HandleMessage(const Message& message) {
    if (!message.Has<std::string>(0) || !message.Has<int>(1)) return;
    const auto rate = progressInfo.find(message.Get<std::string>(0));
    if (rate == progressInfo.end()) return;
    // A popup may still show an event that is over, or one from a saved game that has been replaced.
    if (DataWrapperEvent::GetEventState(TriggerPoint()).get() != state.get()) return;
    const auto points = int(std::clamp<std::int64_t>(std::int64_t(rate->second) * message.Get<int>(1), 0, CountObject::largest));
    state->score = std::min(state->score + points, CountObject::largest);
    if (IsAboutToEnd()) SendFinalScore();
    else EventController::UpdateScore(Data.id, state->score);
    DataController::SaveData(true);
    onScore(points);
}

// Sends the scores of 0.3 seconds in one request. With several requests at once, an older score could arrive last and count.
void LeaderBoardInstance::SendFinalScore() {
    constexpr double secondsTogether = 0.3;
    if (std::exchange(isSending, true)) return;
    Routines::DelayInvoke(
        [self = Handle(this)] {
            if (!self) return;
            self->isSending = false;
            EventController::UpdateScoreAndGetLeaderBoard(self->state->score, self->Data.id);
        },
        secondsTogether);
}

void LeaderBoardInstance::LoadRanks(std::function<void(const std::vector<UserData>&)> onComplete) {
    EventController::UpdateScoreAndGetLeaderBoard(
        state->score, Data.id, [self = Handle(this), onComplete = std::move(onComplete)](const std::vector<UserData>& rows) {
            const auto own = std::ranges::find_if(rows, &UserData::isSelf);
            if (self && own != rows.end()) self->onRank(int(own - rows.begin()) + 1);
            if (onComplete) onComplete(rows);
        });
}

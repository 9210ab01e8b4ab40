/*
 * Drives the simulated game through days of three visits. Within a visit, new quests are opened,
 * then Step hands the open ones in order to a fresh NextStep until something is done, and the
 * player idles if nothing can be. Finished quests leave the list, which lets AddNewQuests look for
 * their followers. The diary receives the waits and the time without a story quest.
 */
#include "tests/quests/PaperPlayer.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "runtime/base/Random.h"
#include "tests/quests/EventPrizes.h"

namespace {
constexpr std::array hoursOfVisits{0, 5, 11};      // hours after the first visit of the day: 8:00, 13:00 and 19:00
constexpr std::string_view firstEvents = "q7_09";  // the quest that unlocks the timed events
constexpr int firstVisit = 30 * aMinute, laterVisit = 15 * aMinute, secondsOfIdling = 30;
}

// The limit counts from the very first day, so Play(30) after 10 days adds at most 20. If a story
// quest is ignored, only the limit ends the loop.
void PaperPlayer::Play(int days) {
    const auto isDone = [this](const auto& quest) { return game.IsDone(quest->id); };
    while (daysPlayed < days && !std::ranges::all_of(ConfigWrapperQuest::GetAllQuest(), isDone)) PlayOneDay();
}

void PaperPlayer::PlayOn(int days) {
    while (days-- > 0) PlayOneDay();
}

void PaperPlayer::PlayOneDay() {
    game.GrowBackOvernight();
    if (spare == SpareEnergy::Used && game.IsDone(std::string(firstEvents))) game.Give(EventPrizesOfADay());
    for (const int hour : hoursOfVisits) {
        // Must come before Pass, which lets resources grow on the current island only.
        game.here = Constants::HOME_ISLAND;
        // Passes just the time that is missing until the visit, so a visit that ran over its end
        // does not delay the next one.
        game.Pass(daysPlayed * aDay + hour * anHour - game.Now());
        Visit(game.Now() == 0 ? firstVisit : laterVisit);
    }
    ++daysPlayed;
}

void PaperPlayer::Visit(int seconds) {
    // A step that begins before the end is completed even if it lasts longer.
    for (const int end = game.Now() + seconds; game.Now() < end;) {
        const int before = game.Now();
        AddNewQuests();
        if (doesSideQuests) AddSideQuests();
        if (!Step(false)) {
            game.diary.waits.push_back({game.Now(), secondsOfIdling, lacksEnergy});
            // Lets energy refill and jobs progress before the next attempt.
            game.Pass(secondsOfIdling);
        }
        if (IsStoryWaiting()) game.diary.levels.back().secondsWithoutQuest += game.Now() - before;
    }
    // The time is up, but the player goes on until nothing is left to do before leaving.
    while (Step(true)) {}
}

void PaperPlayer::AddNewQuests() {
    const auto isDone = [this](const std::string& id) { return game.IsDone(id); };
    // Quests open after a new level or a completed quest, so the catalogue is skipped otherwise.
    // After a level-up the second exchange is not evaluated, and a set flag causes one more search
    // at the next call.
    if (std::exchange(levelSeen, game.Level()) == game.Level() && !std::exchange(hasCompletedOne, false)) return;
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest())
        if (!game.diary.quests.contains(quest->id) && quest->unlockLevel <= game.Level() && game.IsOpen(quest->mapId) &&
            std::ranges::all_of(quest->previous, isDone)) {
            // This entry also marks the quest as opened, which keeps it from being added twice.
            game.diary.quests[quest->id].begunAt = game.Now();
            AddQuest(*quest);
        }

    const auto keepsErrandsAway = [](const OpenQuest& quest) {
        return quest.data->mapId == Constants::HOME_ISLAND && quest.data->requirement.id != Constants::ID::HIDDEN_QUEST_ID;
    };
    if (std::ranges::any_of(open, keepsErrandsAway)) return;
    auto errands = ConfigWrapperQuest::GetAllAutoQuest();
    // Both limits are inclusive: an errand for levels 3 to 6 is kept at 3 and at 6.
    std::erase_if(errands, [&](const auto& errand) { return game.Level() < errand->unlockLevel || game.Level() > errand->maxLevel; });
    if (!errands.empty()) AddQuest(*Random::Pick(errands));
}

void PaperPlayer::AddSideQuests() {
    const auto track = ConfigWrapperQuest::GetSideQuestData(game.here);
    if (!track) return;
    for (const QuestData& task : track->quests)
        if (game.diary.quests.try_emplace(task.id, game.Now()).second) AddQuest(task);
}

void PaperPlayer::AddQuest(const QuestData& quest) {
    Goal goal{quest.mapId, AchievementType(quest.type), quest.requirement.id, quest.requirement.count};
    const bool countsFromNow =
        !quest.useAchievement && goal.deed != AchievementType::BuildHouse && goal.deed != AchievementType::CompleteQuest;
    // Counters run from the start of the game, so earlier deeds are added to the goal: 5 wanted
    // after 12 done makes 17. Levels of buildings and done quests are compared as they are.
    if (countsFromNow) goal.count += game.Counted(goal.island, goal.deed, goal.target);
    open.push_back({&quest, goal});
    // The story comes before errands.
    std::ranges::stable_sort(
        open, {}, [](const OpenQuest& one) { return std::pair(ConfigWrapperQuest::IsAutoQuest(one.data->id), one.data->unlockLevel); });
}

bool PaperPlayer::Step(bool isLeaving) {
    // Sailing is considered only if the first round found nothing to do on this island.
    for (const bool maySail : {false, true}) {
        NextStep step(game, maySail);
        step.MakeRoom();
        if (!isLeaving) step.FetchWhatIsReady();
        for (auto quest = open.begin(); quest != open.end(); ++quest) {
            if (quest->data->id == ignored || !step.WorkOn(*quest->data, quest->goal)) continue;
            // The erase invalidates the iterator, so the loop must be left at once.
            open.erase(quest);
            return hasCompletedOne = true;
        }
        lacksEnergy = step.LackedEnergy();
        step.EatAndCook(isLeaving);
        if (isLeaving && maySail && spare == SpareEnergy::Used) step.HarvestForLater();
        if (step.IsTaken()) return true;
    }
    return false;
}

bool PaperPlayer::IsStoryWaiting() const {
    // Also true when no quest is open at all.
    return std::ranges::all_of(open, [](const OpenQuest& quest) { return ConfigWrapperQuest::IsAutoQuest(quest.data->id); });
}

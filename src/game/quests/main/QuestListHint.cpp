/*
 * Runs two clocks, one for the time without a press and one for the pause between hands, and
 * spawns a hand when both allow it and the list has a row. The day's count and the time of the
 * last hand are kept in the preferences, so a restart does not reset them. While passiveTutActive
 * is set, the clocks stand still and OnFrame just watches for a tap. The flag is cleared by the
 * timer, even if a tap removed the hand sooner.
 */
#include "game/quests/main/QuestListHint.h"

#include "game/online/FirebaseServiceController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/ui/Pointer.h"

REGISTER(QuestListHint)

namespace {
constexpr IntPreference handsToday{"passive_tut_show_today", 0};
constexpr std::string_view lastHandKey = "passive_tut_show_time";
constexpr std::string_view questBeforeHands = "q2_09";
constexpr int firstLevelWithHand = 4, lastLevelWithHand = 6, handsADay = 4;
constexpr float secondsBetweenHands = 300, secondsOfIdleness = 5, secondsOfAHand = 5;
}

void QuestListHint::OnFirstFrame() {
    const std::int64_t now = TimeManager::UnixTimeNow();
    // Without a stored time the default is now, which counts as today, so a first run begins with
    // the full pause.
    const bool isNewDay = !TimeManager::IsToday(Preferences::GetInt(lastHandKey, now));
    if (isNewDay) handsToday = 0;
    shownToday = int(handsToday);
    // On a new day five idle seconds are enough for the first hand. A restart on the same day
    // waits 300 seconds again.
    cooldownTime = isNewDay ? 0 : secondsBetweenHands;
    panel->onClickRow.Add(this, [this] {
        Remove();
        emptyTime = 0;
    });
}

bool QuestListHint::IsWanted() const {
    const int level = DataWrapperInfo::Level();
    return level >= firstLevelWithHand && level <= lastLevelWithHand && shownToday < handsADay &&
           DataWrapperQuest::IsQuestCompleted(questBeforeHands);
}

void QuestListHint::OnFrame() {
    if (!IsWanted()) return;
    if (passiveTutActive) return WatchForTap();
    cooldownTime -= Clock::FrameSeconds();
    // The idle seconds must be unbroken: a press after 4 seconds starts again from 0.
    emptyTime = Pointer::WasPressed() ? 0 : emptyTime + Clock::FrameSeconds();
    if (emptyTime >= secondsOfIdleness && cooldownTime <= 0 && panel->FirstElement()) Appear();
}

void QuestListHint::Appear() {
    FirebaseServiceController::Instance()->LogDisplayHand("show");
    // At level 4 the hand taps the first row. At levels 5 and 6 it swipes over the list.
    passiveTutObject = DataWrapperInfo::Level() == firstLevelWithHand
                           ? PassiveTutorialObject::Spawn(Hint::questList, panel->FirstElement()->Object(), idleHand)
                           : PassiveTutorialObject::Spawn(Hint::questList, panel->Scroll().Object(), dragHand);
    handsToday = ++shownToday;
    Preferences::SetInt(lastHandKey, TimeManager::UnixTimeNow());
    emptyTime = 0;
    cooldownTime = secondsBetweenHands;
    passiveTutActive = true;
    DelayInvoke(
        [this] {
            Remove();
            passiveTutActive = false;
        },
        secondsOfAHand);
}

void QuestListHint::WatchForTap() {
    if (!passiveTutObject || !Pointer::WasPressed()) return;
    // A press elsewhere leaves the hand in place until its timer ends.
    if (std::ranges::none_of(TouchInputHelper::GetRaycastUIHit(), [this](const auto& hit) { return hit->IsBelow(panel->Object()); }))
        return;
    Remove();
    FirebaseServiceController::Instance()->LogDisplayHand("tap");
}

void QuestListHint::Remove() {
    if (passiveTutObject) passiveTutObject->Remove();
}

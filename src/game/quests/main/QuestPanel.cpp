/*
 * Turns the active quests into rows and shows their changes in turn. OnFirstFrame creates the
 * listeners and starts Begin, which waits for the map, adds the rows and then stays in the loop of
 * CheckQueueQuest. Completed rows enter a queue through the callback given to Init, new ones
 * through SubscribeNewQuest. The loop awaits one show before it takes the next, so scrolling and
 * animations do not overlap. Rows are not destroyed: they move between activeElements and
 * poolElements and serve one quest after another.
 */
#include "game/quests/main/QuestPanel.h"

#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/ui/Button.h"

REGISTER(QuestPanel)

namespace {
constexpr double secondsOfAShow = 2, secondsAfterLevelUp = 2, secondsOfPointing = 2;

// The deque must not be empty, so callers check it or fill it first.
Handle<QuestElement> TakeFirst(std::deque<Handle<QuestElement>>& rows) {
    const Handle<QuestElement> first = rows.front();
    rows.pop_front();
    return first;
}
}

void QuestPanel::OnCreated() {
    Register(this);
    hand->SetActive(false);
}

// Creates the listeners before the island has loaded, because pending rewards are paid right after that and must count.
void QuestPanel::OnFirstFrame() {
    DataWrapperQuest::ClearNullQuests();
    SpawnAllQuestListeners();
    StartRoutine(Begin());
}

// Rows start dialogs and tutorials, which must play neither behind the loading screen nor before the very first tutorial.
Routine QuestPanel::Begin() {
    co_await Until([] { return MapManager::Instance()->HasLoadMap(); });
    co_await NextFrame();
    SpawnAllQuestIcons(true);
    // Subscribed after the first rows exist. A level gained earlier is covered by the call above,
    // which reads the active quests as they are then.
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    co_await CheckQueueQuest();
}

// Quests of a new level are added only after the level-up was shown.
void QuestPanel::HandleMessage(const Message&) {
    // The listeners do not wait for the delay, so what the player does in those two seconds counts
    // for the new quests.
    SpawnAllQuestListeners();
    DelayInvoke([this] { SpawnAllQuestIcons(false); }, secondsAfterLevelUp);
}

// --- Rows ---

void QuestPanel::SpawnAllQuestIcons(bool onStartGame) {
    // A row binds to an existing listener, so the listeners have to come first.
    SpawnAllQuestListeners();
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) {
        // The test for an existing row lets this method be called again after each change without
        // doubling rows.
        if (quest->isCompleted || GetQuestElement(quest->id) || DataWrapperQuest::WaitsForIslandEvent(quest->id)) continue;
        QuestElement& row = AddQuestIcon(*quest);
        // A row whose dialog has not played yet is not queued here.
        if (!onStartGame && row.Data() && DataWrapperTutorialDialog::HasDialogPlayed(row.Data()->dialogId)) SubscribeNewQuest(row);
    }
}

QuestElement& QuestPanel::AddQuestIcon(const QuestState& quest) {
    QuestElement& row = GetNewElement();
    // Listed before Init, because GetQuestElement and RecycleElement know just the rows in this
    // list.
    activeElements.emplace_back(&row);
    row.Init(quest.id, [this](QuestElement& done) { SubscribeCompleteQuest(done); });
    row.CheckPositionQuest();
    return row;
}

QuestElement& QuestPanel::GetNewElement() {
    if (poolElements.empty()) {
        const Handle<SceneObject> made = Instantiate(elementTemplate, elementHolder.Peek());
        // The click handler is added once, when the row is made. Adding it on reuse would make one
        // click fire several times.
        made->Get<Button>()->onClick.Add(this, [this] { onClickRow(); });
        poolElements.push_back(made->Get<QuestElement>());
    }
    QuestElement& row = *TakeFirst(poolElements);
    // The newest quest goes to the top.
    row.Object().MoveToFirst();
    row.Object().SetActive(true);
    return row;
}

void QuestPanel::RecycleElement(QuestElement& row) {
    const auto isIt = [&](const Handle<QuestElement>& other) { return other.Peek() == &row; };
    // A row that is not active is ignored. Putting it into the pool twice would hand the same row
    // to two quests.
    if (std::erase_if(activeElements, isIt) == 0) return;
    // A row still waiting here would otherwise be shown as completed after it was reused for
    // another quest.
    std::erase_if(completeQuestsQueue, isIt);
    row.Object().SetActive(false);
    row.Object().MoveToLast();
    poolElements.emplace_back(&row);
}

void QuestPanel::RecycleAllElements() {
    while (!activeElements.empty()) RecycleElement(*activeElements.back());
}

Handle<QuestElement> QuestPanel::GetQuestElement(std::string_view questId) const {
    const auto found = std::ranges::find_if(activeElements, [&](const auto& row) { return row->Id() == questId; });
    return found == activeElements.end() ? Handle<QuestElement>() : *found;
}

void QuestPanel::ForceCompleteQuest(std::string questId) {
    if (const auto row = GetQuestElement(questId); row && DataWrapperQuest::GetQuestState(questId)) row->CompleteAsIfFulfilled();
}

// --- Showing changes one at a time ---

void QuestPanel::SubscribeCompleteQuest(QuestElement& row) {
    // A row is queued once, because its show ends with recycling it.
    if (!Contains(completeQuestsQueue, Handle(&row))) completeQuestsQueue.emplace_back(&row);
}

Routine QuestPanel::CheckQueueQuest() {
    while (true) {
        // New quests and forced completions wait until no completed row is left. A forced
        // completion puts its row into the first queue, so the search stops at one success and the
        // next pass shows it.
        if (!completeQuestsQueue.empty()) co_await ShowCompletion(TakeFirst(completeQuestsQueue));
        else if (!newQuestsQueue.empty()) co_await ShowNewQuest(TakeFirst(newQuestsQueue));
        else
            for (const Handle<QuestElement>& row : activeElements)
                if (row->TryForceCompleteWithoutDialog()) break;
        co_await NextFrame();
    }
}

Routine QuestPanel::ShowCompletion(Handle<QuestElement> row) {
    co_await ScrollTo(row);
    OnCompleteQuest(*row);
    // Quests that have just become active start counting now, not after the two seconds of the
    // show.
    SpawnAllQuestListeners();
    co_await Seconds(secondsOfAShow);
    // The old row goes back to the pool before new rows are added, so the next quest can reuse it.
    RecycleElement(*row);
    SpawnAllQuestIcons(false);
}

Routine QuestPanel::ShowNewQuest(Handle<QuestElement> row) {
    co_await ScrollTo(row);
    // If the row plays no animation, one frame is enough, and the message below is not held up.
    co_await (row->PlayNewQuestAnimation() ? Seconds(secondsOfAShow) : NextFrame());
    MessageManager::SendMessage({QenMessageType::OnSpawnNewQuest, row->Id()});
}

Routine QuestPanel::ScrollTo(Handle<QuestElement> row) {
    // The list does not move while the detail popup is locked or the row is inactive, and the
    // caller goes on at once.
    if (!*QuestElement::lockDetailPopup && row->IsActive()) co_await scroll->MakeElementVisible(&row->Object());
}

// Only shows the rewards: they were given when the quest was completed.
void QuestPanel::OnCompleteQuest(QuestElement& row) {
    AudioManager::PlaySfx(finishQuestClip);
    // Routines still running on the row could interfere with the animation that starts next.
    row.StopAllRoutines();
    row.PlayAnimation("Complete");
    const QuestData& quest = *row.Data();
    const auto place = ItemProp::OnScreen(row.Object());
    ItemProp::Spawn({{std::string(Constants::ID::EXP_ID), quest.exp}}, place, true);
    ItemProp::Spawn(quest.rewards, place, true);
    for (const CountObject& reward : quest.rewards)
        GameUtils::LogCurrencyEarn(reward.id, "quest", reward.count, Constants::GroupVyr::INGAME);
}

// --- Pointing and fading ---

void QuestPanel::PointAtFirstQuest() {
    const auto row = FirstElement();
    if (!row) return;
    scroll->ScrollToElement(row->Object());
    // As a child of the row, the hand moves along when the list scrolls.
    hand->SetParent(&row->Object(), SceneObject::Keep::LocalPose);
    hand->SetAnchoredPosition({});
    hand->SetActive(true);
    // A repeated call cancels the old timer, so the hand stays for two seconds after the latest
    // call.
    StopRoutine(handTimer);
    handTimer = DelayInvoke([this] { hand->SetActive(false); }, secondsOfPointing);
}

void QuestPanel::Fade(bool shown) {
    // A fade still running would pull the alpha the other way. Touches switch at once, so a panel
    // that is fading out no longer blocks them.
    Tween::StopAll(canvasGroup.Peek());
    canvasGroup->FadeTo(shown ? 1 : 0, 0.25f);
    canvasGroup->SetBlocksTouches(shown);
}

/*
 * Runs one main quest's row from binding to completion. Init fills the row, then starts its
 * dialog, completes it or shows its tutorials. The dialog path checks completion again by itself.
 * Later the row unfolds briefly when announced as new, and taps either play a waiting dialog,
 * unfold the row or point at the target. CheckComplete and WorkAround may complete the quest in
 * the middle of these methods, so the code tests for completion again after calling them.
 */
#include "game/quests/main/QuestElement.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/quests/QuestGoal.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/bundles/RemoteBundleController.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Http.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Pointer.h"

REGISTER(QuestElement)

namespace {
constexpr double secondsUnfolded = 2, secondsUntilHint = 2;
}

void QuestElement::OnEnabled() {
    // Lets the row unfold by itself once more after it has been disabled and enabled.
    hasPlayedAppear = false;
    eventRewardsData->onAdd.SubscribeWhileEnabled(this, &QuestElement::UpdateRewardInfo);
    eventRewardsData->onRemove.SubscribeWhileEnabled(this, &QuestElement::UpdateRewardInfo);
}

void QuestElement::OnDisabled() { ReleaseListener(); }

void QuestElement::Init(const std::string& questId, std::function<void(QuestElement&)> onDone) {
    id = questId;
    Object().name = id;
    onComplete = std::move(onDone);
    // Without a successful Bind the row is hidden and the rest is skipped, since Present reads the
    // quest's data and progress.
    if (!Bind()) return Object().SetActive(false);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnChangeLanguage, this);
    Present();
    // A dialog that is still to be shown goes first; ShowDialog then checks completion and shows
    // the tutorials itself.
    if (HasDialogToShow()) ShowDialog(false);
    else if (!CheckComplete()) ShowTutorials();
    ReportStart();
    CheckHiddenQuest();
    DelayInvoke([this] { CheckPassiveTut(); }, secondsUntilHint);
}

void QuestElement::CheckPositionQuest() {
    // Only ordinary, uncompleted rows move to the end. If this is called on the rows in turn,
    // those keep their order and the others are left in front. `!data` is tested first because the
    // rest dereferences it.
    if (!data || !(data->isInitEventMapQuest || progress->isCompleted)) Object().MoveToLast();
}

// --- Content of the row ---

void QuestElement::Present() {
    const bool isSpecial = data->isInitEventMapQuest;
    bgQuest->SetSprite(isSpecial ? bgSpecialQuest : bgNQuest);
    bgProgressQuest->SetSprite(isSpecial ? progressSpecialQuest : progressNQuest);
    for (const Handle<Image>& image : bgdetailQuests) image->SetSprite(isSpecial ? detailSpecialQuest : detailNQuest);
    textName->SetText(id);
    textName->Object().SetActive(*GameUtils::isTester);
    iconWait->SetActive(false);
    UpdateDescription();
    GetIcon(data->requirement.id, data->requirement.count);
    UpdateRewardInfo();
    ShowProgress();
    PlayAnimation("Idle");
}

void QuestElement::UpdateDescription() { textDescription->SetText(QuestGoal::Title(id, data->type, data->requirement)); }

// For a building, shows only whether the level is reached. Farm plots are counted.
void QuestElement::UpdateProgress(int done, int needed) {
    if (QuestType() == AchievementType::BuildHouse && data->requirement.id != Constants::ID::FARM_ID) {
        // Maps the level to 0 or 1. For needed level 3, level 2 gives 2 - 3 + 1 = 0, shown as 0/1,
        // and level 5 gives 3, clamped to 1/1.
        done = std::clamp(done - needed + 1, 0, 1);
        needed = 1;
    }
    textProgress->SetText((done < needed ? "<color=#E42923>" : "<color=#039519>") + std::to_string(done) + "</color>/<color=#771311>" +
                          std::to_string(needed) + "</color>");
}

void QuestElement::UpdateRewardInfo() {
    // OnEnabled subscribes this method without regard to a bound quest, so an event's change can
    // arrive while there is no data.
    if (!data) return;
    // Hides all slots, then fills them in order: experience, the quest's own rewards, event
    // rewards. Rewards beyond the last slot are dropped.
    for (const auto& slot : elements) slot->Object().SetActive(false);
    auto slot = elements.begin();
    const auto show = [&](const std::string& itemId, int count, std::optional<Color> color = {}) {
        if (slot != elements.end()) (*slot++)->InitData(itemId, count, color);
    };
    const int exp = data->exp;
    show(std::string(Constants::ID::EXP_ID), exp);
    for (const CountObject& reward : data->rewards) show(reward.id, reward.count);
    for (const auto& [key, tag] : eventRewardsData->All()) {
        const CountObject paid = tag.RewardFor(*data);
        // The colour comes from the band for the quest's experience, even if a calculator has set
        // the amount.
        show(paid.id, paid.count, ParseColor(tag.GetColorCode(exp)));
    }
    constexpr std::ptrdiff_t usualRoom = 5;
    // The sixth filled slot is the first to need the wider panel.
    const bool isCrowded = slot - elements.begin() > usualRoom;
    detailPanel->SetSize({isCrowded ? detailWidths.y : detailWidths.x, detailPanel->Size().y});
}

void QuestElement::GetIcon(const std::string& itemId, int count) {
    iconToLoad = QuestGoal::IconId({itemId, count});
    isIconMissing = false;
    Tween::StopAll(&icon->Object());
    // The icon stays invisible until its sprite arrives, and LoadIcon then scales it up to 1.
    icon->Object().SetLocalScale(0);
    LoadIcon();
}

void QuestElement::LoadIcon() {
    SpriteController::GetIconSprite(iconToLoad, [self = Handle(this), key = iconToLoad](Sprite sprite) {
        // The sprite may arrive after the row is gone or has asked for another icon; such a late
        // result must not overwrite the newer one.
        if (!self || self->iconToLoad != key) return;
        // The default icon is shown meanwhile, and this flag makes the next tap fetch the bundle.
        self->isIconMissing = !sprite;
        self->icon->SetSprite(sprite ? sprite : self->defaultIcon);
        ScaleTo(self->icon->Object(), 1, 0.25f).Ease(EaseKind::OutBack);
    });
}

void QuestElement::FetchMissingIcon() {
    if (!Http::IsReachable()) return InternetWarningPopup::Instance()->Show(InternetWarningPopup::WarningType::DownloadResource);
    const auto bundles = RemoteBundleController::Instance();
    if (!bundles) return;
    const std::string tag = "Map_" + std::to_string(data->mapId);
    bundles->DownloadBundle(tag, IfAlive(this, [this] { LoadIcon(); }));
    bundles->DownloadAllBelowLevelBundles(tag);
}

// --- Opening and closing ---

void QuestElement::PlayAnimation(const std::string& state) {
    // Cancels a pending FoldLater, which would otherwise fold the row in the middle of the new
    // state.
    StopRoutine(folding);
    animator->Play(state);
    if (state == "Appear") animator->Queue("IdleOn");
}

void QuestElement::OnFrame() {
    // Tests for "IdleOn", so a tap while the row is still unfolding does not close it.
    if (Pointer::WasPressed() && !*lockDetailPopup && animator->Current() == "IdleOn") PlayAnimation("Disappear");
}

bool QuestElement::PlayNewQuestAnimation() {
    if (!IsActive() || progress->isCompleted || CheckComplete()) return false;
    // `autoComplete` names another quest; if that one is already completed, this one completes
    // without being announced.
    if (!data->autoComplete.empty() && DataWrapperQuest::IsQuestCompleted(data->autoComplete)) {
        CompleteAsIfFulfilled();
        return false;
    }
    AudioManager::PlaySfx(newQuestClip);
    // Has to come before ShowProgress and the next CheckComplete, because earlier deeds may
    // already fulfil the quest.
    if (CountsWhatWasDoneBefore()) CatchUpWithCounter();
    ShowProgress();
    // Tests and sets the flag in one step, so the row unfolds by itself once per activation. If
    // the quest completes here, the flag is left alone.
    if (CheckComplete() || std::exchange(hasPlayedAppear, true)) return false;
    PlayAnimation("Appear");
    // Must follow PlayAnimation, which stops the routine held in `folding`.
    folding = StartRoutine(FoldLater());
    if (data->focus) OnClickFind();
    return true;
}

Routine QuestElement::FoldLater() {
    co_await Seconds(secondsUnfolded);
    // Uses the animator directly, because PlayAnimation would stop this very routine.
    animator->Play("Disappear");
}

// --- Dialog and tutorials ---

bool QuestElement::HasDialogToShow() const {
    return !DataWrapperTutorialDialog::HasDialogPlayed(data->dialogId) && DialogController::HasDialogTranslation(data->dialogId);
}

void QuestElement::ShowDialog(bool click) {
    const auto queue = QueueShowManager::Instance();
    // If another quest's dialog is in the queue, an automatic call only shows the waiting icon,
    // while a tap ends the current command and goes on.
    if (queue->Exists([](const QueueCommand& command) { return command.name.starts_with(DialogController::questCommand); })) {
        if (!click) return iconWait->SetActive(true);
        queue->ForceCompleteCurrentCommand();
    }
    iconWait->SetActive(false);
    VyrController::Instance()->LogFunnelFTUE(id + "_dialog");
    DialogController::Instance()->Show(data->dialogId, true);
    // Moves to the target only if no tutorials will follow.
    if (data->focusAfter && data->tutorialId.empty()) QueueFocus();
    if (CheckComplete()) return;
    QuestPanel::Instance()->SubscribeNewQuest(*this);
    ShowTutorials();
}

// Blocks the popup queue until the player has had time to see the target.
void QuestElement::QueueFocus() {
    constexpr double secondsToSee = 2.5;
    // Shared by both commands: the first writes the time, the second waits for it. A focus at 100
    // s holds the queue until 102.5 s. If the focus is skipped, the value stays 0 and the wait
    // ends at once.
    const auto seenAt = std::make_shared<double>(0);
    const auto focus = [self = Handle(this), questId = id, seenAt] {
        // By the time the command runs, the row may be gone, show another quest or be completed.
        if (!self || self->id != questId || self->progress->isCompleted) return;
        UIHolder::Instance()->CloseAllPopups();
        self->OnClickFind();
        *seenAt = Clock::RealSeconds() + secondsToSee;
    };
    const auto queue = QueueShowManager::Instance();
    queue->Show("focus_" + id, focus, QueueCommand::AutoTrueDelegate);
    queue->Show("look_" + id, [] {}, [seenAt] { return Clock::RealSeconds() >= *seenAt; });
}

void QuestElement::ShowTutorials() const {
    for (const std::string& tutorial : data->tutorialId) TutorialController::Instance()->Show(tutorial);
}

void QuestElement::CheckPassiveTut() {
    // The handle is static, so all rows together show one hint at a time.
    if (iconWait->IsActiveSelf() && !*passiveTutObject) *passiveTutObject = PassiveTutorialObject::Spawn(Hint::questRow, Object());
}

// --- Taps ---

void QuestElement::OnClick() {
    if (progress->isCompleted) return;
    if (isIconMissing) FetchMissingIcon();
    if (HasDialogToShow()) ShowDialog(true);
    else {
        iconWait->SetActive(false);
        // A width scale near 0 means that the details are folded, so this tap only opens them.
        if (detailPanel->LocalScale().x < 0.01f) {
            PlayAnimation("Appear");
            hasPlayedAppear = true;
        } else {
            // Updates the progress first, as the quest may turn out to be fulfilled; then there is
            // no target left to point at.
            WorkAround();
            if (!progress->isCompleted) OnClickFind();
        }
        AudioManager::PlaySfx(clickClip);
    }
    if (*passiveTutObject) DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::questRow);
}

void QuestElement::OnClickFind() {
    if (!data) return;
    // A fixed cell takes precedence over searching for the required item.
    if (!data->focusCell.empty()) QuestGoal::PointAtCell(data->focusCell, id);
    else if (questListener) {
        const std::string& target = data->requirement.id;
        // For a quest to eat something, the way leads to the table instead of to a source of the
        // food.
        const bool isMeal = questListener->ListenerType() == QenMessageType::OnConsumeItem && ConfigWrapperItem::IsFood(target);
        FindSource(isMeal ? Constants::ID::TABLE_ID : target);
    }
}

#include "game/hud/levelup/LevelupUI.h"

#include "game/core/MessageManager.h"
#include "game/hud/levelup/LevelUpUnlockElement.h"
#include "game/online/VyrController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Clock.h"

REGISTER(LevelupUI)

namespace {
constexpr float gapInRow = 10, marginOfRow = 40;

// Hides an empty row. A row that is too long for the panel is scaled down.
void FillUnlockRow(SceneObject& row, const Template& cell, const std::vector<LevelUnlock>& unlocks) {
    while (row.Children().size() < unlocks.size()) Instantiate(cell, &row);
    for (std::size_t i = 0; i < row.Children().size(); ++i) {
        row.Child(i).SetActive(i < unlocks.size());
        if (i < unlocks.size()) row.Child(i).Get<LevelUpUnlockElement>()->Init(unlocks[i].id, unlocks[i].level, unlocks[i].quantity);
    }
    row.SetActive(!unlocks.empty());
    const float room = row.Parent()->Size().x - 2 * marginOfRow;
    row.SetLocalScale(room / std::max(room, float(unlocks.size()) * (cell.Original().Size().x + gapInRow)));
}

// Hides a part until it pops in; its parent reserves the space.
void ReserveSpace(SceneObject& part, bool isNeeded) {
    part.SetActive(false);
    part.Parent()->SetActive(isNeeded);
}
}

void LevelupUI::Initialize() { MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this); }

void LevelupUI::HandleMessage(const Message&) {
    const RewardBatch rewards = Rewards::GetPending(DataWrapperInfo::levelUpSource);
    if (!rewards) return;
    newLevels.push_back({DataWrapperInfo::Level(), rewards});
    const auto queue = QueueShowManager::Instance();
    queue->ShowFirst("level_up_ui", IfAlive(this, [this] { ShowEffect(); }),
                     [self = Handle<LevelupUI>(this)] { return !self || self->IsUIInactive(); });
    // Lets the player first see what earned the level, such as a new building.
    constexpr double secondsToSee = 1;
    queue->ShowFirst("see_what_was_done", [] {}, [until = Clock::RealSeconds() + secondsToSee] { return Clock::RealSeconds() >= until; });
}

void LevelupUI::ShowEffect() {
    const NewLevel reached = newLevels.front();
    newLevels.pop_front();
    hasTurn = true;
    QueueShow({reached.rewards->items, {reached.rewards}, [this] { OnPaid(); }},
              [level = reached.level](LevelupUI& popup) { popup.Celebrate(level); });
}

void LevelupUI::OnPaid() {
    hasTurn = false;
    if (const auto action = std::exchange(onClose, nullptr)) action();
}

void LevelupUI::Celebrate(int level) {
    VyrController::Instance()->LogFunnelFTUE("levelup_" + std::to_string(level));
    AudioManager::PlaySfx(appearClip);
    textLevel->SetText(std::to_string(level));

    std::vector<LevelUnlock> rewards;
    for (const CountObject& reward : Items()) rewards.push_back({reward.id, 0, reward.count});
    FillUnlockRow(*unlockPanel, unlockElementTemplate, FeaturesUnlockedAt(level));
    FillUnlockRow(*itemPanel, unlockItemTemplate, ItemsUnlockedAt(level));
    FillUnlockRow(*rewardPanel, rewardTemplate, rewards);
    ReserveSpace(*textAvailable, unlockPanel->IsActiveSelf() || itemPanel->IsActiveSelf());
    ReserveSpace(*lineObject, !rewards.empty());
    textTap->SetActive(false);
    closing->SetActive(false);

    bannerSkeleton->Play("start");
    bannerSkeleton->Queue("loop", true);
    StartRoutine(Reveal());
}

Routine LevelupUI::Reveal() {
    co_await RealSeconds(1);
    PopIn(*textAvailable, 0.3f);
    co_await RealSeconds(0.3);
    co_await RevealRow(unlockPanel, 0.3);
    co_await RealSeconds(0.2);
    co_await RevealRow(itemPanel, 0.1);
    co_await RealSeconds(0.1);
    PopIn(*lineObject, 0.1f);
    co_await RealSeconds(0.1);
    co_await RevealRow(rewardPanel, 0.1);
    closing->SetActive(true);  // everything was shown, so a tap may close the popup now
    co_await RealSeconds(1);
    PopIn(*textTap, 0.3f);
}

Routine LevelupUI::RevealRow(Handle<SceneObject> row, double secondsBetween) {
    for (const auto& cell : row->GetAllInChildren<LevelUpUnlockElement>()) {
        cell->Show();
        AudioManager::PlaySfx(revealClip);
        co_await RealSeconds(secondsBetween);
    }
}

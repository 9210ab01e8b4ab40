#include "game/characters/NamedCharacters.h"

#include "game/characters/CharacterController.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/DialogController.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"

REGISTER(QuestCharacter)
REGISTER(CharacterAugust)
REGISTER(CharacterZach)
REGISTER(CharacterEdwin)
REGISTER(CharacterGrayson)

namespace {
constexpr Vector3 besideTheLead{1, 1, 0};

Vector3 PlaceOfTheLead() { return CharacterController::Instance()->GetCharacter(CharacterName::Peter)->Object().Position(); }

// Blocks touches on the island for some seconds, so that the player watches.
void BlockTouches(SceneObject& object, double seconds) {
    TouchInputHelper::Instance()->SubscribeTouchBlocker(object);
    Routines::DelayInvoke(
        [blocker = Handle(&object)] {
            const auto touch = TouchInputHelper::Instance();
            if (touch && blocker) touch->UnsubscribeTouchBlocker(*blocker);
        },
        seconds);
}
}

// --- Helpers unlocked by a quest ---

void QuestCharacter::AddUnlockListener() {
    if (PlayerPrefController::CurrentMap != UnlockMap()) return;
    if (DataWrapperQuest::IsQuestCompleted(questIdUnlock)) UnlockCharacter();
    else MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void QuestCharacter::HandleMessage(const Message& message) {
    Character::HandleMessage(message);
    if (message.type != QenMessageType::OnCompleteQuest || message.Get<std::string>(0) != questIdUnlock) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnCompleteQuest, this);
    UnlockCharacter();
}

void CharacterAugust::OnEnabled() {
    if (!originPosOvr) originPosOvr = Object().Position();
    if (DataWrapperCharacter::IsCharacterUnlocked(characterName)) PlaceAt(PlaceOfTheLead() + besideTheLead);
    Character::OnEnabled();
}

void CharacterAugust::UnlockCharacter() {
    Object().SetActive(true);
    DataWrapperCharacter::UnlockCharacter(characterName);
    PlaceAt(*originPosOvr);
    DataController::SaveData(true);
    CameraController::Instance()->MoveTo(&Object(), {}, 1);
    CameraController::Instance()->Zoom(10, 1);
    BlockTouches(Object(), 2);
}

void CharacterZach::UnlockCharacter() {
    Object().SetActive(true);
    DataWrapperCharacter::UnlockCharacter(characterName);
    DataController::SaveData(true);
}

Routine CharacterZach::FirstFrameRoutine() { co_await NextFrame(); }

Character::Path CharacterEdwin::AlterPathIfNeeded(Path path, const std::vector<Vector2Int>& shortenableCells) const {
    constexpr float reach = 5;
    const auto isNear = [&](Vector2Int point) {
        return std::any_of(shortenableCells.begin(), shortenableCells.end(),
                           [&](Vector2Int cell) { return std::hypot(float(cell.x - point.x), float(cell.y - point.y)) < reach; });
    };
    while (path.size() > 1 && isNear(path.back())) path.pop_back();
    return path;
}

// --- Grayson ---

namespace {
constexpr int graysonsLevel = 15;
constexpr std::size_t farWay = 31;
constexpr QenMessageType craftingMessages[] = {QenMessageType::OnStartCrafting, QenMessageType::OnCollectToolCraft};
}

bool CharacterGrayson::CanMove() const { return !DataWrapperInfo::IsAtHome(); }

void CharacterGrayson::AddUnlockListener() {
    if (!DataWrapperInfo::IsAtHome()) return;
    if (DataWrapperInfo::Level() >= graysonsLevel) UnlockCharacter();
    else MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
}

// Unlocks him only when he begins to speak. If the player leaves before that, he appears again at the next start.
void CharacterGrayson::UnlockCharacter() {
    constexpr double showSeconds = 2;
    const auto start = std::make_shared<double>(Clock::GameSeconds());
    const Handle<CharacterGrayson> self = this;
    const auto queue = QueueShowManager::Instance();
    queue->Show(
        "prepare_dialog_grayson",
        [self, start] {
            *start = Clock::GameSeconds();
            self->Object().SetActive(true);
            self->PlaceAt(PlaceOfTheLead() + besideTheLead);
            CameraController::Instance()->Zoom(5, float(showSeconds));
            CameraController::Instance()->MoveTo(&self->Object(), {0, 1, 0}, float(showSeconds));
            BlockTouches(self->Object(), showSeconds);
        },
        [start] { return Clock::GameSeconds() > *start + showSeconds; });
    queue->Show(
        "unlock_grayson",
        [self] {
            DataWrapperCharacter::UnlockCharacter(self->characterName);
            DataController::SaveData(true);
        },
        QueueCommand::AutoTrueDelegate);
    DialogController::Instance()->Show(std::string(Constants::SpecialID::DIALOG_GRAYSON));
    queue->Show("return_to_originpos_grayson", [self] { self->PlaceAt(self->originPosOvr); }, QueueCommand::AutoTrueDelegate);
}

void CharacterGrayson::HandleMessage(const Message& message) {
    Character::HandleMessage(message);
    if (message.type == QenMessageType::OnLevelUp && DataWrapperInfo::Level() >= graysonsLevel) {
        MessageManager::RemoveSubscriber(QenMessageType::OnLevelUp, this);
        UnlockCharacter();
    } else if (message.type == QenMessageType::OnStartCrafting && message.Get<std::string>(0).starts_with("bs_")) {
        AudioManager::PlaySfx(craftClip);
        StopRoutine(badge);
        badge = StartRoutine(CheckBoosterDone());
    } else if (message.type == QenMessageType::OnCollectToolCraft && notiCraft) notiCraft->SetActive(false);
}

void CharacterGrayson::OnEnabled() {
    Character::OnEnabled();
    if (notiCraft) notiCraft->SetActive(false);
    if (!DataWrapperInfo::IsAtHome()) return;
    for (const QenMessageType type : craftingMessages) MessageManager::SubscribeWhileEnabled(type, this);
    badge = StartRoutine(CheckBoosterDone());
}

Routine CharacterGrayson::CheckBoosterDone() {
    while (true) {
        const auto crafts = DataWrapperTool::GetCraftingItemsByBuildingId(Constants::ID::TIME_BOOSTER_BUILDING_ID);
        const bool isReady = std::ranges::any_of(
            crafts, [](const auto& craft) { return DataWrapperTool::GetFinishTime(*craft) < TimeManager::UnixTimeNow(); });
        if (notiCraft) notiCraft->SetActive(isReady);
        co_await Seconds(2);
    }
}

void CharacterGrayson::OnTouch() {
    Character::OnTouch();
    if (!DataWrapperInfo::IsAtHome() || !MapManager::Instance()->IsZoneUnlock(CellPos())) return;
    if (DataWrapperBuilding::GetBuildingLevel(Constants::ID::TIME_BOOSTER_BUILDING_ID) < 1)
        return Notify::Instance()->Show(GameUtils::GetTranslateText("Not unlocked"), 3);
    CameraController::Instance()->MoveTo(&Object(), {0, 1, 0}, 1);
    CameraController::Instance()->Zoom(CameraController::closeUp, 1);
    onOpenCrafting();
}

void CharacterGrayson::Move(const Path& path, std::function<void()> onReachDestination, bool, bool) {
    if (DataWrapperInfo::IsAtHome()) return;
    const std::vector<Vector3> points = StartWalk(path);
    if (points.size() < farWay) {
        PlayLoopAnimation(PlayerAnimation::Walk);
        return WalkAlong(points, walkSpeed, std::move(onReachDestination));
    }
    Object().SetPosition(points.back());
    ChangePose((points.back() - points[points.size() - 2]).XY());
    if (onReachDestination) onReachDestination();
}

void CharacterGrayson::Wander() {
    if (DataWrapperInfo::IsAtHome() || !IsFreeToWander()) return;
    wanderTimer -= 1;
    if (wanderTimer >= 0) return;
    const Vector2Int center = CharacterController::Instance()->GetCharacter(*LatestHarvestCharacter)->CellPos();
    std::vector<Vector2Int> candidates;
    for (int x = -5; x < 5; ++x)
        for (int y = -5; y < 5; ++y) candidates.push_back(center + Vector2Int{x, y});
    Random::Shuffle(candidates);
    for (const Vector2Int cell : candidates)
        if (Path path; CanMoveTo(cell, path)) return Stroll(path, true);
}

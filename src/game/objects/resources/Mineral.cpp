#include "game/objects/resources/Mineral.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/island/TouchGridController.h"
#include "game/objects/Bounce.h"
#include "game/objects/OfferMissingItem.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/HarvestSuggestion.h"
#include "game/objects/resources/MineralAds.h"
#include "game/objects/resources/MultipleCostMineralUI.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/RewardCounters.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/ArrowFind.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/ui/Button.h"

REGISTER(Mineral)

namespace {
constexpr float shakeSeconds = 0.33f;
constexpr double longestWaitForPath = 10;
constexpr int farthestExplainedPath = 20;

// Seconds from the start of a helper's animation until the sound of the hit, and until the resource shakes.
struct Stroke {
    float sound = 0, end = 0;
};
Stroke StrokeOf(PlayerAnimation animation) {
    switch (animation) {
        case PlayerAnimation::Chop: return {0.8f, 1.1f};
        case PlayerAnimation::Farm: return {0.3f, 0.65f};
        case PlayerAnimation::Idle: return {0.1f, 0.3f};
        case PlayerAnimation::Dig: return {0.5f, 0.83f};
        case PlayerAnimation::Shoot: return {1.0f, 1.2f};
        case PlayerAnimation::Shoot3: return {1.2f, 1.6f};
        default: return {};
    }
}
}

bool Mineral::IsUnlocked() const {
    return DataWrapperInfo::Level() >= data->unlockLevel && DataWrapperQuest::IsQuestCompleted(data->unlockQuest);
}

void Mineral::OnClick() {
    auto& bubble = SharedHarvestMineralUI::Get();
    if (isHarvesting || IsGrowing() || !bubble.CanClick()) return;
    MoveObjectUI::CancelMove();
    ArrowFind::HideAll();
    Bounce(Picture());
    MessageManager::SendMessage({QenMessageType::OnClickMineral});
    const auto ads = Get<MineralAds>();
    if (ads && ads->IsCoolingDown()) return Notify::Instance()->Show(GameUtils::GetTranslateText("ad_cooldown"));
    const bool costsVideo = ads && data->cost.id == Constants::ID::AD_ID;
    if (bubble.IsShownFor(Object())) {
        if (costsVideo) FirebaseServiceController::Instance()->LogAdsClick(ads->AdsName());
        return bubble.OnClick();
    }

    TouchGridController::Select(this);
    ChooseHarvester();
    if (!CanBeReached()) return ShowWhatBlocksPath();
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    ShowBubble();
    if (!costsVideo) return;
    Button::NoteClick(Object().name);  // a double tap must not spend a ticket
    FirebaseServiceController::Instance()->LogAdsShow(ads->AdsName());
}

void Mineral::ForceClick() {
    SharedHarvestMineralUI::Get().SetCanClick(true);
    OnClick();
}

// Chooses the usual helper, or the lead character if the usual helper is busy and has at least as many queued jobs.
void Mineral::ChooseHarvester() {
    const Handle<Harvester> lead = FindHarvester(CharacterName::Peter);
    harvestor = FindHarvester(mainCharacter);
    if (harvestor && harvestor->IsHarvesting() && harvestor->HarvestQueueCount() >= lead->HarvestQueueCount()) harvestor = lead;
}

bool Mineral::CanBeReached() {
    if (!harvestor) return false;
    if (harvestor->CanMoveTo(*this)) return true;
    if (mainCharacter == CharacterName::Peter || !FindHarvester(CharacterName::Peter)->CanMoveTo(*this)) return false;
    // The lead character could get there, so the usual helper is moved to the entrance of the zone.
    harvestor->PlaceAt(GridBuildSystem::CellToWorld(MapManager::Instance()->GetNearestAnchorPos(CurrentCellPos())));
    return true;
}

// Shows the resources in the way in grey and points the find arrow at the first one, until the arrow disappears or a resource is tapped.
void Mineral::ShowWhatBlocksPath() {
    Notify::Instance()->Show(GameUtils::GetTranslateText("Can not find path yet"));
    MessageManager::AddSubscriber(QenMessageType::OnClickMineral, this);
    InvokeUnique("HideWhatBlocksPath", ArrowFind::secondsShown, [this] { HideWhatBlocksPath(); });
    const Handle<Harvester> helper = FindHarvester(mainCharacter);
    if (!helper || IsometricPathFinding::GetDistance(CurrentCellPos(), helper->CellPos()) > farthestExplainedPath) return;
    for (const Vector2Int cell : IsometricPathFinding::Instance()->FindIsometricPathThroughObstacle(CurrentCellPos(), helper->CellPos())) {
        const ObjectSet* objects = IsometricPathFinding::Instance()->TryGetObjectsAtTile(cell);
        if (!objects) continue;
        for (const auto& object : objects->All())
            if (const auto mineral = object->Get<Mineral>(); mineral && mineral.Peek() != this) highLightMinerals.push_back(mineral);
    }
    if (highLightMinerals.empty()) return;
    for (const auto& mineral : highLightMinerals) mineral->MarkAsExplode();
    ArrowFind::Instance()->Show(highLightMinerals.front());
}

void Mineral::HideWhatBlocksPath() {
    CancelInvoke("HideWhatBlocksPath");
    MessageManager::RemoveSubscriber(QenMessageType::OnClickMineral, this);
    TouchGridController::Deselect(this);
    for (const auto& mineral : std::exchange(highLightMinerals, {}))
        if (mineral) mineral->OnGetOutOfExplodeRange();
}

void Mineral::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnCompleteQuest) ShowQuestLock();
    else HideWhatBlocksPath();
}

void Mineral::ShowBubble() {
    const auto self = Handle(this);
    if (!data->costs.empty()) return MultipleCostMineralUI::Instance()->Init(id, CurrentCellPos(), [self] { self->OnClickHarvest(); });
    SharedHarvestMineralUI::Get().Show({
        .target = &Object(),
        .place = sharedHarvestUIHolder ? sharedHarvestUIHolder->Position() : GetUpperSpriteBound(),
        .sourceCollider = col,
        .cost = data->cost,
        .unlockLevel = data->unlockLevel,
        .unlockQuest = data->unlockQuest,
        .onClick = [self] { self->OnClickHarvest(); },
    });
}

void Mineral::OnClickHarvest() {
    if (isHarvesting) return;
    if (!harvestor || !harvestor->CanMoveTo(*this)) {
        harvestor = FindHarvester(CharacterName::Peter);
        if (!harvestor || !harvestor->CanMoveTo(*this)) return;
    }
    if (const auto ads = Get<MineralAds>()) return ads->Watch();
    SetTransparent(true);
    SetOutline(false);
    isHarvesting = true;
    const bool accepted = harvestor->SubscribeHarvestCommand({
        .cost = GetReducedCost(data->cost),
        .isCommandCompleted = [self = Handle(this)] { return !self || !self->isHarvesting; },
        .onActivate = IfAlive(this, [this] { OnActivateHarvestCommand(); }),
    });
    if (accepted) OnSuccessValidateHarvestCommand();
    else OnFailValidateHarvestCommand();
    Routines::DelayInvoke(IfAlive(this, [this] { HarvestSuggestion::SuggestAfter(*this); }));
}

void Mineral::OnSuccessValidateHarvestCommand() {
    if (data->spawn.empty()) UnsubscribeObstacle();  // later jobs may already use paths through this cell
    HarvestSuggestion::MarkAsTaken(*this);
    StopRoutine(watchdog);
    watchdog = StartRoutine(IECheckReactivate());
}

void Mineral::OnFailValidateHarvestCommand() {
    ReturnToIdle();
    const CountObject cost = GetReducedCost(data->cost);
    OfferMissingItem(cost.id, cost.count + ReservedAmount(cost.id) - DataWrapperItem::GetItem(cost.id),
                     IfAlive(this, [this] { OnClickHarvest(); }));
}

// A job may be dropped without being completed. Then makes the resource tappable again.
Routine Mineral::IECheckReactivate() {
    co_await RealSeconds(5);
    while (harvestor && harvestor->IsHarvesting()) co_await RealSeconds(0.5);
    ReturnToIdle();
}

void Mineral::ReturnToIdle() {
    SetTransparent(false);
    SubscribeObstacle();
    isHarvesting = isBeingStruck = false;
    noPathSince = 0;
    HarvestSuggestion::MarkAsFree(*this);
}

// Cancels a job that fails to start; otherwise its price would stay reserved.
void Mineral::OnActivateHarvestCommand() {
    try {
        SendHelper();
    } catch (const std::exception& error) {
        ReturnToIdle();
        FirebaseServiceController::Instance()->LogRandom("mineral_harvest_" + id, error.what());
    }
}

void Mineral::SendHelper() {
    if (isBeingStruck) return;
    if (!Object().IsActive()) {
        isHarvesting = false;
        return;
    }
    const auto arrive = IfAlive(this, [this] { StartHarvestResource(); });
    if (harvestor->MoveToArea(area.AllPositionNextTo(), arrive, true, false)) {
        noPathSince = 0;
    } else if (noPathSince == 0) {
        noPathSince = Clock::GameSeconds();
    } else if (Clock::GameSeconds() - noPathSince >= longestWaitForPath) {
        Notify::Instance()->Show(GameUtils::GetTranslateText("Can not find path yet"));
        ReturnToIdle();
    }
}

void Mineral::StartHarvestResource() {
    if (!Object().IsActive() || !isHarvesting || isBeingStruck) return;
    isBeingStruck = true;
    harvestor->ChangePose((Object().Position() - harvestor->Position()).XY());
    const Stroke stroke = StrokeOf(harvestAnimation);
    Routines::DelayInvoke([clip = startHarvestClip] { AudioManager::PlaySfx(clip); }, stroke.sound);
    Routines::DelayInvoke(IfAlive(this, [this] { Shake(); }), stroke.end);
    harvestor->PlayAnimation(harvestAnimation, stroke.end + shakeSeconds, [self = Handle(this)] {
        if (self && self->isBeingStruck) self->CompleteHarvestResource(Means::Helper);
    });
}

ArrowSpot Mineral::GetArrowSpot() const {
    constexpr Vector3 up{0, 1};
    if (arrowFindHolder) return {id, arrowFindHolder->Position() + up, arrowFindHolder->Position(), {}};
    return {id, GetUpperSpriteBound() + up * 0.5f, Object().Position() + up, {}};
}

void Mineral::Init(Vector2Int cell) {
    GridObject::Init(cell);
    isHarvesting = isBeingStruck = isHarvested = false;
    if (skeletonGroup) DelayInvoke([this] { RestartFigureUnseen(); }, Random::Range(1.0f, 3.0f));
}

void Mineral::SubscribeObstacle() { IsometricPathFinding::Instance()->SubscribeObstacle(area.AllPositionsWithin(), Object()); }
void Mineral::UnsubscribeObstacle() { IsometricPathFinding::Instance()->UnsubscribeObstacle(area.AllPositionsWithin(), Object()); }

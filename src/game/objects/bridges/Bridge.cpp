#include "game/objects/bridges/Bridge.h"

#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/Bounce.h"
#include "game/objects/LeadCharacterPath.h"
#include "game/objects/OfferMissingItem.h"
#include "game/objects/bridges/UpgradeBridgeUI.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/bundles/RemoteBundleDependent.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/ArrowFind.h"

REGISTER(Bridge)

void Bridge::Fill(const TiledMap::Object& drawn) {
    id = drawn.name;
    isResourceBridge = PropertyOf(drawn.properties, "resource") == "true";
    questSpecial = PropertyOf(drawn.properties, "questSpecial");
    if (const std::string bundle = PropertyOf(drawn.properties, "bundle"); !bundle.empty())
        Object().Add<RemoteBundleDependent>().SetBundle(bundle);
    const GridBound deck{drawn.cell, drawn.size};
    Object().SetPosition(CellToWorld(deck.Center()));
    look->Build(deck, Config().anchorPositions.front());
    DataWrapperBridge::SubscribeBridgeState(id);
    bridgeState = DataWrapperBridge::GetBridgeState(id);
}

const BridgeConfig& Bridge::Config() const {
    const BridgeConfig* config = MapManager::Instance()->GetBridgeConfig(id);
    if (!config) throw ContentError("the island's zones contain no bridge " + id);
    return *config;
}

void Bridge::OnFirstFrame() {
    if (!bridgeState) return Object().SetActive(false);
    MapManager::Instance()->Registry().Subscribe<Bridge>(*this);
    if (!IsUnlocked() && !questSpecial.empty()) {
        if (DataWrapperQuest::IsQuestCompleted(questSpecial)) Unlock();
        else MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    }
    look->Show(IsUnlocked());
    if (IsUnlocked()) DelayInvoke([this] { UnlockPath(); });  // one frame later, when CloudManager knows all clouds
}

ArrowSpot Bridge::GetArrowSpot() const {
    return {id, arrowFindHolder->Position() + Vector3{0, 2}, Object().Position() + Vector3{0, 1}, arrowFindHolder};
}

// --- Taps ---

void Bridge::OnClick() {
    if (IsUnlocked()) return;
    const auto say = [](const std::string& text) { Notify::Instance()->Show(text); };
    Bounce(look->Sign());
    ArrowFind::HideAll();
    if (const std::string reason = RepairBlockedReason(); !reason.empty()) return say(reason);
    MoveObjectUI::CancelMove();
    const auto way = LeadCharacterPath::To(Config().anchorPositions);
    if (!way) return say(GameUtils::GetTranslateText("Notis_cannotmove"));
    way->StartWalking();
    if (isResourceBridge && way->lead->IsHarvesting()) return say(GameUtils::GetTranslateText("Notis_harvesting"));
    const Handle<RemoteBundleDependent> bundle = Get<RemoteBundleDependent>();
    if (!bundle) return Activate();
    bundle->CheckBundle(IfAlive(this, [this] { Activate(); }));
}

std::string Bridge::RepairBlockedReason() const {
    const auto data = ConfigWrapperBridge::GetBridgeData(id);
    if (DataWrapperInfo::Level() < data->unlockLevel)
        return GameUtils::GetTranslateText("unlock_at_level", {std::to_string(data->unlockLevel)});
    return DataWrapperQuest::IsQuestCompleted(data->unlockQuest) ? "" : GameUtils::GetTranslateText("Not unlocked");
}

void Bridge::Activate() {
    if (!isResourceBridge) UpgradeBridgeUI::Instance()->Init(id);
    else if (SharedHarvestMineralUI::Get().IsShownFor(Object())) SharedHarvestMineralUI::Get().OnClick();
    else ShowBubble();
}

void Bridge::ShowBubble() {
    SharedHarvestMineralUI::Get().Show({
        .target = &Object(),
        .place = arrowFindHolder->Position(),
        .sourceCollider = look->Sign().Get<Collider>(),
        .cost = ConfigWrapperBridge::GetBridgeData(id)->requirements.at(0),
        .isReducible = false,
        .onClick = [self = Handle(this)] { self->OnClickHarvest(); },
    });
}

// --- Repairing ---

void Bridge::OnClickHarvest() {
    constexpr double untilHelperArrives = 1.5;  // seconds
    if (IsUnlocked()) return;
    const CountObject cost = ConfigWrapperBridge::GetBridgeData(id)->requirements.at(0);
    if (const int missing = cost.count + ReservedAmount(cost.id) - DataWrapperItem::GetItem(cost.id); missing > 0) {
        if (cost.id == Constants::ID::ENERGY_ID) Notify::Instance()->Show(GameUtils::GetTranslateText("Not enough energy"));
        return OfferMissingItem(cost.id, missing, IfAlive(this, [this] { OnClickHarvest(); }));
    }
    Unlock();
    DataWrapperItem::RemoveItem(cost.id, cost.count);
    GameUtils::LogCurrencySpend(cost.id, id, cost.count);
    if (const auto way = LeadCharacterPath::To(Config().anchorPositions); way && way->path.size() > 1)
        way->lead->Move(way->path, [lead = way->lead] { lead->EndMove(); }, true, false);
    StartRoutine(RunEffectUpgrade(untilHelperArrives));
}

void Bridge::Repair() {
    if (IsUnlocked()) return;
    Unlock();
    ShowRepair();
    Announce();
}

void Bridge::HandleMessage(const Message& message) {
    if (message.Get<std::string>(0) == questSpecial) ForceUpgrade();
}

void Bridge::ForceUpgrade() {
    constexpr float cameraSeconds = 1.5f, untilSeen = 2;
    if (questSpecial.empty() || IsUnlocked()) return;
    Unlock();
    CameraController::Instance()->MoveTo(Object().Position(), cameraSeconds);
    StartRoutine(RunEffectUpgrade(untilSeen));
}

void Bridge::Unlock() {
    bridgeState->isUnlocked = true;
    DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count = 1;
    DataController::SaveData(true);
}

void Bridge::Announce() const { MessageManager::SendMessage({QenMessageType::OnBuildHouse, id, 1}); }

// Touches on the island are blocked meanwhile.
Routine Bridge::RunEffectUpgrade(double delay) {
    constexpr int strokes = 2;
    TouchInputHelper::Instance()->SubscribeTouchBlocker(Object(), "a bridge is mended");
    co_await RealSeconds(delay);
    Announce();
    const Handle<Harvester> lead = isResourceBridge ? FindHarvester(CharacterName::Peter) : Handle<Harvester>();
    if (lead) lead->PlaceAt(GridBuildSystem::CellToWorld(Config().anchorPositions.front()));
    for (int stroke = 0; lead && stroke < strokes; ++stroke) {
        lead->ChangePose((Object().Position() - lead->Position()).XY());
        lead->PlayAnimation(PlayerAnimation::Chop, 0, {});
        co_await RealSeconds(0.8);
        AudioManager::PlaySfx(workSfx);
        PlayParticleEffect(workFx, look->Sign().Position());
        co_await RealSeconds(0.2);
    }
    ShowRepair();
    TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object());
}

void Bridge::ShowRepair() {
    AudioManager::PlaySfx(upgradeSfx);
    PlayParticleEffect(upgradeFx, Object().Position());
    look->PlayRepair();
    UnlockPath();
}

// Makes the deck walkable, but occupied, so that nothing can be built there. Adds it to the zone that the bridge opens.
void Bridge::UnlockPath() {
    constexpr int clearedRange = 10;
    GridBuildSystem& grid = *GridBuildSystem::Instance();
    const int zone = int(ParseInt(Split(id, '_').back()).value_or(0));
    for (const Vector2Int cell : Config().bridgePositions) {
        grid.buildableTileMap->Set(cell, GridBuildSystem::TileBase(TileType::Buildable));
        grid.SubscribeOccupiedTiles({cell}, Object());
        IsometricPathFinding::Instance()->SubscribeMovableTiles(cell);
        MapManager::Instance()->AddPosToZone(cell, zone);
    }
    CloudManager::Instance()->CheckCloudActive(GridBuildSystem::WorldToCell(Object().Position()), clearedRange);
}

#include "game/objects/loot/Loot.h"

#include "game/island/CloudManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "game/objects/Bounce.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/Mineral.h"
#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperLoot.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(Loot)

namespace {
constexpr int searchRange = 5;
constexpr int clearedRange = 6;
constexpr Vector3 fallHeight{0, 0.5f};

void AddTo(RecordList<CountObject>& pile, const std::vector<CountObject>& items) {
    for (const CountObject& item : items) CounterIn(pile, item.id)->count += item.count;
}
}

void Loot::Throw(std::string_view id, Vector2Int target, const std::vector<CountObject>& items) {
    if (DataWrapperLoot::GetLootAtPos(target)) IsometricPathFinding::Instance()->FindEmptyPosition(target, {1, 1}, searchRange, target);
    if (const auto pile = DataWrapperLoot::GetLootAtPos(target)) return AddTo(pile->items, items);
    RecordList<CountObject> held;
    AddTo(held, items);
    DataWrapperLoot::AddLoot(id, held, target);
    PlaceObjectLater(id, GridBuildSystem::CellToWorld(target), &BuildingManager::GetGridObjectParent<Loot>(),
                     [target](SceneObject& object) {
                         const auto pile = object.Get<Loot>();
                         pile->Init(target);
                         pile->FallDown();
                     });
}

void Loot::FallDown() {
    SceneObject& picture = avatar->Object();
    const Vector3 lying = picture.LocalPosition();
    picture.SetLocalPosition(lying + fallHeight);
    picture.SetLocalScale(0.6f);
    MoveLocalTo(picture, lying, 0.25f).Ease(EaseKind::OutBack);
    ScaleTo(picture, 1, 0.25f).Ease(EaseKind::OutBack);
}

void Loot::Init(Vector2Int cell) {
    GridObject::Init(cell);
    Routines::DelayInvoke([cell] {
        const auto map = MapManager::Instance();
        if (const auto buried = map ? map->GetMineral(cell) : Handle<Mineral>()) buried->DeactivateMineral();
    });
}

int Loot::TotalItem() const {
    const auto pile = DataWrapperLoot::GetLootAtPos(CurrentCellPos());
    int total = 0;
    for (const auto& item : pile->items)
        if (DataWrapperItem::UsesInventorySpace(item->id)) total += item->count;
    return total;
}

void Loot::OnClick() {
    if (isCollected || BuildingManager::Instance()->IsMovingState()) return;
    Bounce(avatar->Object());
    const int load = TotalItem();  // 0 for items that need no space, such as pearls: they fit even into an overfull inventory
    if (load == 0 || load <= DataWrapperInfo::MaxInventory() - DataWrapperItem::InventoryCount()) OnClickHarvest();
    else Notify::Instance()->Show(GameUtils::GetTranslateText("Max storage"));
}

void Loot::OnClickHarvest() {
    if (std::exchange(isCollected, true)) return;
    SetOutline(false);
    Routines::DelayInvoke(IfAlive(this, [this] { CompleteHarvestResource(); }), 0.3);
}

void Loot::CompleteHarvestResource() {
    const Vector2Int cell = CurrentCellPos();
    std::vector<CountObject> items;
    for (const auto& item : DataWrapperLoot::GetLootAtPos(cell)->items) items.push_back(*item);
    DataWrapperLoot::RemoveLoot(cell);
    for (const CountObject& item : items) DataWrapperItem::AddItem(item.id, item.count);

    AudioManager::PlaySfx(startHarvestClip);
    AudioManager::PlaySfx(finishHarvestClip);
    ItemProp::Spawn(items, ItemProp::OnScreen(Object()), true);
    PlayParticleEffect(fxHarvest, Object().Position() + Vector3(0, 0.55f));
    UnsubscribeOccupiedTiles();
    if (const auto clouds = CloudManager::Instance()) clouds->CheckCloudActive(cell, clearedRange);
    AnnounceHarvest(id, cell);
    Object().SetActive(false);
}

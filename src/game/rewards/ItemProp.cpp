/*
 * Sends icons from where an item was earned to the counter that shows it. Spawn and SpawnTo work
 * out how many icons fly and when, SpawnOne checks that start and target can be seen and takes an
 * icon from the ObjectPool, and Fly lifts it and sends it on to the target. Land and Remove both
 * return the icon to the pool, so each flight has to set up its id, position, picture and
 * visibility anew.
 */
#include "game/rewards/ItemProp.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/rewards/RewardCounters.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/ObjectPool.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Random.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Canvas.h"

REGISTER(ItemProp)

namespace {
constexpr float secondsBetween = 0.1f;
constexpr float riseSeconds = 0.5f;
constexpr float jumpSeconds = 0.6f;
constexpr float halfIcon = 32;
constexpr Color unseen{1, 1, 1, 0};

// On the home island, food flies to the family's table.
bool GoesToTable(std::string_view id) { return DataWrapperInfo::IsAtHome() && id.starts_with("t_") && ConfigWrapperItem::IsFood(id); }

// Food with a "t_" id goes to the table only at home. Elsewhere the other tests decide, and
// whatever matches none of them goes to the bag.
RewardCounter CounterOf(std::string_view id) {
    using namespace Constants::ID;
    if (GoesToTable(id)) return RewardCounter::Table;
    if (id.starts_with("d_") || id.starts_with("a_") || id.starts_with("bomb_") || id == COIN_ID) return RewardCounter::Build;
    if (id.starts_with(GARDEN_EVENT_ICON_PREFIX)) return RewardCounter::GardenEvent;
    if (id == GEM_ID) return RewardCounter::Gem;
    if (id == ENERGY_ID) return RewardCounter::Energy;
    if (id == EXP_ID) return RewardCounter::Exp;
    return RewardCounter::Bag;
}

// Screen pixels per UI unit.
float ScaleOf(const SceneObject& canvas) { return canvas.Get<Canvas>()->ScaleFactor(); }

Vector3 SeenByCamera(Vector3 worldPosition) {
    const auto camera = Camera::Main();
    return camera ? Vector3(camera->WorldToScreen(worldPosition)) : Vector3();
}

void Punch(SceneObject& target) {
    // A punch takes 0.2 seconds, but icons can land 0.1 seconds apart. A target that is still
    // enlarged is left alone, so that the animations do not overlap.
    if (target.LocalScale().x >= 1.01f) return;
    ScaleTo(target, 1.15f, 0.1f).OnEnd([&target] { ScaleTo(target, 1, 0.1f); });
}
}

ItemProp::Place ItemProp::OnScreen(Vector3 islandPosition) {
    // A bare position cannot be checked against the scene that covers it, so any open OverlayScene
    // hides it.
    if (OverlayScene::IsOpen()) return {};
    return SeenByCamera(islandPosition);
}

ItemProp::Place ItemProp::OnScreen(const SceneObject& place) {
    if (OverlayScene::Covers(place)) return {};
    const auto canvas = place.GetInParents<Canvas>();
    // Objects on a screen canvas already have pixel positions; others have to be converted by the
    // camera.
    return canvas && canvas->Space() == CanvasSpace::Screen ? place.Position() : SeenByCamera(place.Position());
}

Handle<SceneObject> ItemProp::GetPropTargetPos(std::string_view id) {
    // Erased before the test for empty, so that the first entry, which serves unlisted items,
    // still exists. When all are gone, the HUD's counters are used again.
    std::erase_if(*TargetTransformOverriden, [](const auto& entry) { return !entry.second; });  // counters of an event that is closed
    if (const auto& overriden = *TargetTransformOverriden; !overriden.empty()) {
        const auto own = std::ranges::find(overriden, id, [](const auto& entry) { return std::string_view(entry.first); });
        return own == overriden.end() ? overriden.front().second : own->second;
    }
    const auto counters = Scenes::FindFirst<RewardCounters>();
    return counters ? counters->CounterOf(CounterOf(id)) : Handle<SceneObject>();
}

void ItemProp::Spawn(const std::vector<CountObject>& items, Place from, bool isOverlay) {
    // Items with the same counter share one series of delays: three icons of one item leave after
    // 0, 0.1 and 0.2 seconds, and the next item's first icon after 0.3. Another counter starts at
    // 0 again.
    std::map<const SceneObject*, int> underWay;  // number of icons per counter, as they fly there one after the other
    for (const CountObject& item : items) {
        const Handle<SceneObject> target = GetPropTargetPos(item.id);
        if (!target) continue;
        isOverlay = isOverlay && !GoesToTable(item.id);  // also for the items after it
        for (int i = 0; i < std::min(item.count, MostPictures()); ++i)
            SpawnOne(item.id, from, *target, float(underWay[target.Peek()]++) * secondsBetween, isOverlay);
    }
}

void ItemProp::SpawnTo(SceneObject& target, const CountObject& item, Place from, bool isOverlay) {
    for (int i = 0; i < std::min(item.count, MostPictures()); ++i) SpawnOne(item.id, from, target, float(i) * secondsBetween, isOverlay);
}

void ItemProp::SpawnOne(std::string_view id, Place from, SceneObject& target, float delay, bool isOverlay) {
    const auto holder = UIHolder::Instance();
    // While the UI is inactive, counters inside the UIHolder cannot be seen, but targets elsewhere
    // still can.
    if (!from || OverlayScene::Covers(target) || !holder || (!holder->IsUIActive() && target.GetInParents<UIHolder>())) return;
    SceneObject& canvas = isOverlay ? holder->ItemPropCanvasOverlay() : holder->ItemPropCanvasMain();
    const auto prop = ObjectPool::Get().Spawn(Constants::ObjectName::ITEM_PROP, &canvas)->Get<ItemProp>();
    prop->id = id;
    // Has to come before Fly, which takes the start from this position and the scale from the
    // parent canvas.
    prop->Object().SetPosition(*from);
    SpriteController::ShowIcon(prop->icon, id);
    prop->Fly(&target, delay);
}

// An icon may wait for its delay at the start position, so it stays invisible until the rise
// begins in Fly.
void ItemProp::OnEnabled() {
    icon->SetColor(unseen);
    fx->SetActive(false);
}

void ItemProp::Fly(Handle<SceneObject> target, float delay) {
    // If the target has no visible place, the icon ends where it started.
    const Vector3 from = Object().Position(), to = OnScreen(*target).value_or(Object().Position());
    const float scale = ScaleOf(*Object().Parent());
    // The bend grows with the difference in height: for a target 600 pixels higher, the factor is
    // -0.6 and the bend lies between 30 and 90. For a lower target it is negative.
    const float bend = Random::Range(-150.0f, -50.0f) * (from.y - to.y) / 1000;
    // One jump only if the target is more than 200 UI units to the left, which is 400 pixels at
    // scale 2.
    const int jumps = from.x - to.x > 200 * scale ? 1 : 0;
    const float highest = float(Screen::Size().y) - halfIcon * scale;  // keeps the icon on the screen
    Vector3 above = from + Vector3(Random::Range(-30.0f, 30.0f), 150) * scale;
    above.y = std::min(above.y, highest);
    MoveTo(Object(), above, riseSeconds)
        .Ease(EaseKind::OutCubic)
        .Delay(delay)
        .OnStart([this] {
            icon->SetColor({});
            fx->SetActive(true);
        })
        .OnEnd([this, to, bend, jumps, target] {
            JumpTo(Object(), to, bend, jumps, jumpSeconds).Ease(EaseKind::InCubic).OnEnd([this, target] { Land(target); });
        });
}

void ItemProp::Land(Handle<SceneObject> target) {
    // The counter may have disappeared during the flight, so the handle is tested again.
    if (target) Punch(*target);
    ObjectPool::Get().Recycle(&Object());
}

void ItemProp::Remove() {
    // The tweens are stopped first, because their callbacks would otherwise move an icon that is
    // already back in the pool, and recycle it again.
    Tween::StopAll(&Object());
    ObjectPool::Get().Recycle(&Object());
}

std::vector<Handle<ItemProp>> ItemProp::ActiveItemProps() { return Scenes::FindAll<ItemProp>(); }

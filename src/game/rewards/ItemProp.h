// Flying icon of a reward. It rises from where the player earned the item, and jumps to the item's counter. This is
// only an animation: the player already has the item.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"

class ItemProp : public Component {
public:
    static constexpr int MAX_PROP_COUNT = 10;                     // icons for one item at a time
    static inline PerRun<std::optional<int>> propCountOverriden;  // set by minigames while they are open
    static int MostPictures() { return propCountOverriden->value_or(MAX_PROP_COUNT); }

    // Position in screen pixels, as UI objects have it. Empty while an OverlayScene covers the place.
    using Place = std::optional<Vector3>;
    static Place OnScreen(const SceneObject& place);
    static Place OnScreen(Vector3 islandPosition);

    // Shows one icon per unit, but at most MostPictures() per item, 0.1 seconds apart. Shows none if the start or the target is
    // not visible.
    // `isOverlay`: in front of popups.
    static void Spawn(const std::vector<CountObject>& items, Place from, bool isOverlay = false);
    static void SpawnTo(SceneObject& target, const CountObject& item, Place from, bool isOverlay = false);

    // Returns the counter for an item. Empty without a HUD.
    static Handle<SceneObject> GetPropTargetPos(std::string_view id);
    // Set by an event that shows its own counters: {item id, counter}. The first entry is also used for all items that are
    // not listed. Empty at other times.
    static inline PerRun<std::vector<std::pair<std::string, Handle<SceneObject>>>> TargetTransformOverriden;
    // Returns all icons that are flying now.
    static std::vector<Handle<ItemProp>> ActiveItemProps();
    const std::string& ID() const { return id; }
    void Remove();  // removes the icon before it arrives

    void OnEnabled() override;

private:
    static void SpawnOne(std::string_view id, Place from, SceneObject& target, float delay, bool isOverlay);
    void Fly(Handle<SceneObject> target, float delay);
    void Land(Handle<SceneObject> target);

    Handle<Image> icon;
    Handle<SceneObject> fx;  // sparks behind it
    std::string id;
    DESCRIBE(ItemProp, Component, icon, fx)
};

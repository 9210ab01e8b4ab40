// A reward on its way: small pictures of what the player has just got rise from where it was earned and jump into the
// counter where it is kept. Only a show: the items are the player's already.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"

class ItemProp : public Component {
public:
    static constexpr int MAX_PROP_COUNT = 10;                     // pictures for one item at a time
    static inline PerRun<std::optional<int>> propCountOverriden;  // in a minigame they may be more
    static int MostPictures() { return propCountOverriden->value_or(MAX_PROP_COUNT); }

    // In pixels of the screen, as interface objects have them. Empty while a SideStage covers it.
    using Place = std::optional<Vector3>;
    static Place OnScreen(const SceneObject& place);
    static Place OnScreen(Vector3 islandPosition);

    // One picture for each unit, a tenth of a second apart, if both ends can be seen. `isOverlay`: in front of popups.
    static void Spawn(const std::vector<CountObject>& items, Place from, bool isOverlay = false);
    static void SpawnTo(SceneObject& target, const CountObject& item, Place from, bool isOverlay = false);

    // Where rewards of a kind go. Empty without a HUD.
    static Handle<SceneObject> GetPropTargetPos(std::string_view id);
    // While it is filled, an event shows its own counters: by item, and the first one for all others.
    static inline PerRun<std::vector<std::pair<std::string, Handle<SceneObject>>>> TargetTransformOverriden;
    // On their way right now.
    static std::vector<Handle<ItemProp>> ActiveItemProps();
    const std::string& ID() const { return id; }
    void Vanish();  // without arriving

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

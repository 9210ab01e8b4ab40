// Calls the life-cycle of all components. Only the scene layer uses it.
#pragma once

#include "runtime/scene/SceneObject.h"

class Life {
public:
    // A tree that was built or moved joins a scene: created, enabled, first frames follow.
    static void Enter(const std::vector<SceneObject*>& roots, Scene& scene);
    static void Refresh(SceneObject& object);   // after its own flag or its parent changed
    static void Refresh(Component& component);  // after its own switch changed
    // Handles read as gone at once; the rest happens at the end of the frame.
    static void Doom(SceneObject& object, float delay);
    static void Doom(Component& component);
    // At once, with all calls. For scenes that are unloaded.
    static void Remove(SceneObject& object);
    static void RemoveDoomed();

private:
    static void SetScene(SceneObject& object, Scene* scene);
    static void Mark(SceneObject& object, bool active, std::vector<Handle<Component>>& changed);
    static void Start(std::vector<Handle<Component>>& components);
    static void Create(Component& component);
    static void Enable(Component& component);
    static void Disable(Component& component);
    static void End(SceneObject& object);
    static void EndComponent(Component& component);
    static void Forget(SceneObject& object);

    static void FirstFrames();
    static void EachFrame();
    static void LateFrames();
    static void PauseAll(bool paused);
    static void QuitAll();
    friend struct LifeState;
};

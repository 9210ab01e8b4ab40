// Calls the life-cycle methods of all components. Used by the scene layer only.
#pragma once

#include "runtime/scene/SceneObject.h"

class Lifecycle {
public:
    // Adds new or moved trees to a scene. Their active components are created and enabled; the first frames follow.
    static void Enter(const std::vector<SceneObject*>& roots, Scene& scene);
    static void Refresh(SceneObject& object);   // after its active flag or its parent has changed
    static void Refresh(Component& component);  // after it was enabled or disabled
    // Empties the handles at once, and destroys at the end of the frame. A delay postpones both.
    static void ScheduleDestruction(SceneObject& object, float delay);
    static void ScheduleDestruction(Component& component);
    // Destroys the object at once, with all life-cycle calls, when its scene is unloaded.
    static void Remove(SceneObject& object);
    static void RemoveDestroyed();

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
    friend struct LifecycleState;
};

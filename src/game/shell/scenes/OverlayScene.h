// Scene in front of the island, such as an event's dice board or a minigame. While it is shown, the player sees and touches only
// this scene and popups. The island keeps running, but its cameras are off and the popup queue waits. All of this is undone when
// it is hidden or unloaded, even if the island is unloaded at the same time.
//
//     <scene><object name="Board" template="shell/OverlayScene"> … </object></scene>
//     Scenes::Load("Board", Scenes::Mode::Overlay);    // when the player opens it, or earlier and hidden
#pragma once

#include "game/shell/interface/HudHider.h"
#include "runtime/drawing/Camera.h"
#include "runtime/sound/Sound.h"

class OverlayScene : public HudHider {
public:
    static bool IsOpen() { return bool(*open); }
    // True if the object is part of the island or the HUD and currently hidden by an overlay scene.
    static bool Covers(const SceneObject& object);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void HoldQueue();
    void TurnCamerasOff();
    void TurnCamerasOn();

    static inline PerRun<Handle<OverlayScene>> open;

    std::string queueTask = "side_stage";  // name of its entry in the popup queue
    Sound music;                           // if empty, the island's music continues
    Sound islandMusic;
    std::vector<Handle<Camera>> disabledCameras;
    DESCRIBE(OverlayScene, HudHider, queueTask, music)
};

// A place in front of the island, such as a board of dice or a minigame. While it is shown, the player sees and touches
// only it and the popups; the island works on unseen, and what wants to be shown there waits in the popup queue. Hidden or
// unloaded, it gives everything back, also when the island goes at the same time.
//
//     <scene><object name="Board" template="shell/SideStage"> … </object></scene>
//     Scenes::Load("Board", Scenes::Mode::Beside);    // when, is its user's matter: at the tap, or ahead and hidden
#pragma once

#include "game/shell/interface/HudHider.h"
#include "runtime/drawing/Camera.h"
#include "runtime/sound/Sound.h"

class SideStage : public HudHider {
public:
    static bool IsOpen() { return bool(*open); }
    // It belongs to the island or the HUD and cannot be seen now.
    static bool Covers(const SceneObject& object);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void HoldQueue();
    void TurnCamerasOff();
    void TurnCamerasOn();

    static inline PerRun<Handle<SideStage>> open;

    std::string queueTask = "side_stage";  // as which it stands in the popup queue
    Sound music;                           // its own; without one the island's goes on
    Sound islandMusic;
    std::vector<Handle<Camera>> resting;
    DESCRIBE(SideStage, HudHider, queueTask, music)
};

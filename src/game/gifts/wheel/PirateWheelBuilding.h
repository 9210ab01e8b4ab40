// The wheel of fortune in the pirates' cove, where the player first finds it. It is repaired like other buildings, and
// can then be used. The cove's last quest moves it to the home island as a decoration, and leaves its stand empty.
#pragma once

#include "game/objects/buildings/BuildingObject.h"
#include "runtime/scene/SceneEvent.h"

class PirateWheelBuilding : public BuildingObject {
public:
    bool IsTakenHome() const;

    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    void HandleMessage(const Message& message) override;

protected:
    void LevelUp() override;

private:
    void ShowWheel();
    static void TakeSpinsHome();  // keeps the number of spins towards the next box

    Handle<SceneObject> wheel;
    std::string takenHomeQuest;
    SceneEvent onOpenWheel;
    SceneEvent onTapEmptyStand;
    DESCRIBE(PirateWheelBuilding, BuildingObject, wheel, takenHomeQuest, onOpenWheel, onTapEmptyStand)
};

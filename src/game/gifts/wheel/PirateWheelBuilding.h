// The wheel of fortune where it is first met: in the pirates' cove. It is restored like any ruin and then turns like the
// decoration, until the cove's last quest sends it home and leaves its stand empty.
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
    static void TakeSpinsHome();  // its next box stays as near as it was

    Handle<SceneObject> wheel;
    std::string takenHomeQuest;
    SceneEvent onOpenWheel;
    SceneEvent onTapEmptyStand;
    DESCRIBE(PirateWheelBuilding, BuildingObject, wheel, takenHomeQuest, onOpenWheel, onTapEmptyStand)
};

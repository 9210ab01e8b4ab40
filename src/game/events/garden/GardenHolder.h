// The garden on the home island, with all its objects. Can show all of them in one version as a preview.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/events/garden/GardenObjectHolder.h"
#include "runtime/scene/Singleton.h"

class GardenHolder : public Component, public Singleton<GardenHolder>, public IMessageHandle {
public:
    Handle<GardenObjectHolder> GetGardenObjectHolder(std::string_view id) const;
    void ResetOverlayAll() const;
    void ShowCurrentVersions() const;

    // Shows all objects in one version, or each in a random version if `version` is negative. The HUD is hidden and
    // the island cannot be touched until DeleteAll is called.
    void LoadAll(int version);
    void DeleteAll();

    // Explains beside a notification dot how to choose another version.
    void OnClickNoti(const SceneObject& dot);

    void HandleMessage(const Message& message) override;
    void OnCreated() override;

private:
    Template gardenObject;
    Handle<GardenObjectHolder> ground;
    Handle<SceneObject> passiveTutPanel;
    Handle<SceneObject> overview;  // active during the preview; hides the HUD and blocks touches
    std::vector<Handle<GardenObjectHolder>> gardenObjectHolders;
    RoutineHandle deactivatePassiveTutPanel;
    DESCRIBE(GardenHolder, Component, gardenObject, ground, passiveTutPanel, overview)
};

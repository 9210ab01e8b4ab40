// Home's garden: all its objects, each in its place. It can show the whole of it in another version.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/events/garden/GardenObjectHolder.h"
#include "runtime/scene/Singleton.h"

class GardenHolder : public Component, public Singleton<GardenHolder>, public IMessageHandle {
public:
    Handle<GardenObjectHolder> GetGardenObjectHolder(std::string_view id) const;
    void ResetOverlayAll() const;
    void ShowCurrentVersions() const;

    // Everything in one version, or each object in any; until DeleteAll the island keeps still.
    void LoadAll(int version);
    void DeleteAll();

    // Tells how to choose another version, beside a dot that calls for it.
    void OnClickNoti(const SceneObject& dot);

    void HandleMessage(const Message& message) override;
    void OnCreated() override;

private:
    Template gardenObject;
    Handle<GardenObjectHolder> ground;
    Handle<SceneObject> passiveTutPanel;
    Handle<SceneObject> overview;  // active while the whole is shown
    std::vector<Handle<GardenObjectHolder>> gardenObjectHolders;
    RoutineHandle deactivatePassiveTutPanel;
    DESCRIBE(GardenHolder, Component, gardenObject, ground, passiveTutPanel, overview)
};

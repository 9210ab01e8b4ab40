// Shows where something comes from; used by every find button. Points the find arrow at a source, opens the menu
// that sells the thing, or marks its island on the map and continues after the trip. Shows a message if a growing
// resource is used up, and nothing for things without a source.
#pragma once

#include "game/shell/SceneRoles.h"
#include "runtime/scene/Component.h"

class IslandSourceFinder : public Component, public SourceFinder {
public:
    // The first two letters of the id determine the kind of thing.
    void FindSource(std::string_view id) override;
    void OnFirstFrame() override { StartRoutine(ResumeSearch()); }

private:
    using Ids = std::vector<std::string>;

    static void Search(const std::string& id);
    Routine ResumeSearch();

    static void HandleQuest(const std::string& id);
    static void HandleAnyQuest();
    static void HandleResource(const std::string& id);
    static void HandleWheel();
    static void HandleOrderSource(const std::string& id);
    static void HandleBridge(const std::string& id);
    static void HandleBuilding(const std::string& id);
    static void HandleMap(const std::string& id);
    static void HandleTicket();
    static void HandleMaterial(const std::string& id);
    static void HandleCraftingSource(const std::string& id);
    static void HandleOtherResources(const Ids& sources);

    static void HandleBuildingSource(const std::string& buildingId);
    static void ShowBuilding(const std::string& id);
    // Opens the build menu with a hand at the building's card. Returns false if the menu does not offer the building.
    static bool ShowBuildingOptions(const std::string& id);

    DESCRIBE(IslandSourceFinder, Component)
};

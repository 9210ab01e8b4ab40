// Behind every find button: shows where something comes from. It points the arrow at what yields it, opens the menu
// that sells it, or points on the map at the island that has it, and goes on there. Of what grows it says when none is
// left. What has no source shows nothing.
#pragma once

#include "game/shell/SceneRoles.h"
#include "runtime/scene/Component.h"

class IslandSourceFinder : public Component, public SourceFinder {
public:
    // The id's first two letters tell what it is.
    void FindSource(std::string_view id) override;
    void OnFirstFrame() override { StartRoutine(GoOnSearching()); }

private:
    using Ids = std::vector<std::string>;

    static void Search(const std::string& id);
    Routine GoOnSearching();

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
    // The build menu, with the hand on its card; false for what is not built from there.
    static bool ShowBuildingOptions(const std::string& id);

    DESCRIBE(IslandSourceFinder, Component)
};

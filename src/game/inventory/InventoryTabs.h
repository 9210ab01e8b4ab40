// The four pages of the storehouse. Each has a cell for every item of its kind, owned or not, by unlock level.
#pragma once

#include "runtime/scene/Template.h"

class TabInventory : public Component {
public:
    void SpawnItems();
    void OnEnabled() override;

protected:
    virtual std::vector<std::string> ListItems() const = 0;

private:
    Template eleStorageTemplate;
    Handle<SceneObject> elementHolder;
    std::vector<std::string> ids;  // of its cells
    DESCRIBE(TabInventory, Component, eleStorageTemplate, elementHolder)
};

class TabMaterialInventory : public TabInventory {
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabMaterialInventory, TabInventory)
};

// Without food, which stands on the table.
class TabToolInventory : public TabInventory {
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabToolInventory, TabInventory)
};

// Rare things and pick boxes.
class TabSpecialInventory : public TabInventory {
    void OnEnabled() override;
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabSpecialInventory, TabInventory)
};

// All that belongs to the island being visited.
class TabIslandInventory : public TabInventory {
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabIslandInventory, TabInventory)
};

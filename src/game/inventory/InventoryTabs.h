// The four pages of the inventory: three for the items of the home island, and one for those of the current island. Each has a cell for
// every item of its kind, owned or not, sorted by unlock level.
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
    std::vector<std::string> ids;  // items of the cells
    DESCRIBE(TabInventory, Component, eleStorageTemplate, elementHolder)
};

class TabMaterialInventory : public TabInventory {
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabMaterialInventory, TabInventory)
};

// Without food, which is on the dining table.
class TabToolInventory : public TabInventory {
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabToolInventory, TabInventory)
};

// Special items and pick boxes.
class TabSpecialInventory : public TabInventory {
    void OnEnabled() override;
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabSpecialInventory, TabInventory)
};

// Everything that belongs to the current island; empty at home.
class TabIslandInventory : public TabInventory {
    std::vector<std::string> ListItems() const override;
    DESCRIBE(TabIslandInventory, TabInventory)
};

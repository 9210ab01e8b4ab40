// A building that works through a queue. It is seen to work while something runs, and carries the queue's bubbles on its roof.
#pragma once

#include "game/crafting/buildings/HarvestToolPanel.h"
#include "game/objects/buildings/BuildingObject.h"

class ProductionBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    const Sound& CraftingClip() const { return craftingClip; }  // when a craft is started here
    const std::vector<Handle<HarvestTool>>& Bubbles() const { return bubbles->Bubbles(); }

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    virtual void OpenPopup() = 0;
    void LevelUp() override;
    // Once a second, and after every change.
    virtual void ShowWork(const std::vector<QueuedCraft>& queue);

private:
    void SortSlot();
    Routine GrowCrafting();
    void PutBubblesOnRoof();

    Sound craftingClip;
    Handle<HarvestToolPanel> bubbles;
    RoutineHandle growing;
    DESCRIBE(ProductionBuilding, BuildingObject, craftingClip, bubbles)
};

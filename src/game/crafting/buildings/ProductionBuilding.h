// A building with a production queue. Its animation shows whether something is being made, and bubbles on its roof show the queue.
#pragma once

#include "game/crafting/buildings/HarvestToolPanel.h"
#include "game/objects/buildings/BuildingObject.h"

class ProductionBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    const Sound& CraftingClip() const { return craftingClip; }  // played when a craft is started here
    const std::vector<Handle<HarvestTool>>& Bubbles() const { return bubbles->Bubbles(); }

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    virtual void OpenPopup() = 0;
    void LevelUp() override;
    // Called once a second and after every change.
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

// A farm plot. The player drags a seed onto it, the crop grows in three stages, and the cutter or a tap on its
// bubble harvests it. Planting is free.
#pragma once

#include "game/farm/FarmObject.h"
#include "game/farm/GrowthPanel.h"
#include "game/save/island/PlacedStates.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "runtime/sound/Sound.h"

class Farm : public FarmObject, public IOutlineGridObject {
public:
    // --- The plots of the island, oldest first ---
    static std::vector<Handle<Farm>> All();
    static Handle<Farm> Growing(std::string_view plantId);  // the first plot with this plant; for an empty id, the first empty one
    static Handle<Farm> GetEmptyFarm();                     // the first empty plot, or else the first plot

    void InitFarm(int index, Vector2Int cell);
    const std::string& PlantId() const { return farmState->plantId; }
    bool HasPlant() const { return farmState && farmState->IsPlanting(); }
    bool CanHarvest() const { return HasPlant() && stage == ripe; }

    void OnClick() override;
    void TryPlanting();  // plants the seed that is being dragged
    void TryHarvest(bool isClicking);
    void OnClickComplete();
    void ForceComplete();
    void CheckSpawnPassiveTutorial();

    // Sorted behind everything else, so that objects in front of the plot get the tap.
    Vector3 GetRenderPosition() const override { return avatarHolder->Position() + Vector3{0, 1000}; }
    void HandleMessage(const Message& message) override;

private:
    enum Stage { bare, sprouting, growing, ripe };

    void CreateGridObject() override;
    void UpdatePosition() override;

    void StartGrowing();
    Routine Grow();
    void ShowGrowth();
    void ShowStage(Stage newStage);
    std::int64_t SecondsUntilRipe() const;
    void OfferHarvest();
    bool SpawnItemToGround(const std::vector<CountObject>& items) const;

    Handle<SceneObject> plants;  // its children are the single plants
    Handle<GrowthPanel> plantDetailPanel;
    Handle<SceneObject> fxHarvest;  // visible while the crop is ripe
    Template fxCut, passiveTutTemplate;
    Sound finishGemClip, harvestClip, plantClip, clickClip;

    Record<FarmState> farmState;
    Stage stage = bare;
    RoutineHandle growth;
    Handle<PassiveTutorialObject> passiveTutObject;
    DESCRIBE(Farm, FarmObject, plants, plantDetailPanel, fxHarvest, fxCut, passiveTutTemplate, finishGemClip, harvestClip, plantClip,
             clickClip, OnClickComplete, ForceComplete, TryPlanting, TryHarvest)
};

// River that changes with the story: one quest restores its banks, and each of three others makes its water clearer. The camera shows
// every change. The state is not saved, but derived from the completed quests.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/sound/Sound.h"

class ChangeTerrain : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    // Number of completed cleaning quests, up to the first one that is not completed.
    int CleaningStage() const;
    void ChangeColor(int stage);
    void SetColorSprite(Color color);
    void SetColorSkeleton(Color color);
    void ChangeWaterFlow(bool isOverFlow) { riverBank->SetActive(!isOverFlow); }

    void OnChangeWaterFlow();
    void OnChangeColorTexture(int stage);
    void Stage(Vector3 place, Handle<ParticleEffect> effect, std::function<void()> change);

    Handle<SceneObject> textureHolder;  // parent of the water sprites
    Handle<SceneObject> waterFall;      // parent of the animated water figures
    Handle<SceneObject> riverBank;
    std::string questWaterOverFlowId;
    std::vector<std::string> questWaterFilterId;
    std::vector<Color> colors;  // one for each stage; the first one is the colour before any cleaning
    Vector2 bankView{-27, 15};  // shown by the camera when the banks are restored; for the cleaning, it shows this object
    Handle<ParticleEffect> fxChangeWaterColor, fxChangeWaterFlow;
    Sound sfxChangeTerrain;
    DESCRIBE(ChangeTerrain, Component, textureHolder, waterFall, riverBank, questWaterOverFlowId, questWaterFilterId, colors, bankView,
             fxChangeWaterColor, fxChangeWaterFlow, sfxChangeTerrain)
};

// A river that answers to the story: one quest gives it back its banks, and each of three others makes its water clearer.
// The camera comes to see every change. Nothing is saved; the completed quests tell how it looks.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/sound/Sound.h"

class ChangeTerrain : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    // How many of the cleaning quests are done, counted from the first.
    int CleaningStage() const;
    void ChangeColor(int stage);
    void SetColorSprite(Color color);
    void SetColorSkeleton(Color color);
    void ChangeWaterFlow(bool isOverFlow) { riverBank->SetActive(!isOverFlow); }

    void OnChangeWaterFlow();
    void OnChangeColorTexture(int stage);
    void Stage(Vector3 place, Handle<ParticleEffect> effect, std::function<void()> change);

    Handle<SceneObject> textureHolder;  // its children are the water
    Handle<SceneObject> waterFall;      // its children are figures of moving water
    Handle<SceneObject> riverBank;
    std::string questWaterOverFlowId;
    std::vector<std::string> questWaterFilterId;
    std::vector<Color> colors;  // one for each stage
    Vector2 bankView{-27, 15};  // where the camera sees the banks come back; the cleaning is seen at this object
    Handle<ParticleEffect> fxChangeWaterColor, fxChangeWaterFlow;
    Sound sfxChangeTerrain;
    DESCRIBE(ChangeTerrain, Component, textureHolder, waterFall, riverBank, questWaterOverFlowId, questWaterFilterId, colors, bankView,
             fxChangeWaterColor, fxChangeWaterFlow, sfxChangeTerrain)
};

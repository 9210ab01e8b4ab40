// Shows one object in the earth. Templates: minigames/eggminer/Egg, Bubble and Rabbit.
#pragma once

#include "minigames/eggminer/Egg.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"

class EggInfor : public Component {
public:
    static constexpr float unit = 40;  // pixels for one unit of the field

    void Init(std::shared_ptr<EggsMiner::Egg> shown);
    const std::shared_ptr<EggsMiner::Egg>& Shown() const { return egg; }
    // Attaches the object to the claw, which moves it from now on.
    void HangOn(SceneObject& claw);

    void OnFrame() override;

private:
    std::shared_ptr<EggsMiner::Egg> egg;
    bool isCaught = false;
    Handle<Image> picture;
    Handle<Image> item;  // in a bubble
    DESCRIBE(EggInfor, Component, picture, item)
};

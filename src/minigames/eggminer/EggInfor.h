// Shows one thing that lies in the earth. Templates: minigames/eggminer/Egg, Bubble and Rabbit.
#pragma once

#include "minigames/eggminer/Egg.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"

class EggInfor : public Component {
public:
    static constexpr float unit = 40;  // pixels

    void Init(std::shared_ptr<EggsMiner::Egg> shown);
    const std::shared_ptr<EggsMiner::Egg>& Shown() const { return egg; }
    // The claw has it: from now on it is the claw that moves it.
    void HangOn(SceneObject& claw);

    void OnFrame() override;

private:
    std::shared_ptr<EggsMiner::Egg> egg;
    bool isCaught = false;
    Handle<Image> picture;
    Handle<Image> item;  // in a bubble
    DESCRIBE(EggInfor, Component, picture, item)
};

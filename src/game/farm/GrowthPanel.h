// Panel above a crop or an animal that is not ready: its name, the time left, and the price to finish it now. Its
// template is `farm/GrowthPanel`.
#pragma once

#include "game/objects/Countdown.h"

class GrowthPanel : public Component {
public:
    void Fill(const std::string& id, std::int64_t secondsLeft);
    void OnFrame() override;

private:
    Handle<Text> textName;
    Handle<Countdown> countdown;
    Handle<SceneObject> btnComplete;
    bool hidesByItself = false;  // when the player presses anywhere except on its button
    DESCRIBE(GrowthPanel, Component, textName, countdown, btnComplete, hidesByItself)
};

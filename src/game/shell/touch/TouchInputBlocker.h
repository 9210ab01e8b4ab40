// Blocks touches on the island while a UI element is shown, or while it is pressed.
#pragma once

#include "runtime/scene/Component.h"

enum class BlockType { WhileEnabled = 0, OnTouch = 1 };
ENUM_NAMES(BlockType, WhileEnabled, OnTouch)

class TouchInputBlocker : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void Block();
    void Release();

    BlockType blockType = BlockType::WhileEnabled;
    Handle<SceneObject> touchBlocker;  // the UI element to press, for OnTouch
    DESCRIBE(TouchInputBlocker, Component, blockType, touchBlocker)
};

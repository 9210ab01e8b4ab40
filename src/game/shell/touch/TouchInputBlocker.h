// An element of the interface during which the island keeps still: while it is shown, or while the finger that pressed it
// is down.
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
    Handle<SceneObject> touchBlocker;
    DESCRIBE(TouchInputBlocker, Component, blockType, touchBlocker)
};

// Announces a new recipe in front of the lighthouse's popup. After a moment, any press closes it.
#pragma once

#include "runtime/sound/Sound.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LighthouseUnlockItem : public Component {
public:
    // Ends when the player has closed it.
    Routine Show(std::string toolId);

private:
    Handle<SceneObject> showpiece, buttonUnlockPanel;
    Handle<Image> toolIcon;
    Handle<Text> toolName;
    Handle<CanvasGroup> btnContinue;
    Sound appearClip;
    DESCRIBE(LighthouseUnlockItem, Component, showpiece, buttonUnlockPanel, toolIcon, toolName, btnContinue, appearClip)
};

// The player's profile: avatar, name and level, the number of items ever collected, and the progress on each island.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"

struct MapData;

class ProfilePopup : public BasePopup<ProfilePopup> {
public:
    void Initialize() override;
    void Show();
    void OnEndEditName();
    void OnClickClose() override;
    // Hides the popup for one frame, for a screenshot.
    void OnClickShare();  // unused so far

private:
    static void ShowIsland(SceneObject& element, const MapData& island);

    Template mapElement;
    Handle<SceneObject> mapElements;
    Handle<Text> textLevel, textMaterial, textCrop, textTool;
    Handle<InputField> inputFieldName;
    DESCRIBE(ProfilePopup, Popup, mapElement, mapElements, textLevel, textMaterial, textCrop, textTool, inputFieldName, Show, OnClickShare)
};

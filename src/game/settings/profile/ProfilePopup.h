// Who the player is: picture, name and level, all that was ever gathered, and how far each island has come.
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
    // It steps out of the picture for one frame.
    void OnClickShare();  // unused so far

private:
    static void ShowIsland(SceneObject& element, const MapData& island);

    Template mapElement;
    Handle<SceneObject> mapElements;
    Handle<Text> textLevel, textMaterial, textCrop, textTool;
    Handle<InputField> inputFieldName;
    DESCRIBE(ProfilePopup, Popup, mapElement, mapElements, textLevel, textMaterial, textCrop, textTool, inputFieldName, Show, OnClickShare)
};

// Popup that describes an item, with a button that shows where to find it.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class ResourceShowInfo : public BasePopup<ResourceShowInfo> {
public:
    void Show(const std::string& itemId);
    void OnClickFind();

private:
    Handle<SceneObject> buttonFind;
    Handle<Text> textTitle;
    Handle<Text> textDescription;
    Handle<Image> icon;
    std::string id;
    DESCRIBE(ResourceShowInfo, Popup, buttonFind, textTitle, textDescription, icon, OnClickFind)
};

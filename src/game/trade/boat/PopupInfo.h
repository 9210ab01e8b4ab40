// The bubble above a request of the trade boat: what the item is, and a button that shows where it comes from.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Text.h"

class PopupInfo : public Component {
public:
    // A second tap on the same request finds the item.
    void Init(const std::string& id, SceneObject& request);
    void Find();

    void OnFrame() override;

private:
    Handle<Text> nameText, description;
    Handle<SceneObject> iconFind;
    std::string idItem;
    Handle<SceneObject> element;
    DESCRIBE(PopupInfo, Component, nameText, description, iconFind, Find)
};

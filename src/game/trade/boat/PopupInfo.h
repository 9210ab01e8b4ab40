// Bubble above a request of the trade boat: describes the item, and has a button that shows where to find it.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Text.h"

class PopupInfo : public Component {
public:
    // Opens the bubble. If it is open for this request already, calls Find instead.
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

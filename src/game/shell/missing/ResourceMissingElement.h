// One missing item with its amount and a button (magnifying glass) that shows where to find it.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class ResourceMissingElement : public Component {
public:
    void Setup(const std::string& itemId, int amount, std::function<void()> onFound);
    void OnClickFind();
    SceneObject& FindButton() const { return *btnFind; }

private:
    Handle<SceneObject> btnFind;
    Handle<Image> icon;
    Handle<Text> textAmount;
    Handle<Text> textName;
    std::function<void()> onClickFind;
    std::string id;
    DESCRIBE(ResourceMissingElement, Component, btnFind, icon, textAmount, textName, OnClickFind)
};

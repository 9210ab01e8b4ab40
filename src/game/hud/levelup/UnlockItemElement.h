// An icon with a name for something newly unlocked. It grows in as soon as the icon is loaded.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class UnlockItemElement : public Component {
public:
    // An item, or a building with its level: "b_07x2".
    void Init(const std::string& id);
    bool HasInit() const { return hasInit; }

private:
    Handle<Text> textName;
    Handle<Image> imageItem;
    bool hasInit = false;
    DESCRIBE(UnlockItemElement, Component, textName, imageItem)
};

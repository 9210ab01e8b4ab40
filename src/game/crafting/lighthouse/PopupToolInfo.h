// The bubble below a locked recipe, which says how to unlock it. Any press hides it.
#pragma once

#include "runtime/ui/Text.h"

class PopupToolInfo : public Component {
public:
    void Init(const std::string& toolId, int index);
    void OnFrame() override;

private:
    Handle<Text> nameText, desText;
    DESCRIBE(PopupToolInfo, Component, nameText, desText)
};

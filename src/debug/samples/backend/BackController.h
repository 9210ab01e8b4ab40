// The button that leads from a sample scene back to the main one.
#pragma once

#include "runtime/ui/Button.h"

class BackController : public Component {
public:
    void OnFirstFrame() override;

private:
    void GoBack();

    Handle<Button> btnBack;
    DESCRIBE(BackController, Component, btnBack)
};

// The way back from a sample to the main one.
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

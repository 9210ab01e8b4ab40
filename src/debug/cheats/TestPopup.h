// A minimal popup, to test what all popups have in common: a green picture that springs up.
#pragma once

#include "game/shell/popups/Popup.h"

class TestPopup : public BasePopup<TestPopup> {
public:
    void Initialize() override;
    void Show();

private:
    DESCRIBE(TestPopup, Popup, Show)
};

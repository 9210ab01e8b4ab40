// The least that a popup can be, for trying what all of them share: a green picture that springs up.
#pragma once

#include "game/shell/popups/Popup.h"

class TestPopup : public BasePopup<TestPopup> {
public:
    void Initialize() override;
    void Show();

private:
    DESCRIBE(TestPopup, Popup, Show)
};

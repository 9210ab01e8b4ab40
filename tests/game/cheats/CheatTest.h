#pragma once

#include "game/shell/popups/UIHolder.h"
#include "runtime/ui/InputField.h"
#include "tests/support/AsTester.h"

class CheatTest : public AsTester<GameTest> {
protected:
    // Replaces the field's text.
    void Write(const std::string& field, const std::string& text) {
        Press(field);
        FindByName(field)->Get<InputField>()->SetText("");
        Keyboard::onText->Invoke(text);
    }
    // Writes into the field of a row and presses one of its buttons.
    void SetByCheat(const std::string& tab, const std::string& row, const std::string& text, const std::string& button = "Set") {
        OpenCheats(tab);
        Write(tab + "Page/" + row + "/Field", text);
        Press(tab + "Page/" + row + "/" + button);
    }
    void CloseCheats() {
        Press("CheatPanel/Panel/Close");
        AwaitGone("CheatPanel");
    }
    // Taps through dialogs and closes popups until no dialog has appeared for 3 seconds.
    void ReadAllDialogs() {
        for (int quiet = 0; quiet < 8; Play(400ms)) {
            quiet = Exists("Stage/Speech") ? 0 : quiet + 1;
            if (quiet > 0) UIHolder::Instance()->CloseAllPopups();
            else if (CanBeTapped(*FindByName("Stage/Speech"))) Tap("Stage/Speech");
        }
    }
    void TearDown() override {
        // On a busy machine the service can answer after the request has timed out.
        using testing::HasSubstr;
        EXPECT_THAT(errors, testing::Each(testing::AnyOf(HasSubstr("Connection Error"), HasSubstr("Timeout"))));
    }
};

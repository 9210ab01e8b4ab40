// Short message above everything else that disappears by itself.
//
//     Notify::Instance()->Show(GameUtils::GetTranslateText("Max storage"), 3);
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class Notify : public BasePopup<Notify> {
public:
    void Show(const std::string& text, float seconds = 3);
    void Hide();

    void OnEnabled() override {}  // has its own animation
    void AutoClose() override {}

private:
    Handle<Text> conten;
    Sound appearClip;
    DESCRIBE(Notify, Popup, conten, appearClip)
};

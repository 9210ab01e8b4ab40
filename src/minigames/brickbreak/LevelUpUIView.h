// Shows a line of the story after each wall. Not used yet.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/base/Event.h"
#include "runtime/ui/Text.h"

class LevelUpUIView : public BasePopup<LevelUpUIView> {
public:
    void UpdateView(int level);
    Event<> onClose;

private:
    void OnTweenComplete() override;

    Handle<Text> textDes;
    DESCRIBE(LevelUpUIView, Popup, textDes)
};

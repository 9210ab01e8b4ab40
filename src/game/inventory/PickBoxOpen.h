// The popup of an open pick box, where the player chooses one of its sets. The box is used up only when the choice is confirmed.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class PickBoxOpen : public BasePopup<PickBoxOpen> {
public:
    // `onClosed` is called once, with or without a choice.
    void Show(const std::string& boxId, std::function<void()> onClosed);
    void RefreshElement(int index);
    void OnClickPick();
    void OnClickClose() override;
    void AutoClose() override;

private:
    Handle<Image> iconBox;
    Handle<Text> titleText;
    Handle<SceneObject> elements, btnPick, textChoose;
    Template elementTemplate;
    int currentEleIndex = 0;
    std::string pickBoxId;
    std::function<void()> onPickItem;
    DESCRIBE(PickBoxOpen, Popup, iconBox, titleText, elements, btnPick, textChoose, elementTemplate, OnClickPick)
};

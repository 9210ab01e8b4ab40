// The popup in which the player chooses a version of a garden object. It opens when the player holds a finger on the
// object. A tap on another object then switches to that object. The garden shows the chosen version at once, but it
// is only saved when the player confirms it.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"

// The button for one version. Template: garden/Choice.
class GardenChangeElement : public Component {
public:
    void Setup(const std::string& gardenObject, int newVersion, std::function<void(int version)> newOnClick);
    void SetHighlightActive(bool on) { bg->SetSprite(on ? bgSelect : bgNormal); }
    int Version() const { return version; }
    void OnClick();

private:
    Handle<Image> icon, bg;
    Sprite bgNormal, bgSelect;
    std::string objectId;
    int version = 0;
    std::function<void(int version)> onClick;
    DESCRIBE(GardenChangeElement, Component, icon, bg, bgNormal, bgSelect, OnClick)
};

class GardenChangeUI : public BasePopup<GardenChangeUI>, public IMessageHandle {
public:
    void Show(const std::string& objectId);
    void ResetCurrentObject() const;
    void OnClickConfirmChange();
    void OnClickClose() override;
    void AutoClose() override { OnClickClose(); }

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    void Choose(int version);

    Template choice;
    Handle<SceneObject> choices, textTut;
    std::vector<Handle<GardenChangeElement>> gardenChangeElements;
    int versionChoosing = 0;
    std::string objectChoosing;
    DESCRIBE(GardenChangeUI, Popup, choice, choices, textTut, OnClickConfirmChange)
};

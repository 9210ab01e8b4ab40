// Shows a chain of pieces: which levels the player has reached, and the rewards of the selected one.
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/merge/MergeEdition.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MergeLevelInfoUI : public BasePopup<MergeLevelInfoUI> {
public:
    void Show(const MergeEdition& ofEdition, Merge::EntityEnum type, int level);
    void OnClickElement(int level);

private:
    void Fill();

    Template elementTemplate, rewardTemplate;
    Handle<SceneObject> elements, rewards, rewardPanel;
    Handle<Text> textTitle, textDes;
    Handle<const MergeEdition> edition;
    Merge::EntityEnum entityType{};
    int entityLevel = 1;
    DESCRIBE(MergeLevelInfoUI, Popup, elementTemplate, rewardTemplate, elements, rewards, rewardPanel, textTitle, textDes)
};

// One level of the chain. Template: minigames/merge/Level.
class MergeLevelInfoElement : public Component {
public:
    void Show(const std::string& picture, int ofLevel, bool isSelected, bool isUnlocked, bool isLast);
    void OnClick() { MergeLevelInfoUI::Instance()->OnClickElement(level); }

private:
    Handle<Image> icon;
    Handle<SceneObject> lockImage, selection, arrow;
    int level = 0;
    DESCRIBE(MergeLevelInfoElement, Component, icon, lockImage, selection, arrow, OnClick)
};

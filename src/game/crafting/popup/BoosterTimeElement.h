// One booster in the list of a crafting popup. Using it shortens the running craft.
#pragma once

#include "game/shell/hints/PassiveTutorialObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class BoosterTimeElement : public Component {
public:
    const std::string& ID() const { return id; }
    void Setup(std::string building);
    void SetActive(bool isCrafting);
    void UpdateQuantity();
    void OnClickUse();
    void OnClickFind();

    void OnEnabled() override;

private:
    void CheckPassiveTutorial();

    std::string id, buildingId;
    bool hasCraftingTool = false;
    Handle<SceneObject> panelActive, panelInactive, btnUseActive, btnUseInactive;
    Handle<Image> icon;
    Handle<Text> textName, textQuantity, textTime, textLevel;
    static inline PerRun<Handle<PassiveTutorialObject>> hint;  // shared by all boosters
    DESCRIBE(BoosterTimeElement, Component, id, panelActive, panelInactive, btnUseActive, btnUseInactive, icon, textName, textQuantity,
             textTime, textLevel, OnClickUse, OnClickFind)
};

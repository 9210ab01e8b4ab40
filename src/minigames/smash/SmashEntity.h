// One egg of the field, or a shell: how it looks, and what is seen when it is hit. The rules have decided everything before.
#pragma once

#include "minigames/smash/SmashEdition.h"
#include "runtime/animation/Puppet.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class SmashEntity : public Component {
public:
    void SetUp(const SmashEdition& edition, const EntityInfo& info);
    const std::string& Id() const { return id; }
    int Level() const { return level; }  // as it is shown
    // The board answers, unless something else is going on.
    void OnClick();

    // --- The moments of a hit, in their order ---
    void Hit();
    void HandleAfterSmash(const SmashEdition& edition, int levelLeft);
    void ShowPrize(const RewardAny& prize, bool isFind);
    void EndHit();
    // Up to the middle of the screen, where the popup takes it over.
    void TurnIntoUI(Vector3 target);
    void HidePrize();

private:
    std::string PictureOf(const SmashEdition& edition, int state) const;

    Handle<Image> icon, stoneIcon, objBot, prizeIcon;
    Handle<SceneObject> prizeObject, hitAnimation, fx;
    Handle<Text> prizeCount;
    Handle<Puppet> hammer, figure;
    std::string id;
    int type = 1;
    int level = 0;
    DESCRIBE(SmashEntity, Component, icon, stoneIcon, objBot, prizeIcon, prizeObject, hitAnimation, fx, prizeCount, hammer, figure, OnClick)
};

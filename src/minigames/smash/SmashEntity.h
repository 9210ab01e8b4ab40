// Shows one egg or shell of the field, and the animation of a hit. The result of the hit is computed before, by the edition.
#pragma once

#include "minigames/smash/SmashEdition.h"
#include "runtime/animation/Puppet.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class SmashEntity : public Component {
public:
    void SetUp(const SmashEdition& edition, const EntityInfo& info);
    const std::string& Id() const { return id; }
    int Level() const { return level; }  // as shown; the record may be ahead
    void OnClick();

    // --- Steps of a hit, in order ---
    void Hit();
    void HandleAfterSmash(const SmashEdition& edition, int levelLeft);
    void ShowPrize(const RewardAny& prize, bool isFind);
    void EndHit();
    // Moves the prize to `target`, the middle of the screen, where the reward popup takes over.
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

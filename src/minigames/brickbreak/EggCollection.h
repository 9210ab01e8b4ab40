// The shelf that shows the kinds of eggs behind the wall, and how many of each kind are free.
#pragma once

#include "minigames/brickbreak/BrickGameData.h"
#include "runtime/base/Clock.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

// One kind of egg on the shelf.
class EggCollectionElement : public Component {
public:
    void Setup(int newLevel, int collected, int inLevel);
    void IncreaseCollectedCount() { Setup(level, eggsCollected + 1, eggsInLevel); }
    int Level() const { return level; }

private:
    Handle<Image> avatar;
    Handle<Text> textUncomplete, textCompleted;
    Handle<SceneObject> objHighlight;
    int level = 0, eggsCollected = 0, eggsInLevel = 0;
    DESCRIBE(EggCollectionElement, Component, avatar, textUncomplete, textCompleted, objHighlight)
};

class EggCollection : public Component {
public:
    void Init(const std::vector<BrickBreak::EggInfo>& eggs);
    // The egg comes out of the wall, shakes, and flies to its place.
    void PlayAnimHarvestEgg(const BrickBreak::EggInfo& egg, SceneObject& shown);
    bool IsHarvesting() const { return Clock::GameSeconds() < harvestedAt; }

private:
    Template elementTemplate;
    Handle<SceneObject> spawnHolder;
    Sound unlockClip;
    std::vector<Handle<EggCollectionElement>> elements;
    double harvestedAt = 0;  // when the last egg arrives, in game seconds
    DESCRIBE(EggCollection, Component, elementTemplate, spawnHolder, unlockClip)
};

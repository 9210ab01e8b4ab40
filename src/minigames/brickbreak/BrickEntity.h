// One brick of the wall, as it is shown: the record may be ahead of it.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/base/Math.h"
#include "runtime/ui/Image.h"

class BrickEntity : public Component {
public:
    void Setup(Vector2Int newCell, int newState);
    Vector2Int Cell() const { return cell; }
    // The board answers, unless something else is going on.
    void OnClick();

    // The hammer swings, until its clip ends by itself.
    void PlayAnimHit();
    void Show(int stateLeft);

private:
    Handle<Image> avatar;
    Handle<Puppet> animHit;
    Handle<SceneObject> chips, dust;
    Vector2Int cell;
    DESCRIBE(BrickEntity, Component, avatar, animHit, chips, dust, OnClick)
};

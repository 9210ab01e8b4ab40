// Shows one brick of the wall. The record may already be ahead of it.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/base/Math.h"
#include "runtime/ui/Image.h"

class BrickEntity : public Component {
public:
    void Setup(Vector2Int newCell, int newState);
    Vector2Int Cell() const { return cell; }
    void OnClick();

    void PlayAnimHit();  // one swing of the hammer
    void Show(int stateLeft);

private:
    Handle<Image> avatar;
    Handle<Puppet> animHit;
    Handle<SceneObject> chips, dust;
    Vector2Int cell;
    DESCRIBE(BrickEntity, Component, avatar, animHit, chips, dust, OnClick)
};

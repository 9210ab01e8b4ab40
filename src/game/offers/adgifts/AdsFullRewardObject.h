// The parrot that brings gifts to the home island: one for every interstitial that the player has seen, and those
// that the backend sends to returning players. When it is tapped, the player gets the gifts, and it flies away.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/ITouchableGridObject.h"
#include "runtime/animation/Puppet.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/ui/Text.h"

class AdsFullRewardObject : public Component, public ITouchableGridObject, public IMessageHandle {
public:
    static int RewardCount();

    void OnClick() override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return {0, -1000, 0}; }  // in front of everything else
    void HandleMessage(const Message&) override;

    void OnCreated() override;
    void OnEnabled() override;

private:
    void AskForComebackReward();
    // Updates the displayed number of gifts and returns it.
    int UpdateRewardCount();
    void Appear();
    void Disappear();
    Tween Fly(Vector2 from, Vector2 to, float alpha);
    void Rejoice();

    Handle<SceneObject> character;
    Handle<Puppet> animator;
    Handle<SpriteRenderer> body;
    Vector2 appearPos, stationPos, disappearPos;  // relative to this object
    Handle<SceneObject> panelText;
    Handle<Text> textRewardCount;
    Handle<ParticleEffect> fx;
    bool isHere = false;  // also true while it is flying in
    DESCRIBE(AdsFullRewardObject, Component, character, animator, body, appearPos, stationPos, disappearPos, panelText, textRewardCount, fx)
};

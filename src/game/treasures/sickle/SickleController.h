// HUD button that shows and hides the golden sickle. It is unlocked by a quest.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/treasures/sickle/SickleIcon.h"
#include "runtime/scene/Singleton.h"

class SickleController : public Component, public Singleton<SickleController>, public IMessageHandle {
public:
    void OnClickSickle();

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override { PutAway(); }

private:
    void TakeOut();
    void PutAway();

    Handle<SceneObject> highlight;  // visible while the sickle is shown
    Template iconTemplate;
    Handle<SickleIcon> sickleIcon;
    bool isActive = false;
    std::string unlockQuest;
    DESCRIBE(SickleController, Component, highlight, iconTemplate, OnClickSickle)
};

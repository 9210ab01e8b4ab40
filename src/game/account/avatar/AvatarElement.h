// One avatar in PanelAvatar. The account's picture is hidden if there is none.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/ui/Image.h"

class AvatarElement : public Component, public IMessageHandle {
public:
    void Init(int number, std::function<void(int)> onSelected);
    void UpdateAvatar();
    void OnClickSelected() { onClick(index); }

    void HandleMessage(const Message&) override { UpdateAvatar(); }
    void OnEnabled() override;

private:
    Handle<Image> icon;
    Handle<SceneObject> highlight, tick;
    int index = 0;
    std::function<void(int)> onClick;
    DESCRIBE(AvatarElement, Component, icon, highlight, tick, OnClickSelected)
};

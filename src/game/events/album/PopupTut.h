// The help of the card album: a few pages, which the player turns by swiping or with the arrows.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/Component.h"

class PopupTut : public Component {
public:
    // 1 shows the next page, -1 the previous one, 0 the first one. The first page follows after the last.
    void ChangePage(int direction);

    void OnEnabled() override;
    void OnFrame() override;

private:
    void PlayerAnimation(int page);

    std::vector<Handle<SceneObject>> pages, dotsPage;
    std::optional<Vector2> swipeStart;  // where the finger touched the open page
    int currentPageIndex = 0;
    DESCRIBE(PopupTut, Component, pages, dotsPage, ChangePage)
};

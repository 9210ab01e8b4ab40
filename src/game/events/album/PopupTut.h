// How the album works, on a few pages that one leafs through by a swipe or the arrows.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/Component.h"

class PopupTut : public Component {
public:
    // The next one, the previous one, or the first one for 0. After the last comes the first.
    void ChangePage(int direction);

    void OnEnabled() override;
    void OnFrame() override;

private:
    void PlayerAnimation(int page);

    std::vector<Handle<SceneObject>> pages, dotsPage;
    std::optional<Vector2> swipeStart;  // where a finger has come down on the open page
    int currentPageIndex = 0;
    DESCRIBE(PopupTut, Component, pages, dotsPage, ChangePage)
};

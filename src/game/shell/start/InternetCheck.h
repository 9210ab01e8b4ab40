// First step of the start: checks the internet connection. Without one, asks the player to try again.
#pragma once

#include "runtime/scene/Component.h"

class InternetCheck : public Component {
public:
    void OnClickTryAgain();
    void OnFirstFrame() override { OnClickTryAgain(); }

private:
    Routine Check();
    void AskAllPages();

    Handle<SceneObject> circleLoading;
    Handle<SceneObject> popup;
    bool answered = false;
    int unansweredPages = 0;
    std::vector<std::uint64_t> requests;
    DESCRIBE(InternetCheck, Component, circleLoading, popup, OnClickTryAgain)
};

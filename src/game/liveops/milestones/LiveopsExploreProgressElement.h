// A cross on the treasure map, with the dots that lead to it from the one before: its children, in the order of the walk.
#pragma once

#include "runtime/ui/Image.h"

class LiveopsExploreProgressElement : public Component {
public:
    // How much of the way here has been walked, 0..1; only with all of it the cross is reached.
    void SetPercentage(float part);
    // Where the token stands then.
    SceneObject& GetDotByPercentage(float part) const;
    // The way from one place to the other, both included. `from` 0 begins at the cross before.
    std::vector<SceneObject*> GetDotsByPercentage(float from, float to) const;

    Handle<SceneObject> PreviousMilestone;

private:
    std::size_t StepsIn(float part) const;
    std::vector<SceneObject*> Steps() const;  // the dots, and the cross itself

    Sprite dotIncompleted, dotCompleted, xIncompleted, xCompleted;
    DESCRIBE(LiveopsExploreProgressElement, Component, dotIncompleted, dotCompleted, xIncompleted, xCompleted)
};

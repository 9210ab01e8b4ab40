// A cross on the treasure map. Its children are the dots of the path from the previous cross, in walking order.
#pragma once

#include "runtime/ui/Image.h"

class LiveopsExploreProgressElement : public Component {
public:
    // Shows how much of the path to this cross has been walked, from 0 to 1. The cross is marked as reached only at 1.
    void SetPercentage(float part);
    // Returns the dot on which the token stands after this part of the path: the previous cross at 0, this cross at 1.
    SceneObject& GetDotByPercentage(float part) const;
    // Returns the dots between two positions, both included. If `from` is 0, the first one is the previous cross.
    std::vector<SceneObject*> GetDotsByPercentage(float from, float to) const;

    Handle<SceneObject> PreviousMilestone;

private:
    std::size_t StepsIn(float part) const;
    std::vector<SceneObject*> Steps() const;  // the dots, then the cross itself

    Sprite dotIncompleted, dotCompleted, xIncompleted, xCompleted;
    DESCRIBE(LiveopsExploreProgressElement, Component, dotIncompleted, dotCompleted, xIncompleted, xCompleted)
};

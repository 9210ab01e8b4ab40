// A speech bubble about whatever was tapped; any press hides it. Put the template kit/InfoBubble anywhere into your popup:
//
//     bubble->ShowAt(chest->Object());
#pragma once

#include "runtime/ui/InterfacePart.h"

class InfoBubble : public InterfacePart {
public:
    // Its tip in the middle of what was tapped, and all of it within its parent.
    void ShowAt(SceneObject& newTapped) {
        PointTo(newTapped);
        Object().SetActive(true);
    }

    void OnFrame() override;
    void Arrange() override;

protected:
    void PointTo(SceneObject& newTapped) { tapped = &newTapped; }

    Handle<SceneObject> board, tail;

private:
    Handle<SceneObject> tapped;
    DESCRIBE(InfoBubble, InterfacePart, board, tail)
};

// Speech bubble that explains a tapped object; any press hides it, except during a tutorial. Put the template kit/InfoBubble
// anywhere into your popup:
//
//     bubble->ShowAt(chest->Object());
#pragma once

#include "runtime/ui/UIComponent.h"

class InfoBubble : public UIComponent {
public:
    // Points the tip at the middle of the tapped object and keeps the bubble within its parent.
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
    DESCRIBE(InfoBubble, UIComponent, board, tail)
};

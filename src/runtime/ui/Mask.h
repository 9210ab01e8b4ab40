// Clips everything below it to its rectangle, for drawing and for touches.
#pragma once

#include "runtime/ui/UIComponent.h"

class Mask : public UIComponent {
public:
    void Draw(DrawPass& pass) const override { pass.list.PushClip(Object().World(), Object().LocalRect()); }
    void AfterChildren(DrawPass& pass) const override { pass.list.PopClip(); }
    void Touch(TouchPass& pass) const override {
        pass.isInside = pass.isInside && Object().LocalRect().Contains(Object().World().ApplyInverse(pass.point).XY());
    }
    DESCRIBE(Mask, UIComponent)
};

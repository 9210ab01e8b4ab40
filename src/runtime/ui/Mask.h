// Cuts off everything below that lies outside its rectangle, for the eye and for the finger.
#pragma once

#include "runtime/ui/InterfacePart.h"

class Mask : public InterfacePart {
public:
    void Draw(DrawPass& pass) const override { pass.list.PushClip(Object().World(), Object().LocalRect()); }
    void AfterChildren(DrawPass& pass) const override { pass.list.PopClip(); }
    void Touch(TouchPass& pass) const override {
        pass.isInside = pass.isInside && Object().LocalRect().Contains(Object().World().ApplyInverse(pass.point).XY());
    }
    DESCRIBE(Mask, InterfacePart)
};

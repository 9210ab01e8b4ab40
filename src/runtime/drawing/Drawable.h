// Whatever a camera can see: sprites, tile maps, effects, canvases that stand in the world.
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/scene/Component.h"

// From the back to the front. Within one, higher orders are in front; within one order, what stands further down on the
// screen: the smaller y − 0.01·x, the nearer.
enum class SortingLayer { Background, Midground, Foreground, UI };
ENUM_NAMES(SortingLayer, Background, Midground, Foreground, UI)

class Drawable : public Component {
public:
    SortingLayer Layer() const { return layer; }
    void SetLayer(SortingLayer newLayer) { layer = newLayer; }
    int Order() const { return order; }
    void SetOrder(int newOrder) { order = newOrder; }

    // In the world. What lies outside a camera's view is not drawn by it.
    virtual Rect Bounds() const = 0;
    virtual void Draw(DrawList& list) const = 0;
    // Whether any camera has it in view.
    bool IsSeen() const;

    void OnEnabled() override;
    void OnDisabled() override;

protected:
    SortingLayer layer = SortingLayer::Midground;
    int order = 0;
    DESCRIBE(Drawable, Component, layer, order)

private:
    friend class Painter;
    std::size_t index = 0;     // in the list of all that can be seen
    std::uint64_t number = 0;  // decides who is in front between equals
};

// Everything below this object is drawn together, as if it were one picture: its parts never mix with the neighbours'.
class SortingGroup : public Component {
public:
    SortingLayer Layer() const { return layer; }
    void SetLayer(SortingLayer newLayer) { layer = newLayer; }
    int Order() const { return order; }
    void SetOrder(int newOrder) { order = newOrder; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend class Painter;
    SortingLayer layer = SortingLayer::Midground;
    int order = 0;
    std::uint64_t number = 0;
    DESCRIBE(SortingGroup, Component, layer, order)
};

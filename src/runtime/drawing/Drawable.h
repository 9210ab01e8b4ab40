// Base of everything that cameras draw: sprites, tile maps, effects, canvases in the world.
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/scene/Component.h"

// Layers from back to front. Within a layer, higher orders are in front. Within an order, objects that stand further
// down on the screen are in front: smaller y − 0.01·x.
enum class SortingLayer { Background, Midground, Foreground, UI };
ENUM_NAMES(SortingLayer, Background, Midground, Foreground, UI)

class Drawable : public Component {
public:
    SortingLayer Layer() const { return layer; }
    void SetLayer(SortingLayer newLayer) { layer = newLayer; }
    int Order() const { return order; }
    void SetOrder(int newOrder) { order = newOrder; }

    // In world coordinates. A camera skips everything outside its view.
    virtual Rect Bounds() const = 0;
    virtual void Draw(DrawList& list) const = 0;
    // True if it is in the view of any camera.
    bool IsSeen() const;

    // Overrides must call these.
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    SortingLayer layer = SortingLayer::Midground;
    int order = 0;
    DESCRIBE(Drawable, Component, layer, order)

private:
    friend class Painter;
    std::size_t index = 0;     // in the painter's list
    std::uint64_t number = 0;  // decides the order of equals
};

// Everything below this object is sorted as one drawable, so its parts never mix with neighbouring objects.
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

// Everything one picture of the game is made of: textured triangles in the order in which they are painted. All their
// pictures lie in one texture, so that only another clip rectangle begins another draw call. Needs no window.
//
//     list.SetView({center, pixelsPerUnit});
//     list.AddSprite(*sprite, Object().World(), rect, color);
#pragma once

#include "runtime/drawing/Atlas.h"
#include "runtime/scene/SceneObject.h"

class AtlasRoom;

// How a space appears on the screen: the pixel of its origin, from the lower left corner, and the pixels of one unit.
struct View {
    Vector2 origin;
    float scale = 1;
    constexpr Vector2 ToScreen(Vector2 p) const { return origin + p * scale; }
    constexpr Vector2 FromScreen(Vector2 pixel) const { return (pixel - origin) * (1 / scale); }
};

enum class FillMethod { Horizontal, Vertical, Radial };  // from the left, from the bottom, clockwise from the top
ENUM_NAMES(FillMethod, Horizontal, Vertical, Radial)

class DrawList {
public:
    // In pixels from the upper left corner; the texture's own pixels divided by its size.
    struct Vertex {
        float x, y;
        std::uint32_t color;  // red in the lowest byte
        float u, v;
    };
    // Of a free triangle: where it lies in the view, and where in its picture (0..1 from the lower left corner).
    struct Corner {
        Vector2 place;
        Vector2 inPicture;
        Color color;
    };
    struct Area {
        int left, top, right, bottom;
        bool operator==(const Area&) const = default;
    };
    struct Call {
        Area clip;
        std::size_t firstVertex, vertexCount;
        std::size_t firstIndex, indexCount;  // indices count from the call's first vertex
    };
    // A layer of the ground, and all that its look depends on.
    struct GroundLook {
        std::uint64_t tiles;  // another number for other tiles
        WorldPose pose;
        std::uint32_t color;
        float scale;
        bool operator==(const GroundLook&) const = default;
    };
    struct GroundLayer {
        std::size_t begin, end;  // of its indices, which belong to the first call
        Vector2 origin;          // of the view
        GroundLook look;
    };

    // Begins another picture; memory stays.
    void Begin(Vector2Int pixels);
    void SetView(const View& newView) { view = newView; }
    const View& GetView() const { return view; }

    // Of all that follows.
    void SetOpacity(float newOpacity) { opacity = newOpacity; }

    // Cuts off what lies outside this rectangle (and outside those pushed before).
    void PushClip(const WorldPose& pose, const Rect& rect);
    void PopClip();
    // What can be seen of the current view.
    Rect VisibleArea() const;

    // Rectangles lie in the object's own space, which `pose` leads to the view's.
    void AddSprite(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, Color color = {});
    // The same with the sprite's borders kept in their size: panels, buttons, bars. `borderScale` makes them smaller.
    void AddSliced(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, Color color = {}, float borderScale = 1);
    // Only a part of it, 0..1: progress, waiting times.
    void AddFilled(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, FillMethod method, float amount, Color color = {});
    void AddRect(const WorldPose& pose, const Rect& rect, Color color);
    // All that can be seen, in one colour. Where nothing lies below, the picture begins with it, which costs less than painting it.
    void AddBackground(Color color);
    // A line through points, `width` thick; it may change colour and become thinner towards its end.
    void AddLine(std::span<const Vector2> points, float width, float endWidth, Color color, Color endColor);
    // Free triangles, three corners each: bodies, whose shape the caller works out. They are covered by a picture, or
    // plain without one.
    void AddTriangles(const AtlasSprite* sprite, std::span<const Corner> corners, std::span<const int> triangles);
    // An area of the texture as it is, such as a letter.
    void AddArea(const AtlasArea& area, const WorldPose& pose, const Rect& rect, Color color);
    // What was added since there were `begin` indices is a layer of the ground, which need not be painted anew (GroundPictures).
    void MarkGround(std::size_t begin, std::uint64_t tiles, const WorldPose& pose, Color color);

    Vector2Int Pixels() const { return pixels; }
    std::uint32_t FirstColor() const { return firstColor; }
    const std::vector<Vertex>& Vertices() const { return vertices; }
    const std::vector<int>& Indices() const { return indices; }
    const std::vector<Call>& Calls() const { return calls; }
    const std::vector<GroundLayer>& Ground() const { return ground; }

private:
    struct Path;
    struct Room {
        Vertex* vertex;
        int* index;
        int first;
    };
    Room Take(std::size_t vertexCount, std::size_t indexCount);
    std::uint32_t Pack(Color color) const;
    Area Cover(const WorldPose& pose, const Rect& rect) const;
    void AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float left, float top, float right, float bottom, std::uint32_t color);

    AtlasRoom* room = nullptr;
    AtlasArea white;
    Vector2Int pixels;
    View view;
    float opacity = 1;
    std::uint32_t firstColor = 0;
    std::vector<Area> clips;
    std::vector<Vertex> vertices;
    std::vector<int> indices;
    std::vector<Call> calls;
    std::vector<GroundLayer> ground;
};

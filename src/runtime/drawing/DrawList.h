// The content of one frame: textured triangles in drawing order. All of them use the same texture, so only another clip
// rectangle begins another draw call. Works without a window.
//
//     list.SetView({origin, pixelsPerUnit});
//     list.AddSprite(*sprite, Object().World(), rect, color);
#pragma once

#include "runtime/drawing/Atlas.h"
#include "runtime/scene/SceneObject.h"

class AtlasTexture;

// Converts coordinates to screen pixels. `origin` is the pixel of (0, 0), from the lower left corner;
// `scale` is in pixels per unit.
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
    // x and y are in pixels from the upper left corner, u and v in fractions of the texture.
    struct Vertex {
        float x, y;
        std::uint32_t color;  // red in the lowest byte
        float u, v;
    };
    // A corner of a free triangle: its place in the view, and in the sprite (from 0 to 1, from the lower left corner).
    struct Corner {
        Vector2 place;
        Vector2 uv;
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
    // A layer of the ground, with everything that its look depends on.
    struct GroundLook {
        std::uint64_t tiles;  // changes whenever the tiles change
        WorldPose pose;
        std::uint32_t color;
        float scale;
        bool operator==(const GroundLook&) const = default;
    };
    struct GroundLayer {
        std::size_t begin, end;  // range of its indices, which belong to the first call
        Vector2 origin;          // of the view
        GroundLook look;
    };

    // Begins a new frame. The allocated memory is kept.
    void Begin(Vector2Int pixels);
    void SetView(const View& newView) { view = newView; }
    const View& GetView() const { return view; }

    // Applies to everything that is added afterwards.
    void SetOpacity(float newOpacity) { opacity = newOpacity; }

    // Clips what lies outside this rectangle and outside those pushed before.
    void PushClip(const WorldPose& pose, const Rect& rect);
    void PopClip();
    // The visible part of the current view.
    Rect VisibleArea() const;

    // Rectangles are in local coordinates; `pose` converts them to those of the view.
    void AddSprite(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, Color color = {});
    // Stretches the sprite, but keeps the size of its borders: panels, buttons, bars. `borderScale` makes the borders smaller.
    void AddSliced(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, Color color = {}, float borderScale = 1);
    // Shows only a part of the sprite, from 0 to 1: progress, waiting times.
    void AddFilled(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, FillMethod method, float amount, Color color = {});
    void AddRect(const WorldPose& pose, const Rect& rect, Color color);
    // Fills the visible area. If nothing was drawn before, the frame is cleared with this colour, which costs less.
    void AddBackground(Color color);
    // A line through points. Its width and its colour change towards the end.
    void AddLine(std::span<const Vector2> points, float width, float endWidth, Color color, Color endColor);
    // Free triangles, for solid bodies such as a die, which the caller projects. `triangles` contains three indices of corners
    // for each. Without a sprite, only the colours of the corners are shown.
    void AddTriangles(const AtlasSprite* sprite, std::span<const Corner> corners, std::span<const int> triangles);
    // An area of the texture, such as a letter.
    void AddArea(const AtlasArea& area, const WorldPose& pose, const Rect& rect, Color color);
    // Marks all triangles from the index `begin` on as a layer of the ground, which GroundCache can cache as an image.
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

    AtlasTexture* room = nullptr;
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

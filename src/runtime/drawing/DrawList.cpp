#include "runtime/drawing/DrawList.h"

#include <numbers>

#include "runtime/drawing/AtlasFile.h"
#include "runtime/drawing/AtlasTexture.h"

namespace {
constexpr float perPixel = 1.0f / AtlasSize;

// A part of the texture, in its pixels.
struct Cut {
    float left, top, right, bottom;
};
Cut Whole(const AtlasArea& area) { return {float(area.x), float(area.y), float(area.x + area.width), float(area.y + area.height)}; }

DrawList::Area Intersection(const DrawList::Area& a, const DrawList::Area& b) {
    DrawList::Area both{std::max(a.left, b.left), std::max(a.top, b.top), std::min(a.right, b.right), std::min(a.bottom, b.bottom)};
    both.right = std::max(both.right, both.left);
    both.bottom = std::max(both.bottom, both.top);
    return both;
}
}

// Converts local coordinates of an object directly to pixels from the upper left corner.
struct DrawList::Path {
    float xx, xy, yx, yy, x, y;
    Path(const WorldPose& pose, const View& view, float height)
        : xx(pose.xx * view.scale), xy(-pose.xy * view.scale), yx(pose.yx * view.scale), yy(-pose.yy * view.scale),
          x(view.origin.x + pose.position.x * view.scale), y(height - view.origin.y - pose.position.y * view.scale) {}
    Vector2 operator()(float px, float py) const { return {x + xx * px + yx * py, y + xy * px + yy * py}; }
    float ScaleX() const { return std::hypot(xx, xy); }
};

void DrawList::Begin(Vector2Int newPixels) {
    room = &AtlasTexture::Instance();
    pixels = newPixels;
    view = {};
    opacity = 1;
    firstColor = Pack({0, 0, 0, 1});
    clips.assign(1, {0, 0, pixels.x, pixels.y});
    vertices.clear();
    indices.clear();
    calls.clear();
    ground.clear();
    const AtlasArea& area = room->AreaOf(*Atlas::Instance().Find("white"), AtlasSize);
    white = {std::uint16_t(area.x + area.width / 2), std::uint16_t(area.y + area.height / 2), 0, 0};
}

DrawList::Area DrawList::Cover(const WorldPose& pose, const Rect& rect) const {
    const Path path(pose, view, float(pixels.y));
    const Vector2 corners[] = {path(rect.x, rect.y), path(rect.Right(), rect.y), path(rect.x, rect.Top()), path(rect.Right(), rect.Top())};
    Vector2 low = corners[0], high = corners[0];
    for (const Vector2& corner : corners) {
        low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
        high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
    return {int(std::lround(low.x)), int(std::lround(low.y)), int(std::lround(high.x)), int(std::lround(high.y))};
}

void DrawList::PushClip(const WorldPose& pose, const Rect& rect) { clips.push_back(Intersection(clips.back(), Cover(pose, rect))); }

void DrawList::PopClip() {
    if (clips.size() > 1) clips.pop_back();
}

void DrawList::MarkGround(std::size_t begin, std::uint64_t tiles, const WorldPose& pose, Color color) {
    const bool isInFirstCall = calls.size() == 1 && clips.size() == 1;
    if (isInFirstCall && begin < indices.size())
        ground.push_back({begin, indices.size(), view.origin, {tiles, pose, Pack(color), view.scale}});
}

Rect DrawList::VisibleArea() const {
    const Vector2 corner = view.FromScreen({});
    return {corner.x, corner.y, float(pixels.x) / view.scale, float(pixels.y) / view.scale};
}

std::uint32_t DrawList::Pack(Color color) const {
    const auto part = [](float value) { return std::uint32_t(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
    return part(color.r) | part(color.g) << 8 | part(color.b) << 16 | part(color.a * opacity) << 24;
}

// Adds room for triangles to the current draw call. Indices count from the first vertex of the call.
DrawList::Room DrawList::Take(std::size_t vertexCount, std::size_t indexCount) {
    if (calls.empty() || calls.back().clip != clips.back()) calls.push_back({clips.back(), vertices.size(), 0, indices.size(), 0});
    Call& call = calls.back();
    const int first = int(call.vertexCount);
    call.vertexCount += vertexCount;
    call.indexCount += indexCount;
    vertices.resize(vertices.size() + vertexCount);
    indices.resize(indices.size() + indexCount);
    return {&vertices[vertices.size() - vertexCount], &indices[indices.size() - indexCount], first};
}

// a and b are the lower corners, c and d the ones above them.
void DrawList::AddQuad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float left, float top, float right, float bottom, std::uint32_t color) {
    const Area& clip = clips.back();
    const auto [lowX, highX] = std::minmax({a.x, b.x, c.x, d.x});
    const auto [lowY, highY] = std::minmax({a.y, b.y, c.y, d.y});
    if (highX <= float(clip.left) || lowX >= float(clip.right) || highY <= float(clip.top) || lowY >= float(clip.bottom)) return;

    const auto [vertex, index, first] = Take(4, 6);
    const float u0 = left * perPixel, v0 = top * perPixel, u1 = right * perPixel, v1 = bottom * perPixel;
    vertex[0] = {a.x, a.y, color, u0, v1};
    vertex[1] = {b.x, b.y, color, u1, v1};
    vertex[2] = {c.x, c.y, color, u0, v0};
    vertex[3] = {d.x, d.y, color, u1, v0};
    index[0] = first, index[1] = first + 1, index[2] = first + 2;
    index[3] = first + 2, index[4] = first + 1, index[5] = first + 3;
}

void DrawList::AddArea(const AtlasArea& area, const WorldPose& pose, const Rect& rect, Color color) {
    const Path path(pose, view, float(pixels.y));
    const Cut cut = Whole(area);
    AddQuad(path(rect.x, rect.y), path(rect.Right(), rect.y), path(rect.x, rect.Top()), path(rect.Right(), rect.Top()), cut.left, cut.top,
            cut.right, cut.bottom, Pack(color));
}

void DrawList::AddSprite(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, Color color) {
    const float onScreen = std::hypot(pose.xx, pose.xy) * view.scale * std::abs(rect.width);
    if (const AtlasArea& area = room->AreaOf(sprite, onScreen); area.width) AddArea(area, pose, rect, color);
}

void DrawList::AddRect(const WorldPose& pose, const Rect& rect, Color color) { AddArea(white, pose, rect, color); }

void DrawList::AddBackground(Color color) {
    const bool hidesAll = color.a * opacity == 1 && clips.size() == 1;
    if (indices.empty() && hidesAll) firstColor = Pack(color);
    else AddRect({}, VisibleArea(), color);
}

void DrawList::AddSliced(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, Color color, float borderScale) {
    // If the borders do not fit, all of them shrink by the same factor.
    const float fit = std::min({borderScale, rect.width / std::max(sprite.borderLeft + sprite.borderRight, 1e-3f),
                                rect.height / std::max(sprite.borderBottom + sprite.borderTop, 1e-3f)});
    const Path path(pose, view, float(pixels.y));
    const Cut cut = Whole(room->AreaOf(sprite, path.ScaleX() * sprite.width * fit));
    if (cut.right == cut.left) return;
    const float perX = (cut.right - cut.left) / sprite.width, perY = (cut.bottom - cut.top) / sprite.height;
    const float x[] = {rect.x, rect.x + sprite.borderLeft * fit, rect.Right() - sprite.borderRight * fit, rect.Right()};
    const float y[] = {rect.y, rect.y + sprite.borderBottom * fit, rect.Top() - sprite.borderTop * fit, rect.Top()};
    const float u[] = {cut.left, cut.left + sprite.borderLeft * perX, cut.right - sprite.borderRight * perX, cut.right};
    const float v[] = {cut.bottom, cut.bottom - sprite.borderBottom * perY, cut.top + sprite.borderTop * perY, cut.top};
    const std::uint32_t packed = Pack(color);
    for (int row = 0; row < 3; ++row) {
        if (y[row + 1] <= y[row]) continue;
        for (int column = 0; column < 3; ++column) {
            if (x[column + 1] <= x[column]) continue;
            AddQuad(path(x[column], y[row]), path(x[column + 1], y[row]), path(x[column], y[row + 1]), path(x[column + 1], y[row + 1]),
                    u[column], v[row + 1], u[column + 1], v[row], packed);
        }
    }
}

void DrawList::AddFilled(const AtlasSprite& sprite, const WorldPose& pose, const Rect& rect, FillMethod method, float amount, Color color) {
    amount = std::clamp(amount, 0.0f, 1.0f);
    if (amount == 0) return;
    const Path path(pose, view, float(pixels.y));
    const Cut cut = Whole(room->AreaOf(sprite, path.ScaleX() * std::abs(rect.width)));
    if (cut.right == cut.left) return;
    if (method != FillMethod::Radial) {
        const float across = method == FillMethod::Horizontal ? amount : 1, up = method == FillMethod::Vertical ? amount : 1;
        const float right = rect.x + rect.width * across, top = rect.y + rect.height * up;
        AddQuad(path(rect.x, rect.y), path(right, rect.y), path(rect.x, top), path(right, top), cut.left, Lerp(cut.bottom, cut.top, up),
                Lerp(cut.left, cut.right, across), cut.bottom, Pack(color));
        return;
    }
    // A fan of triangles around the centre, which includes the corners that it passes.
    constexpr float corners[] = {0.125f, 0.375f, 0.625f, 0.875f};
    std::array<float, 6> turns{};
    std::size_t count = 1;
    for (const float corner : corners)
        if (corner < amount) turns[count++] = corner;
    turns[count++] = amount;
    const std::uint32_t packed = Pack(color);
    auto [vertex, index, first] = Take(count + 1, (count - 1) * 3);
    auto place = [&, next = vertex](float x, float y) mutable {  // from the centre: -1 to 1
        const Vector2 at = path(rect.x + rect.width * (x + 1) / 2, rect.y + rect.height * (y + 1) / 2);
        *next++ = {at.x, at.y, packed, Lerp(cut.left, cut.right, (x + 1) / 2) * perPixel,
                   Lerp(cut.bottom, cut.top, (y + 1) / 2) * perPixel};
    };
    place(0, 0);
    for (std::size_t i = 0; i < count; ++i) {
        const float angle = turns[i] * 2 * std::numbers::pi_v<float>;
        const float x = std::sin(angle), y = std::cos(angle), reach = 1 / std::max(std::abs(x), std::abs(y));
        place(x * reach, y * reach);
    }
    for (int i = 1; i < int(count); ++i) *index++ = first, *index++ = first + i, *index++ = first + i + 1;
}

void DrawList::AddLine(std::span<const Vector2> points, float width, float endWidth, Color color, Color endColor) {
    if (points.size() < 2) return;
    const int count = int(points.size());
    auto [vertex, index, first] = Take(points.size() * 2, (points.size() - 1) * 6);
    const float u = float(white.x) * perPixel, v = float(white.y) * perPixel;
    for (int i = 0; i < count; ++i) {
        const Vector2 along = points[std::size_t(std::min(i + 1, count - 1))] - points[std::size_t(std::max(i - 1, 0))];
        const float length = std::max(along.Length(), 1e-6f), t = float(i) / float(count - 1);
        const Vector2 side = Vector2{-along.y, along.x} * (Lerp(width, endWidth, t) / 2 / length);
        const std::uint32_t packed = Pack(Lerp(color, endColor, t));
        for (const Vector2 edge : {points[std::size_t(i)] + side, points[std::size_t(i)] - side}) {
            const Vector2 pixel = view.ToScreen(edge);
            *vertex++ = {pixel.x, float(pixels.y) - pixel.y, packed, u, v};
        }
    }
    for (int i = first; i < first + 2 * (count - 1); i += 2)
        for (const int corner : {i, i + 1, i + 2, i + 2, i + 1, i + 3}) *index++ = corner;
}

void DrawList::AddTriangles(const AtlasSprite* sprite, std::span<const Corner> corners, std::span<const int> triangles) {
    if (corners.empty()) return;
    Cut cut = Whole(white);
    if (sprite) {
        Vector2 low = corners[0].place, high = low;
        for (const Corner& corner : corners) {
            low = {std::min(low.x, corner.place.x), std::min(low.y, corner.place.y)};
            high = {std::max(high.x, corner.place.x), std::max(high.y, corner.place.y)};
        }
        const AtlasArea& area = room->AreaOf(*sprite, std::max(high.x - low.x, high.y - low.y) * view.scale);
        if (!area.width) return;
        cut = Whole(area);
    }
    auto [vertex, index, first] = Take(corners.size(), triangles.size());
    for (const auto& [place, uv, color] : corners) {
        const Vector2 pixel = view.ToScreen(place);
        *vertex++ = {pixel.x, float(pixels.y) - pixel.y, Pack(color), Lerp(cut.left, cut.right, uv.x) * perPixel,
                     Lerp(cut.bottom, cut.top, uv.y) * perPixel};
    }
    for (const int corner : triangles) *index++ = first + corner;
}

/*
 * Draws a convex mesh by dropping z and passing on only the triangles that face the viewer.
 * Because the mesh is convex, these do not cover each other and need no sorting by depth. Place
 * comes first, as it fills the buffers that the later passes share. The rim takes its colours from
 * `corners`, so it is drawn before DrawPictures and DrawGloss, which overwrite them.
 */
#include "game/events/die/MeshRenderer.h"

#include "game/events/die/MeshHolder.h"
#include "game/events/die/Rotation3D.h"

REGISTER(MeshRenderer)

namespace {
constexpr Vector3 towardsUs{0, 0, -1};
constexpr Vector3 lamp{-2.2f, 2.0f, -3.4f};  // position relative to the mesh, in sizes of the mesh
constexpr Color shade{0.43f, 0.40f, 0.42f};  // ambient light
// Added to the shade according to brightness. Fully lit, the sum is 1.09, 1.07 and 1.06, slightly
// brighter than the plain colour.
constexpr Color sunshine{0.66f, 0.67f, 0.64f};

// Positive if a, b, c run counterclockwise, negative if clockwise, and zero if they lie on a line.
float CrossOnScreen(Vector2 a, Vector2 b, Vector2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }

// Returns the convex hull of the corners on the screen, in counterclockwise order.
std::vector<int> OutlineOf(const std::vector<DrawList::Corner>& corners) {
    std::vector<int> order(corners.size());
    for (std::size_t i = 0; i < order.size(); ++i) order[i] = int(i);
    const auto at = [&](int i) { return corners[std::size_t(i)].place; };
    // Sorted from left to right, the corners give the lower half of the hull in one pass. The same
    // order reversed gives the upper half.
    std::ranges::sort(order, [&](int a, int b) { return at(a).x != at(b).x ? at(a).x < at(b).x : at(a).y < at(b).y; });
    std::vector<int> outline;
    const auto walk = [&] {
        const std::size_t begin = outline.size();
        for (const int next : order) {
            // Removes the last corner while the path does not turn left there. This also drops
            // corners that share a place or lie on a straight edge. `begin` protects what the
            // first pass has found.
            while (outline.size() >= begin + 2 && CrossOnScreen(at(outline[outline.size() - 2]), at(outline.back()), at(next)) <= 1e-7f)
                outline.pop_back();
            outline.push_back(next);
        }
        // Needs at least one corner, which Draw ensures by returning early for an empty mesh.
        outline.pop_back();  // the second pass starts with this corner
    };
    walk();
    std::ranges::reverse(order);
    walk();
    return outline;
}
}

void MeshRenderer::CopyLook(const MeshRenderer& other) {
    color = other.color;
    pictures = other.pictures;
    gloss = other.gloss;
    softness = other.softness;
    isLit = other.isLit;
}

Rect MeshRenderer::Bounds() const {
    const Handle<MeshHolder> body = Get<MeshHolder>();
    if (!body) return {};
    const Box& bounds = body->GetMesh().bounds;
    const Vector3 center = Rotation3D::ToWorld(Object(), bounds.center);
    // Half the diagonal covers the mesh in any rotation. A cube with edges of 2 reaches about 1.73
    // at scale 1, plus the soft edge. Only the x scale is read, so the scale must be uniform.
    const float reach = bounds.size.Length() / 2 * Object().World().Scale().x + softness;
    return {center.x - reach, center.y - reach, 2 * reach, 2 * reach};
}

void MeshRenderer::Draw(DrawList& list) const {
    const Handle<MeshHolder> body = Get<MeshHolder>();
    if (!body || body->GetMesh().vertices.empty()) return;
    const Mesh& mesh = body->GetMesh();
    Place(mesh);
    visible.clear();
    for (std::size_t i = 0; i < mesh.triangles.size(); i += 3)
        if (FacesUs(&mesh.triangles[i])) visible.insert(visible.end(), &mesh.triangles[i], &mesh.triangles[i] + 3);
    list.AddTriangles(nullptr, corners, visible);
    DrawEdge(list);
    if (!pictures.empty()) DrawPictures(list, mesh);
    if (gloss > 0) DrawGloss(list);
}

void MeshRenderer::Place(const Mesh& mesh) const {
    const Quaternion turn = Rotation3D::Of(Object());
    const Vector3 origin = Object().Position();
    const float scale = Object().World().Scale().x, size = std::max({mesh.bounds.size.x, mesh.bounds.size.y, mesh.bounds.size.z});
    corners.resize(mesh.vertices.size());
    light.assign(mesh.vertices.size(), {});
    shine.assign(mesh.vertices.size(), 0);
    for (std::size_t i = 0; i < corners.size(); ++i) {
        // Not scaled yet, because the lamp is placed in sizes of the unscaled mesh. The lighting
        // thus stays the same when the object is scaled.
        const Vector3 place = turn * mesh.vertices[i];
        if (isLit) {
            const Vector3 normal = turn * mesh.normals[i], towardsLamp = Normalized(lamp * size - place);
            // Maps the cosine from -1..1 to 0..1, so a surface at right angles to the light still
            // gets 0.5.
            const float bright = (Dot(normal, towardsLamp) + 1) / 2;  // light also reaches faces that are turned away from the lamp
            light[i] = {shade.r + sunshine.r * bright, shade.g + sunshine.g * bright, shade.b + sunshine.b * bright};
            // The highlight is strongest where the normal lies halfway between lamp and viewer.
            // The high power keeps it small: a cosine of 0.9 leaves only about 0.08.
            if (gloss > 0) shine[i] = gloss * std::pow(std::max(0.0f, Dot(normal, Normalized(towardsLamp + towardsUs))), 24.0f);
        }
        corners[i] = {(origin + place * scale).XY(), i < mesh.uvs.size() ? mesh.uvs[i] : Vector2(), color * light[i]};
    }
}

bool MeshRenderer::FacesUs(const int* triangle) const {
    const auto at = [&](int i) { return corners[std::size_t(triangle[i])].place; };
    // Triangles are clockwise when seen from outside, so those on the far side appear
    // counterclockwise. Triangles seen edge-on give zero and are left out, too. Reads `corners`,
    // so Place must have run.
    return CrossOnScreen(at(0), at(1), at(2)) < 0;
}

void MeshRenderer::DrawPictures(DrawList& list, const Mesh& mesh) const {
    // Pictures get only the light, without the tint of `color`.
    for (std::size_t i = 0; i < corners.size(); ++i) corners[i].color = light[i];
    std::size_t begin = 0;
    // `begin` moves on in the loop header, so that a part without a picture is skipped correctly.
    // With ends 6 and 12, part 0 has the indices 0 to 5 and part 1 has 6 to 11.
    for (std::size_t part = 0; part < std::min(pictures.size(), mesh.submeshEnds.size()); begin = mesh.submeshEnds[part++]) {
        if (!pictures[part]) continue;
        visible.clear();
        for (std::size_t i = begin; i < mesh.submeshEnds[part]; i += 3)
            if (FacesUs(&mesh.triangles[i])) visible.insert(visible.end(), &mesh.triangles[i], &mesh.triangles[i] + 3);
        if (visible.empty()) continue;
        // Passes on only the range of corners that this part uses, and shifts the indices to
        // match. If corners 8 to 11 are visible, four corners are passed and 8 becomes 0. Both
        // limits are copies, so the shift does not change them.
        const auto [first, last] = std::ranges::minmax(visible);
        for (int& corner : visible) corner -= first;
        list.AddTriangles(&*pictures[part], std::span(corners).subspan(std::size_t(first), std::size_t(last - first) + 1), visible);
    }
}

void MeshRenderer::DrawGloss(DrawList& list) const {
    const Mesh& mesh = Get<MeshHolder>()->GetMesh();
    visible.clear();
    for (std::size_t i = 0; i < mesh.triangles.size(); i += 3) {
        const int* triangle = &mesh.triangles[i];
        const auto shines = [&](int corner) { return shine[std::size_t(corner)] > 0.01f; };
        // One shining corner is enough, because the highlight fades across the triangle towards
        // the others.
        if (std::any_of(triangle, triangle + 3, shines) && FacesUs(triangle)) visible.insert(visible.end(), triangle, triangle + 3);
    }
    if (visible.empty()) return;
    for (std::size_t i = 0; i < corners.size(); ++i) corners[i].color = {1, 1, 1, shine[i]};
    list.AddTriangles(nullptr, corners, visible);
}

// Draws a rim around the mesh that fades out. It serves as anti-aliasing, and as the soft edge of shadows.
void MeshRenderer::DrawEdge(DrawList& list) const {
    const std::vector<int> outline = OutlineOf(corners);
    // A mesh seen exactly edge-on has no area on the screen, and so no rim.
    if (outline.size() < 3) return;
    const float pixel = 1 / list.GetView().scale, width = std::max(softness, pixel);
    // A narrow rim fades in one step. Only a rim wider than three pixels is divided into six, to
    // follow the curve below.
    const int steps = width > 3 * pixel ? 6 : 1, count = int(outline.size());
    std::vector<DrawList::Corner> rim;
    std::vector<int> triangles;
    const auto at = [&](int i) { return corners[std::size_t(outline[std::size_t((i + count) % count)])].place; };
    for (int i = 0; i < count; ++i) {
        const Vector2 along = at(i + 1) - at(i - 1);
        // The outline is counterclockwise, so outwards is to the right of the direction between
        // the two neighbours. The minimum length avoids a division by zero.
        const Vector2 outward = Vector2{along.y, -along.x} * (width / std::max(along.Length(), 1e-6f));
        const Color inner = corners[std::size_t(outline[std::size_t(i)])].color;
        for (int step = 0; step <= steps; ++step) {
            // Falls smoothly from 1 at the mesh to 0 outside, with 0.5 in the middle, and is level
            // at both ends, so no line shows where the fade begins.
            const float t = float(step) / float(steps), strength = (1 - t) * (1 - t) * (1 + 2 * t);
            rim.push_back({at(i) + outward * t, {}, {inner.r, inner.g, inner.b, inner.a * strength}});
        }
        for (int step = 0; step < steps; ++step) {
            // Each outline corner owns steps + 1 points in `rim`. With one step, corner 2 starts
            // at point 4. The remainder connects the last corner to the first.
            const int a = i * (steps + 1) + step, b = (i + 1) % count * (steps + 1) + step;
            triangles.insert(triangles.end(), {a, a + 1, b, b, a + 1, b + 1});
        }
    }
    list.AddTriangles(nullptr, rim, triangles);
}

/*
 * Draws the die's shadow as a copy of its mesh pressed flat onto the board's plane. OnFirstFrame
 * copies the mesh and works out the plane, and OnLateFrame moves the flat vertices whenever the
 * die's pose has changed. The same step makes the shadow softer and fainter the higher the die is.
 */
#include "game/events/die/DiceFakeShadow.h"

#include "game/events/die/DiceRoller.h"
#include "game/events/die/DiceSetup.h"
#include "game/events/die/MeshHolder.h"
#include "game/events/die/MeshRenderer.h"
#include "game/events/die/Rotation3D.h"

REGISTER(DiceFakeShadow)

void DiceFakeShadow::OnFirstFrame() {
    sourceMeshFilter = DiceSetup::GetInstance(diceName)->Dice()->Object().GetInChildren<MeshHolder>(true);
    targetMeshFilter = Object().GetInChildren<MeshHolder>(true);
    Mesh flat;
    // The copy keeps the source's vertex count and order, which ProjectMeshOntoPlane relies on
    // when it writes by index.
    flat.vertices = sourceMeshFilter->GetMesh().vertices;
    flat.triangles = sourceMeshFilter->GetMesh().triangles;
    targetMeshFilter->SetMesh(std::move(flat));

    renderer = Object().GetInChildren<MeshRenderer>(true);
    renderer->SetLayer(SortingLayer::Midground);
    renderer->SetOrder(4);
    // Each fade starts from this colour and not from the current one, so repeated fading does not
    // add up.
    darkest = renderer->GetColor();

    plane.normal = Normalized(Rotation3D::Of(*planeTransform) * Vector3{0, 1, 0});
    // With this sign, Dot(normal, point) + distance is the height above the plane. For a plane at
    // height 2 facing up, distance is -2, and a point at height 5 gives 3.
    plane.distance = -Dot(plane.normal, planeTransform->Position());
}

void DiceFakeShadow::OnLateFrame() {
    if (!sourceMeshFilter || !targetMeshFilter) return;
    const SceneObject& die = sourceMeshFilter->Object();
    // The exchange stores the new pose and returns the old one, so a die at rest costs no rebuild.
    if (const Pose now{die.Position(), Rotation3D::Of(die), die.World().Scale().x}; std::exchange(shown, now) == now) return;
    ProjectMeshOntoPlane(*sourceMeshFilter, *targetMeshFilter);
    FadeWithHeight(Dot(plane.normal, sourceMeshFilter->Object().Position()) + plane.distance);
}

// A height of half the die's size counts as lift 0. At 1.5 sizes the lift is 1: the softness is
// 0.36 of the size, and the opacity falls to 1 / 1.45, about 0.69 of the darkest.
void DiceFakeShadow::FadeWithHeight(float height) {
    // `lift` is the height above the board, in sizes of the die.
    const float size = sourceMeshFilter->GetMesh().bounds.size.y, lift = std::max(0.0f, height / size - 0.5f);
    renderer->SetSoftness(size * (0.2f + 0.16f * lift));
    renderer->SetColor(darkest * Color{1, 1, 1, 1 / (1 + 0.45f * lift)});
}

Vector3 DiceFakeShadow::ProjectPointOntoPlane(Vector3 point) const {
    // Moves the point along the normal by its own height, which leaves it on the plane.
    return point - plane.normal * (Dot(plane.normal, point) + plane.distance);
}

void DiceFakeShadow::ProjectMeshOntoPlane(MeshHolder& source, MeshHolder& target) {
    const std::vector<Vector3>& body = source.GetMesh().vertices;
    Mesh& flat = target.ChangeMesh();
    // Vertices go from the die's space to the world, are projected there, and then go into the
    // shadow's own space. `back` undoes the shadow object's turn, or the shadow would be turned
    // twice.
    const Quaternion turn = Rotation3D::Of(source.Object()), back = Inverse(Rotation3D::Of(target.Object()));
    const float scale = source.Object().World().Scale().x, targetScale = target.Object().World().Scale().x;
    const Vector3 from = source.Object().Position(), to = target.Object().Position();
    for (std::size_t i = 0; i < body.size(); ++i)
        flat.vertices[i] = back * (ProjectPointOntoPlane(from + turn * (body[i] * scale)) - to) * (1 / targetScale);
    // The normals and bounds still belong to the previous shape once the vertices have moved.
    flat.RecalculateNormals();
    flat.RecalculateBounds();
}

// Draws the mesh of the same object in an orthographic view along z, with a fixed lamp: in a plain colour, with a texture
// on each part, and with gloss. The mesh must be convex. Without light and with a wide soft edge, it serves as a shadow.
#pragma once

#include "game/events/die/Mesh.h"
#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"

class MeshHolder;

class MeshRenderer : public Drawable {
public:
    // Copies the colours and textures of another renderer, but not its mesh.
    void CopyLook(const MeshRenderer& other);
    Color GetColor() const { return color; }
    void SetColor(Color newColor) { color = newColor; }
    void SetSoftness(float newSoftness) { softness = newSoftness; }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;

private:
    void Place(const Mesh& mesh) const;
    void DrawPictures(DrawList& list, const Mesh& mesh) const;
    void DrawGloss(DrawList& list) const;
    void DrawEdge(DrawList& list) const;
    bool FacesUs(const int* triangle) const;

    Color color;
    std::vector<Sprite> pictures;  // a texture for each part of the mesh
    float gloss = 0;               // from 0 to 1
    float softness = 0;            // width in which the edge fades out, in world units; at least a pixel
    bool isLit = true;

    // Buffers that are reused, to avoid allocations in each frame.
    mutable std::vector<DrawList::Corner> corners;
    mutable std::vector<Color> light;
    mutable std::vector<float> shine;
    mutable std::vector<int> visible;
    DESCRIBE(MeshRenderer, Drawable, color, pictures, gloss, softness, isLit)
};

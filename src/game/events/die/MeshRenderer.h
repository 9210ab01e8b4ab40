// Shows the body of the same object in the light of a low sun, seen straight along z: a plain colour, a picture on each
// part, and a shine. Only for bodies without dents. Unlit and with a wide soft edge it is a shadow.
#pragma once

#include "game/events/die/Mesh.h"
#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"

class MeshHolder;

class MeshRenderer : public Drawable {
public:
    // Looks like another body from now on.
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
    std::vector<Sprite> pictures;  // one for each part, in its order
    float gloss = 0;               // 0..1
    float softness = 0;            // how far the edge fades out, in world units; at least a pixel
    bool isLit = true;

    // Kept for their memory.
    mutable std::vector<DrawList::Corner> corners;
    mutable std::vector<Color> light;
    mutable std::vector<float> shine;
    mutable std::vector<int> visible;
    DESCRIBE(MeshRenderer, Drawable, color, pictures, gloss, softness, isLit)
};

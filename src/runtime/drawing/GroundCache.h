// Caches the ground of an island as images, because the ground has a dozen layers and hardly ever changes. Layers with
// nothing else between them share an image, which moves with the view: only the edges that become visible are drawn.
#pragma once

#include <SDL.h>

#include "runtime/drawing/DrawList.h"

class GroundCache {
public:
    using Paint = std::function<void(std::span<const int> indices)>;

    GroundCache();
    // Draws the first call of the list, which contains the whole ground.
    void PaintFirstCall(SDL_Renderer* renderer, const DrawList& list, const Paint& paint);
    // Must be called before the renderer is destroyed.
    void Forget();

private:
    struct TextureEnd {
        void operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }
    };
    using Texture = std::unique_ptr<SDL_Texture, TextureEnd>;
    using Layers = std::span<const DrawList::GroundLayer>;
    struct Picture {  // a cached image
        Texture texture;
        std::vector<DrawList::GroundLayer> layers;  // the layers in the image
        bool Shows(Layers others) const;
    };

    std::vector<Layers> FindStillLayers(const DrawList& list);
    bool IsChanging(const DrawList::GroundLayer& layer) const;
    bool IsWorthIt(Layers layers, const DrawList& list) const;
    void Renew(Picture& picture, Layers layers, SDL_Renderer* renderer, const DrawList& list, const Paint& paint);
    void Copy(SDL_Renderer* renderer, const Texture& picture, Vector2Int to) const;
    // Returns the triangles that reach into an area.
    const std::vector<int>& Within(const SDL_Rect& area, Layers layers, const DrawList& list);
    Texture NewTexture(SDL_Renderer* renderer) const;

    std::vector<Picture> pictures;
    Texture spare;           // an image cannot be moved within its own texture
    bool isRefused = false;  // the renderer does not support such textures
    Vector2Int size;
    double paintedAt = 0, lastPause = 0;
    std::vector<DrawList::GroundLayer> before;  // all layers of the last frame
    std::vector<int> indices;                   // kept to reuse its memory
    Subscription forgetting;
};

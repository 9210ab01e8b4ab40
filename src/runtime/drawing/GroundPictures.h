// The ground of an island lies in a dozen layers on top of each other, and hardly ever changes. So layers with nothing else between
// them are kept as a picture, which moves with the view: only the edges that come into sight are painted.
#pragma once

#include <SDL.h>

#include "runtime/drawing/DrawList.h"

class GroundPictures {
public:
    using Paint = std::function<void(std::span<const int> indices)>;

    GroundPictures();
    // Paints the first call of the list, in which all ground lies.
    void PaintFirstCall(SDL_Renderer* renderer, const DrawList& list, const Paint& paint);
    // Must be called before the renderer ends.
    void Forget();

private:
    struct TextureEnd {
        void operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }
    };
    using Texture = std::unique_ptr<SDL_Texture, TextureEnd>;
    using Layers = std::span<const DrawList::GroundLayer>;
    struct Picture {
        Texture texture;
        std::vector<DrawList::GroundLayer> layers;  // that it shows
        bool Shows(Layers others) const;
    };

    std::vector<Layers> FindStillLayers(const DrawList& list);
    bool IsChanging(const DrawList::GroundLayer& layer) const;
    bool IsWorthIt(Layers layers, const DrawList& list) const;
    void Renew(Picture& picture, Layers layers, SDL_Renderer* renderer, const DrawList& list, const Paint& paint);
    void Copy(SDL_Renderer* renderer, const Texture& picture, Vector2Int to) const;
    // The triangles that reach into an area.
    const std::vector<int>& Within(const SDL_Rect& area, Layers layers, const DrawList& list);
    Texture NewTexture(SDL_Renderer* renderer) const;

    std::vector<Picture> pictures;
    Texture spare;           // nothing can be moved within one texture
    bool isRefused = false;  // not every renderer has such textures
    Vector2Int size;
    double paintedAt = 0, lastPause = 0;
    std::vector<DrawList::GroundLayer> before;  // all of the last frame
    std::vector<int> indices;                   // kept for its memory
    Subscription forgetting;
};

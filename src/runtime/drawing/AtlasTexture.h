// The texture atlas from which everything is drawn. Sprites and letters are copied into it when they are first shown,
// whatever page they come from, so a larger game needs no more draw calls and no more memory. The atlas is emptied when
// a scene is unloaded or when it is full. It works without a window, too; the renderer uploads what is new.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/Atlas.h"

class AtlasTexture : public RunSingleton<AtlasTexture> {
public:
    AtlasTexture();

    // Returns the sprite's area, in the level for this width on the screen. This and Put return an empty area if there is no room.
    const AtlasArea& AreaOf(const AtlasSprite& sprite, float widthOnScreen);
    // Copies pixels into the texture: row by row, with red in the lowest byte. The area is valid until `onCleared`.
    AtlasArea Put(Vector2Int size, std::span<const std::uint32_t> pixels);
    // Replaces the pixels of a sprite that has changed, such as a video.
    void Renew(const AtlasSprite& sprite);

    // Empties the texture if necessary. Returns whether it was emptied.
    bool MakeRoom();
    Event<> onCleared;

    // An image whose edge is repeated around it, so that smoothing does not mix in its neighbours.
    struct Patch {
        AtlasArea area;
        std::vector<std::uint32_t> pixels;
    };
    // Returns everything that was added since the last call.
    std::vector<Patch> TakeNew() { return std::exchange(fresh, {}); }

private:
    void Write(const AtlasArea& area, std::span<const std::uint32_t> pixels);
    std::optional<AtlasArea> FindPlace(int width, int height);

    std::vector<int> filled;  // used rows of each column; a column is a few pixels wide
    std::vector<Patch> fresh;
    std::uint32_t generation = 1;  // changes when the texture is emptied
    bool isDue = false;
    Subscription sceneChanges;
};

// The one texture that everything is drawn from. Pictures and letters move in when they are first shown, whatever page
// they come from, so that an island with a popup needs no more draw calls, and no more memory, as the game grows. All
// move out when a scene goes or the room is full. It works without a window, too; the renderer takes over what is new.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/drawing/Atlas.h"

class AtlasRoom {
public:
    static AtlasRoom& Current();
    AtlasRoom();

    // These give an empty area when there is no room left.
    // Of the level that suits a width on the screen.
    const AtlasArea& AreaOf(const AtlasSprite& sprite, float widthOnScreen);
    // Pixels row by row, red in the lowest byte. Who keeps the area must put them in again after `onForgotten`.
    AtlasArea Put(Vector2Int size, std::span<const std::uint32_t> pixels);
    // The sprite has other pixels now, as a video has: they take the place of the old ones.
    void Renew(const AtlasSprite& sprite);

    // Empties the room if that is due, and tells whether it was.
    bool MakeRoom();
    Event<> onForgotten;

    // A picture with its edge repeated once around it, so that smoothing finds no neighbour.
    struct Patch {
        AtlasArea area;
        std::vector<std::uint32_t> pixels;
    };
    // What has moved in since the last call.
    std::vector<Patch> TakeNew() { return std::exchange(fresh, {}); }

private:
    void Write(const AtlasArea& area, std::span<const std::uint32_t> pixels);
    std::optional<AtlasArea> FindPlace(int width, int height);

    std::vector<int> filled;  // rows taken in each column of some pixels' width
    std::vector<Patch> fresh;
    std::uint32_t filling = 1;
    bool isDue = false;
    Subscription sceneChanges;
};

// The free rows of the atlas. Letters and other looks of sprites are drawn into them while the game runs, without a
// window, too; the renderer takes over what has changed.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/drawing/Atlas.h"

class AtlasRoom {
public:
    static AtlasRoom& Current();
    AtlasRoom();

    // An empty area when there is no room left; then everything is forgotten before the next picture.
    AtlasArea Take(int width, int height);
    // One row of an area; a pixel has red in its lowest byte.
    std::uint32_t* Row(const AtlasArea& area, int row);

    // Before each picture. Who keeps areas must take new ones after `onForgotten`.
    void MakeRoom();
    Event<> onForgotten;

    // The rows that changed since the last call, as rows of the atlas: first and one behind the last.
    std::pair<int, int> TakeChanged();
    const std::uint32_t* Pixels(int row) const;
    void MarkAllChanged();

private:
    struct Shelf {
        int top, height, used;
    };
    const int width, firstRow, lastRow;
    int nextRow;
    bool full = false;
    std::vector<Shelf> shelves;
    std::vector<std::uint32_t> pixels;
    int changedFrom, changedTo;
};

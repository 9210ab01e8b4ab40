#include "runtime/drawing/AtlasRoom.h"

#include "runtime/base/Run.h"

namespace {
PerRun<AtlasRoom> currentRoom;
constexpr int gap = 1;
}

AtlasRoom& AtlasRoom::Current() { return *currentRoom; }

AtlasRoom::AtlasRoom()
    : width(Atlas::Current().Width()), firstRow(Atlas::Current().FreeFrom()), lastRow(Atlas::Current().Height()), nextRow(firstRow),
      changedFrom(lastRow), changedTo(firstRow) {}

AtlasArea AtlasRoom::Take(int areaWidth, int areaHeight) {
    const int needed = areaHeight + gap;
    // The lowest shelf that is high enough, unless it would waste more than a new one.
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves)
        if (shelf.height >= needed && shelf.used + areaWidth + gap <= width && (!best || shelf.height < best->height)) best = &shelf;
    if (!best || best->height > needed + needed / 4 + 2) {
        const int height = (needed + 3) / 4 * 4;
        if (nextRow + height <= lastRow && areaWidth + gap <= width) {
            shelves.push_back({nextRow, height, 0});
            nextRow += height;
            pixels.resize(std::size_t(nextRow - firstRow) * std::size_t(width));
            best = &shelves.back();
        }
    }
    if (!best) {
        full = true;
        return {};
    }
    const AtlasArea area{std::uint16_t(best->used), std::uint16_t(best->top), std::uint16_t(areaWidth), std::uint16_t(areaHeight)};
    best->used += areaWidth + gap;
    changedFrom = std::min(changedFrom, best->top);
    changedTo = std::max(changedTo, best->top + best->height);
    return area;
}

std::uint32_t* AtlasRoom::Row(const AtlasArea& area, int row) {
    return &pixels[std::size_t(area.y + row - firstRow) * std::size_t(width) + area.x];
}

void AtlasRoom::MakeRoom() {
    if (!std::exchange(full, false)) return;
    shelves.clear();
    pixels.clear();
    nextRow = firstRow;
    onForgotten();
}

std::pair<int, int> AtlasRoom::TakeChanged() { return {std::exchange(changedFrom, lastRow), std::exchange(changedTo, firstRow)}; }

const std::uint32_t* AtlasRoom::Pixels(int row) const { return &pixels[std::size_t(row - firstRow) * std::size_t(width)]; }

void AtlasRoom::MarkAllChanged() { changedFrom = firstRow, changedTo = nextRow; }

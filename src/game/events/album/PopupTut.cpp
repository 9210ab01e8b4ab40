#include "game/events/album/PopupTut.h"

#include "runtime/ui/Pointer.h"

REGISTER(PopupTut)

void PopupTut::ChangePage(int direction) {
    const int count = int(pages.size());
    currentPageIndex = direction == 0 ? 0 : (currentPageIndex + direction + count) % count;
    for (int i = 0; i < count; ++i) {
        pages[std::size_t(i)]->SetActive(i == currentPageIndex);
        dotsPage[std::size_t(i)]->SetActive(i == currentPageIndex);
    }
}

void PopupTut::OnFrame() {
    if (Pointer::WasPressed()) startMousePosition = Pointer::Position();
    if (!Pointer::WasReleased()) return;
    endMousePosition = Pointer::Position();
    HandleSwipe();
}

void PopupTut::HandleSwipe() {
    constexpr float pixelsOfSwipe = 50;
    const float way = endMousePosition.x - startMousePosition.x;
    if (std::abs(way) > pixelsOfSwipe) ChangePage(way > 0 ? -1 : 1);
}

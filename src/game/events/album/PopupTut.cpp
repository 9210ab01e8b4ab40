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
    PlayerAnimation(currentPageIndex);
}

void PopupTut::PlayerAnimation(int page) {
    if (const auto figure = pages.at(std::size_t(page))->Get<Puppet>()) figure->Play(page == 0 ? "animation" : "star");
}

void PopupTut::OnEnabled() {
    swipeStart.reset();
    ChangePage(0);
}

// A swipe must start on the open page. The release of the tap that opened the page does not count.
void PopupTut::OnFrame() {
    constexpr float pixelsOfSwipe = 50;
    if (Pointer::WasPressed()) swipeStart = Pointer::Position();
    if (!Pointer::WasReleased() || !swipeStart) return;
    const float way = Pointer::Position().x - std::exchange(swipeStart, std::nullopt)->x;
    if (std::abs(way) > pixelsOfSwipe) ChangePage(way > 0 ? -1 : 1);
}

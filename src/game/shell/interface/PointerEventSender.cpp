/*
 * Forwards pointer callbacks to the wired events. Enter and exit also set `isOver`, from which
 * `OnFrame` derives the repeated over event; disabling the object clears it without an exit event.
 */
#include "game/shell/interface/PointerEventSender.h"

#include "game/shell/touch/TouchInputHelper.h"

REGISTER(PointerEventSender)

void PointerEventSender::OnPointerEnter() {
    isOver = true;
    onPointerEnter();
}

void PointerEventSender::OnPointerExit() {
    isOver = false;
    onPointerExit();
}

void PointerEventSender::OnPointerClick() {
    // A release counts as a tap only if the touch helper also classifies it as a click.
    if (TouchInputHelper::IsClick()) onPointerUpAsButton();
}

void PointerEventSender::OnFrame() {
    if (isOver) onPointerOver();
}

void PointerEventSender::Clone(const PointerEventSender& other) {
    // Goes through pointers to members, so a new event has to be added to this list to be copied.
    for (const auto event : {&PointerEventSender::onPointerDown, &PointerEventSender::onPointerUp, &PointerEventSender::onPointerEnter,
                             &PointerEventSender::onPointerOver, &PointerEventSender::onPointerExit, &PointerEventSender::onPointerDrag,
                             &PointerEventSender::onPointerUpAsButton})
        this->*event = other.*event;
}

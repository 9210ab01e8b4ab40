#include "game/events/garden/GardenObject.h"

#include "game/catalog/events/GardenLook.h"

REGISTER(GardenObject)

void GardenObject::SetUp(const GardenPiece& place) {
    constexpr int onTheLawn = -3;
    Object().SetLocalPosition({place.x, place.y});
    Object().SetLocalScale(place.size);
    renderer->SetFlipped(place.flip);
    if (!place.flat) return;
    renderer->SetLayer(SortingLayer::Background);
    renderer->SetOrder(onTheLawn);
}

void GardenObject::Show(const std::string& picture) {
    renderer->SetSprite("Garden/" + picture);
    const Rect seen = renderer->Bounds();
    const Vector2 scale = Object().World().Scale();
    area->SetBox({(seen.Center().x - Object().Position().x) / scale.x, (seen.Center().y - Object().Position().y) / scale.y},
                 {seen.width / scale.x, seen.height / scale.y});
}

void GardenObject::Highlight(float strength) { renderer->SetLook(strength > 0 ? Look::Outlined : Look::Plain, strength); }

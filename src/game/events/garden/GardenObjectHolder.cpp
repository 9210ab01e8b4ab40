#include "game/events/garden/GardenObjectHolder.h"

#include "game/catalog/events/GardenLook.h"
#include "game/save/events/DataWrapperGarden.h"

REGISTER(GardenObjectHolder)

void GardenObjectHolder::Stand(const GardenLook& look) {
    constexpr int onTheLawn = -3;
    id = look.id;
    Object().name = id;
    for (const GardenPiece& place : look.pieces) {
        SceneObject& made = *Instantiate(piece, &Object());
        made.SetLocalPosition({place.x, place.y});
        made.SetLocalScale(place.size);
        SpriteRenderer& picture = *made.Get<SpriteRenderer>();
        picture.SetFlipped(place.flip);
        if (place.flat) {
            picture.SetLayer(SortingLayer::Background);
            picture.SetOrder(onTheLawn);
        }
        pieces.emplace_back(&picture);
    }
    SpawnObject(DataWrapperGarden::GetCurrentElementVersion(id));
}

void GardenObjectHolder::SpawnObject(int version) {
    if (ground) ground->ChangeSprites(version);
    for (const auto& picture : pieces) picture->SetSprite("Garden/" + id + "_" + std::to_string(version));
}

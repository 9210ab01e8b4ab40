#include "game/events/album/AlbumPicture.h"

#include "game/events/album/CardConfigController.h"
#include "runtime/ui/Image.h"

REGISTER(AlbumPicture)

void AlbumPicture::OnEnabled() {
    const Sprite picture = Sprite::Find("Icons/" + CardConfigController::Instance().CurrentCollection() + ".png");
    if (picture) Get<Image>()->SetSprite(picture);
}

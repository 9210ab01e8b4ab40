#include "runtime/ui/Image.h"

REGISTER(Image)

void Image::SetNativeSize() {
    if (sprite) Object().SetSize(sprite.Size());
}

Rect Image::Box() const {
    Rect box = Object().LocalRect();
    const Vector2 picture = sprite.Size();
    if (!keepAspect || picture.x <= 0 || picture.y <= 0) return box;
    const float scale = std::min(box.width / picture.x, box.height / picture.y);
    const Vector2 size = picture * scale, center = box.Center();
    return {center.x - size.x / 2, center.y - size.y / 2, size.x, size.y};
}

void Image::Draw(DrawPass& pass) const {
    const Color shown = Tinted(pass);
    if (shown.a <= 0) return;
    const WorldPose& pose = Object().World();
    if (!sprite) return;
    const Sprite picture = grey || IsShaded() ? sprite.Grey() : sprite;
    Rect box = Box();
    if (flipX) box = {box.Right(), box.y, -box.width, box.height};
    if (filled) pass.list.AddFilled(*picture, pose, box, fillMethod, fillAmount, shown);
    else if (sliced) pass.list.AddSliced(*picture, pose, box, shown, borderScale);
    else pass.list.AddSprite(*picture, pose, box, shown);
}

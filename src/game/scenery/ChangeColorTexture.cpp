/*
 * Maps a step number to a fixed tint and applies it to the sprite renderer found under
 * `textureHolder`. The last tint is white, which leaves the sprite's colours unchanged.
 */
#include "game/scenery/ChangeColorTexture.h"

#include "runtime/base/Text.h"
#include "runtime/drawing/SpriteRenderer.h"

REGISTER(ChangeColorTexture)

void ChangeColorTexture::ChangeTexture(int indexColor) {
    constexpr std::array steps{"#565384", "#5C7895", "#60B3C5", "#FFFFFF"};
    if (indexColor < 0 || indexColor >= int(steps.size())) return;
    textureHolder->GetInChildren<SpriteRenderer>()->SetColor(HexToColor(steps[std::size_t(indexColor)]));
}

Color ChangeColorTexture::HexToColor(std::string_view hex) {
    constexpr std::size_t digits = 6;
    // Works with or without "#", and cuts off an alpha part: "#5C789580" becomes "#5C7895".
    const std::optional<Color> color = ParseColor("#" + ReplaceAll(std::string(hex), "#", "").substr(0, digits));
    if (!color) throw WrongValueError(std::string(hex) + " is not a colour");
    return *color;
}

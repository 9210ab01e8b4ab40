#include "runtime/drawing/PictureFile.h"

#include <png.h>

namespace {
// Halves the size: each new pixel is the average of four old ones.
std::vector<std::uint32_t> Halved(const std::vector<std::uint32_t>& pixels, Vector2Int& size) {
    const Vector2Int half{size.x / 2, size.y / 2};
    std::vector<std::uint32_t> halved(std::size_t(half.x) * std::size_t(half.y));
    for (int y = 0; y < half.y; ++y)
        for (int x = 0; x < half.x; ++x) {
            const std::uint32_t* four[] = {&pixels[std::size_t(2 * y * size.x + 2 * x)],
                                           &pixels[std::size_t((2 * y + 1) * size.x + 2 * x)]};
            std::uint32_t pixel = 0;
            for (int shift = 0; shift < 32; shift += 8) {
                const auto part = [&](std::uint32_t from) { return from >> shift & 255; };
                pixel |= (part(four[0][0]) + part(four[0][1]) + part(four[1][0]) + part(four[1][1]) + 2) / 4 << shift;
            }
            halved[std::size_t(y * half.x + x)] = pixel;
        }
    size = half;
    return halved;
}
}

PictureFile::PictureFile(const std::filesystem::path& file) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&image, file.c_str())) return;
    constexpr png_uint_32 largest = 8192;
    if (image.width > largest || image.height > largest) {
        png_image_free(&image);
        return;
    }
    image.format = PNG_FORMAT_RGBA;
    Vector2Int size{int(image.width), int(image.height)};
    std::vector<std::uint32_t> pixels(std::size_t(size.x) * std::size_t(size.y));
    if (!png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr)) return;

    SpriteShape shape{.width = float(size.x), .height = float(size.y)};
    // The texture must also have room for everything else that is shown.
    constexpr int mostColumns = 2048, mostRows = 540;
    while (size.x > mostColumns || size.y > mostRows) pixels = Halved(pixels, size);
    shape.levels.fill(size);
    picture.emplace(shape, [pixels = std::move(pixels)](std::size_t) { return pixels; });
}

#include "localservice/services/accounts/Portrait.h"

#include <zlib.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {
constexpr int side = 256;

std::string BigEndian(uint32_t number) { return {char(number >> 24), char(number >> 16), char(number >> 8), char(number)}; }

std::string Chunk(const std::string& type, const std::string& data) {
    const std::string checked = type + data;
    const uLong sum = crc32(0, reinterpret_cast<const Bytef*>(checked.data()), uInt(checked.size()));
    return BigEndian(uint32_t(data.size())) + checked + BigEndian(uint32_t(sum));
}

// Returns how much of a pixel is covered by a disc on the vertical middle line.
double Disc(int x, int y, double middle, double radius) { return std::clamp(radius - std::hypot(x - side / 2, y - middle), 0.0, 1.0); }
}  // namespace

std::string Portrait(uint32_t colour) {
    std::string rows;
    for (int y = 0; y < side; ++y) {
        rows += '\0';  // PNG filter: none
        for (int x = 0; x < side; ++x) {
            const double figure = std::max(Disc(x, y, 100, 48), Disc(x, y, 256, 96));
            for (const int shift : {16, 8, 0}) rows += char(int(std::lerp(double(colour >> shift & 255), 250.0, figure)));
            rows += char(int(255 * Disc(x, y, side / 2, side / 2)));
        }
    }
    uLongf size = compressBound(rows.size());
    std::string packed(size, '\0');
    if (compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(rows.data()), rows.size()) != Z_OK)
        throw std::runtime_error("cannot pack the picture");
    packed.resize(size);
    const std::string eightBitColours{8, 6, 0, 0, 0};
    return "\x89PNG\r\n\x1a\n" + Chunk("IHDR", BigEndian(side) + BigEndian(side) + eightBitColours) + Chunk("IDAT", packed) +
           Chunk("IEND", "");
}

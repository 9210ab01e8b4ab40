/*
 * Draws recipes with Cairo and prepares the result for the atlas. Draw settles the geometry in UI
 * units, with y upwards: it derives the height from the first layer, crops sprites of the world,
 * makes room for a shadow and expresses the pivot within the final box. DrawBox then renders that
 * box at several densities, layer by layer. CopyWithEdgeColours is the last step: it turns Cairo's
 * premultiplied pixels into plain RGBA and gives transparent pixels near an edge a colour. Until
 * then, the colour parts of a pixel must not exceed its alpha.
 */
#include "Picture.h"

#include <librsvg/rsvg.h>
#include <webp/decode.h>

namespace {
// Atlas pixels for each pixel of the 1280 x 720 UI. Windows are often larger than that, but the world is mostly zoomed out.
constexpr double InterfaceDensity = 1.5, WorldDensity = 1;

// An area with y upwards, so `top` is the larger number, unlike the rows of a surface, which count
// downwards.
struct Box {
    double left, bottom, right, top;
    double Width() const { return right - left; }
    double Height() const { return top - bottom; }
};

struct PenDeleter {
    void operator()(cairo_t* pen) const { cairo_destroy(pen); }
};
using Pen = std::unique_ptr<cairo_t, PenDeleter>;

struct SvgDeleter {
    void operator()(RsvgHandle* svg) const { g_object_unref(svg); }
};
using Svg = std::unique_ptr<RsvgHandle, SvgDeleter>;

Surface Sheet(int width, int height) { return Surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height)); }

// The stride is in bytes, so it is added before the cast. Rows can be padded, and stepping by the
// width would then go wrong.
std::uint32_t* Row(const Surface& surface, int y) {
    return reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(surface.get()) +
                                            std::ptrdiff_t(y) * cairo_image_surface_get_stride(surface.get()));
}

// Decodes straight into the memory of a Cairo surface. The decoder's format has blue first and is
// multiplied by alpha, which is how ARGB32 lies in memory on a little-endian machine.
Surface ReadWebp(const std::filesystem::path& path) {
    const std::string data = ReadText(path);
    WebPDecoderConfig config;
    WebPInitDecoderConfig(&config);
    const auto* bytes = reinterpret_cast<const std::uint8_t*>(data.data());
    if (WebPGetFeatures(bytes, data.size(), &config.input) != VP8_STATUS_OK) throw GameError(path.string() + " is not a WebP picture");
    Surface surface = Sheet(config.input.width, config.input.height);
    config.output.colorspace = MODE_bgrA;
    // The decoder allocates no output of its own, so nothing but the surface has to be released.
    config.output.is_external_memory = 1;
    config.output.u.RGBA = {cairo_image_surface_get_data(surface.get()), cairo_image_surface_get_stride(surface.get()),
                            std::size_t(cairo_image_surface_get_stride(surface.get())) * std::size_t(config.input.height)};
    if (WebPDecode(bytes, data.size(), &config) != VP8_STATUS_OK) throw GameError(path.string() + " is damaged");
    // Cairo has to be told that its pixels were changed from outside.
    cairo_surface_mark_dirty(surface.get());
    return surface;
}

Svg ReadSvg(const Layer& layer) {
    GError* error = nullptr;
    Svg svg(rsvg_handle_new_from_file(layer.file.c_str(), &error));
    // Skipped if loading failed, because `error` must still be empty when it is passed to a GLib
    // function.
    if (svg) rsvg_handle_set_stylesheet(svg.get(), reinterpret_cast<const guint8*>(layer.style.data()), layer.style.size(), &error);
    if (!error) return svg;
    // The message is copied before the error that holds it is freed.
    const std::string message = layer.file.string() + ": " + error->message;
    g_error_free(error);
    throw GameError(message);
}

bool IsSvg(const Layer& layer) { return layer.file.extension() == ".svg"; }

// Returns the width and height of a layer's picture file in pixels.
std::array<double, 2> SizeOf(const Layer& layer) {
    if (!IsSvg(layer)) {
        const std::string data = ReadText(layer.file);
        int width = 0, height = 0;
        if (!WebPGetInfo(reinterpret_cast<const std::uint8_t*>(data.data()), data.size(), &width, &height))
            throw GameError(layer.file.string() + " is not a WebP picture");
        return {double(width), double(height)};
    }
    std::array<double, 2> size;
    // A handle is loaded just for this question; ReadPicture loads the file again to draw it.
    if (!rsvg_handle_get_intrinsic_size_in_pixels(ReadSvg(layer).get(), &size[0], &size[1]))
        throw GameError(layer.file.string() + " states no width and height in pixels");
    return size;
}

// Returns the atlas pixels for each UI pixel, limited by the largest picture's resolution.
double DensityOf(const Recipe& recipe, double width) {
    const double wanted = recipe.inWorld ? WorldDensity : InterfaceDensity;
    // The layer with the largest scale decides, as it covers the most of the sprite.
    const Layer& largest =
        *std::max_element(recipe.layers.begin(), recipe.layers.end(), [](const Layer& a, const Layer& b) { return a.scale < b.scale; });
    // A WebP of 100 pixels in a sprite 200 wide allows a density of 0.5; more would enlarge the
    // atlas without adding detail. An SVG is sharp at any size and sets no limit.
    return IsSvg(largest) ? wanted : std::min(wanted, SizeOf(largest)[0] / (width * largest.scale));
}

Surface ReadPicture(const Layer& layer, int width) {
    // `width` counts for SVGs only. A WebP keeps its own resolution, and DrawLayer scales it.
    if (!IsSvg(layer)) return ReadWebp(layer.file);
    const auto [ownWidth, ownHeight] = SizeOf(layer);
    // An SVG of 100 x 50 asked for at a width of 240 becomes 120 high. Rounding up gives even a
    // very flat picture one row.
    Surface surface = Sheet(width, int(std::ceil(width * ownHeight / ownWidth)));
    const Pen pen(cairo_create(surface.get()));
    const RsvgRectangle all = {0, 0, double(Width(surface)), double(Height(surface))};
    rsvg_handle_render_document(ReadSvg(layer).get(), pen.get(), &all, nullptr);
    return surface;
}

// Applies hue, saturation and tint, combined in one colour matrix.
void Recolour(const Surface& surface, const Layer& layer) {
    // With hue 0, `turned` equals `own`, and with saturation 1 and a white tint the matrix changes
    // nothing. It can be applied to premultiplied colours directly, because it only multiplies and
    // adds.
    const double angle = layer.hue * M_PI / 180, cosine = std::cos(angle), sine = std::sin(angle);
    // The shares of red, green and blue in brightness. With saturation 0, all three rows are
    // reduced to them, which gives grey.
    constexpr double light[3] = {0.213, 0.715, 0.072};
    constexpr double turn[3][3] = {{-0.213, -0.715, 0.928}, {0.143, 0.140, -0.283}, {-0.787, 0.715, 0.072}};
    const double tint[3] = {layer.tint.red, layer.tint.green, layer.tint.blue};
    double matrix[3][3];
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const double grey = light[column], own = row == column ? 1 : 0;
            const double turned = grey + cosine * (own - grey) + sine * turn[row][column];
            matrix[row][column] = tint[row] * (grey + layer.saturation * (turned - grey));
        }

    // Finishes pending drawing before the pixels are accessed directly.
    cairo_surface_flush(surface.get());
    for (int y = 0; y < Height(surface); ++y)
        for (std::uint32_t& pixel : std::span(Row(surface, y), std::size_t(Width(surface)))) {
            const double alpha = pixel >> 24, from[3] = {double(pixel >> 16 & 255), double(pixel >> 8 & 255), double(pixel & 255)};
            std::uint32_t result = std::uint32_t(std::lround(alpha * layer.tint.alpha)) << 24;
            for (int row = 0; row < 3; ++row) {
                const double value = matrix[row][0] * from[0] + matrix[row][1] * from[1] + matrix[row][2] * from[2];
                // The limit is the pixel's alpha and not 255, as a premultiplied colour cannot be
                // stronger. The tint's alpha scales colour and alpha alike, which keeps that rule.
                // The shift puts row 0, red, at bit 16 and blue at bit 0.
                result |= std::uint32_t(std::lround(std::clamp(value, 0.0, alpha) * layer.tint.alpha)) << (16 - 8 * row);
            }
            pixel = result;
        }
    cairo_surface_mark_dirty(surface.get());
}

// Draws a layer into the sprite's area, from (0, 0) to (width, height). As everywhere in the game, y points upwards.
void DrawLayer(cairo_t* pen, const Layer& layer, double width, double height, double pixelsPerUnit) {
    const double shown = width * layer.scale;
    const Surface picture = ReadPicture(layer, std::max(1, int(std::ceil(shown * pixelsPerUnit))));
    Recolour(picture, layer);
    // Based on the picture's real width, so it suits a WebP of any resolution: 200 pixels shown 50
    // units wide give 0.25.
    const double zoom = shown / Width(picture);
    cairo_save(pen);
    cairo_translate(pen, layer.x * width, layer.y * height);
    cairo_rotate(pen, layer.turn * M_PI / 180);
    // The transformations take effect in reverse order: the picture is centred on the origin,
    // scaled and mirrored, then turned, then moved to its place. The vertical factor is negative
    // because image rows run downwards and the sprite's y upwards.
    cairo_scale(pen, layer.flip ? -zoom : zoom, -zoom);
    cairo_set_source_surface(pen, picture.get(), -Width(picture) / 2.0, -Height(picture) / 2.0);
    // The filter belongs to the pattern made by the line above, so it cannot be set earlier.
    cairo_pattern_set_filter(cairo_get_source(pen), CAIRO_FILTER_BEST);
    cairo_paint(pen);
    cairo_restore(pen);
}

// Draws a circle of radius 1 that the scaling stretches to an ellipse filling `place`. The
// gradient begins at 0.35 of the radius; inside that, the shade is even.
void DrawShadow(cairo_t* pen, const Box& place) {
    cairo_save(pen);
    cairo_translate(pen, (place.left + place.right) / 2, (place.bottom + place.top) / 2);
    cairo_scale(pen, place.Width() / 2, place.Height() / 2);
    cairo_pattern_t* shade = cairo_pattern_create_radial(0, 0, 0.35, 0, 0, 1);
    cairo_pattern_add_color_stop_rgba(shade, 0, 0.08, 0.16, 0.04, 0.36);
    cairo_pattern_add_color_stop_rgba(shade, 0.5, 0.08, 0.16, 0.04, 0.18);
    cairo_pattern_add_color_stop_rgba(shade, 1, 0.08, 0.16, 0.04, 0);
    cairo_set_source(pen, shade);
    // The pen holds its own reference to the pattern, so this one can be dropped.
    cairo_pattern_destroy(shade);
    cairo_arc(pen, 0, 0, 1, 0, 2 * M_PI);
    cairo_fill(pen);
    cairo_restore(pen);
}

// Renders the part of the sprite inside `box`. `width` and `height` remain those of the whole
// sprite, because the layers are placed relative to it and not to the crop.
Surface DrawBox(const Recipe& recipe, const Box& box, const Box& shadow, double width, double height, double density) {
    const int columns = std::max(1, int(std::lround(box.Width() * density))), rows = std::max(1, int(std::lround(box.Height() * density)));
    Surface surface = Sheet(columns, rows);
    const Pen pen(cairo_create(surface.get()));
    cairo_translate(pen.get(), 0, rows);
    // Uses the rounded pixel counts instead of `density`, so that the box fills the surface
    // exactly: a width of 33.3 at 1.5 is rounded to 50 columns.
    cairo_scale(pen.get(), columns / box.Width(), -rows / box.Height());
    cairo_translate(pen.get(), -box.left, -box.bottom);
    // Drawn first, so that it lies beneath the layers. A box without width means that there is no
    // shadow.
    if (shadow.Width() > 0) DrawShadow(pen.get(), shadow);
    for (const Layer& layer : recipe.layers) DrawLayer(pen.get(), layer, width, height, density);
    cairo_surface_flush(surface.get());
    return surface;
}

// Returns the box around all pixels whose alpha is above `faintest`, in a picture that fills `whole`.
Box Visible(const Surface& surface, const Box& whole, std::uint32_t faintest) {
    // Starts with an inside-out box, which the first visible pixel puts right. If there is none,
    // `left` stays beyond `right`.
    int left = Width(surface), right = 0, top = Height(surface), bottom = 0;
    for (int y = 0; y < Height(surface); ++y)
        for (int x = 0; x < Width(surface); ++x)
            if (Row(surface, y)[x] >> 24 > faintest) {
                left = std::min(left, x), right = std::max(right, x + 1);
                top = std::min(top, y), bottom = std::max(bottom, y + 1);
            }
    if (left >= right) throw GameError("is completely transparent");
    // `right` and `bottom` are one past the last visible pixel. In a box from 0 to 100 with 50
    // rows, visible rows 10 to 39 give a top of 100 - 10 * 2 = 80 and a bottom of 100 - 40 * 2 =
    // 20.
    const double across = whole.Width() / Width(surface), down = whole.Height() / Height(surface);
    return {whole.left + left * across, whole.top - bottom * down, whole.left + right * across, whole.top - top * down};
}

// Converts a pixel from Cairo's format (BGRA, multiplied by alpha) to that of the atlas (RGBA, not multiplied).
std::uint32_t Unmultiplied(std::uint32_t pixel) {
    const std::uint32_t alpha = pixel >> 24;
    if (alpha == 0) return 0;
    // Adding half of alpha rounds to the nearest value: a part of 64 with alpha 128 gives (16320 +
    // 64) / 128 = 128.
    const auto part = [&](int shift) { return std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha); };
    return part(16) | part(8) << 8 | part(0) << 16 | alpha << 24;
}

// The area of a picture in the atlas.
struct Picture {
    std::uint32_t* pixels;
    // Counted in pixels, unlike Cairo's stride. The pixels belong to the caller.
    std::size_t stride;
    int width, height;

    std::uint32_t& At(int x, int y) const { return pixels[std::size_t(y) * stride + std::size_t(x)]; }

    // Returns the mean colour of the neighbours that have one, with alpha 0.
    std::uint32_t ColourAround(int x, int y) const {
        // A pixel that is entirely 0 counts as having no colour. The pixel itself lies within the
        // loops too, but drops out because it is called for such pixels.
        std::uint32_t red = 0, green = 0, blue = 0, count = 0;
        for (int ny = std::max(0, y - 1); ny <= std::min(height - 1, y + 1); ++ny)
            for (int nx = std::max(0, x - 1); nx <= std::min(width - 1, x + 1); ++nx)
                if (const std::uint32_t near = At(nx, ny)) red += near & 255, green += near >> 8 & 255, blue += near >> 16 & 255, ++count;
        return count ? red / count | green / count << 8 | blue / count << 16 : 0;
    }
};
}

int Width(const Surface& surface) { return cairo_image_surface_get_width(surface.get()); }
int Height(const Surface& surface) { return cairo_image_surface_get_height(surface.get()); }

Drawn Draw(const Recipe& recipe) {
    const auto [ownWidth, ownHeight] = SizeOf(recipe.layers[0]);
    // The first layer's proportions shape the sprite: a picture of 200 x 100 at a width of 60
    // makes it 30 high.
    const double width = recipe.width > 0 ? recipe.width : ownWidth, height = width * ownHeight / ownWidth;
    double density = DensityOf(recipe, width);
    Box box = {0, 0, width, height}, shadow = {};
    std::array<double, 2> pivot = {width / 2, height / 2};

    // Sprites of the world are cropped to their visible part. With a shadow, their faintest pixels are ignored, so that they stand on it.
    if (recipe.inWorld) box = Visible(DrawBox(recipe, box, shadow, width, height, density), box, recipe.shadow > 0 ? 12 : 0);
    if (recipe.shadow > 0) {
        // With a shadow of 0.5 and a width of 100, `half` is 25. The foot lies 5 above the lowest
        // visible pixel, and the shadow reaches 11.25 above and below it, so the sprite stands
        // slightly inside its shadow.
        const double half = recipe.shadow * width / 2, foot = box.bottom + half * 0.2;
        pivot = {width / 2, foot};
        shadow = {width / 2 - half, foot - half * 0.45, width / 2 + half, foot + half * 0.45};
        // The box grows to take in the shadow, which can extend beyond the cropped picture.
        box = {std::min(box.left, shadow.left), std::min(box.bottom, shadow.bottom), std::max(box.right, shadow.right),
               std::max(box.top, shadow.top)};
    }
    // A stated pivot replaces the shadow's foot. It refers to the whole sprite, before cropping.
    if (!recipe.pivot.empty()) pivot = {recipe.pivot[0] * width, recipe.pivot[1] * height};

    Drawn drawn;
    drawn.sprite.width = float(box.Width());
    drawn.sprite.height = float(box.Height());
    // The atlas needs the pivot relative to the final box: 50 in a box from 20 to 100 becomes 30 /
    // 80 = 0.375.
    drawn.sprite.pivotX = float((pivot[0] - box.left) / box.Width());
    drawn.sprite.pivotY = float((pivot[1] - box.bottom) / box.Height());
    if (const auto& border = recipe.border; !border.empty()) {
        drawn.sprite.borderLeft = float(border[0]);
        drawn.sprite.borderBottom = float(border[1]);
        drawn.sprite.borderRight = float(border[2]);
        drawn.sprite.borderTop = float(border[3]);
    }
    // Every further size is drawn anew at half the density, from the same box, so that all sizes
    // share the pivot and proportions computed above.
    for (Surface& surface : drawn.sizes) {
        surface = DrawBox(recipe, box, shadow, width, height, density);
        density /= 2;
    }
    return drawn;
}

// `stride` is in pixels and has to be at least the surface's width; `into` needs room for all of
// its rows. The bled colours keep alpha 0 and stay invisible, but filtering across an edge would
// otherwise mix in black.
void CopyWithEdgeColours(const Surface& surface, std::uint32_t* into, std::size_t stride) {
    const Picture picture = {into, stride, Width(surface), Height(surface)};
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) picture.At(x, y) = Unmultiplied(Row(surface, y)[x]);

    // Two rounds are enough, because texture filtering reaches no further.
    for (int round = 0; round < 2; ++round) {
        // Changes are collected and applied after the pass. Written at once, a new colour would
        // count as a neighbour for the next pixel and run on across the picture in one round.
        std::vector<std::pair<std::uint32_t*, std::uint32_t>> bled;
        for (int y = 0; y < picture.height; ++y)
            for (int x = 0; x < picture.width; ++x)
                if (picture.At(x, y) == 0) bled.emplace_back(&picture.At(x, y), picture.ColourAround(x, y));
        for (const auto& [pixel, colour] : bled) *pixel = colour;
    }
}

/*
 * Paints advertising pictures with cairo from a campaign's words, colours and sprites. The
 * constructor loads all of these and throws if the art has errors or too few sprites, so the
 * drawing methods can rely on them. Scene paints one video frame from back to front: ground,
 * circling things, hero, words. Its time runs from 0 to 1 for one loop, and every movement is
 * built so that both ends show the same picture. Icon reuses the ground and the hero for a square
 * picture.
 */
#include "Poster.h"

#include <cairo-ft.h>

#include <numbers>

namespace {
constexpr double fullTurn = 2 * std::numbers::pi;

// The library and the font stay open.
cairo_font_face_t* OpenFont(const std::filesystem::path& file) {
    FT_Library library;
    FT_Face face;
    if (FT_Init_FreeType(&library) || FT_New_Face(library, file.c_str(), 0, &face)) throw GameError(file.string() + " is not a font");
    // cairo goes on using the FreeType face but does not own it, so closing it here would break
    // later drawing.
    return cairo_ft_font_face_create_for_ft_face(face, 0);
}

Surface Paint(int width, int height, const std::function<void(cairo_t*)>& draw) {
    Surface surface(cairo_image_surface_create(CAIRO_FORMAT_RGB24, width, height));
    cairo_t* pen = cairo_create(surface.get());
    draw(pen);
    cairo_destroy(pen);
    // Finishes pending drawing, so that the pixels can be read directly from the surface.
    cairo_surface_flush(surface.get());
    return surface;
}

// Here x and y are the centre, and the height follows from the picture's proportions. cairo
// applies the last transformation first: the picture is centred on the origin, scaled, turned,
// then moved. At width 270, a picture 540 wide is halved.
void Stamp(cairo_t* pen, const Surface& picture, double x, double y, double width, double angle) {
    cairo_save(pen);
    cairo_translate(pen, x, y);
    cairo_rotate(pen, angle);
    cairo_scale(pen, width / Width(picture), width / Width(picture));
    cairo_set_source_surface(pen, picture.get(), -Width(picture) / 2.0, -Height(picture) / 2.0);
    cairo_pattern_set_filter(cairo_get_source(pen), CAIRO_FILTER_BILINEAR);
    cairo_paint(pen);
    cairo_restore(pen);
}
}

Poster::Poster(const std::filesystem::path& campaign, const std::filesystem::path& art, const std::filesystem::path& pictures,
               const std::filesystem::path& fontFile)
    : font(OpenFont(fontFile)) {
    const ContentFile file(campaign);
    title = file.Root()["title"].AsText();
    slogan = file.Root()["slogan"].AsText();
    inner = ReadColour(file.Root()["inner"].AsText());
    outer = ReadColour(file.Root()["outer"].AsText());
    const ArtMap map(campaign, pictures, art);
    if (!map.errors.empty()) throw GameError(map.errors.front());
    // Only the first size of each drawing is kept. The key "hero" fills its own slot, and all
    // others join the ring of things in the order of the map.
    for (const Entry& entry : map.entries)
        (entry.key == "hero" ? hero : things.emplace_back()) = std::move(Draw(map.recipes[entry.recipe]).sizes[0]);
    if (!hero || things.empty()) throw GameError(campaign.string() + ": needs the sprite \"hero\" and at least one other");
}

void Poster::DrawGround(cairo_t* pen, double x, double y, double reach, double time) const {
    // Beyond 0.7 of reach, the gradient continues with the outer colour.
    cairo_pattern_t* glow = cairo_pattern_create_radial(x, y, 0, x, y, reach * 0.7);
    cairo_pattern_add_color_stop_rgb(glow, 0, inner.red, inner.green, inner.blue);
    cairo_pattern_add_color_stop_rgb(glow, 1, outer.red, outer.green, outer.blue);
    cairo_set_source(pen, glow);
    cairo_paint(pen);
    cairo_pattern_destroy(glow);

    constexpr int rays = 12;
    for (int ray = 0; ray < rays; ++ray) {
        // Each of the 12 rays has a slot of 30 degrees and fills half of it. From time 0 to 1 the
        // rays turn by one slot, which looks the same as the start.
        const double from = (ray + time) * fullTurn / rays;
        cairo_move_to(pen, x, y);
        cairo_arc(pen, x, y, reach, from, from + fullTurn / rays / 2);
    }
    cairo_set_source_rgba(pen, 1, 1, 1, 0.09);
    cairo_fill(pen);
}

void Poster::DrawWords(cairo_t* pen, const std::string& words, double x, double y, double size, double widest, Colour colour) const {
    cairo_set_font_face(pen, font);
    cairo_set_font_size(pen, size);
    cairo_text_extents_t extents;
    cairo_text_extents(pen, words.c_str(), &extents);
    // Shrinks long words but never enlarges short ones. At size 84, words 800 wide with room for
    // 600 get 0.75, so size 63, and start 300 left of x.
    const double fit = std::min(1.0, widest / extents.x_advance);
    cairo_set_font_size(pen, size * fit);
    cairo_move_to(pen, x - extents.x_advance * fit / 2, y);
    cairo_text_path(pen, words.c_str());
    cairo_set_line_join(pen, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_width(pen, size * 0.18);
    cairo_set_source_rgb(pen, outer.red * 0.5, outer.green * 0.5, outer.blue * 0.5);
    // The outline goes first and keeps the path, so the fill then covers its inner half and the
    // letters stay full.
    cairo_stroke_preserve(pen);
    cairo_set_source_rgb(pen, colour.red, colour.green, colour.blue);
    cairo_fill(pen);
}

Surface Poster::Scene(int width, int height, double time) const {
    return Paint(width, height, [&](cairo_t* pen) {
        const double x = width / 2.0, y = height * 0.55, beat = std::sin(2 * fullTurn * time);
        // The longer side as reach carries the rays past every corner.
        DrawGround(pen, x, y, std::max(width, height), time);
        // Each thing moves to the place of the next one of its kind, so that the video loops.
        const std::size_t kinds = things.size(), count = kinds * 3;
        for (std::size_t i = 0; i < count; ++i) {
            // With 4 kinds there are 12 places, and at time 1 thing 0 arrives at place 4, where
            // the same picture started.
            const double angle = (double(i) + time * double(kinds)) * fullTurn / double(count);
            // Things lower in the picture are drawn larger, up to 110 wide against 66 at the top,
            // which makes them seem nearer.
            Stamp(pen, things[i % kinds], x + std::cos(angle) * width * 0.38, y + std::sin(angle) * height * 0.24,
                  88 + 22 * std::sin(angle), 0.25 * std::sin(3 * angle));
        }
        Stamp(pen, hero, x, y - 14 * beat, 270, 0.09 * std::sin(fullTurn * time));
        DrawWords(pen, title, x, height * 0.1 + 52, 84, width * 0.84, {});
        DrawWords(pen, slogan, x, height * 0.1 + 98, 31, width * 0.84, {1, 0.92, 0.5});
    });
}

Surface Poster::Icon(int edge) const {
    return Paint(edge, edge, [&](cairo_t* pen) {
        DrawGround(pen, edge / 2.0, edge / 2.0, edge, 0);
        Stamp(pen, hero, edge / 2.0, edge / 2.0, edge * 0.8, 0);
    });
}

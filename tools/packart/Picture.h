// Draws sprites with Cairo.
#pragma once

#include "ArtMap.h"
#include "runtime/drawing/Atlas.h"

#include <cairo.h>

struct SurfaceDeleter {
    void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
};
using Surface = std::unique_ptr<cairo_surface_t, SurfaceDeleter>;

int Width(const Surface& surface);
int Height(const Surface& surface);

// A sprite in each of its sizes, with the data that the game needs. Its levels are filled in when it is added to a page.
struct Drawn {
    SpriteShape sprite;
    std::array<Surface, 3> sizes;
};

Drawn Draw(const Recipe& recipe);

// Copies a picture to `into`, whose rows are `stride` pixels long. Colours are no longer multiplied by alpha, and
// transparent pixels get the colour of their neighbours. Otherwise, texture filtering would darken the edges.
void CopyWithEdgeColours(const Surface& surface, std::uint32_t* into, std::size_t stride);

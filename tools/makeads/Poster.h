// Draws advertisements for a fictional game: its hero in front of turning rays, things that circle around it, a title and a slogan.
// A campaign's file is an art map with the sprite "hero" and at least one other, and the members title, slogan, inner and outer.
#pragma once

#include "tools/packart/Picture.h"

class Poster {
public:
    Poster(const std::filesystem::path& campaign, const std::filesystem::path& art, const std::filesystem::path& pictures,
           const std::filesystem::path& fontFile);

    // `time` runs from 0 to 1. The pictures at 0 and 1 are the same.
    Surface Scene(int width, int height, double time) const;
    Surface Icon(int edge) const;

private:
    void DrawGround(cairo_t* pen, double x, double y, double reach, double time) const;
    void DrawWords(cairo_t* pen, const std::string& words, double x, double y, double size, double widest, Colour colour) const;

    std::string title, slogan;
    Colour inner, outer;
    Surface hero;
    std::vector<Surface> things;
    cairo_font_face_t* font;
};

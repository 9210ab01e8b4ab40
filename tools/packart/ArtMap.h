// Reads an art map of content/art: from which pictures, in which size and colours, each sprite is made.
#pragma once

#include "tools/base/ContentFile.h"

struct Colour {
    double red = 1, green = 1, blue = 1, alpha = 1;
};
// "#8DCC5F" or "#8DCC5F80"; throws for anything else.
Colour ReadColour(const std::string& text);

// One picture of a sprite. Positions and sizes are fractions of the sprite, from its lower left corner.
struct Layer {
    std::filesystem::path file;
    std::string style;  // CSS with the colours for the classes of an SVG
    Colour tint;
    double hue = 0, saturation = 1;
    double x = 0.5, y = 0.5, scale = 1, turn = 0;
    bool flip = false;
};

// How a sprite is drawn.
struct Recipe {
    std::vector<Layer> layers;
    double width = 0;  // in UI pixels; 0: the width that its SVG states
    bool inWorld = false;
    std::vector<double> pivot;   // two numbers, or none
    std::vector<double> border;  // left, bottom, right, top, or none
    double shadow = 0;           // its width as a fraction of the sprite's
};

// The key of a sprite. Several keys can share a recipe.
struct Entry {
    std::string key;
    std::string where;  // file and line, for errors
    std::size_t recipe = 0;
};

class ArtMap {
public:
    // `pictures` is the folder of the picture package. pictures.tsv in `artFolder` lists readable names for its
    // pictures; by default, that is the folder of `file`.
    ArtMap(const std::filesystem::path& file, const std::filesystem::path& pictures, const std::filesystem::path& artFolder = {});

    std::vector<Entry> entries;
    std::vector<Recipe> recipes;  // without duplicates
    std::vector<std::string> errors;

private:
    void ReadNames();
    void ReadFile(const std::filesystem::path& path);
    void ReadEntry(const std::string& key, const std::string& where, const Json& root, const Json& own);
    Recipe ReadRecipe(const Json& sprite) const;
    Layer ReadLayer(const Json& layer) const;
    std::filesystem::path FindPicture(const std::string& name) const;

    std::filesystem::path art, pictures;
    std::unordered_map<std::string, std::string> codes;         // by readable name
    std::unordered_map<std::string, std::size_t> knownRecipes;  // by their JSON text
    std::unordered_map<std::string, std::string> places;        // where each key was first seen
};

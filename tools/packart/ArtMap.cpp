/*
 * Turns an art map into entries, which are sprite keys, and the recipes they refer to by index.
 * The names of the pictures are loaded first, because every layer looks its file up by them. A
 * sprite is merged with the file's defaults before it is read, and the merged JSON text decides
 * whether it can share a recipe. A faulty sprite ends up in `errors` and does not stop the others.
 */
#include "ArtMap.h"

#include "runtime/base/Text.h"
#include "runtime/drawing/Atlas.h"

namespace fs = std::filesystem;

Colour ReadColour(const std::string& text) {
    const bool withAlpha = text.size() == 9;
    // The digits are checked first, because stoi would accept signs and spaces, and stop quietly
    // at a wrong second digit.
    if ((text.size() != 7 && !withAlpha) || text[0] != '#' || text.find_first_not_of("0123456789abcdefABCDEF", 1) != std::string::npos)
        throw GameError("\"" + text + "\" is not a colour such as \"#8DCC5F\" or, half transparent, \"#8DCC5F80\"");
    // "#8DCC5F" gives 141 / 255 = 0.55 for red, 204 / 255 = 0.8 for green and 95 / 255 = 0.37 for
    // blue.
    const auto part = [&](std::size_t at) { return std::stoi(text.substr(at, 2), nullptr, 16) / 255.0; };
    return {part(1), part(3), part(5), withAlpha ? part(7) : 1};
}

namespace {
std::string ReadStyle(const Json& colours) {
    std::string style;
    for (const auto& [name, colour] : colours.Members()) {
        // Called for its check alone, since the text goes into the CSS as it stands: "leaf" with
        // "#8DCC5F" becomes ".leaf { fill: #8DCC5F }".
        ReadColour(colour.AsText());
        style += "." + name + " { fill: " + colour.AsText() + " }\n";
    }
    return style;
}
}

ArtMap::ArtMap(const fs::path& file, const fs::path& pictures, const fs::path& artFolder)
    : art(artFolder.empty() ? file.parent_path() : artFolder), pictures(pictures) {
    ReadNames();
    ReadFile(file);
}

void ArtMap::ReadNames() {
    // A line holds the code, a tab and the readable name. If a name occurs twice, the first code
    // stays.
    for (const std::string& line : Split(ReadText(art / "pictures.tsv"), '\n'))
        if (const std::size_t tab = line.find('\t'); tab != std::string::npos) codes.emplace(line.substr(tab + 1), line.substr(0, tab));
}

void ArtMap::ReadFile(const fs::path& path) {
    const ContentFile file(path);
    for (const auto& [key, sprite] : file.Root()["sprites"].Members()) {
        const std::string where = file.Where(sprite);
        try {
            ReadEntry(key, where, file.Root(), sprite);
        } catch (const GameError& error) {
            errors.push_back(where + ": " + key + ": " + error.what());
        }
    }
}

void ArtMap::ReadEntry(const std::string& key, const std::string& where, const Json& root, const Json& own) {
    // The key is registered before the sprite is read, so a second definition is reported even if
    // the first one was faulty.
    const auto [place, isNew] = places.emplace(key, where);
    if (!isNew) throw GameError("is already defined in " + place->second);
    // Works on a copy of the defaults, in which the sprite's own members then replace those of the
    // same name. A sprite that is just a text states its picture.
    Json sprite = root["all"].IsObject() ? root["all"] : Json(Json::Object());
    if (own.IsText()) sprite.Set("picture", own);
    for (const auto& [name, member] : own.Members()) sprite.Set(name, member);
    if (sprite["layers"].IsText()) {
        const std::string other = sprite["layers"].AsText();
        // Looks into the file as written, so the other sprite has to list its layers itself; a
        // reference to a reference is refused.
        const Json& layers = root["sprites"][other]["layers"];
        if (!layers.IsArray()) throw GameError("\"" + other + "\" has no layers of its own in this file");
        sprite.Set("layers", layers);
    }

    const Recipe recipe = ReadRecipe(sprite);
    // The recipe is read before its text is registered. The other way round, a recipe that throws
    // would leave an index without a recipe behind.
    const auto [known, isNewRecipe] = knownRecipes.emplace(sprite.ToText(), recipes.size());
    if (isNewRecipe) recipes.push_back(recipe);
    entries.push_back({key, where, known->second});
}

Recipe ArtMap::ReadRecipe(const Json& sprite) const {
    Recipe recipe;
    if (const Json* layers = sprite.Find("layers")) {
        CheckMembers(sprite, {"layers", "size", "cells", "pivot", "border", "shadow"});
        for (const Json& layer : layers->Items()) {
            CheckMembers(layer, {"picture", "colours", "tint", "hue", "saturation", "at", "scale", "turn", "flip"});
            recipe.layers.push_back(ReadLayer(layer));
        }
        if (recipe.layers.empty()) throw GameError("has no layers");
    } else {
        // Without "layers", the sprite is its own single layer, and the members of both are
        // allowed side by side.
        CheckMembers(sprite, {"picture", "colours", "tint", "hue", "saturation", "at", "scale", "turn", "flip", "size", "cells", "pivot",
                              "border", "shadow"});
        recipe.layers.push_back(ReadLayer(sprite));
    }
    recipe.inWorld = sprite.Find("cells");
    recipe.width = recipe.inWorld ? NumberIn(sprite, "cells", 0) * PixelsPerUnit : NumberIn(sprite, "size", 0);
    // A width of 0 is left to Draw, which then takes the one stated by the first layer's SVG.
    if (recipe.width <= 0 && recipe.layers[0].file.extension() != ".svg")
        throw GameError("needs its \"size\" in pixels or its width in \"cells\"");
    recipe.pivot = NumbersIn(sprite, "pivot", 2);
    recipe.border = NumbersIn(sprite, "border", 4);
    recipe.shadow = NumberIn(sprite, "shadow", 0);
    return recipe;
}

Layer ArtMap::ReadLayer(const Json& from) const {
    Layer layer;
    layer.file = FindPicture(TextIn(from, "picture"));
    layer.style = ReadStyle(from["colours"]);
    layer.tint = ReadColour(TextIn(from, "tint", "#FFFFFF"));
    layer.hue = NumberIn(from, "hue", layer.hue);
    layer.saturation = NumberIn(from, "saturation", layer.saturation);
    if (const auto at = NumbersIn(from, "at", 2); !at.empty()) layer.x = at[0], layer.y = at[1];
    layer.scale = NumberIn(from, "scale", layer.scale);
    layer.turn = NumberIn(from, "turn", layer.turn);
    layer.flip = FlagIn(from, "flip");
    return layer;
}

fs::path ArtMap::FindPicture(const std::string& name) const {
    const auto code = codes.find(name);
    // A name without a code is used as the code itself.
    const fs::path file = name.ends_with(".svg") ? art / "svg" / name : pictures / ((code == codes.end() ? name : code->second) + ".webp");
    if (!fs::exists(file)) throw GameError("there is no picture \"" + name + "\"");
    return file;
}

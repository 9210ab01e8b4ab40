#include "ArtMap.h"

#include <fstream>
#include <nlohmann/json.hpp>
#include <sstream>

using Json = nlohmann::json;
namespace fs = std::filesystem;

namespace {
const std::set<std::string> layerFields = {"picture", "colours", "tint", "hue", "saturation", "at", "scale", "turn", "flip"};
const std::set<std::string> spriteFields = {"layers", "size", "cells", "pivot", "border", "shadow"};

std::string ReadText(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error(path.string() + ": cannot be read");
    std::ostringstream text;
    text << file.rdbuf();
    return text.str();
}

// The lines on which a file's keys stand.
std::unordered_map<std::string, int> FindLines(const std::string& text) {
    std::unordered_map<std::string, int> lines;
    int line = 1;
    for (std::size_t at = 0; at < text.size(); ++at) {
        if (text[at] == '\n') ++line;
        if (text[at] != '"') continue;
        const std::size_t end = text.find('"', at + 1);
        if (end == std::string::npos) break;
        const std::size_t next = text.find_first_not_of(" \t", end + 1);
        if (next != std::string::npos && text[next] == ':') lines.emplace(text.substr(at + 1, end - at - 1), line);
        at = end;
    }
    return lines;
}

Colour ReadColour(const std::string& text) {
    const bool withAlpha = text.size() == 9;
    if (text.empty() || text[0] != '#' || (text.size() != 7 && !withAlpha) ||
        text.find_first_not_of("0123456789abcdefABCDEF", 1) != std::string::npos)
        throw std::runtime_error("\"" + text + "\" is no colour such as \"#8DCC5F\" or, half clear, \"#8DCC5F80\"");
    const auto part = [&](std::size_t at) { return std::stoi(text.substr(at, 2), nullptr, 16) / 255.0; };
    return {part(1), part(3), part(5), withAlpha ? part(7) : 1};
}

std::string ReadStyle(const Json& colours) {
    std::string style;
    for (const auto& [name, colour] : colours.items()) {
        ReadColour(colour.get<std::string>());
        style += "." + name + " { fill: " + colour.get<std::string>() + " }\n";
    }
    return style;
}

template <std::size_t Size>
std::array<double, Size> ReadNumbers(const Json& value) {
    if (!value.is_array() || value.size() != Size)
        throw std::runtime_error(value.dump() + " should be a list of " + std::to_string(Size) + " numbers");
    return value.get<std::array<double, Size>>();
}

void CheckFields(const Json& value, bool isSprite) {
    for (const auto& [name, unused] : value.items())
        if (!layerFields.contains(name) && !(isSprite && spriteFields.contains(name)))
            throw std::runtime_error("unknown field \"" + name + "\"");
}

Layer ReadLayer(const Json& value, const std::function<fs::path(const std::string&)>& find) {
    if (!value.contains("picture")) throw std::runtime_error("has no \"picture\"");
    Layer layer;
    layer.file = find(value["picture"].get<std::string>());
    if (value.contains("colours")) layer.style = ReadStyle(value["colours"]);
    if (value.contains("tint")) layer.tint = ReadColour(value["tint"].get<std::string>());
    layer.hue = value.value("hue", layer.hue);
    layer.saturation = value.value("saturation", layer.saturation);
    if (value.contains("at")) {
        const auto [x, y] = ReadNumbers<2>(value["at"]);
        layer.x = x;
        layer.y = y;
    }
    layer.scale = value.value("scale", layer.scale);
    layer.turn = value.value("turn", layer.turn);
    layer.flip = value.value("flip", layer.flip);
    return layer;
}

Recipe ReadRecipe(const Json& value, const std::function<fs::path(const std::string&)>& find) {
    CheckFields(value, true);
    Recipe recipe;
    if (value.contains("layers")) {
        for (const Json& layer : value["layers"]) {
            CheckFields(layer, false);
            recipe.layers.push_back(ReadLayer(layer, find));
        }
        if (recipe.layers.empty()) throw std::runtime_error("has no layers");
    } else {
        recipe.layers.push_back(ReadLayer(value, find));
    }
    recipe.inWorld = value.contains("cells");
    recipe.width = recipe.inWorld ? value["cells"].get<double>() * PixelsPerUnit : value.value("size", 0.0);
    if (recipe.width == 0 && recipe.layers[0].file.extension() != ".svg")
        throw std::runtime_error("needs its \"size\" in pixels or its width in \"cells\"");
    if (value.contains("pivot")) recipe.pivot = ReadNumbers<2>(value["pivot"]);
    if (value.contains("border")) recipe.border = ReadNumbers<4>(value["border"]);
    recipe.shadow = value.value("shadow", recipe.shadow);
    return recipe;
}

// "[json.exception.type_error.302] type must be number, but is string" says enough after its bracket.
std::string Plain(const std::string& message) {
    const std::size_t bracket = message.starts_with("[json") ? message.find("] ") : std::string::npos;
    return bracket == std::string::npos ? message : message.substr(bracket + 2);
}
}

ArtMap::ArtMap(const fs::path& art, const fs::path& pictures) : art(art), pictures(pictures) {
    ReadNames();
    std::set<fs::path> files;
    for (const auto& file : fs::directory_iterator(art))
        if (file.path().extension() == ".json") files.insert(file.path());
    for (const auto& file : files) ReadFile(file);
}

void ArtMap::ReadNames() {
    std::istringstream lines(ReadText(art / "pictures.tsv"));
    std::string code, name;
    while (std::getline(lines, code, '\t') && std::getline(lines, name)) codes.emplace(name, code);
}

void ArtMap::ReadFile(const fs::path& path) {
    const std::string text = ReadText(path);
    const auto find = [this](const std::string& name) {
        const auto code = codes.find(name);
        const fs::path file = name.ends_with(".svg") ? art / "svg" / name : pictures / ((code == codes.end() ? name : code->second) + ".webp");
        if (!fs::exists(file)) throw std::runtime_error("there is no picture \"" + name + "\"");
        return file;
    };

    Json root;
    try {
        root = Json::parse(text);
    } catch (const Json::parse_error& error) {
        const auto line = 1 + std::count(text.begin(), text.begin() + std::ptrdiff_t(std::min(error.byte, text.size())), '\n');
        errors.push_back(path.string() + ":" + std::to_string(line) + ": " + Plain(error.what()));
        return;
    }

    const auto lines = FindLines(text);
    for (const auto& [key, value] : root["sprites"].items()) {
        const std::string where = path.string() + ":" + std::to_string(lines.at(key));
        try {
            const auto [place, isNew] = places.emplace(key, where);
            if (!isNew) throw std::runtime_error("is already made in " + place->second);
            Json whole = root.value("all", Json::object());
            whole.update(value.is_string() ? Json{{"picture", value}} : value);
            const Recipe recipe = ReadRecipe(whole, find);
            const auto [known, isNewRecipe] = knownRecipes.emplace(whole.dump(), recipes.size());
            if (isNewRecipe) recipes.push_back(recipe);
            entries.push_back({key, where, known->second});
        } catch (const std::exception& error) {
            errors.push_back(where + ": " + key + ": " + Plain(error.what()));
        }
    }
}

#include "runtime/tiles/TiledMap.h"

#include "runtime/base/Error.h"
#include "runtime/base/Text.h"

#include <tinyxml2.h>

using tinyxml2::XMLElement;

namespace {
const XMLElement& Load(tinyxml2::XMLDocument& document, const std::string& file, const char* root) {
    if (document.LoadFile(file.c_str()) != tinyxml2::XML_SUCCESS) throw ContentError(file, document.ErrorLineNum(), document.ErrorName());
    const XMLElement* element = document.FirstChildElement(root);
    if (!element) throw ContentError(file, 1, "has no <" + std::string(root) + ">");
    return *element;
}

template<class Each>
void ForEach(const XMLElement& parent, const char* name, Each each) {
    for (const XMLElement* child = parent.FirstChildElement(name); child; child = child->NextSiblingElement(name)) each(*child);
}

std::string Attribute(const XMLElement& element, const char* name) {
    const char* text = element.Attribute(name);
    return text ? text : "";
}

// Copies nothing, because a map has tens of thousands of numbers.
template<class Each>
void ForEachNumber(std::string_view list, Each each) {
    while (true) {
        const std::size_t end = list.find(',');
        each(Trim(list.substr(0, end)));
        if (end == std::string_view::npos) return;
        list.remove_prefix(end + 1);
    }
}

TiledMap::Properties ReadProperties(const XMLElement& element) {
    TiledMap::Properties properties;
    if (const XMLElement* list = element.FirstChildElement("properties"))
        ForEach(*list, "property", [&](const XMLElement& each) { properties[Attribute(each, "name")] = Attribute(each, "value"); });
    return properties;
}

void ReadTileset(const std::string& file, int firstNumber, std::map<int, TiledMap::Tile>& tiles) {
    tinyxml2::XMLDocument document;
    ForEach(Load(document, file, "tileset"), "tile", [&](const XMLElement& tile) {
        tiles[firstNumber + tile.IntAttribute("id")] = {Attribute(tile, "type"), ReadProperties(tile)};
    });
}

// The editor's axes point the other way, so the far corner of a rectangle is its lowest cell.
TiledMap::Object ReadObject(const XMLElement& element, Vector2Int origin, float cellPixels) {
    const auto covered = [&](const char* side) { return element.FloatAttribute(side) / cellPixels; };
    const Vector2 lowest{float(origin.x + 1) - covered("y") - covered("height"), float(origin.y + 1) - covered("x") - covered("width")};
    return {.id = element.IntAttribute("id"),
            .line = element.GetLineNum(),
            .name = Attribute(element, "name"),
            .type = Attribute(element, "type"),
            .position = lowest,
            .cell = {int(std::floor(lowest.x)), int(std::floor(lowest.y))},
            .size = {std::max(1, int(std::lround(covered("height")))), std::max(1, int(std::lround(covered("width"))))},
            .properties = ReadProperties(element)};
}
}

TiledMap::TiledMap(const std::filesystem::path& path) : file(path.string()) {
    tinyxml2::XMLDocument document;
    const XMLElement& map = Load(document, file, "map");
    properties = ReadProperties(map);
    const Vector2Int origin{GetInt("originX"), GetInt("originY")};
    const int columns = map.IntAttribute("width");
    const float cellPixels = map.FloatAttribute("tileheight");

    auto known = std::make_shared<std::map<int, Tile>>();
    ForEach(map, "tileset", [&](const XMLElement& set) {
        ReadTileset((path.parent_path() / Attribute(set, "source")).string(), set.IntAttribute("firstgid"), *known);
    });
    tiles = known;

    ForEach(map, "layer", [&](const XMLElement& element) {
        Layer& layer = layers.emplace_back(Attribute(element, "name"));
        const XMLElement* data = element.FirstChildElement("data");
        if (!data || Attribute(*data, "encoding") != "csv")
            throw ContentError(file, element.GetLineNum(), "layer " + layer.name + " is not stored as CSV");
        int index = 0;
        ForEachNumber(data->GetText() ? data->GetText() : "", [&](std::string_view number) {
            const Vector2Int cell{origin.x - index / columns, origin.y - index % columns};
            ++index;
            const int tile = int(ParseInt(number).value_or(-1));
            if (tile == 0) return;
            const auto found = tiles->find(tile);
            if (found == tiles->end())
                throw ContentError(file, data->GetLineNum(),
                                   "layer " + layer.name + " has an unknown tile \"" + std::string(number) + "\"");
            layer.tiles.emplace_back(cell, &found->second);
        });
    });

    ForEach(map, "objectgroup", [&](const XMLElement& group) {
        ForEach(group, "object", [&](const XMLElement& element) { objects.push_back(ReadObject(element, origin, cellPixels)); });
    });
}

const TiledMap::Layer& TiledMap::GetLayer(std::string_view name) const {
    const auto found = std::ranges::find(layers, name, &Layer::name);
    if (found == layers.end()) throw ContentError(file, 1, "has no layer \"" + std::string(name) + "\"");
    return *found;
}

int TiledMap::GetInt(std::string_view property) const {
    const auto number = ParseInt(PropertyOf(properties, property));
    if (!number) throw ContentError(file, 1, "needs a whole number for the property \"" + std::string(property) + "\"");
    return int(*number);
}

std::string PropertyOf(const TiledMap::Properties& properties, std::string_view name) {
    const auto found = properties.find(name);
    return found == properties.end() ? std::string() : found->second;
}

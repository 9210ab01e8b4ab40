/*
 * Turns an island's tile map into the JSON text of its zones and bridges, and collects mistakes on
 * the way. The constructor does all the reading and checking: tiles and objects fill the zones,
 * the bridges and two cell lookups, and the later checks compare these with the map's objects.
 * Mistakes are gathered in one list instead of stopping the run, so a single run can show many.
 * Text only formats what was gathered, and relies on that list being empty.
 */
#include "IslandZones.h"

#include "runtime/base/Text.h"

namespace {
// These types claim their cells for themselves in CheckPlaces, and working on them drives away
// clouds in CheckClouds. A new type added here takes part in both.
const std::set<std::string, std::less<>> solid = {"resource", "chest", "instant", "building", "obstacle"};

std::string Show(Vector2Int cell) { return "(" + std::to_string(cell.x) + ", " + std::to_string(cell.y) + ")"; }

// The upper edge is excluded: size 2 by 3 at (4, 5) gives x 4 to 5 and y 5 to 7. A size of zero or
// less gives no cells.
std::vector<Vector2Int> CellsWithin(Vector2Int lowest, Vector2Int size) {
    std::vector<Vector2Int> cells;
    for (int x = 0; x < size.x; ++x)
        for (int y = 0; y < size.y; ++y) cells.push_back(lowest + Vector2Int{x, y});
    return cells;
}
std::vector<Vector2Int> CellsOf(const TiledMap::Object& object) { return CellsWithin(object.cell, object.size); }

// An entry that is not a number becomes -1 instead of being dropped, so "3, x" gives 3 and -1. An
// empty property gives an empty list.
std::vector<int> Numbers(const TiledMap::Properties& properties, std::string_view name) {
    std::vector<int> numbers;
    if (const std::string list = PropertyOf(properties, name); !list.empty())
        for (const std::string& each : Split(list, ',')) numbers.push_back(int(ParseInt(Trim(each)).value_or(-1)));
    return numbers;
}

// Format lists and cells in a readable way: [1, 2] and {"x": 1, "y": 2}.
std::string Written(int number) { return std::to_string(number); }
std::string Written(Vector2Int cell) { return R"({"x": )" + std::to_string(cell.x) + R"(, "y": )" + std::to_string(cell.y) + "}"; }

// The overloads for single values must stay above this template: for a plain int, the call inside
// finds only functions declared before it.
template<class Value>
std::string Written(const std::vector<Value>& values) {
    std::string text;
    for (const Value& value : values) text += (text.empty() ? "" : ", ") + Written(value);
    return "[" + text + "]";
}

// Puts each record on a line of its own. Without records the result is still a valid, empty JSON
// list.
template<class Records, class Write>
std::string Lines(const Records& records, Write write) {
    std::string text;
    for (const auto& record : records) text += (text.empty() ? "\n    " : ",\n    ") + write(record);
    return "[" + text + "\n  ]";
}
}

// The order matters: bridges and adjacency look up zones, and the last two checks need the cells
// of all zones. The map is kept by reference and read again in Text, so it must outlive this
// object.
IslandZones::IslandZones(const TiledMap& map) : map(map) {
    for (const auto& [cell, tile] : map.GetLayer("buildable").tiles) walkable.insert(cell);
    ReadZones();
    ReadBridges();
    CheckAdjacency();
    CheckPlaces();
    CheckClouds();
}

// Tiles create the zones, and objects of type zone then add the anchor and the properties. An
// object whose number has no tiles is therefore a mistake, not a new zone.
void IslandZones::ReadZones() {
    for (const auto& [cell, tile] : map.GetLayer("zones").tiles) {
        const auto number = Numbers(tile->properties, "zone");
        if (number.empty()) {
            errors.push_back(map.File() + ": the tile \"" + tile->name + "\" on layer zones at " + Show(cell) +
                             " has no property \"zone\"");
            continue;
        }
        // Only the first number of the property counts. The zone comes into being with its first
        // cell, and the sorted map later writes the zones by rising number.
        zones[number[0]].cells.push_back(cell);
        zoneOf[cell] = number[0];
    }
    for (const auto& object : map.Objects()) {
        if (object.type != "zone") continue;
        const auto zone = zones.find(int(ParseInt(object.name).value_or(-1)));
        if (zone == zones.end()) Complain(object, "has no cells on layer zones");
        else if (zone->second.anchor) Complain(object, "has a second anchor");
        else {
            zone->second.anchor = object.cell;
            zone->second.adjacent = Numbers(object.properties, "adjacent");
            zone->second.liesUnderClouds = PropertyOf(object.properties, "clouds") == "true";
            if (!walkable.contains(object.cell)) Complain(object, "its anchor is not on a walkable cell");
        }
    }
    // Catches zones that have tiles but no matching object, which the loop over objects cannot
    // notice.
    for (const auto& [number, zone] : zones)
        if (!zone.anchor) errors.push_back(map.File() + ": zone " + std::to_string(number) + " has no anchor");
}

void IslandZones::ReadBridges() {
    const std::string prefix = "br_" + std::to_string(map.GetInt("mapId")) + "_";
    for (const auto& object : map.Objects()) {
        if (object.type != "bridge") continue;
        Bridge& bridge = bridges.emplace_back(object.name, Numbers(object.properties, "connects"), CellsOf(object));
        // On map 2, "br_2_7" opens zone 7, and 7 must also be among the zones that the bridge
        // connects. A wrong prefix or an unreadable number leaves this empty and is reported
        // below.
        const auto opened = object.name.starts_with(prefix) ? ParseInt(object.name.substr(prefix.size())) : std::nullopt;
        if (!opened || std::ranges::find(bridge.connects, int(*opened)) == bridge.connects.end())
            Complain(object, "must be called " + prefix + " and the number of the zone that it opens");
        for (const int zone : bridge.connects)
            if (!zones.contains(zone)) Complain(object, "connects the unknown zone " + std::to_string(zone));
        for (const Vector2Int cell : bridge.deck)
            if (zoneOf.contains(cell)) Complain(object, "covers " + Show(cell) + ", which already belongs to a zone");
        // Anchors are separate objects that carry the name of their bridge. Searching the whole
        // map for each bridge makes their order in the map irrelevant.
        for (const auto& anchor : map.Objects())
            if (anchor.type == "bridgeAnchor" && anchor.name == bridge.id) bridge.anchors.push_back(anchor.cell);
        if (bridge.anchors.empty()) Complain(object, "cannot be reached: it has no anchor");
    }
}

void IslandZones::CheckAdjacency() {
    for (const auto& [number, zone] : zones)
        for (const int other : zone.adjacent) {
            // Uses find because [] would add the unknown zone to the map being walked. An unknown
            // neighbour gets the same message as a one-sided one: if zone 3 lists 4, then 4 must
            // exist and list 3.
            const auto found = zones.find(other);
            if (found == zones.end() || std::ranges::find(found->second.adjacent, number) == found->second.adjacent.end())
                errors.push_back(map.File() + ": zone " + std::to_string(number) + " is adjacent to " + std::to_string(other) +
                                 ", but not the other way round");
        }
}

// Everything that characters use or walk to must lie in a zone, and objects must not overlap.
void IslandZones::CheckPlaces() {
    // Visited types need walkable cells inside a zone but may share them. The types in others are
    // skipped below; anchors of zones and decks of bridges have their own checks in ReadZones and
    // ReadBridges.
    static const std::set<std::string, std::less<>> visited = {"character", "questZone", "bridgeAnchor"};
    static const std::set<std::string, std::less<>> others = {"zone", "bridge", "prop"};

    for (const auto& [cell, tile] : map.GetLayer("buildable").tiles)
        if (!zoneOf.contains(cell)) errors.push_back(map.File() + ": cell " + Show(cell) + " is walkable, but not in a zone");

    std::unordered_map<Vector2Int, const TiledMap::Object*> taken;
    for (const auto& object : map.Objects()) {
        if (others.contains(object.type)) continue;
        if (!solid.contains(object.type) && !visited.contains(object.type)) {
            Complain(object, "has the unknown type \"" + object.type + "\"");
            continue;
        }
        for (const Vector2Int cell : CellsOf(object)) {
            if (!zoneOf.contains(cell)) Complain(object, "stands on " + Show(cell) + ", which is not in a zone");
            else if (!walkable.contains(cell)) Complain(object, "stands on " + Show(cell) + ", which is not walkable");
            if (!solid.contains(object.type)) continue;
            // emplace keeps the first object on a cell, so a third object there is also reported
            // against the first.
            const auto [other, isFree] = taken.emplace(cell, &object);
            if (!isFree) Complain(object, "stands on " + Show(cell) + " together with " + other->second->name);
        }
    }
}

// Simulates how the clouds disappear: first around repaired bridges, then around each visible object that is worked on.
void IslandZones::CheckClouds() {
    constexpr int clearedByBridge = 10, clearedByWork = 6;
    std::unordered_set<Vector2Int> clouds;
    for (const auto& [number, zone] : zones)
        if (zone.liesUnderClouds) clouds.insert(zone.cells.begin(), zone.cells.end());
    // The square leaves out its upper edge: range 6 around (10, 10) clears 4 to 15 on both axes.
    const auto clearAround = [&](Vector2Int cell, int range) {
        for (const Vector2Int cleared : CellsWithin(cell - Vector2Int{range, range}, {2 * range, 2 * range})) clouds.erase(cleared);
    };
    // Tests and works in one step, so an object cleared early in a pass can already uncover later
    // ones in the same pass. A 2 by 2 object at (5, 5) needs (4, 4) to (7, 7) free of clouds. The
    // clearing is centred on its lowest cell, not on its middle.
    const auto workIfSeen = [&](const TiledMap::Object* thing) {
        const auto cells = CellsWithin(thing->cell - Vector2Int{1, 1}, thing->size + Vector2Int{2, 2});  // clouds hide adjacent cells
        if (std::ranges::any_of(cells, [&](Vector2Int cell) { return clouds.contains(cell); })) return false;
        clearAround(thing->cell, clearedByWork);
        return true;
    };

    std::vector<const TiledMap::Object*> left;
    // All bridges count as repaired from the start, even those under clouds, and clear their
    // surroundings before any object is tested.
    for (const auto& object : map.Objects()) {
        if (object.type == "bridge") clearAround(object.cell, clearedByBridge);
        if (solid.contains(object.type)) left.push_back(&object);
    }
    // Repeats until a pass removes nothing. Clouds only ever shrink, so the order of the objects
    // cannot change the outcome, and the loop ends because each further pass needs a shorter list.
    while (std::erase_if(left, workIfSeen) > 0) {}
    // One error stands for all remaining clouds, and the cell it names is an arbitrary one of
    // them.
    if (!clouds.empty())
        errors.push_back(map.File() + ": the clouds over " + Show(*clouds.begin()) +
                         " can never be cleared: no object to harvest or build is visible next to them");
}

void IslandZones::Complain(const TiledMap::Object& object, std::string_view what) {
    errors.push_back(map.File() + ": object " + std::to_string(object.id) + ", " + object.type + " " + object.name + ": " +
                     std::string(what));
}

std::string IslandZones::Text() const {
    const std::string zoneLines = Lines(zones, [](const auto& each) {
        // The anchor is read without a test. ReadZones reports any zone that lacks one, which is
        // why this needs an error-free map.
        return R"({"zoneId": )" + Written(each.first) + R"(, "anchor": )" + Written(*each.second.anchor) + R"(, "positionsWithin": )" +
               Written(each.second.cells) + "}";
    });
    const std::string bridgeLines = Lines(bridges, [](const Bridge& each) {
        return R"({"id": ")" + each.id + R"(", "connectZones": )" + Written(each.connects) + R"(, "bridgePositions": )" +
               Written(each.deck) + R"(, "anchorPositions": )" + Written(each.anchors) + "}";
    });
    return "{\n  \"mapId\": " + Written(map.GetInt("mapId")) + ",\n  \"zones\": " + zoneLines + ",\n  \"bridges\": " + bridgeLines +
           "\n}\n";
}

#include "ContentCheck.h"

#include "AlbumChecks.h"
#include "ButtonCheck.h"
#include "CodeCheck.h"
#include "OfferChecks.h"
#include "TextKinds.h"
#include "game/core/Constants.h"
#include "runtime/base/Error.h"
#include "runtime/base/Text.h"
#include "runtime/tiles/TiledMap.h"
#include "tools/base/ContentFile.h"

#include <tinyxml2.h>

// Returns the path without its extension.
static std::string Stem(const std::string& path) { return path.substr(0, path.rfind('.')); }

std::vector<std::string> ContentCheck::Run() {
    Meanings::DefineBuiltIn(names);
    CheckTexts();
    CheckPackPrices();
    CheckRecipeLevels();
    CheckOrigins();
    CheckAlbumCopies();
    CheckStrings();
    CheckSprites();
    CheckIslands();
    CheckSounds();
    CheckTrees();
    CheckBundles();
    if (!code.empty()) CodeCheck(names).Run(code);
    CheckExamples();
    if (std::filesystem::exists(code / "minigames")) editions.Run(code);
    return names.Mistakes();
}

ContentCheck::Files ContentCheck::List(const std::string& folder, std::string_view ending) const {
    Files files;
    for (const auto& root : folders) {
        if (!std::filesystem::is_directory(root / folder)) continue;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder))
            if (entry.is_regular_file() && entry.path().string().ends_with(ending))
                files.emplace(std::filesystem::relative(entry.path(), root / folder).generic_string(), entry.path());
    }
    return files;
}

template<class Check> void ContentCheck::Read(const std::filesystem::path& file, Check check) {
    try {
        const std::string text = ReadText(file);
        check(Json::Parse(text), text);
    } catch (const JsonError& error) {
        names.Refuse({file, error.line}, error.what());
    }
}

template<class Use> void ContentCheck::ForEachRecord(std::string_view text, Use use) {
    for (const auto& [path, file] : List("texts", text))
        Read(file, [&](const Json& records, const std::string& written) {
            for (const Json& record : records.Items()) use(record, Place{file, Json::LineAt(written, record.offset)});
        });
}

void ContentCheck::CheckTexts() {
    for (const auto& [path, file] : List("texts", ".json")) {
        const auto kind = std::ranges::find_if(TextKind::All(), [name = Stem(path)](const TextKind& each) { return each.Fits(name); });
        if (kind == TextKind::All().end()) {
            names.Complain({file, 1}, "the game does not read a text of this name");
            continue;
        }
        names.DefineOnce("text", Stem(path), {file, 1});
        Read(file, [&](const Json& json, const std::string& text) {
            RecordCheck check(names, file, text);
            kind->check(check, names, json);
        });
    }
}

// The prices are in a text of their own.
void ContentCheck::CheckPackPrices() {
    const Files texts = List("texts", ".json");
    const auto packs = texts.find("iap_packs.json"), tiers = texts.find("iap_tiers.json");
    if (packs == texts.end() || tiers == texts.end()) return;
    std::map<std::string, double> prices;
    Read(tiers->second, [&](const Json& json, const std::string&) {
        for (const Json& tier : json.Items()) prices.emplace(tier["id"].AsText(), tier["price"].AsDouble());
    });
    Read(packs->second, [&](const Json& json, const std::string& text) {
        RecordCheck check(names, packs->second, text);
        CheckPackBundles(check, json, prices);
    });
}

// The game celebrates a level that unlocks a recipe, so some building must be able to make it by then.
void ContentCheck::CheckRecipeLevels() {
    std::map<std::string, std::int64_t> madeFrom;
    ForEachRecord("ConfigBuildings.json", [&](const Json& building, const Place&) {
        for (const Json& recipe : building["canCraft"].Items()) {
            const std::int64_t level = building["unlockLevel"].AsInt();
            std::int64_t& first = madeFrom.try_emplace(recipe.AsText(), level).first->second;
            first = std::min(first, level);
        }
    });
    for (const std::string_view recipes : {"ConfigTools.json", "ConfigBoosterTime.json"})
        ForEachRecord(recipes, [&](const Json& recipe, const Place& place) {
            if (const auto made = madeFrom.find(recipe["id"].AsText());
                made != madeFrom.end() && recipe["unlockLevel"].AsInt() < made->second)
                names.Complain(place, "no building can craft this before level " + std::to_string(made->second));
        });
}

// "createFrom" names the resources to which the game leads a player who looks for a thing. They must really give it.
void ContentCheck::CheckOrigins() {
    std::map<std::string, std::set<std::string>> givers;  // resources, by what they give or leave behind
    ForEachRecord("ConfigResources.json", [&](const Json& resource, const Place&) {
        const auto gives = [&](const Json& id) { givers[id.AsText()].insert(resource["id"].AsText()); };
        gives(resource["spawn"]);
        for (const Json& reward : resource["rewards"].Items()) gives(reward["id"]);
        for (const Json& drawn : resource["randomRewards"].Items())
            for (const Json& reward : drawn["array"].Items()) gives(reward["id"]);
    });
    for (const std::string_view things : {"ConfigMaterials.json", "ConfigSpecials.json", "ConfigResources.json"})
        ForEachRecord(things, [&](const Json& thing, const Place& place) {
            const std::set<std::string>& known = givers[thing["id"].AsText()];
            const Json::Array& origins = thing["createFrom"].Items();
            for (const Json& origin : origins)
                if (names.Has("resource", origin.AsText()) && !known.contains(origin.AsText()))
                    names.Complain(place, "\"createFrom\" lists " + origin.AsText() + ", which does not give this");
            if (origins.empty() && !known.empty())
                names.Complain(place, "\"createFrom\" should list what gives this, such as " + *known.begin());
        });
}

// During an album, a text in the folder "Card" replaces the one of the same name beside that folder. Only the
// order boards may differ in more than cards.
void ContentCheck::CheckAlbumCopies() {
    const Files texts = List("texts", ".json");
    for (const auto& [path, plain] : texts) {
        const std::size_t name = path.rfind('/') + 1;
        const auto album = texts.find(path.substr(0, name) + "Card/" + path.substr(name));
        if (album == texts.end() || path == "Config/ConfigOrderSources.json") continue;
        Read(plain, [&](const Json& of, const std::string&) {
            Read(album->second, [&](const Json& json, const std::string& text) {
                RecordCheck check(names, album->second, text);
                CheckAlbumCopy(check, json, of);
                if (text.find("\"card_pack_") == std::string::npos && text.find("\"Card_") == std::string::npos)
                    check.Complain(json, "this version for the card album contains no card");
            });
        });
    }
}

// Every language must have every key, once.
void ContentCheck::CheckStrings() {
    struct Said {
        Place place;
        std::filesystem::path topic;
    };
    std::map<std::filesystem::path, std::set<std::string>> keysOf;  // by the folder of a language
    std::map<std::string, Said> all;
    for (const auto& [path, file] : List("strings", ".json"))
        Read(file, [&](const Json& strings, const std::string& text) {
            for (const auto& [key, value] : strings.Members()) {
                const Place place{file, Json::LineAt(text, value.offset)};
                if (!keysOf[file.parent_path()].insert(key).second) names.Complain(place, "\"" + key + "\" is defined twice");
                all.emplace(key, Said{place, file.filename()});
            }
        });
    for (const auto& [key, said] : all) {
        names.Define("string", key, said.place);
        const std::string source = said.place.file + ":" + std::to_string(said.place.line);
        for (const auto& [language, keys] : keysOf)
            if (!keys.contains(key)) names.Complain({language / said.topic, 1}, "\"" + key + "\" of " + source + " is missing here");
    }
}

void ContentCheck::CheckSprites() {
    for (const auto& [path, file] : List("art", ".json"))
        Read(file, [&](const Json& sprites, const std::string& text) {
            for (const auto& [name, sprite] : sprites["sprites"].Members()) {
                const Place place{file, Json::LineAt(text, sprite.offset)};
                names.Define("sprite", name, place);
                if (path.starts_with("bundles/")) bundles.AddSprite(file.stem(), name, place);
            }
        });
    for (const auto& root : folders)
        if (const std::filesystem::path file = root / "settings.json"; std::filesystem::exists(file))
            Read(file, [&](const Json& settings, const std::string& text) {
                const Json& ofWindow = settings["icon"];
                names.Need({"sprite"}, ofWindow.AsText(), {file, Json::LineAt(text, ofWindow.offset)});
            });
}

void ContentCheck::CheckIslands() {
    static const std::map<std::string_view, std::string_view> kinds = {
        {"building", "building"}, {"obstacle", "building"}, {"resource", "resource"}, {"chest", "resource"},
        {"instant", "resource"},  {"bridge", "bridge"},     {"questZone", "quest"}};
    static const std::set<std::string_view> withOwnTemplate = {"building", "obstacle", "resource", "chest", "instant", "character"};
    static const std::set<std::string_view> hiddenLayers = {"zones", "buildable", "secondary"};
    for (const auto& [path, file] : List("islands", ".tmx")) {
        const TiledMap map(file);
        const auto show = [&](std::string_view kind, const std::string& name, int line) {
            names.Need({kind}, name, {file, line});
            bundles.AddMention("islands/" + path, name, {file, line});
        };
        if (path.starts_with("island_")) names.Need({"island"}, std::to_string(map.GetInt("mapId")), {file, 1});
        if (path.starts_with("island_") && map.GetInt("mapId") != Constants::HOME_ISLAND)  // icon of its tab in the storehouse
            names.Need({"sprite"}, "Icons/iv_" + std::to_string(map.GetInt("mapId")) + ".png", {file, 1});
        if (const auto music = map.GetProperties().find("music"); music != map.GetProperties().end())
            names.Need({"sound"}, music->second, {file, 1});
        for (const auto& object : map.Objects()) {
            if (const auto kind = kinds.find(object.type); kind != kinds.end())
                names.Need({kind->second}, object.name, {file, object.line});
            if (withOwnTemplate.contains(object.type)) show("template", "objects/" + object.name, object.line);
            if (object.type == "prop") show("sprite", "Scenery/" + object.name, object.line);
        }
        CheckHelpersHaveRoom(map, file);
        for (const auto& layer : map.Layers())
            for (const auto& [cell, tile] : layer.tiles)
                if (!hiddenLayers.contains(layer.name)) show("sprite", "Tiles/" + tile->name, 1);
    }
}

void ContentCheck::CheckHelpersHaveRoom(const TiledMap& map, const std::string& file) {
    std::map<std::pair<int, int>, std::string> resources;
    for (const auto& object : map.Objects())
        if (object.type == "resource") resources.emplace(std::pair(object.cell.x, object.cell.y), object.name);
    for (const auto& object : map.Objects())
        if (const auto taken = resources.find({object.cell.x, object.cell.y}); object.type == "character" && taken != resources.end())
            names.Complain({file, object.line}, object.name + " is placed inside " + taken->second);
}

void ContentCheck::CheckSounds() {
    for (const auto& [path, file] : List("sounds", ".json")) names.Define("sound", Stem(path), {file, 1});
}

// The game itself checks that components, fields and operations exist, when it loads them.
void ContentCheck::CheckTrees() {
    for (const auto& [path, file] : List("animations", ".json")) names.Define("motion", Stem(path), {file, 1});
    std::map<std::string, std::filesystem::path> templates;
    for (const auto& [path, file] : List("templates", ".xml")) {
        names.Define("template", Stem(path), {file, 1});
        templates.emplace(Stem(path), file);
    }
    ButtonCheck buttons(names, std::move(templates));
    for (const std::string folder : {"templates", "scenes"})
        for (const auto& [path, file] : List(folder, ".xml")) {
            tinyxml2::XMLDocument document;
            if (document.LoadFile(file.c_str()) != tinyxml2::XML_SUCCESS)
                names.Refuse({file, document.ErrorLineNum()}, document.ErrorStr());
            else {
                CheckElement(*document.RootElement(), file);
                buttons.Check(*document.RootElement(), file);
                editions.Read(folder + ("/" + path), *document.RootElement());
            }
        }
}

void ContentCheck::CheckElement(const tinyxml2::XMLElement& element, const std::string& file) {
    for (const auto* attribute = element.FirstAttribute(); attribute; attribute = attribute->Next()) {
        const Place place{file, attribute->GetLineNum()};
        if (const std::string_view kind = Meanings::Defines(element.Name(), attribute->Name()); !kind.empty())
            names.DefineOnce(kind, attribute->Value(), place);
        if (const Names::Kinds& kinds = Meanings::RefersTo(element.Name(), attribute->Name()); !kinds.empty() && *attribute->Value())
            names.Need(kinds, attribute->Value(), place);
    }
    if (const char* helper = element.Attribute("mainCharacter")) CheckMainCharacter(helper, {file, element.GetLineNum()});
    for (const auto* child = element.FirstChildElement(); child; child = child->NextSiblingElement()) CheckElement(*child, file);
}

void ContentCheck::CheckMainCharacter(std::string_view helper, const Place& place) {
    if (helper == "Zach" || helper == "Grayson") names.Complain(place, "mainCharacter cannot be " + std::string(helper));
    else if (helper != "Peter") names.DefineOnce(Meanings::example, Meanings::resourceOfAFriend, place);
}

// Any quoted text may be the name of a sprite, a template or an animation.
void ContentCheck::CheckBundles() {
    for (const auto& [folder, ending] :
         {std::pair{"scenes", ".xml"}, {"templates", ".xml"}, {"animations", ".json"}, {"texts", "DuplicateAssetKey.json"}})
        for (const auto& [path, file] : List(folder, ending)) {
            int number = 0;
            for (const std::string& line : Split(ReadText(file), '\n')) {
                const Place place{file, ++number};
                const std::vector<std::string> parts = Split(line, '"');
                for (std::size_t quoted = 1; quoted < parts.size(); quoted += 2)
                    for (const std::string& word : Split(parts[quoted], ','))
                        bundles.AddMention(folder + ("/" + path), std::string(Trim(word)), place);
            }
        }
    for (const auto& [path, file] : List("art/bundles", ".json")) names.Need({"entry in level_bundle_data for"}, Stem(path), {file, 1});
    bundles.Run();
}

// Some rules of the game only take effect if the content uses them. Checks that it does.
void ContentCheck::CheckExamples() {
    if (code.empty()) return;
    const Place place{code, 1};
    for (const std::string_view example : Meanings::examples) names.Need({Meanings::example}, example, place);
    names.Need({"quest"}, "qs_hoanthanhdao2", place);
}

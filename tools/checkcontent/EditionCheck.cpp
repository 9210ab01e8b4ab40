#include "EditionCheck.h"

#include "localservice/services/MinigameDays.h"

#include <tinyxml2.h>
#include <fstream>

using tinyxml2::XMLElement;

void EditionCheck::Read(const std::string& path, const XMLElement& root) { ReadElement(root, trees[path]); }

static std::string ValueOf(const XMLElement& element, const char* attribute) {
    const char* value = element.Attribute(attribute);
    return value ? value : "";
}

void EditionCheck::ReadElement(const XMLElement& element, Tree& tree) {
    const std::string_view kind = element.Name();
    const auto value = [&](const char* attribute) { return ValueOf(element, attribute); };
    if (const std::string part = value("part"); !part.empty()) (kind == "EditionPicture" ? tree.pictures : tree.texts).insert(part);
    else if (kind == "LessonController") tree.hasLessons = true;
    else if (kind == "OverlayScene") tree.isOverlayScene = true;
    else if (kind.ends_with("Icon") && element.Attribute("eventName"))
        icons.emplace(ValueOf(*element.Parent()->ToElement(), "name"), value("eventName"));
    else if (element.Attribute("eventName")) tree.board = value("eventName");
    if (element.Attribute("template")) tree.templates.insert(value("template"));
    tree.hasMusic |= element.Attribute("music") != nullptr;
    tree.targets.insert({value("target"), value("with")});
    for (const XMLElement* child = element.FirstChildElement(); child; child = child->NextSiblingElement()) ReadElement(*child, tree);
}

void EditionCheck::Tree::Add(const Tree& part) {
    pictures.insert(part.pictures.begin(), part.pictures.end());
    texts.insert(part.texts.begin(), part.texts.end());
    if (board.empty()) board = part.board;
    isOverlayScene |= part.isOverlayScene;
    hasLessons |= part.hasLessons;
    hasMusic |= part.hasMusic;
}

EditionCheck::Tree EditionCheck::Whole(const std::string& path) const {
    const auto found = trees.find(path);
    if (found == trees.end()) return {};
    Tree whole = found->second;
    for (const std::string& name : found->second.templates) whole.Add(Whole("templates/" + name + ".xml"));
    return whole;
}

// Returns the line of the event's row in `file`.
static Place PlaceOfRow(const std::filesystem::path& file, const std::string& eventName) {
    std::ifstream stream(file);
    int number = 1;
    for (std::string line; std::getline(stream, line); ++number)
        if (line.find(".eventName = \"" + eventName + '"') != std::string::npos) return {file, number};
    return {file, 1};
}

void EditionCheck::Run(const std::filesystem::path& code) {
    const std::string decorations = "texts/Config/ConfigDecorations.json";
    for (const SmashRow& row : smashRows) {
        place = PlaceOfRow(code / "minigames/smash/SmashRows.h", row.edition.eventName);
        Check(row.edition, row.rewards, row.theme.video);
        NeedText(row.layouts);
        for (int look = 1; look <= row.theme.pictureCount; ++look)
            for (const int state : {0, 1, 2})  // broken, whole, and the part below, which is only seen without a stone
                if (state < 2 || !row.theme.hasStone)
                    names.Need({"sprite"}, std::string(row.theme.picture) + std::to_string(look) + "_" + std::to_string(state) + "]", place,
                               "art/" + row.edition.look + ".json");
        names.Need({"decoration"}, row.finalDecoration, place, decorations);
    }
    for (const MinerRow& row : minerRows) {
        place = PlaceOfRow(code / "minigames/eggminer/MinerRows.h", row.edition.eventName);
        Check(row.edition, row.rewards, row.video);
        names.Need({"decoration"}, row.finalDecoration, place, decorations);
    }
    for (const BrickRow& row : brickRows) {
        place = PlaceOfRow(code / "minigames/brickbreak/BrickRows.h", row.edition.eventName);
        Check(row.edition, row.rewards, row.video);
    }
    for (const MergeRow& row : mergeRows) {
        place = PlaceOfRow(code / "minigames/merge/MergeRows.h", row.edition.eventName);
        Check(row.edition, row.rewards, "");
        NeedText(row.entities);
        NeedText(row.questRates);
    }
}

void EditionCheck::Check(const EditionRow& row, const CatalogueName& rewards, std::string_view video) {
    CheckLook(row, !video.empty());
    NeedText(rewards);
    NeedText({"Card/" + rewards.text});
    if (!video.empty()) names.Need({"placement"}, video, place, "texts/ad_reward_settings.json");
    names.Need({"pack whose name begins with"}, row.packPrefix, place, "texts/iap_packs.json");
    names.Need({"dialog"}, row.dialog, place, "texts/Dialogs/minigames.json");
    names.Need({"tutorial"}, row.islandTutorial, place, "templates/tutorials/Tutorials.xml");
    names.Need({"object with the template"}, "tutorials/" + row.islandTutorial, place, "templates/tutorials/Tutorials.xml");
    CheckTutorialTarget(row);
    if (!icons.contains({row.Title(), row.eventName}))
        names.Complain(place, "there is no icon \"" + row.Title() + "\", which belongs in templates/hud/UIPlay.xml");
    const std::string calendar = "localservice/services/MinigameDays.h";
    const auto days = std::ranges::find_if(minigameDays, [&](const MinigameDays& each) { return each.eventName == row.eventName; });
    if (days == std::end(minigameDays)) return names.Complain(place, "it has no days in the calendar, which belong in " + calendar);
    constexpr unsigned shortestMonth = 28;
    const unsigned last = days->to == MinigameDays::lastDay ? shortestMonth : days->to;
    if (days->from < 1 || days->from >= last || last > shortestMonth)
        names.Complain(place, "its days must exist in every month, see " + calendar);
    names.Need({"quest"}, days->unlockQuest, place);
}

// The tutorial on the island must point at the edition's icon.
void EditionCheck::CheckTutorialTarget(const EditionRow& row) {
    const std::string path = "templates/tutorials/" + row.islandTutorial + ".xml";
    const auto lesson = trees.find(path);
    if (lesson == trees.end()) return;
    const std::set<std::string>& targets = lesson->second.targets;
    if (!targets.contains("@LowerStrip/" + row.Title()) && (row.clickIconAction.empty() || !targets.contains(row.clickIconAction)))
        names.Complain(place, "its tutorial does not point to \"@LowerStrip/" + row.Title() + "\", see " + path);
}

void EditionCheck::CheckScene(const EditionRow& row, const Tree& scene) {
    const std::string path = "scenes/" + row.scene + ".xml";
    if (scene.board != row.eventName) names.Complain(place, "there is no board with its eventName, which belongs in " + path);
    if (scene.isOverlayScene != row.isBesideIsland)
        names.Complain(place, "\"isBesideIsland\" should be true only if there is an OverlayScene in " + path);
    if (!row.isBesideIsland && !scene.templates.contains("shell/Interface"))
        names.Complain(place, "there is no \"shell/Interface\" for its popups, which belongs in " + path);
    if (!scene.hasLessons) names.Complain(place, "there are no lessons, which belong in " + path);
    if (!scene.hasMusic) names.Complain(place, "there is no music, which belongs in " + path);
}

void EditionCheck::CheckLook(const EditionRow& row, bool hasTools) {
    Tree shown = Whole("scenes/" + row.scene + ".xml");
    CheckScene(row, shown);
    for (const auto& [path, tree] : trees) {
        if (!path.starts_with("templates/popups/minigames/") && path != "templates/minigames/Icon.xml") continue;
        if (path.ends_with("/OutOfHammerUI.xml") && !hasTools) continue;
        shown.Add(tree);
    }
    if (hasTools) shown.texts.insert({"no_tool", "more_tools"});  // the titles of OutOfHammerUI
    for (const std::string& part : shown.pictures)
        names.Need({"sprite"}, "Minigames/" + row.look + "_" + part, place, "art/" + row.look + ".json");
    for (const std::string& part : shown.texts) names.Need({"string"}, row.look + "_" + part, place, "strings/*/minigames.json");
}

#include "EditionCheck.h"

#include "localservice/services/MinigameDays.h"

#include <tinyxml2.h>
#include <fstream>

using tinyxml2::XMLElement;

void EditionCheck::Read(const std::string& path, const XMLElement& root) { ReadElement(root, trees[path]); }

void EditionCheck::ReadElement(const XMLElement& element, Tree& tree) {
    const std::string_view kind = element.Name();
    const auto value = [&](const char* attribute) { return std::string(element.Attribute(attribute) ? element.Attribute(attribute) : ""); };
    if (const std::string part = value("part"); !part.empty()) (kind == "EditionPicture" ? tree.pictures : tree.texts).insert(part);
    else if (kind == "LessonController") tree.hasLessons = true;
    else if (kind == "SideStage") tree.isSideStage = true;
    else if (kind.ends_with("Icon") && element.Attribute("eventName"))
        icons.emplace(element.Parent()->ToElement()->Attribute("name"), value("eventName"));
    else if (element.Attribute("eventName")) tree.board = value("eventName");
    if (element.Attribute("template")) tree.templates.insert(value("template"));
    for (const XMLElement* child = element.FirstChildElement(); child; child = child->NextSiblingElement()) ReadElement(*child, tree);
}

void EditionCheck::Tree::Add(const Tree& part) {
    pictures.insert(part.pictures.begin(), part.pictures.end());
    texts.insert(part.texts.begin(), part.texts.end());
    if (board.empty()) board = part.board;
    isSideStage |= part.isSideStage;
    hasLessons |= part.hasLessons;
}

EditionCheck::Tree EditionCheck::Whole(const std::string& path) const {
    const auto found = trees.find(path);
    if (found == trees.end()) return {};
    Tree whole = found->second;
    for (const std::string& name : found->second.templates) whole.Add(Whole("templates/" + name + ".xml"));
    return whole;
}

// Where the rows of `file` name the event.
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
        Check(row.edition, row.rewards, row.subject.video);
        NeedText(row.layouts);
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
    names.Need({"pack that begins with"}, row.packPrefix, place, "texts/iap_packs.json");
    names.Need({"dialog"}, row.dialog, place, "texts/Dialogs/minigames.json");
    names.Need({"tutorial"}, row.islandTutorial, place, "templates/tutorials/Tutorials.xml");
    names.Need({"object made of"}, "tutorials/" + row.islandTutorial, place, "templates/tutorials/Tutorials.xml");
    if (!icons.contains({row.Title(), row.eventName}))
        names.Complain(place, "there is no icon \"" + row.Title() + "\", which belongs in templates/hud/UIPlay.xml");
    if (std::ranges::none_of(minigameDays, [&](const MinigameDays& days) { return days.eventName == row.eventName; }))
        names.Complain(place, "it comes on no day, which belongs in localservice/services/MinigameDays.h");
}

void EditionCheck::CheckLook(const EditionRow& row, bool hasTools) {
    const std::string scene = "scenes/" + row.scene + ".xml";
    Tree shown = Whole(scene);
    if (shown.board != row.eventName) names.Complain(place, "there is no board of it, which belongs in " + scene);
    if (shown.isSideStage != row.isBesideIsland) names.Complain(place, "\"isBesideIsland\" and a SideStage in " + scene + " go together");
    if (!shown.hasLessons) names.Complain(place, "there are no lessons, which belong in " + scene);
    for (const auto& [path, tree] : trees) {
        if (!path.starts_with("templates/popups/minigames/") && path != "templates/minigames/Icon.xml") continue;
        if (path.ends_with("/OutOfHammerUI.xml") && !hasTools) continue;
        shown.Add(tree);
    }
    if (hasTools) shown.texts.insert({"no_tool", "more_tools"});  // the titles of that popup
    for (const std::string& part : shown.pictures)
        names.Need({"sprite"}, "Minigames/" + row.look + "_" + part, place, "art/" + row.look + ".json");
    for (const std::string& part : shown.texts) names.Need({"string"}, row.look + "_" + part, place, "strings/*/minigames.json");
}

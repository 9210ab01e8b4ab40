#include "EditionCheck.h"

#include "localservice/services/MinigameDays.h"

#include <tinyxml2.h>

using tinyxml2::XMLElement;

void EditionCheck::Read(const std::string& path, const XMLElement& root) { ReadElement(root, trees[path]); }

void EditionCheck::ReadElement(const XMLElement& element, Tree& tree) {
    const std::string_view kind = element.Name();
    const auto value = [&](const char* attribute) { return std::string(element.Attribute(attribute) ? element.Attribute(attribute) : ""); };
    if (const std::string part = value("part"); !part.empty()) (kind == "EditionPicture" ? tree.pictures : tree.texts).insert(part);
    else if (kind == "LessonController") tree.hasLessons = true;
    else if (kind == "SideStage") tree.isSideStage = true;
    else if (kind == "tutorials") names.Define("tutorial", value("id"), {});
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

void EditionCheck::Run() {
    for (const SmashRow& row : smashRows) {
        Check(row.edition, row.rewards, row.subject.video);
        names.Need({"text"}, row.layouts.text, {"content/texts/" + row.layouts.text + ".json", 1});
        names.Need({"decoration"}, row.finalDecoration, {"content/texts/Config/ConfigDecorations.json", 1});
    }
    for (const MinerRow& row : minerRows) {
        Check(row.edition, row.rewards, row.video);
        names.Need({"decoration"}, row.finalDecoration, {"content/texts/Config/ConfigDecorations.json", 1});
    }
    for (const BrickRow& row : brickRows) Check(row.edition, row.rewards, row.video);
    for (const MergeRow& row : mergeRows) {
        Check(row.edition, row.rewards, "");
        for (const CatalogueName& name : {row.entities, row.questRates})
            names.Need({"text"}, name.text, {"content/texts/" + name.text + ".json", 1});
    }
}

void EditionCheck::Check(const EditionRow& row, const CatalogueName& rewards, std::string_view video) {
    CheckLook(row, !video.empty());
    for (const std::string& text : {rewards.text, "Card/" + rewards.text})
        names.Need({"text"}, text, {"content/texts/" + text + ".json", 1});
    if (!video.empty()) names.Need({"placement"}, video, {"content/texts/ad_reward_settings.json", 1});
    names.Need({"pack that begins with"}, row.packPrefix, {"content/texts/iap_packs.json", 1});
    names.Need({"dialog"}, row.dialog, {"content/texts/Dialogs/minigames.json", 1});
    names.Need({"tutorial"}, row.islandTutorial, {"content/templates/tutorials/Tutorials.xml", 1});
    if (!icons.contains({row.Title(), row.eventName}))
        names.Complain({"content/templates/hud/UIPlay.xml", 1}, "there is no icon \"" + row.Title() + "\" of " + row.eventName);
    if (std::ranges::none_of(minigameDays, [&](const MinigameDays& days) { return days.eventName == row.eventName; }))
        names.Complain({"localservice/services/MinigameDays.h", 1}, row.eventName + " comes on no day");
}

void EditionCheck::CheckLook(const EditionRow& row, bool hasTools) {
    const std::string path = "scenes/" + row.scene + ".xml";
    const Place scene{"content/" + path, 1};
    Tree shown = Whole(path);
    if (shown.board != row.eventName) names.Complain(scene, "there is no board of " + row.eventName);
    if (shown.isSideStage != row.isBesideIsland) names.Complain(scene, "a SideStage and \"isBesideIsland\" of the row go together");
    if (!shown.hasLessons) names.Complain(scene, "there are no lessons");
    for (const auto& [path, tree] : trees) {
        if (!path.starts_with("templates/popups/minigames/") && path != "templates/minigames/Icon.xml") continue;
        if (path.ends_with("/OutOfHammerUI.xml") && !hasTools) continue;
        shown.Add(tree);
    }
    if (hasTools) shown.texts.insert({"no_tool", "more_tools"});  // the titles of that popup
    const auto placeOf = [&](std::string_view kind, const std::string& known, const std::string& folder) {
        const Place* place = names.PlaceOf(kind, known);
        return place ? *place : Place{folder + row.look + ".json", 1};
    };
    const Place pictures = placeOf("sprite", "Minigames/" + row.look + "_icon", "content/art/");
    const Place texts = placeOf("string", row.look + "_name", "content/strings/en/");
    for (const std::string& part : shown.pictures) names.Need({"sprite"}, "Minigames/" + row.look + "_" + part, pictures);
    for (const std::string& part : shown.texts) names.Need({"string"}, row.look + "_" + part, texts);
}

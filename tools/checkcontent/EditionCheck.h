// Checks that the content has everything that an edition of a minigame needs. Names the file in which a missing thing belongs.
#pragma once

#include "Names.h"
#include "minigames/EditionRows.h"

namespace tinyxml2 {
class XMLElement;
}

class EditionCheck {
public:
    explicit EditionCheck(Names& names) : names(names) {}

    // Reads a scene or a template. `path` is its content path, such as "templates/minigames/Icon.xml".
    void Read(const std::string& path, const tinyxml2::XMLElement& root);
    // Called after all files have been read. `code` is the source folder with the editions' rows.
    void Run(const std::filesystem::path& code);

private:
    // What a file uses of the current edition.
    struct Tree {
        std::set<std::string> pictures, texts, templates;
        std::set<std::string> targets;  // targets and arguments of its events
        std::string board;              // name of the event whose board the file contains
        bool isOverlayScene = false, hasLessons = false, hasMusic = false;
        void Add(const Tree& part);
    };
    void ReadElement(const tinyxml2::XMLElement& element, Tree& tree);
    // Returns the tree of a file, including its templates.
    Tree Whole(const std::string& path) const;
    void Check(const EditionRow& row, const CatalogueName& rewards, std::string_view video);
    void NeedText(const CatalogueName& name) { names.Need({"text"}, name.text, place, "texts/" + name.text + ".json"); }
    void CheckScene(const EditionRow& row, const Tree& scene);
    void CheckTutorialTarget(const EditionRow& row);
    // Checks the pictures and texts that are used in the edition's scene, and in the popups that all minigames share.
    void CheckLook(const EditionRow& row, bool hasTools);

    Names& names;
    Place place;  // of the row that is being checked
    std::map<std::string, Tree> trees;
    std::set<std::pair<std::string, std::string>> icons;  // in the HUD, as name and event
};

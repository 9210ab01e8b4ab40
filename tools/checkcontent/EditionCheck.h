// What an edition of a minigame needs beside its row: each missing thing is told with the file where it belongs.
#pragma once

#include "Names.h"
#include "minigames/EditionRows.h"

namespace tinyxml2 {
class XMLElement;
}

class EditionCheck {
public:
    explicit EditionCheck(Names& names) : names(names) {}

    // A scene or a template by its content path, such as "templates/minigames/Icon.xml".
    void Read(const std::string& path, const tinyxml2::XMLElement& root);
    // When all files are read. `code` is the folder with the rows.
    void Run(const std::filesystem::path& code);

private:
    // What a file shows of the edition that is open.
    struct Tree {
        std::set<std::string> pictures, texts, templates;
        std::string board;  // the event whose board it is
        bool isSideStage = false, hasLessons = false;
        void Add(const Tree& part);
    };
    void ReadElement(const tinyxml2::XMLElement& element, Tree& tree);
    // With all that its templates bring.
    Tree Whole(const std::string& path) const;
    void Check(const EditionRow& row, const CatalogueName& rewards, std::string_view video);
    void NeedText(const CatalogueName& name) { names.Need({"text"}, name.text, place, "texts/" + name.text + ".json"); }
    // Its pictures and texts are what its scene shows, and the popups that all minigames share.
    void CheckLook(const EditionRow& row, bool hasTools);

    Names& names;
    Place place;  // of the row that is looked at
    std::map<std::string, Tree> trees;
    std::set<std::pair<std::string, std::string>> icons;  // in the HUD, by name and event
};

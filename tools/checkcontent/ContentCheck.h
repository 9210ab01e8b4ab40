// Reads every file that a designer writes and tells what does not fit together. A new kind of file gets an operation
// of its own here, which tells `Names` what the file defines and what it asks for.
#pragma once

#include "BundleCheck.h"
#include "EditionCheck.h"
#include "Names.h"

class TiledMap;

namespace tinyxml2 {
class XMLElement;
}

class ContentCheck {
public:
    // The folders as the game looks things up: what is in an earlier one hides what is in a later one. What the code
    // names must exist, too.
    ContentCheck(std::vector<std::filesystem::path> folders, std::filesystem::path code)
        : folders(std::move(folders)), code(std::move(code)) {}

    // One line for each mistake: "file:line: what".
    std::vector<std::string> Run();

private:
    void CheckTexts();
    void CheckPackPrices();
    void CheckRecipeLevels();
    void CheckOrigins();
    void CheckAlbumCopies();
    void CheckStrings();
    void CheckSprites();
    void CheckIslands();
    void CheckHelpersHaveRoom(const TiledMap& map, const std::string& file);
    void CheckSounds();
    void CheckTrees();  // scenes and templates
    void CheckElement(const tinyxml2::XMLElement& element, const std::string& file);
    void CheckMainCharacter(std::string_view helper, const Place& place);
    void CheckBundles();
    void CheckExamples();

    using Files = std::map<std::string, std::filesystem::path>;  // by path below the content folder
    Files List(const std::string& folder, std::string_view ending) const;
    // Checks what a JSON file holds; a broken one is a mistake, too.
    template<class Check> void Read(const std::filesystem::path& file, Check check);
    // Of all islands' texts of that name: `use(record, place)`.
    template<class Use> void ForEachRecord(std::string_view text, Use use);

    std::vector<std::filesystem::path> folders;
    std::filesystem::path code;
    Names names;
    BundleCheck bundles{names};
    EditionCheck editions{names};
};

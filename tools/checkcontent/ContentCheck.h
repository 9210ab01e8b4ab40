// Reads all content files and reports what does not fit together. For a new kind of file, add a function here
// that passes on to `Names` what the file defines and what it refers to.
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
    // `folders` are in search order: a file hides those of the same name in later folders. `code` is the source
    // folder, or empty; the names in it are checked, too.
    ContentCheck(std::vector<std::filesystem::path> folders, std::filesystem::path code)
        : folders(std::move(folders)), code(std::move(code)) {}

    // Returns one line for each mistake: "file:line: what".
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
    // Parses a JSON file and passes it to `check`. Reports a file that is not valid JSON.
    template<class Check> void Read(const std::filesystem::path& file, Check check);
    // Calls `use(record, place)` for each record in all texts whose path ends with `text`.
    template<class Use> void ForEachRecord(std::string_view text, Use use);

    std::vector<std::filesystem::path> folders;
    std::filesystem::path code;
    Names names;
    BundleCheck bundles{names};
    EditionCheck editions{names};
};

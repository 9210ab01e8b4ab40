// Atomic writes of save files that belong together, such as the player's record and the islands: all of them are replaced or none, even if
// the process is killed. New files are written next to the old ones and flushed, then a list of them is written, and then they are renamed.
// The next start finishes the renames of a list that it finds.
//
// The previous version of each file is kept. If a file of the last write is missing, or is unreadable and set aside, that whole write is
// rolled back, so that the files still belong together. Any other damaged file is replaced by its own previous version.
#pragma once

#include "game/save/files/JsonTypeCheck.h"
#include "game/save/files/SaveCodec.h"
#include "runtime/base/Json.h"

class SaveStore {
public:
    // `name` is the name of the list files; it must be unique in the folder.
    explicit SaveStore(std::string name) : name(std::move(name)) {}

    struct Change {
        std::string file;
        std::optional<std::string> json;  // empty: the file is removed, but kept as its own previous version
        SaveForm form = SaveForm::Object;
    };
    // Writes on the worker thread. `then` is called on a later frame and receives whether all files are on disk.
    void Write(std::vector<Change> changes, std::function<void(bool ok)> then = {});

    // Returns the file's record, or null if there is no readable version of it. `onDamaged` is called for each damaged file and receives
    // whether its previous version is used instead. A missing file counts as damaged if it is expected or was part of the last write; so
    // does a file whose record `belongsHere` rejects.
    using OnDamaged = std::function<void(const std::string& file, bool isReplaced)>;
    template<class T> std::shared_ptr<T> Read(std::string_view file, const OnDamaged& onDamaged,
                                              const std::function<bool(const T&)>& belongsHere = {}, bool isExpected = false) {
        std::shared_ptr<T> record;
        ReadWith(file, SaveForm::Object, isExpected, onDamaged, [&](const std::string&, const Json& parsed) {
            RequireType<T>(parsed, file);
            auto read = std::make_shared<T>();
            ReadJson(parsed, *read);
            if (belongsHere && !belongsHere(*read)) throw WrongValueError("it holds another record");
            record = std::move(read);
        });
        return record;
    }
    // Like Read, but returns the text, which is a JSON object.
    std::optional<std::string> ReadText(std::string_view file, SaveForm form, const OnDamaged& onDamaged);
    // Returns the file's text, or nothing if there is no file or it cannot be read. Never rolls back.
    std::optional<std::string> ReadText(std::string_view file);
    // Call this once the game uses the records that were read. From then on, a damaged file is replaced by its own previous version only: a
    // rollback would replace files whose records are in memory.
    void StopRollingBack() { rollsBack = false; }
    // Returns the name of the ".dat" file with this prefix, also if it was part of the last write and is missing now; otherwise empty.
    std::string FindBeginningWith(std::string_view prefix);

private:
    using Take = std::function<void(const std::string& text, const Json& parsed)>;
    void ReadWith(std::string_view file, SaveForm form, bool isExpected, const OnDamaged& onDamaged, const Take& take);

    std::string name;
    bool rollsBack = true;
};

// Save files that belong together, such as the player's record and the islands. One write replaces all of them or
// none, whenever the process may die: new files are written beside the old ones and flushed, then a small list says
// that they count, and only then do they take their places. A start finishes what a list announces.
//
// The generation before the last write stays. When a file is missing, or cannot be read and is set aside, the whole last write is
// taken back, so that the files go on belonging together.
#pragma once

#include "game/save/files/SaveCodec.h"
#include "game/save/files/SavedKinds.h"
#include "runtime/base/Json.h"

class SaveStore {
public:
    // The name of the list; each store in a folder has its own.
    explicit SaveStore(std::string name) : name(std::move(name)) {}

    struct Change {
        std::string file;
        std::optional<std::string> json;  // nothing: the file leaves, but stays on the disk as its own old generation
        SaveForm form = SaveForm::Object;
    };
    // The texts are finished; the rest is the worker's. `then` hears on a later frame whether all is on the disk.
    void Write(std::vector<Change> changes, std::function<void(bool ok)> then = {});

    // What the file holds; null when there is no such file. `onDamaged` hears of each file that was set aside, and
    // whether an earlier one serves instead. Null, too, when none does. An expected file that is missing counts as damaged, as
    // does one of the last write.
    using OnDamaged = std::function<void(const std::string& file, bool isReplaced)>;
    template<class T> std::shared_ptr<T> Read(std::string_view file, const OnDamaged& onDamaged,
                                              const std::function<bool(const T&)>& belongsHere = {}, bool isExpected = false) {
        std::shared_ptr<T> record;
        ReadWith(file, SaveForm::Object, isExpected, onDamaged, [&](const std::string&, const Json& parsed) {
            RequireKind<T>(parsed, file);
            auto read = std::make_shared<T>();
            ReadJson(parsed, *read);
            if (belongsHere && !belongsHere(*read)) throw WrongValueError("it holds another record");
            record = std::move(read);
        });
        return record;
    }
    // The same for its text, which is a JSON object.
    std::optional<std::string> ReadText(std::string_view file, SaveForm form, const OnDamaged& onDamaged);
    // Its text, as it stands on the disk now; nothing when there is none or it cannot be read.
    std::optional<std::string> ReadText(std::string_view file);
    // The ".dat" file whose name begins so, also when it was in the last write and is gone; else nothing.
    std::string FindBeginningWith(std::string_view prefix);

private:
    using Take = std::function<void(const std::string& text, const Json& parsed)>;
    void ReadWith(std::string_view file, SaveForm form, bool isExpected, const OnDamaged& onDamaged, const Take& take);

    std::string name;
};

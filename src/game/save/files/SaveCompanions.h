// All that have joined the player's save, and what of them lies on the disk. DataController's own.
#pragma once

#include "game/save/SaveCompanion.h"
#include "game/save/files/SaveStore.h"

class SaveCompanions {
public:
    void Add(Handle<SaveCompanion> companion) { members.push_back({companion, {}, {}}); }

    // --- Reading ---
    // What their files hold. They are given it once all files are known to belong together.
    struct Found {
        Handle<SaveCompanion> companion;
        std::string file, text;
    };
    std::vector<Found> Read(SaveStore& files, const SaveStore::OnDamaged& onDamaged) const;
    void HandOut(const std::vector<Found>& found);
    void DropAll();

    // --- Writing ---
    // Whether a file lies there whose record has gone or is called something else by now.
    bool HaveForeignFile() const;
    bool IsForeignFile(const std::string& file) const;
    void AddTo(std::vector<SaveStore::Change>& changes, bool isWholeSet);
    void MarkAgain();  // the last write has failed

    // --- Copies ---
    // All there is to keep, as it is now.
    struct Copy {
        Handle<SaveCompanion> companion;
        std::string file, text, collection;
    };
    std::vector<Copy> Capture() const;

private:
    struct Member {
        Handle<SaveCompanion> companion;
        std::string file, text;  // as last read or written
    };
    std::vector<Member> members;
};

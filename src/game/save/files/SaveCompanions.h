// All registered save companions, each with its file as last read or written. Internal to DataController.
#pragma once

#include "game/save/SaveCompanion.h"
#include "game/save/files/SaveStore.h"

class SaveCompanions {
public:
    void Add(Handle<SaveCompanion> companion) { members.push_back({companion, {}, {}}); }

    // --- Reading ---
    // Read returns the content of the companions' files. DeliverRecords passes it to them once all save files are known to belong together.
    struct Found {
        Handle<SaveCompanion> companion;
        std::string file, text;
    };
    std::vector<Found> Read(SaveStore& files, const SaveStore::OnDamaged& onDamaged) const;
    void DeliverRecords(const std::vector<Found>& found);
    void DropAll();

    // --- Writing ---
    // Returns whether a companion's file is on disk although its record is gone or has another file name now.
    bool HaveForeignFile() const;
    bool IsForeignFile(const std::string& file) const;
    void AddTo(std::vector<SaveStore::Change>& changes, bool isWholeSet);
    void MarkAllChanged();  // called when a write failed, so that the next one contains all records

    // --- Copies ---
    // Copies of all current records.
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

// A record with a file of its own that is part of the player's save, as a minigame's is. It is written and read together
// with the player's record, so that what one call changes on both sides is on the disk together or not at all:
//
//     record->point += hammers;
//     DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
//     DataController::SaveData(false);
//
// `SaveData` is all that a change needs: every write asks for the text anew. A tutorial's snapshot holds the companions, too,
// and a post to the cloud carries them along.
#pragma once

#include "runtime/base/Handle.h"

class SaveCompanion {
public:
    virtual ~SaveCompanion() = default;

    // For the rest of the run, or of the companion's life. Before the player's data is loaded: in the `Initialize` of a manager that
    // stands in an earlier group than DataController. Whoever joins derives from Referable, as managers do.
    static void Join(Handle<SaveCompanion> companion);

    // --- Its file ---
    // "SmashSaveData_": every file of the data folder that begins so and ends in ".dat" is this companion's.
    virtual std::string FilePrefix() const = 0;
    // "SmashSaveData_T4_2026.dat", or nothing while there is no record to keep. A file of another name leaves with the next write.
    virtual std::string FileName() const = 0;
    virtual std::string Text() const = 0;  // the record as a JSON object
    // A running record is in every write, changed or not; any other only when its text has changed.
    virtual bool IsRunning() const = 0;

    // --- Its record comes and goes ---
    // At the start, once, if there is a file: `text` is a JSON object for sure, but may hold anything. The player's record is
    // read by then, the rest of the game not; it is from `DataController::OnDataLoaded` on. A companion that cannot use the text and wants
    // to leave the file alone goes on telling this name and this text, and does not run.
    virtual void Take(const std::string& file, const std::string& text) = 0;
    // The player has begun a new game, or taken another one: there is no record any more. Also called when there was none.
    virtual void Drop() = 0;

    // --- Its copy in the cloud ---
    // "Minigame_Smash_T4_2026": the collection that holds it, or nothing while it must not be posted.
    virtual std::string CloudCollection() const = 0;
};

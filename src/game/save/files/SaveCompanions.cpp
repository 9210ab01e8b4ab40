/*
 * Moves the companions' records between their files and the companions. Read only collects the
 * texts, so nothing reaches a companion until DeliverRecords is called with them. Each member also
 * notes the file name and text last read or queued for writing, and AddTo and the checks for
 * foreign files compare the companions' current state with these notes.
 */
#include "game/save/files/SaveCompanions.h"

#include "runtime/base/Log.h"

std::vector<SaveCompanions::Found> SaveCompanions::Read(SaveStore& files, const SaveStore::OnDamaged& onDamaged) const {
    std::vector<Found> found;
    for (const Member& member : members) {
        if (!member.companion) continue;
        const std::string file = files.FindBeginningWith(member.companion->FilePrefix());
        if (file.empty()) continue;
        // Without a readable version, the companion is left out of the result, so DeliverRecords
        // neither loads it nor notes a file for it.
        if (auto text = files.ReadText(file, SaveForm::Text, onDamaged)) found.push_back({member.companion, file, *std::move(text)});
    }
    return found;
}

void SaveCompanions::DeliverRecords(const std::vector<Found>& found) {
    for (const auto& [companion, file, text] : found) {
        // The search result is used unchecked, so the list must come from Read of this same
        // object.
        const auto member = std::ranges::find(members, companion, &Member::companion);
        member->file = file;
        member->text = text;
        TryOrLog(file, [&] { companion->Load(file, text); });
    }
}

void SaveCompanions::DropAll() {
    for (const Member& member : members)
        if (member.companion) member.companion->Drop();
}

bool SaveCompanions::HaveForeignFile() const {
    return std::ranges::any_of(members, [](const Member& member) {
        // An empty current name also counts as different, which covers a record that is gone while
        // its file remains.
        return member.companion && !member.file.empty() && member.companion->FileName() != member.file;
    });
}

bool SaveCompanions::IsForeignFile(const std::string& file) const {
    return file.ends_with(".dat") && std::ranges::any_of(members, [&](const Member& member) {
               return member.companion && file.starts_with(member.companion->FilePrefix()) && member.companion->FileName() != file;
           });
}

void SaveCompanions::AddTo(std::vector<SaveStore::Change>& changes, bool isWholeSet) {
    for (Member& member : members) {
        if (!member.companion) continue;
        const std::string file = member.companion->FileName();
        const std::string text = file.empty() ? "" : member.companion->Text();
        const bool isNew = file != member.file || text != member.text;
        // A running companion is written even if unchanged. A new file name alone is enough too:
        // going from "a_1.dat" to "a_2.dat" queues the second, but does not remove the first.
        if (!file.empty() && (isNew || isWholeSet || member.companion->IsRunning())) changes.push_back({file, text, SaveForm::Text});
        // Noted before the write has happened, hence MarkAllChanged after a failure: it clears the
        // text, so that any non-empty record differs again.
        member.file = file;
        member.text = text;
    }
}

void SaveCompanions::MarkAllChanged() {
    for (Member& member : members) member.text.clear();
}

std::vector<SaveCompanions::Copy> SaveCompanions::Capture() const {
    // Asks the companions for their present text instead of using the noted one, so changes not
    // yet saved are included.
    std::vector<Copy> copies;
    for (const Member& member : members) {
        if (!member.companion) continue;
        if (const std::string file = member.companion->FileName(); !file.empty())
            copies.push_back({member.companion, file, member.companion->Text(), member.companion->CloudCollection()});
    }
    return copies;
}

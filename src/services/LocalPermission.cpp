/*
 * Answers permission questions from a JSON file. The file is read afresh on each call and nothing
 * is cached, so a change made from outside takes effect at the next question.
 */
#include "services/LocalPermission.h"

#include "runtime/base/Files.h"
#include "runtime/base/Json.h"

namespace {
struct PermissionFile {
    int sdkLevel = Permission::minimumSdkLevel;
    std::string answer = "undecided";
    FIELDS(PermissionFile, sdkLevel, answer)

    // A damaged file counts as undecided, so notifications are not allowed.
    static PermissionFile At(const std::filesystem::path& file) {
        try {
            return FromJson<PermissionFile>(Files::Read(file).value_or("{}"));
        } catch (const std::exception&) {
            return {};
        }
    }
};
}

int LocalPermission::SdkLevel() const { return PermissionFile::At(file).sdkLevel; }

bool LocalPermission::IsGranted() const {
    const PermissionFile kept = PermissionFile::At(file);
    // Below the minimum level, the answer does not matter. Without a file, the level equals the
    // minimum and the answer is "undecided", so the result is false.
    return kept.sdkLevel < minimumSdkLevel || kept.answer == "granted";
}

void LocalPermission::Request(const Dialog& dialog) {
    dialog([file = file](bool allows) {
        // Reading again just before writing preserves the stored `sdkLevel`, and changes only the
        // answer.
        PermissionFile kept = PermissionFile::At(file);
        kept.answer = allows ? "granted" : "denied";
        Files::Write(file, ToJson(kept));
    });
}

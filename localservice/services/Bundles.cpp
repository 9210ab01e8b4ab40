#include <algorithm>

#include "localservice/services/Services.h"
#include "runtime/base/Digest.h"
#include "runtime/base/Files.h"

// Answers "/Map_3?version=<its SHA-256>". The build creates the files from content/art/bundles.
// Bundles are sent while other requests are answered, so this must not use the store.
static Reply BundleFile(RecordStore&, const Request& request) {
    const std::string& tag = request.rest;
    if (!std::ranges::all_of(tag, [](unsigned char letter) { return std::isalnum(letter) || letter == '_'; }))
        return Reply::Error(404, "No such bundle");
    const std::filesystem::path folder = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "bundles" / tag;
    auto page = Files::Read(folder / "art" / (tag + ".page"));
    if (!page || Sha256Hex(*page) != request.Query("version")) return Reply::Error(404, "No such version");
    return {200, std::move(*page), "application/octet-stream"};
}

void AddBundles(Routes& routes) { routes.Get("/", BundleFile); }

#include <algorithm>
#include <fstream>

#include "localservice/Secrets.h"
#include "localservice/services/Services.h"

// "/Map_3?version=<its SHA-256>". The files are made by the build, from content/art/bundles.
static Reply BundleFile(const Request& request) {
    const std::string& tag = request.rest;
    if (!std::ranges::all_of(tag, [](unsigned char letter) { return std::isalnum(letter) || letter == '_'; }))
        return Reply::Error(404, "No such bundle");
    const std::filesystem::path folder = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "bundles" / tag;
    std::ifstream file(folder / "art" / (tag + ".page"), std::ios::binary | std::ios::ate);
    if (!file) return Reply::Error(404, "No such bundle");
    Reply reply{200, std::string(std::size_t(file.tellg()), '\0'), "application/octet-stream"};
    file.seekg(0).read(reply.body.data(), std::ssize(reply.body));
    if (DigestOf(reply.body) != request.Query("version")) return Reply::Error(404, "No such version");
    return reply;
}

void AddBundles(Routes& routes) { routes.Get("/", BundleFile); }

// Reads and writes save files; see tools/savefile.
#include <cstdio>

#include "game/save/files/SaveCodec.h"
#include "runtime/base/Files.h"
#include "runtime/base/Json.h"

namespace {
std::string ReadFile(const char* path) {
    const auto bytes = Files::Read(path);
    if (!bytes) throw GameError(std::string("there is no ") + path);
    return *bytes;
}

// The first argument is the program's name, so `read` needs three in total and the write commands
// four. Anything else falls through to the usage text and exit code 2.
int ReadOrWrite(std::span<char*> arguments) {
    const std::string_view command = arguments.size() > 1 ? arguments[1] : "";
    if (command == "read" && arguments.size() == 3) {
        const std::string bytes = ReadFile(arguments[2]);
        const SaveForm form = SaveCodec::FormOf(bytes);
        std::string text = SaveCodec::Decode(bytes, form);
        if (form == SaveForm::Text) Json::Parse(text);  // throws if it is not JSON: any file can be decoded
        else if (!text.starts_with('{')) text = SaveCodec::Decode(bytes, std::string_view("\0", 1));  // ads_data.dat is not scrambled
        std::puts(text.c_str());
        return 0;
    }
    if ((command == "write" || command == "write-text") && arguments.size() == 4) {
        const SaveForm form = command == "write" ? SaveForm::Object : SaveForm::Text;
        // The input is parsed and encoded before the file is written, so invalid JSON throws and
        // leaves an existing save as it was. The save holds the text made from the parsed JSON,
        // not the input's own layout.
        Files::Write(std::filesystem::absolute(arguments[3]), SaveCodec::Encode(Json::Parse(ReadFile(arguments[2])).ToText(), form));
        return 0;
    }
    std::fputs("usage: savefile read FILE | savefile write JSON FILE | savefile write-text JSON FILE\n", stderr);
    return 2;
}
}

int main(int count, char** arguments) {
    try {
        return ReadOrWrite({arguments, std::size_t(count)});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "savefile: %s\n", error.what());
        return 1;
    }
}

#include "runtime/app/Options.h"

#include "runtime/base/Http.h"
#include "runtime/base/Text.h"

std::string_view Options::Help() {
    return "Options:\n"
           "  --headless          runs without a window, as fast as possible\n"
           "  --script FILE       runs the commands in this file, one per line\n"
           "  --data DIR          folder for saves and preferences\n"
           "  --content DIR       folder whose files replace the game's content\n"
           "  --scene NAME        first scene\n"
           "  --time UTC          start time, such as 2026-01-05T10:00:00Z\n"
           "  --seed N            seed for random numbers\n"
           "  --language en|es\n"
           "  --size 1280x720     size of the window or the screenshots\n"
           "  --service ADDRESS   address of the online services\n"
           "  --help              prints this list\n";
}

Options Options::Parse(std::span<const char* const> arguments) {
    Options options;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string name = arguments[i];
        const auto value = [&]() -> std::string {
            if (i + 1 >= arguments.size()) throw Error(name + " needs a value");
            return arguments[++i];
        };
        if (name == "--help") options.help = true;
        else if (name == "--headless") options.headless = true;
        else if (name == "--script") options.script = value();
        else if (name == "--data") options.data = value();
        else if (name == "--content") options.content = value();
        else if (name == "--scene") options.scene = value();
        else if (name == "--language") options.language = value();
        else if (name == "--service") {
            options.service = value();
            if (!Http::IsAllowed(options.service))
                throw Error("--service " + options.service + " is not an address such as http://127.0.0.1:41234");
            while (options.service.ends_with('/')) options.service.pop_back();  // copied from a browser; each path adds its own
        } else if (name == "--time") {
            const std::string text = value();
            options.time = ParseUtc(text);
            if (!options.time) throw Error("--time " + text + " is not a time such as 2026-01-05T10:00:00Z");
        } else if (name == "--seed") {
            const std::string text = value();
            const auto number = ParseInt(text);
            if (!number) throw Error("--seed " + text + " is not a whole number");
            options.seed = std::uint64_t(*number);
        } else if (name == "--size") {
            const std::string text = value();
            const std::vector<std::string> parts = Split(text, 'x');
            const auto part = [&](std::size_t index) { return index < parts.size() ? ParseInt(parts[index]).value_or(0) : 0; };
            options.size = {int(part(0)), int(part(1))};
            if (parts.size() != 2 || options.size.x < 100 || options.size.y < 100 || options.size.x > 8192 || options.size.y > 8192)
                throw Error("--size " + text + " is not a size such as 1280x720");
        } else throw Error("unknown option " + name);
    }
    if (!options.content.empty() && !std::filesystem::is_directory(options.content))
        throw Error("there is no folder " + options.content.string());
    return options;
}

// checkcontent [--code FOLDER] FOLDER...: reads all content like the game does, and reports each mistake with file and line.
// With --code, also checks that the names in the source code exist, and that the content uses the game's rarer rules.
#include "ContentCheck.h"

#include <iostream>

int main(int count, char** arguments) try {
    std::vector<std::filesystem::path> folders(arguments + 1, arguments + count);
    std::filesystem::path code;
    if (folders.size() > 1 && folders[0] == "--code") {
        code = folders[1];
        folders.erase(folders.begin(), folders.begin() + 2);
    }
    const std::vector<std::string> mistakes = ContentCheck(std::move(folders), code).Run();
    for (const std::string& mistake : mistakes) std::cerr << mistake << '\n';
    return mistakes.empty() ? 0 : 1;
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}

// checkcontent FOLDER...: reads all content as the game would and names every mistake with its file and line.
#include "ContentCheck.h"

#include <iostream>

int main(int count, char** arguments) try {
    const std::vector<std::string> mistakes = ContentCheck({arguments + 1, arguments + count}).Run();
    for (const std::string& mistake : mistakes) std::cerr << mistake << '\n';
    return mistakes.empty() ? 0 : 1;
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}

// islandzones MAP OUTPUT: checks an island's map, and writes the text from which the game reads its zones and bridges.
#include "IslandZones.h"

#include <fstream>
#include <iostream>

int main(int count, char** arguments) try {
    if (count != 3) throw std::runtime_error("usage: islandzones MAP OUTPUT");
    const TiledMap map(arguments[1]);
    const IslandZones zones(map);
    for (const std::string& error : zones.Errors()) std::cerr << error << '\n';
    if (!zones.Errors().empty()) return 1;

    const std::filesystem::path output = arguments[2];
    std::filesystem::create_directories(output.parent_path());
    std::ofstream file(output);
    file << zones.Text();
    if (!file.flush()) throw std::runtime_error("cannot write " + output.string());
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}

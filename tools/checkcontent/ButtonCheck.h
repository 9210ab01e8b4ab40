// A button that nothing can be tapped on: neither it nor anything below it catches a touch.
#pragma once

#include "Names.h"

namespace tinyxml2 {
class XMLElement;
}

class ButtonCheck {
public:
    // The templates by their names, such as "kit/Button".
    ButtonCheck(Names& names, std::map<std::string, std::filesystem::path> templates) : names(names), templates(std::move(templates)) {}

    // A scene or a template.
    void Check(const tinyxml2::XMLElement& root, const std::string& file);

private:
    // As the game builds it: what its template brings, and what has been changed in it.
    struct Object {
        std::string name;
        std::optional<Place> button;
        std::map<std::string, bool> catchers;  // what can catch touches, and whether it does
        bool isRow = false;
        std::vector<Object> children;

        Object* Find(std::string_view path);
        bool CatchesTouches() const;
    };
    Object Build(const tinyxml2::XMLElement& element, const std::string& file);
    void Fill(Object& object, const tinyxml2::XMLElement& element, const std::string& file);
    const Object& Template(const std::string& name);
    void CheckObject(const Object& object);

    Names& names;
    std::map<std::string, std::filesystem::path> templates;
    std::map<std::string, Object> built;
};

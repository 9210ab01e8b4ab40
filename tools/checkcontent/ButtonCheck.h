// Finds buttons that cannot be tapped, because neither they nor anything below them catches touches.
#pragma once

#include "Names.h"

namespace tinyxml2 {
class XMLElement;
}

class ButtonCheck {
public:
    // `templates`: the files by template name, such as "kit/Button".
    ButtonCheck(Names& names, std::map<std::string, std::filesystem::path> templates) : names(names), templates(std::move(templates)) {}

    // Checks a scene or a template.
    void Check(const tinyxml2::XMLElement& root, const std::string& file);

private:
    // An object as the game builds it: the contents of its template, with all changes to them.
    struct Object {
        std::string name;
        std::optional<Place> button;
        std::map<std::string, bool> catchers;  // components that can catch touches, and whether they do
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

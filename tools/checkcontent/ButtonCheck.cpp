#include "ButtonCheck.h"

#include <tinyxml2.h>

using tinyxml2::XMLElement;

void ButtonCheck::Check(const XMLElement& root, const std::string& file) {
    for (const XMLElement* object = root.FirstChildElement("object"); object; object = object->NextSiblingElement("object"))
        CheckObject(Build(*object, file));
}

// Ignores empty rows, because the game fills them while it runs.
void ButtonCheck::CheckObject(const Object& object) {
    const bool isFilledLater = object.isRow && object.children.empty();
    if (object.button && !isFilledLater && !object.CatchesTouches())
        names.Complain(*object.button, "the button \"" + object.name + "\" has no element that receives touches");
    for (const Object& child : object.children) CheckObject(child);
}

ButtonCheck::Object ButtonCheck::Build(const XMLElement& element, const std::string& file) {
    Object object;
    if (const char* name = element.Attribute("template")) object = Template(name);
    if (const char* name = element.Attribute("name")) object.name = name;
    Fill(object, element, file);
    return object;
}

void ButtonCheck::Fill(Object& object, const XMLElement& element, const std::string& file) {
    static const std::set<std::string_view> catchers = {"Image",       "Text",       "TextWave",    "CurvedText",
                                                        "VideoPlayer", "ScrollView", "BoxCollider", "PolygonCollider"};
    for (const XMLElement* child = element.FirstChildElement(); child; child = child->NextSiblingElement()) {
        const std::string kind = child->Name();
        if (kind == "object") {
            const char* name = child->Attribute("name");
            Object* existing = name && !child->Attribute("template") ? object.Find(name) : nullptr;
            if (existing) Fill(*existing, *child, file);
            else object.children.push_back(Build(*child, file));
        } else if (kind == "Button") object.button = {file, child->GetLineNum()};
        else if (kind == "LayoutGroup") object.isRow = true;
        else if (catchers.contains(kind)) {
            bool& catches = object.catchers.try_emplace(kind, true).first->second;
            child->QueryBoolAttribute("catchesTouches", &catches);
        }
    }
}

// Returns an empty object for missing and recursive templates, which the game itself reports.
const ButtonCheck::Object& ButtonCheck::Template(const std::string& name) {
    const auto [known, isNew] = built.try_emplace(name);
    tinyxml2::XMLDocument document;
    if (!isNew || !templates.contains(name) || document.LoadFile(templates[name].c_str()) != tinyxml2::XML_SUCCESS) return known->second;
    if (const XMLElement* object = document.RootElement()->FirstChildElement("object")) known->second = Build(*object, templates[name]);
    return known->second;
}

ButtonCheck::Object* ButtonCheck::Object::Find(std::string_view path) {
    const std::size_t slash = path.find('/');
    for (Object& child : children) {
        if (child.name != path.substr(0, slash)) continue;
        if (slash == std::string_view::npos) return &child;
        if (Object* found = child.Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

bool ButtonCheck::Object::CatchesTouches() const {
    return std::ranges::any_of(catchers, [](const auto& catcher) { return catcher.second; }) ||
           std::ranges::any_of(children, &Object::CatchesTouches);
}

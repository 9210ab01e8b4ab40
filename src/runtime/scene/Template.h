// Objects to make copies of, from `templates/<key>.xml`. A copy is complete, created and enabled when the call returns;
// the copy of an inactive template is inactive and none of its components is created yet.
#pragma once

#include "runtime/scene/SceneObject.h"

class Template {
public:
    Template() = default;
    // Throws a ContentError when it does not exist or has a mistake.
    static Template Load(std::string_view key);
    // Always answers on a later frame, with an empty template where there is none.
    static void Request(std::string key, std::function<void(Template)> then);
    static bool Exists(std::string_view key);

    explicit operator bool() const { return original != nullptr; }
    const std::string& Key() const { return key; }
    const SceneObject& Original() const;

private:
    std::string key;
    std::shared_ptr<SceneObject> original;
};

// Without a parent the copy goes to the top of the active scene.
Handle<SceneObject> Instantiate(const Template& original, SceneObject* parent = nullptr);
// Of any object, with everything below it.
Handle<SceneObject> Instantiate(const SceneObject& original, SceneObject* parent = nullptr);
// On a later frame; empty when there is no such template or the parent is gone by then.
void InstantiateLater(std::string key, Handle<SceneObject> parent, std::function<void(Handle<SceneObject>)> then);

void ReadAttribute(AttributeReader& reader, std::string_view text, Template& value);

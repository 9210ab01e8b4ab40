// An object to make copies of, loaded from `templates/<key>.xml`. A copy is complete, created and enabled when the call
// returns. The copy of an inactive template is inactive, and its components are not created yet.
#pragma once

#include "runtime/scene/SceneObject.h"

class Template {
public:
    Template() = default;
    // Throws a ContentError if the file is missing or has a mistake.
    static Template Load(std::string_view key);
    // Calls `then` later, not inside this call, with an empty template if there is none.
    static void Request(std::string key, std::function<void(Template)> then);
    static bool Exists(std::string_view key);

    explicit operator bool() const { return original != nullptr; }
    const std::string& Key() const { return key; }
    const SceneObject& Original() const;

private:
    std::string key;
    std::shared_ptr<SceneObject> original;
};

// Copies a template. Without a parent, the copy becomes a root of the active scene.
Handle<SceneObject> Instantiate(const Template& original, SceneObject* parent = nullptr);
// Copies any object, with everything below it.
Handle<SceneObject> Instantiate(const SceneObject& original, SceneObject* parent = nullptr);
// Copies a template later. The handle is empty if there is no such template, or if the parent is gone by then.
void InstantiateLater(std::string key, Handle<SceneObject> parent, std::function<void(Handle<SceneObject>)> then);

void ReadAttribute(AttributeReader& reader, std::string_view text, Template& value);

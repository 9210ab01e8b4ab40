/*
 * Keeps the object tree of each loaded template in a cache and makes copies from it. Load looks
 * there first and otherwise parses the file with TreeLoader, which calls Load again for templates
 * inside the file. Instantiate copies an original and hands the copy to a parent or to the active
 * scene. InstantiateLater does the same through Request, which posts the work to MainThread.
 */
#include "runtime/scene/Template.h"

#include "runtime/base/Content.h"
#include "runtime/base/Log.h"
#include "runtime/base/MainThread.h"
#include "runtime/scene/Copier.h"
#include "runtime/scene/Lifecycle.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/TreeLoader.h"

namespace {
std::string FileOf(std::string_view key) { return "templates/" + std::string(key) + ".xml"; }

PerRun<std::map<std::string, std::shared_ptr<SceneObject>, std::less<>>> loaded;
PerRun<std::set<std::string, std::less<>>> loading;
}

Template Template::Load(std::string_view key) {
    Template result;
    result.key = key;
    if (const auto found = loaded->find(key); found != loaded->end()) {
        result.original = found->second;
        return result;
    }
    if (!Exists(key)) throw ContentError("there is no template " + std::string(key));
    // If A contains B and B contains A, the second Load of A finds its key still in the set and
    // stops instead of recursing without end.
    if (!loading->emplace(key).second) throw ContentError("template " + std::string(key) + " contains itself");
    // Removes the key on every way out. If it stayed after an exception, the next Load of this key
    // would report that it contains itself.
    struct Done {
        std::string_view key;
        ~Done() { loading->erase(loading->find(key)); }
    } done{key};
    auto roots = TreeLoader::Load(FileOf(key));
    if (roots.size() != 1) throw ContentError("template " + std::string(key) + " should contain exactly one object");
    result.original = std::move(roots.front());
    loaded->emplace(key, result.original);
    return result;
}

void Template::Request(std::string key, std::function<void(Template)> then) {
    MainThread::Post([key = std::move(key), then = std::move(then)] {
        Template found;
        // A failed load leaves found empty, and then is called all the same.
        TryOrLog("Template", [&] { found = Load(key); });
        then(found);
    });
}

bool Template::Exists(std::string_view key) { return Content::Find(FileOf(key)).has_value(); }

const SceneObject& Template::Original() const {
    if (!original) throw DeadHandleError("used an empty template");
    return *original;
}

Handle<SceneObject> Instantiate(const Template& original, SceneObject* parent) { return Instantiate(original.Original(), parent); }

Handle<SceneObject> Instantiate(const SceneObject& original, SceneObject* parent) {
    SceneObject* copy = Copier::Copy(original).release();
    Handle<SceneObject> handle = copy;
    if (parent) copy->SetParent(parent, SceneObject::Keep::LocalPose);
    else Scenes::Active()->Adopt(*copy);
    return handle;
}

void InstantiateLater(std::string key, Handle<SceneObject> parent, std::function<void(Handle<SceneObject>)> then) {
    // Noted now, because later an empty handle could also mean that the parent was destroyed
    // meanwhile.
    const bool wantsParent = bool(parent);
    Template::Request(std::move(key), [parent, wantsParent, then = std::move(then)](const Template& found) {
        const bool possible = found && (parent || !wantsParent);
        const Handle<SceneObject> copy = possible ? Instantiate(found, parent.Peek()) : Handle<SceneObject>();
        if (then) then(copy);
    });
}

void ReadAttribute(AttributeReader& reader, std::string_view text, Template& value) {
    if (text.empty()) {
        value = {};
        return;
    }
    if (!Template::Exists(text)) reader.Fail("there is no template " + std::string(text));
    value = Template::Load(text);
}

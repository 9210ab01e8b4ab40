// The objects on an island, by kind and in the order in which they were added. Any class with an `ID()` can be a kind:
//
//     MapManager::Instance()->Registry().Subscribe<Animal>(*this);
//     for (const Handle<Animal>& hen : MapManager::Instance()->Registry().GetAllById<Animal>("a_01")) …
//
// Each object is listed once. Destroyed objects are skipped. Returned lists are copies.
#pragma once

#include "runtime/scene/Component.h"

class IslandRegistry {
public:
    template<class Kind> void Subscribe(std::type_identity_t<Kind>& thing) { Add(&key<Kind>, thing, thing.ID()); }
    template<class Kind> void Unsubscribe(const std::type_identity_t<Kind>& thing) { Remove(&key<Kind>, thing); }

    // `As` is the class of the returned handles.
    template<class Kind, class As = Kind> std::vector<Handle<As>> GetAll() const { return Collect<As>(&key<Kind>, {}); }
    template<class Kind, class As = Kind> std::vector<Handle<As>> GetAllById(std::string_view id) const {
        return Collect<As>(&key<Kind>, id);
    }
    template<class Kind, class As = Kind> Handle<As> GetById(std::string_view id) const { return dynamic_cast<As*>(First(&key<Kind>, id)); }

private:
    struct Entry {
        Handle<Component> thing;
        std::string id;
    };
    // Its address identifies a kind, even if the class is only declared.
    template<class Kind> static constexpr char key = 0;

    void Add(const void* kind, Component& thing, const std::string& id);
    void Remove(const void* kind, const Component& thing);
    const std::vector<Entry>& EntriesOf(const void* kind) const;
    Component* First(const void* kind, std::string_view id) const;
    template<class As> std::vector<Handle<As>> Collect(const void* kind, std::optional<std::string_view> id) const {
        std::vector<Handle<As>> found;
        for (const Entry& entry : EntriesOf(kind))
            if (As* thing = !id || entry.id == *id ? dynamic_cast<As*>(entry.thing.Peek()) : nullptr) found.emplace_back(thing);
        return found;
    }

    std::map<const void*, std::vector<Entry>> kinds;
};

// All records of one type, in the order of their texts and by key.
#pragma once

#include "game/catalog/Found.h"
#include "runtime/base/Log.h"

template<class T, class Key = std::string>
class Records {
    using Asked = std::conditional_t<std::same_as<Key, std::string>, std::string_view, Key>;

public:
    const std::vector<Found<T>>& All() const { return list; }
    Found<T> Find(Asked key) const {
        const auto found = byKey.find(key);
        return found == byKey.end() ? Found<T>() : found->second.record;
    }

    // Keys are unique: if the key exists already, the record is logged and left out, and Add returns false.
    bool Add(Key key, Found<T> record) {
        const auto [entry, isNew] = byKey.try_emplace(std::move(key), Entry{record, list.size()});
        if (isNew) list.push_back(std::move(record));
        else
            LogError("[Catalogue] " + NameOf(typeid(T)) + " " + TextOf(entry->first) + " is listed twice; the one after " +
                     std::to_string(list.size()) + " others is ignored");
        return isNew;
    }
    template<class Member> void Add(std::vector<T> records, Member key) {
        for (T& record : records) {
            Key own = record.*key;
            Add(std::move(own), Found<T>(std::move(record)));
        }
    }

    // Replaces the record with this key. If there is none, the new record can be found by key, but is not in the list.
    void Override(Key key, Found<T> record) {
        Entry& entry = byKey.try_emplace(std::move(key)).first->second;
        entry.record = record;
        if (entry.position < list.size()) list[entry.position] = std::move(record);
    }
    template<class Member> void Override(const std::vector<T>& records, Member key) {
        for (const T& record : records) Override(record.*key, Found<T>(record));
    }

private:
    struct Entry {
        Found<T> record;
        std::size_t position = std::numeric_limits<std::size_t>::max();
    };
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(const Asked& key) const { return std::hash<Asked>()(key); }
    };
    static std::string TextOf(const Key& key) {
        if constexpr (std::same_as<Key, std::string>) return "\"" + key + "\"";
        else return std::to_string(key);
    }

    std::vector<Found<T>> list;
    std::unordered_map<Key, Entry, Hash, std::equal_to<>> byKey;
};

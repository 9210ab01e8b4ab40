// Reads a catalogue from the first valid text: the remote one, else the packaged one. An invalid text is logged; a catalogue that was
// loaded before then stays in use.
#pragma once

#include "game/core/JsonHelper.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"

// For the checks of catalogues.
inline void Require(bool holds, const std::string& what, std::string_view fault = "") {
    if (!holds) throw WrongValueError(fault.empty() ? what : what + " " + std::string(fault));
}

template<class T>
void ReadCatalogue(std::optional<T>& current, std::string_view name, const std::vector<std::string>& texts,
                   const std::function<void(const T&)>& check) {
    for (const std::string& text : texts) {
        if (text.empty()) continue;
        try {
            T read = JsonHelper::RecordFromJson<T>(text);
            check(read);
            current = std::move(read);
            return;
        } catch (const std::exception& error) {
            LogError("[" + std::string(name) + "] invalid text ignored: " + error.what());
            if (current) return;
        }
    }
}

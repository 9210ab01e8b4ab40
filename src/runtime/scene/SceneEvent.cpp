#include "runtime/scene/SceneEvent.h"

void SceneEvent::Bind(Handle<Component> target, std::string_view operation, std::string_view argument) {
    bindings.push_back({std::move(target), std::string(operation), std::string(argument)});
}

void SceneEvent::Invoke() const {
    const std::vector<Binding> wired = bindings;
    for (const Binding& binding : wired) {
        if (!binding.target) continue;
        try {
            CallOperation(*binding.target, binding.operation, binding.argument);
        } catch (...) {
            LogException(binding.operation);
        }
    }
    listeners();
}

void ReadAttribute(AttributeReader& reader, std::string_view, SceneEvent&) {
    reader.Fail("wire an event with <on event=\"…\" target=\"#…\" do=\"…\"/>");
}

void Remap(SceneEvent& event) {
    for (SceneEvent::Binding& binding : event.bindings) Remap(binding.target);
}

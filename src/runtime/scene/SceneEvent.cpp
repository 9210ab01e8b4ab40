#include "runtime/scene/SceneEvent.h"

#include "runtime/scene/Named.h"

namespace {
Component& TargetOf(const SceneEvent::Binding& binding) {
    if (binding.targetName.empty()) return *binding.target;
    const Handle<SceneObject> object = FindOrMake(binding.targetName);
    if (!object) throw WrongValueError("there is no '" + binding.targetName + "'");
    return OwnerOfOperation(*object, binding.operation);
}
}

Component& OwnerOfOperation(const SceneObject& object, std::string_view operation) {
    for (Component* component : object.Components())
        if (component->Type().FindOperation(operation)) return *component;
    throw ContentError("'" + object.name + "' has no operation '" + std::string(operation) + "'");
}

void SceneEvent::Bind(Handle<Component> target, std::string_view operation, std::string_view argument) {
    bindings.push_back({std::move(target), std::string(operation), std::string(argument)});
}

void SceneEvent::Invoke() const {
    const std::vector<Binding> wired = bindings;
    for (const Binding& binding : wired) {
        if (!binding.target && binding.targetName.empty()) continue;
        TryOrLog(binding.operation, [&] { CallOperation(TargetOf(binding), binding.operation, binding.argument, binding.argumentObject); });
    }
    listeners();
}

void ReadAttribute(AttributeReader& reader, std::string_view, SceneEvent&) {
    reader.Fail("bind an event with <on event=\"…\" target=\"#…\" do=\"…\"/>");
}

void Remap(SceneEvent& event) {
    for (SceneEvent::Binding& binding : event.bindings) {
        Remap(binding.target);
        Remap(binding.argumentObject);
    }
}

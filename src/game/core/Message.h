// A message about something that has just happened, with up to three values:
//
//     MessageManager::SendMessage({QenMessageType::OnReceiveItem, id, amount});
//     const std::string& id = message.Get<std::string>(0);
//
// Get throws if the position is empty or holds another type.
#pragma once

#include "game/core/QenMessageType.h"
#include "runtime/base/Handle.h"
#include "runtime/base/Math.h"

// Each argument is converted to a Value, which stores it as one alternative of a variant. Get and
// Has share Find, which checks position and type, and ValueOf then turns the stored form back into
// the requested one.
class Message {
public:
    template<class... Values>
        requires(sizeof...(Values) <= 3)
    Message(QenMessageType type, Values&&... values) : type(type), count(sizeof...(Values)), data{Value(std::forward<Values>(values))...} {}

    QenMessageType type;
    std::size_t Count() const { return count; }

    // T is std::string, int, bool, Vector2Int, the std::shared_ptr of a saved record, or the Handle of an object.
    template<class T> decltype(auto) Get(std::size_t position) const {
        if (const auto* value = Find<T>(position)) return ValueOf<T>(*value);
        Fail(position, typeid(T));
    }
    template<class T> bool Has(std::size_t position) const { return Find<T>(position) != nullptr; }

private:
    // The pointer is stored without its type, so the type is kept beside it to check the cast
    // back.
    struct Record {
        std::shared_ptr<const void> record;
        const std::type_info* type;
    };
    using Object = Handle<const Referable>;

    class Value {
    public:
        Value() = default;
        Value(bool flag) : held(flag) {}
        // Enums are stored as int and have to be read with Get<int>. Bool is excluded so that it
        // keeps its own alternative.
        template<class T>
            requires((std::integral<T> || std::is_enum_v<T>) && !std::same_as<T, bool>)
        Value(T number) : held(int(number)) {}
        Value(std::string text) : held(std::move(text)) {}
        Value(std::string_view text) : held(std::string(text)) {}
        // Without this overload, a string literal would convert to bool, because a built-in
        // conversion is preferred to one through a class.
        Value(const char* text) : held(std::string(text)) {}
        Value(Vector2Int cell) : held(cell) {}
        template<class T> Value(const std::shared_ptr<T>& record) : held(Record{record, &typeid(T)}) {}
        template<class T> Value(const Handle<T>& object) : held(Object(object)) {}

        std::variant<std::monostate, bool, int, std::string, Vector2Int, Record, Object> held;
    };

    // Maps a requested type to the variant alternative that holds it. Pointers to records and
    // handles share one alternative each, whatever they point to.
    template<class T> struct Kind {
        using Held = T;
    };
    template<class T> struct Kind<std::shared_ptr<T>> {
        using Held = Record;
        using Target = T;
    };
    template<class T> struct Kind<Handle<T>> {
        using Held = Object;
        using Target = T;
    };

    template<class T> const typename Kind<T>::Held* Find(std::size_t position) const {
        if (position >= count) return nullptr;
        const auto* held = std::get_if<typename Kind<T>::Held>(&data[position].held);
        if constexpr (std::same_as<typename Kind<T>::Held, Record>) {
            // The type must match exactly: a record sent as a pointer to a derived class is not
            // found as its base class.
            if (held && *held->type != typeid(typename Kind<T>::Target)) return nullptr;
        } else if constexpr (std::same_as<typename Kind<T>::Held, Object>) {
            // Objects are matched by dynamic type, so a handle can be read as a base class or
            // another interface of the object. An empty handle passes for every handle type, and
            // Get then returns an empty handle.
            if (held && *held && !dynamic_cast<const typename Kind<T>::Target*>(held->Peek())) return nullptr;
        }
        return held;
    }
    // Plain values are returned as references into the message, so they must not be used after it
    // is gone. Records and handles are returned as new objects.
    template<class T> static decltype(auto) ValueOf(const typename Kind<T>::Held& held) {
        if constexpr (std::same_as<typename Kind<T>::Held, Record>)
            return std::static_pointer_cast<typename Kind<T>::Target>(std::const_pointer_cast<void>(held.record));
        else if constexpr (std::same_as<typename Kind<T>::Held, Object>)
            return T(const_cast<typename Kind<T>::Target*>(dynamic_cast<const typename Kind<T>::Target*>(held.Peek())));
        else return (held);
    }
    [[noreturn]] void Fail(std::size_t position, const std::type_info& wanted) const;

    std::size_t count;
    std::array<Value, 3> data;
};

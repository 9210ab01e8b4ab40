// Reflection: each type lists its members once, for save files, catalogues, network messages, scenes and templates.
//
//     struct CloudState {                              // a record
//         Vector2Int cell;
//         bool cleared = false;
//         FIELDS(CloudState, cell, cleared)            // all members above it; the build reports missing ones
//         bool isFading = false;                       // members below the list are not saved
//     };
//     struct BigCloudState : CloudState {
//         int layers = 2;
//         FIELDS_AFTER(CloudState, BigCloudState, layers)
//     };
//     class Cloud : public Component {                 // a component: fields and operations
//         ...
//         DESCRIBE(Cloud, Component, cell, puppet, Clear)
//     };
//     REGISTER(Cloud)                                  // in Cloud.cpp (see runtime/scene/Component.h)
//
// Member names are the keys in the files, so a renamed member no longer finds its saved value.
#pragma once

#include "runtime/base/Standard.h"

#define DESCRIBE_PARENTHESES ()
#define DESCRIBE_EXPAND(...) DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(DESCRIBE_EXPAND3(__VA_ARGS__))))
#define DESCRIBE_EXPAND3(...) DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(DESCRIBE_EXPAND2(__VA_ARGS__))))
#define DESCRIBE_EXPAND2(...) DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(DESCRIBE_EXPAND1(__VA_ARGS__))))
#define DESCRIBE_EXPAND1(...) __VA_ARGS__
#define DESCRIBE_EACH(Type, ...) __VA_OPT__(DESCRIBE_EXPAND(DESCRIBE_STEP(Type, __VA_ARGS__)))
#define DESCRIBE_STEP(Type, member, ...)             \
    visit(std::string_view(#member), &Type::member); \
    __VA_OPT__(DESCRIBE_AGAIN DESCRIBE_PARENTHESES(Type, __VA_ARGS__))
#define DESCRIBE_AGAIN() DESCRIBE_STEP

// Members are visited in the order of declaration, those of the base first: visit(name, pointer to member).
#define FIELDS(Type, ...) \
    template<class Visit> static void VisitMembers([[maybe_unused]] Visit&& visit) { DESCRIBE_EACH(Type, __VA_ARGS__) }
#define FIELDS_AFTER(Base, Type, ...)                               \
    template<class Visit> static void VisitMembers(Visit&& visit) { \
        Base::VisitMembers(visit);                                  \
        DESCRIBE_EACH(Type, __VA_ARGS__)                            \
    }

template<class T>
concept Described = requires { T::VisitMembers([](std::string_view, auto) {}); };

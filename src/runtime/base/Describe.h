// One list of members per type serves save files, catalogues, the wire, scenes and templates.
//
//     struct CloudState {                              // a record
//         Vector2Int cell;
//         bool cleared = false;
//         FIELDS(CloudState, cell, cleared)            // all that stands above it: the build names what is forgotten
//         bool isFading = false;                       // what is meant not to last stands below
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

// Members are visited in declared order, the base's first: visit(name, pointer to member).
#define FIELDS(Type, ...) \
    template<class Visit> static void VisitMembers([[maybe_unused]] Visit&& visit) { DESCRIBE_EACH(Type, __VA_ARGS__) }
#define FIELDS_AFTER(Base, Type, ...)                               \
    template<class Visit> static void VisitMembers(Visit&& visit) { \
        Base::VisitMembers(visit);                                  \
        DESCRIBE_EACH(Type, __VA_ARGS__)                            \
    }

template<class T>
concept Described = requires { T::VisitMembers([](std::string_view, auto) {}); };

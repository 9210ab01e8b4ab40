// What the runtime throws when the game uses something wrongly. It is caught at the edge of the call that did it,
// logged with its source, and the frame goes on.
#pragma once

#include "runtime/base/Standard.h"

struct GameError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// An empty handle, or one whose object is gone.
struct DeadHandleError : GameError {
    using GameError::GameError;
};

// A message, record or setting that lacks what was asked for, or holds another type.
struct WrongValueError : GameError {
    using GameError::GameError;
};

// A mistake in a content file; the text begins with file and line.
struct ContentError : GameError {
    using GameError::GameError;
    ContentError(std::string_view file, int line, std::string_view what)
        : GameError(std::string(file) + ":" + std::to_string(line) + ": " + std::string(what)) {}
};

// The readable name of a type, for messages.
std::string NameOf(const std::type_info& type);

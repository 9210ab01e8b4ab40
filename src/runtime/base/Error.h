// Errors that the runtime throws when the game uses it wrongly. They are caught where the runtime called the game's
// code, and logged with their source; the frame goes on.
#pragma once

#include "runtime/base/Standard.h"

struct GameError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// An empty handle was used, or one whose object is gone.
struct DeadHandleError : GameError {
    using GameError::GameError;
};

// A message, record or setting lacks the requested value, or has one of another type.
struct WrongValueError : GameError {
    using GameError::GameError;
};

// A mistake in a content file, or a missing one. If the place is known, the text begins with file and line.
struct ContentError : GameError {
    using GameError::GameError;
    ContentError(std::string_view file, int line, std::string_view what)
        : GameError(std::string(file) + ":" + std::to_string(line) + ": " + std::string(what)) {}
};

// The readable name of a type, for messages.
std::string NameOf(const std::type_info& type);

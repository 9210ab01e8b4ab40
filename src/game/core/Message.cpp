/*
 * Builds the error for a failed Get, naming message number, type and position.
 */
#include "game/core/Message.h"

void Message::Fail(std::size_t position, const std::type_info& wanted) const {
    throw WrongValueError("message " + std::to_string(int(type)) + " has no " + NameOf(wanted) + " at position " +
                          std::to_string(position));
}

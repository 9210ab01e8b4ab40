/*
 * Keeps the callback in the opened dialog and passes the answer on only if Close() succeeds.
 */
#include "game/reminders/permission/PermissionDialog.h"

REGISTER(PermissionDialog)

void PermissionDialog::Ask(std::function<void(bool)> then) {
    Open<PermissionDialog>("reminders/PermissionDialog")->onAnswer = std::move(then);
}

void PermissionDialog::Answer(bool allows) {
    if (Close()) onAnswer(allows);
}

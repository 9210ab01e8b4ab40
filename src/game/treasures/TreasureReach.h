// No helper walks to a treasure, but it is only offered if the lead character could get there.
#pragma once

class GridObject;

// Returns whether the lead character can get there. If not, shows a message to the player.
bool CheckReachable(const GridObject& treasure);

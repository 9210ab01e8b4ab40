// Nobody walks to a treasure, but it is only offered where the lead character could.
#pragma once

class GridObject;

// Tells the player when he could not.
bool CheckLeadReaches(const GridObject& treasure);

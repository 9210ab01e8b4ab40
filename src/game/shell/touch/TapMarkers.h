// Marker interfaces that change how taps on an object are handled. Implemented by a component of that object.
#pragma once

// Does not stop a tap from reaching the ground, where it calls a character. Example: a quest's zone.
class ISkipColliderOnClick {
public:
    virtual ~ISkipColliderOnClick() = default;
};

// UI element that lets taps through to the island.
class ISkipRaycastUI {
public:
    virtual ~ISkipRaycastUI() = default;
};

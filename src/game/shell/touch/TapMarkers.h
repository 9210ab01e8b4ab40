// Marker interfaces that change how taps on an object are handled. Implemented by a component of that object.
#pragma once

// Gets the tap even if other objects lie in front of it. Example: the bubble over a tree.
class IAlwaysTappedFirst {
public:
    virtual ~IAlwaysTappedFirst() = default;
};

// Ignored by hit tests that look for real obstacles only.
class ISkipColliderOnClick {
public:
    virtual ~ISkipColliderOnClick() = default;
};

// UI element that lets taps through to the island.
class ISkipRaycastUI {
public:
    virtual ~ISkipRaycastUI() = default;
};

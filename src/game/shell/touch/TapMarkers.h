// How things under the finger ask for a treatment of their own. A component on the same object says so.
#pragma once

// It is tapped whatever else lies there, like the bubble over a tree.
class IAlwaysTappedFirst {
public:
    virtual ~IAlwaysTappedFirst() = default;
};

// It does not count where only real obstacles are asked for.
class ISkipColliderOnClick {
public:
    virtual ~ISkipColliderOnClick() = default;
};

// An element of the interface through which taps go to the island.
class ISkipRaycastUI {
public:
    virtual ~ISkipRaycastUI() = default;
};

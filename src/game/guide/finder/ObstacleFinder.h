// Chooses one of several obstacles of the same kind for the find arrow: preferably one that the lead character can
// reach and that can still be cleared or harvested, and of these the nearest.
#pragma once

class Obstacle;

class ObstacleFinder {
public:
    static void HandleObstacle(const Obstacle& anyOfTheKind);
};

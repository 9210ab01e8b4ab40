// Of several obstacles of one kind the find arrow shows the most useful: one that the lead character reaches and on which
// there is something to do, the nearest first.
#pragma once

class Obstacle;

class ObstacleFinder {
public:
    static void HandleObstacle(const Obstacle& anyOfTheKind);
};

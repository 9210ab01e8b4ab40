// Whether a player who only follows his list of quests still knows where the story goes on.
#pragma once

class Signposts {
public:
    // What is missing to him right now, on whichever island he is; empty when nothing is.
    static std::string WhyLost();
};

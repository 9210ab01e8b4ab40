// Six weeks in the life of a player who comes by three times a day, to see all that runs for a time. Testers' levers bring
// the story on and bring energy; each feature adds what the player does with it, in a file of its own:
//
//     static const MonthlyGuest race("race", &PlayRace, [] { return HasStarted() ? "" : "no race began"; });
//
// Each visit prints what greeted the player. It must leave an island that answers taps, with nothing waiting to be shown.
// The program ends with exit code 1 when one does not, when a feature lacks something in the end, or on an error in the log.
#pragma once

#include "runtime/base/Routine.h"

struct MonthlyGuest {
    // `visit` plays with it, if it is there; `missing` tells at the end what has not happened, or nothing.
    MonthlyGuest(std::string name, std::function<Routine()> visit, std::function<std::string()> missing);

    std::string name;
    std::function<Routine()> visit;
    std::function<std::string()> missing;
};

class Month : public RoutineOwner {
public:
    void Start();

    // --- For guests ---
    // As soon as it can be tapped; nothing when that does not happen within some seconds.
    static Routine Tap(std::string name);
    static Routine Drag(Vector2 from, Vector2 to);
    // Reads and closes whatever comes, until nothing does.
    static Routine PutAway(double quietSeconds = 2);

private:
    Routine Live();
    static Routine SitThroughAds();
    static bool IsAdBreak();
    static void CloseByHand();
    static Routine BringStoryOn(int visit);
    static bool IsQuiet();
    static void Greet();
    static void SavePicture();
    int TellWhatIsMissing() const;
};

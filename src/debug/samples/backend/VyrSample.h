// Controls the scene "VyrSampleScene": tests the backend client with fixed values. Escape sends a score, Backspace requests the running
// events, Enter claims the rewards of the finished ones, S and E start and stop a timer.
#pragma once

#include "debug/samples/backend/SampleKeys.h"
#include "runtime/ui/Text.h"

class VyrSample : public Component {
public:
    void SendEvent();
    void CheckJsonSerializer();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void OnLoginSuccess();
    static void Sample();
    static void AskForRunningEvents();
    template<class Events> void ClaimFinishedEvents();
    Routine DelayRun(double seconds, std::function<void()> action);

    int score = 700;  // the next one to send
    Handle<Text> txtStatus, txtErrorMessage, txtJsonSerializerStatus;
    std::optional<SampleKeys> keys;
    DESCRIBE(VyrSample, Component, score, txtStatus, txtErrorMessage, txtJsonSerializerStatus, SendEvent, CheckJsonSerializer)
};

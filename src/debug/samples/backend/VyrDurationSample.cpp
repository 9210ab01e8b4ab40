/*
 * Turns the keys s, c and e into status events for the first task, and logs the task's duration.
 * The key collector is made on creation, because OnFrame uses it without a check.
 */
#include "debug/samples/backend/VyrDurationSample.h"

#include "backend/DurationTrackers.h"
#include "backend/VyrAnalytics.h"
#include "runtime/base/Files.h"

REGISTER(VyrDurationSample)

void VyrDurationSample::OnCreated() {
    keys.emplace();
    LogInfo(Files::DataFolder().string());
}

void VyrDurationSample::OnPause(bool paused) { LogInfo(paused ? "Paused: true" : "Paused: false"); }

void VyrDurationSample::OnFrame() {
    using enum TaskQuestStatus;
    // At most one event is sent per frame; if several of these keys were pressed, s goes before c,
    // and c before e.
    const auto key = keys->TakeFirstOf({'s', 'c', 'e'});
    if (!key) return;
    // The list above holds only letters, so the variant always contains a char here.
    const char letter = std::get<char>(*key);
    const std::string& task = taskNames.at(0);
    const int seconds = VyrTaskQuestDuration::GetTaskDuration(task);  // read first, because ending the task deletes it
    // The key s sends start, c sends candone and e sends done.
    VyrAnalytics::TaskQuestLog(currentLevel, task, 1, letter == 's' ? start : letter == 'c' ? candone : done, "", "", "");
    if (letter == 's') LogInfo("Start Quest: " + task);
    else LogInfo("Done Quest: " + task + " - " + std::to_string(seconds) + "s");
}

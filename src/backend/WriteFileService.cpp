/*
 * Turns a page of events into JSON lines and writes them to a new file in the event folder, either
 * at once or on the worker thread. Both ways share the same naming, formatting and error handling,
 * and report failure as false, not as an exception.
 */
#include "backend/WriteFileService.h"

#include "backend/Constants.h"
#include "backend/FileTime.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Worker.h"

std::filesystem::path WriteFileService::Folder() { return Files::DataFolder() / vyr::Constants::eventFolder; }

// Returns a file named after the current time, or after the next free millisecond.
static std::filesystem::path NewFile() {
    static PerRun<UtcTime> last;
    // Starts at least one millisecond after the last name given out. A file queued for the worker
    // may not exist yet, so the check on disk alone could give two pages the same name.
    UtcTime time = std::max(Clock::UtcNow(), *last + std::chrono::milliseconds(1));
    std::filesystem::path file;
    for (;; time += std::chrono::milliseconds(1)) {
        file = WriteFileService::Folder() / (FileTime::Name(time) + ".jsonl");
        if (!std::filesystem::exists(file)) break;
    }
    *last = time;
    return file;
}

static std::string Lines(const EventQueue::Page& page) {
    std::string text;
    for (const EventItem& event : page) text += ToJson(event) + "\n";
    return text;
}

static bool Write(const std::filesystem::path& file, const std::string& text) {
    try {
        Files::Write(file, text);
        return true;
    } catch (const std::exception& error) {
        LogError(std::string("Write file error: ") + error.what());
        return false;
    }
}

bool WriteFileService::WriteFileSync(const EventQueue::Page& page) { return Write(NewFile(), Lines(page)); }

void WriteFileService::WriteFile(const EventQueue::Page& page, std::function<void(bool ok)> then) {
    const auto ok = std::make_shared<bool>(false);
    // The name and text are made before the worker starts, so the job does not use the caller's
    // page. The shared flag carries the result of Write to the callback.
    Worker::Do([ok, file = NewFile(), text = Lines(page)] { *ok = Write(file, text); }, [ok, then](bool) { then(*ok); });
}

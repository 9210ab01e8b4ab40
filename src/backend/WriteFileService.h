// Writes a page of unsent events to a file named after the time, one record per line.
#pragma once

#include "backend/EventQueue.h"

class WriteFileService {
public:
    static std::filesystem::path Folder();
    static bool WriteFileSync(const EventQueue::Page& page);
    // Writes on the worker thread; `then` is called later on the main thread.
    static void WriteFile(const EventQueue::Page& page, std::function<void(bool ok)> then);
};

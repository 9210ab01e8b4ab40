// Keeps a page of events in a file named by the time, one record per line, until the backend takes it.
#pragma once

#include "backend/EventQueue.h"

class WriteFileService {
public:
    static std::filesystem::path Folder();
    static bool WriteFileSync(const EventQueue::Page& page);
    // On the worker; `then` hears on a later frame whether it went well.
    static void WriteFile(const EventQueue::Page& page, std::function<void(bool ok)> then);
};

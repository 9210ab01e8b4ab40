#include "backend/EventBackgroundService.h"

#include "backend/DomainHelper.h"
#include "backend/ReadFileService.h"
#include "backend/ReadLoginService.h"
#include "backend/VyrClient.h"
#include "backend/WriteFileService.h"
#include "runtime/base/Awaited.h"

// In milliseconds. Protects the backend from a configuration with shorter intervals.
static constexpr int shortestInterval = 500;

void EventBackgroundService::SetInterval(int afterGood) { interval = std::max(shortestInterval, afterGood); }
void EventBackgroundService::SetIntervalMax(int afterFailed) { intervalMax = std::max(shortestInterval, afterFailed); }

void EventBackgroundService::Start() {
    if (!loop) loop = client.StartRoutine(Run());
}

Routine EventBackgroundService::Run() {
    while (true) {
        bool ok = false;
        try {
            co_await DoWorkBackground(ok);
        } catch (...) {
            LogException("EventBackgroundService");
        }
        co_await RealSeconds((ok ? interval : intervalMax) / 1000.0);
    }
}

Routine EventBackgroundService::DoWorkBackground(bool& ok) {
    co_await SendOrSaveEventQueueToFile(ok);
    if (!ok) co_return;
    co_await ResendEvents();
    co_await ResendLogins();
}

Routine EventBackgroundService::SendOrSaveEventQueueToFile(bool& ok) {
    for (EventQueue::Page& page : EventQueue::TakePages(client.ServerTime())) pagesBeingSent.push_back(std::move(page));
    ok = pagesBeingSent.empty();
    bool onlySaveFile = false;
    while (!pagesBeingSent.empty()) {
        bool sent = false;
        if (!onlySaveFile) co_await SendEventBatch(pagesBeingSent.front(), sent);
        EventQueue::Page page = std::move(pagesBeingSent.front());
        pagesBeingSent.pop_front();
        ok |= sent;
        onlySaveFile |= !sent;
        if (!sent) co_await WriteFile(std::move(page));
    }
}

Routine EventBackgroundService::SendEventBatch(EventQueue::Page& page, bool& ok) {
    if (!client.IsLoggedIn()) co_return;
    for (EventItem& event : page) event.CorrectTime(client.ServerTime(), VyrSession::GetCurrentSessionId());
    RequestInfo request{.uri = DomainHelper::GetLogEventUrl(client.GetRequestContentType()), .method = "POST"};
    VyrSerializer::Write(request, page, client.GetRequestContentType());
    VyrClient::SendResult result;
    co_await client.SendRequestAsync(std::move(request), true, result);
    ok = result.ok;
}

Routine EventBackgroundService::WriteFile(EventQueue::Page page) {
    const Awaited<bool> written;
    WriteFileService::WriteFile(page, written.Callback());
    co_await written.Arrival();
    if (!*written)
        for (EventItem& event : page) EventQueue::AddLogRequestToQueue(std::move(event));
}

Routine EventBackgroundService::ResendEvents() {
    for (const auto& file : ReadFileService::Files()) {
        if (!client.IsLoggedIn()) break;  // events can only be sent while logged in
        EventQueue::Page events = ReadFileService::Read(file);
        bool sent = false;
        if (!events.empty()) co_await SendEventBatch(events, sent);
        if (sent) ReadFileService::Delete(file);
    }
}

Routine EventBackgroundService::ResendLogins() {
    for (const auto& file : ReadLoginService::Files()) {
        const auto login = ReadLoginService::Read(file);
        if (!login) continue;
        RequestInfo request{.uri = DomainHelper::GetLoginUrl(client.GetRequestContentType()), .method = "POST"};
        VyrSerializer::Write(request, *login, client.GetRequestContentType());
        VyrClient::SendResult result;
        co_await client.SendRequestAsync(std::move(request), false, result);
        // After status 500, a retry would fail again. Other failures are retried later.
        if (result.ok || (result.answered && result.status == 500)) ReadFileService::Delete(file);
    }
}

void EventBackgroundService::SaveEventQueueToFileSync() {
    for (EventQueue::Page& page : EventQueue::TakePages(client.ServerTime())) {
        if (WriteFileService::WriteFileSync(page)) continue;
        for (EventItem& event : page) EventQueue::AddLogRequestToQueue(std::move(event));
    }
}

void EventBackgroundService::Stop() {
    client.StopRoutine(loop);
    for (const EventQueue::Page& page : pagesBeingSent) WriteFileService::WriteFileSync(page);
    pagesBeingSent.clear();
    SaveEventQueueToFileSync();
}

#include "backend/EventQueue.h"

#include "backend/Constants.h"
#include "backend/VyrLogin.h"
#include "backend/VyrSession.h"

static PerRun<std::deque<EventItem>> queue;

void EventQueue::AddLogRequestToQueue(EventItem event) { queue->push_back(std::move(event)); }
bool EventQueue::IsEmpty() { return queue->empty(); }

void EventQueue::AdjustPendingEventQueue(const VyrServerTime& server) {
    for (EventItem& event : *queue) event.CorrectTime(server, VyrSession::GetCurrentSessionId());
}

std::vector<EventQueue::Page> EventQueue::TakePages(const VyrServerTime& server) {
    AdjustPendingEventQueue(server);
    const int batchSize = vyr::Constants::Instance().logBatchSize;
    const std::size_t size = std::size_t(batchSize < 1 ? 10 : batchSize);
    std::vector<Page> pages;
    for (EventItem& event : *queue) {
        event.AddParameter({"installChannel", VyrLogin::GetInstallChannel()});
        event.AddParameter({"uaCampaign", VyrLogin::GetUACampaign()});
        if (pages.empty() || pages.back().size() == size) pages.emplace_back();
        pages.back().push_back(std::move(event));
    }
    queue->clear();
    return pages;
}

/*
 * Writes, reads and deletes the player's values in the backend's storage. A text that cannot be
 * sent at once waits in `held`, from which the routine SendHeld sends it as soon as
 * PlayerRequest::CanSend agrees. The other calls go straight to PlayerRequest.
 */
#include "backend/player/VyrStorage.h"

#include "backend/DomainHelper.h"

namespace {
struct HeldWrite {
    std::optional<std::string> queueJsonData;
    RoutineHandle sender;
};
PerRun<HeldWrite> held;

RequestInfo StorageWrite(std::string json) {
    return PlayerRequest::Post(DomainHelper::StorageUrl("/api/storage/set/data"), std::move(json));
}

Routine SendHeld(VyrClient* client) {
    // Looks again after each send, because SetData may have filled the slot in the meantime.
    while (held->queueJsonData) {
        co_await Until([client] { return PlayerRequest::CanSend(*client); });
        // SetData may have emptied or replaced the text during the wait, so it is taken only now.
        // Emptying the slot before sending keeps a text that arrives during the send.
        if (auto json = std::exchange(held->queueJsonData, {})) co_await PlayerRequest::SendAndWait(StorageWrite(std::move(*json)));
    }
}
}

void VyrStorage::SetData(std::string jsonData) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    if (PlayerRequest::CanSend(*client)) {
        held->queueJsonData.reset();  // an older queued write must not overwrite this one
        return PlayerRequest::Send(StorageWrite(std::move(jsonData)));
    }
    held->queueJsonData = std::move(jsonData);
    // A routine that is already waiting picks up the new text itself.
    if (!held->sender) held->sender = client->StartRoutine(SendHeld(client));
}

void VyrStorage::SetData(std::span<const char> jsonBytes) { PlayerRequest::Send(StorageWrite({jsonBytes.begin(), jsonBytes.end()})); }

void VyrStorage::GetData(const std::vector<std::string>& keys, PlayerRequest::TextAction onSuccess, ErrorAction onError) {
    PlayerRequest::Send({DomainHelper::StorageUrl("/api/storage/get/data?keys=" + PlayerRequest::ListOf(keys))}, std::move(onSuccess),
                        std::move(onError));
}

void VyrStorage::ClearData(std::function<void()> onSuccess, ErrorAction onError) {
    PlayerRequest::Confirm({DomainHelper::StorageUrl("/api/storage/delete/data"), "DELETE"}, std::move(onSuccess), std::move(onError),
                           "Clear Data Fail");
}

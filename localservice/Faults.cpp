#include "localservice/Faults.h"

static const std::string kind = "fault";

void AddFault(RecordStore& store, const Fault& fault) {
    Json record{{"times", fault.times},
                {"delay", fault.delay},
                {"cut", fault.cut},
                {"bytesPerSecond", fault.bytesPerSecond},
                {"garbled", fault.garbled}};
    if (fault.reply) record["reply"] = {fault.reply->status, fault.reply->body};
    store.Append(kind, fault.path, record);
}

std::optional<Fault> TakeFault(RecordStore& store, const std::string& path) {
    for (auto& [number, faultPath, record] : store.All(kind)) {
        if (!path.starts_with(faultPath)) continue;
        Fault fault{.path = faultPath,
                    .times = record["times"],
                    .delay = record["delay"],
                    .cut = record["cut"],
                    .bytesPerSecond = record.value("bytesPerSecond", 0),
                    .garbled = record.value("garbled", false)};
        if (record.contains("reply")) fault.reply = Reply{record["reply"][0], record["reply"][1], "text/plain"};
        if (fault.times > 1) {
            record["times"] = fault.times - 1;
            store.Change(number, record);
        } else {
            store.Remove(number);
        }
        return fault;
    }
    return std::nullopt;
}

void ClearFaults(RecordStore& store) { store.RemoveAll(kind); }

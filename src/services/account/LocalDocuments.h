// Documents of the local service at the given address. Sends one call at a time. Queued writes of whole
// documents are merged, with the latest version of each.
#pragma once

#include "runtime/base/Handle.h"
#include "services/account/Documents.h"
#include "services/account/JsonCall.h"

class LocalDocuments : public Documents, public Referable {
public:
    explicit LocalDocuments(std::string address);

    void Get(const DocumentPath& path, std::function<void(const Document&)> then) override;
    void Commit(std::vector<DocumentWrite> writes, Done then) override;
    void Transaction(const DocumentPath& path, Body body, Done then) override;
    void RemoveAllOfUser(Done then) override;

private:
    struct Call {
        std::string operation, token;
        DocumentPath path;  // the document to read, or whose version must still be `version`
        std::optional<std::int64_t> version;
        std::vector<DocumentWrite> writes;
        std::function<void(const JsonReply&)> then;

        bool OnlySets() const;
    };

    void Attempt(const DocumentPath& path, const std::string& token, Body body, Done then, int attemptsLeft);
    void Enqueue(Call call);
    void SendFirst();
    void Flush();

    std::string address;
    std::deque<Call> calls;  // the first one is under way
    // Number the calls, so that the service can reject a call that was given up here and arrives after a newer one.
    std::string sender;
    std::int64_t sent = 0;
};

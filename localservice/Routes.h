// The routes of one outside service, below its path prefix.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "localservice/Message.h"
#include "localservice/RecordStore.h"

class Routes {
public:
    using Answer = std::function<Reply(RecordStore&, const Request&)>;

    // A path that ends in a slash also matches everything below it, which is then in the request's `rest`.
    void Get(std::string path, Answer answer) { Add("GET", std::move(path), std::move(answer)); }
    void Post(std::string path, Answer answer) { Add("POST", std::move(path), std::move(answer)); }
    void Delete(std::string path, Answer answer) { Add("DELETE", std::move(path), std::move(answer)); }

    Reply Find(RecordStore& store, Request request) const;

private:
    struct Route {
        std::string method, path;
        Answer answer;
    };

    void Add(std::string method, std::string path, Answer answer);

    std::vector<Route> routes;
};

#include "localservice/Routes.h"

void Routes::Add(std::string method, std::string path, Answer answer) {
    routes.push_back({std::move(method), std::move(path), std::move(answer)});
}

Reply Routes::Find(RecordStore& store, Request request) const {
    const std::string method = request.method == "HEAD" ? "GET" : request.method;
    for (const Route& route : routes) {
        const bool open = route.path.ends_with('/') && request.path.starts_with(route.path);
        if (route.method != method || (!open && request.path != route.path)) continue;
        request.rest = request.path.substr(route.path.size());
        return route.answer(store, request);
    }
    return Reply::Error(404, "Nothing answers " + request.method + " " + request.path);
}

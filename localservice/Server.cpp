#include "localservice/Server.h"

#include <httplib.h>

#include <stdexcept>
#include <thread>

#include "localservice/Caller.h"
#include "localservice/Ticks.h"

namespace {

constexpr std::size_t largestBody = 16 << 20;

// The game says what time it is, so that days can be played in seconds, and another date in a window.
int64_t TimeOf(const httplib::Request& request) {
    return request.has_header("Run-Clock") ? std::stoll(request.get_header_value("Run-Clock")) : TicksNow();
}

// Newer versions of the library keep a form's texts and files apart.
Json FormOf(const auto& from) {
    Json form = Json::object();
    const auto take = [&](const auto& parts) {
        for (const auto& [name, part] : parts) form[name] = part.content;
    };
    if constexpr (requires { from.files; }) {
        take(from.files);
    } else {
        take(from.form.fields);
        take(from.form.files);
    }
    return form;
}

Request Read(const httplib::Request& from) {
    Request request;
    request.method = from.method;
    request.host = from.get_header_value("Host");
    request.path = from.path;
    for (const auto& [name, value] : from.params) request.query[name] = value;
    request.contentType = from.get_header_value("Content-Type");
    const std::string authorization = from.get_header_value("Authorization");
    if (authorization.starts_with("Bearer ")) request.token = authorization.substr(7);
    request.body = from.body;
    if (from.is_multipart_form_data()) request.body = FormOf(from).dump();
    request.now = TimeOf(from);
    return request;
}

// Follows a body only as far as its lists and records go into each other: whatever works on it later calls itself per level.
struct DepthGauge : nlohmann::detail::json_sax_acceptor<Json> {
    bool start_object(std::size_t) { return Enter(); }
    bool start_array(std::size_t) { return Enter(); }
    bool end_object() { return depth--; }
    bool end_array() { return depth--; }
    bool Enter() { return ++depth <= deepest; }

    static constexpr int deepest = 64;
    int depth = 0;
};

bool IsNestedTooDeep(const Request& request) {
    DepthGauge gauge;
    Json::sax_parse(request.body, &gauge, request.IsMessagePack() ? Json::input_format_t::msgpack : Json::input_format_t::json);
    return gauge.depth > DepthGauge::deepest;
}

// Before a body is read. Everybody who is logged in on this machine can reach this port. So can pages in a browser: they name
// their origin, or a host that is not ours.
int RefusalOf(const httplib::Request& request) {
    if (!IsOurUsers({request.remote_addr, request.remote_port, request.local_addr, request.local_port})) return 403;
    const std::string host = request.get_header_value("Host");
    const std::string name = host.substr(0, host.find(':'));
    if (request.has_header("Origin") || (name != "127.0.0.1" && name != "localhost")) return 403;
    const bool hidesItsSize = request.has_header("Transfer-Encoding") || request.has_header("Content-Encoding") ||
                              (request.method != "GET" && request.method != "HEAD" && !request.has_header("Content-Length"));
    return hidesItsSize ? 411 : 0;
}

void CutOff(httplib::Response& response, const Reply& reply) {
    const std::string half = reply.body.substr(0, reply.body.size() / 2);
    response.set_content_provider(reply.body.size() + 1, reply.contentType, [half](size_t offset, size_t, httplib::DataSink& sink) {
        return offset == 0 && sink.write(half.data(), half.size()) && false;
    });
}

void Trickle(httplib::Response& response, const Reply& reply, int bytesPerSecond) {
    constexpr int piecesPerSecond = 20;
    const auto piece = std::size_t(std::max(1, bytesPerSecond / piecesPerSecond));
    response.set_content_provider(reply.body.size(), reply.contentType,
                                  [body = reply.body, piece](size_t offset, size_t left, httplib::DataSink& sink) {
                                      if (offset > 0) std::this_thread::sleep_for(std::chrono::milliseconds(1000 / piecesPerSecond));
                                      return sink.write(body.data() + offset, std::min(piece, left));
                                  });
}

void Handle(LocalService& services, const httplib::Request& from, httplib::Response& response) {
    const Request request = Read(from);
    if (IsNestedTooDeep(request)) {
        response.status = 400;
        return;
    }
    const std::optional<Fault> fault = services.Receive(request);
    if (fault) std::this_thread::sleep_for(std::chrono::milliseconds(fault->delay));
    Reply reply = fault && fault->reply ? *fault->reply : services.Answer(request);
    response.status = reply.status;
    if (fault && fault->garbled && !reply.body.empty()) reply.body[reply.body.size() / 2] ^= 1;
    if (fault && fault->cut) CutOff(response, reply);
    else if (fault && fault->bytesPerSecond > 0 && !reply.body.empty()) Trickle(response, reply, fault->bytesPerSecond);
    else response.set_content(reply.body, reply.contentType);
}

}  // namespace

void Serve(LocalService& services, int port, const std::function<void(int port)>& onOpen) {
    httplib::Server server;
    // Delayed answers hold a thread each, and so do idle connections.
    server.new_task_queue = [] { return new httplib::ThreadPool(32); };
    server.set_tcp_nodelay(true);
    server.set_payload_max_length(largestBody);
    server.set_pre_routing_handler([](const httplib::Request& request, httplib::Response& response) {
        const int refusal = RefusalOf(request);
        if (refusal == 0) return httplib::Server::HandlerResponse::Unhandled;
        response.status = refusal;
        // The unread body must not pass for the next request: an answer that breaks off ends the connection.
        CutOff(response, {refusal, "", "text/plain"});
        return httplib::Server::HandlerResponse::Handled;
    });
    const auto handle = [&](const httplib::Request& request, httplib::Response& response) { Handle(services, request, response); };
    server.Get(".*", handle);
    server.Post(".*", handle);
    server.Delete(".*", handle);
    socket_t door = -1;
    // The library would let a second service share the port, and each answer half of the calls. One that was asked for can be taken
    // again at once; any other stays closed to everybody until its last caller has gone.
    server.set_socket_options([&](socket_t opened) {
        const int isAskedFor = port != 0;
        setsockopt(door = opened, SOL_SOCKET, SO_REUSEADDR, &isAskedFor, sizeof isAskedFor);
    });
    if (port == 0) port = server.bind_to_any_port("127.0.0.1");
    else if (!server.bind_to_port("127.0.0.1", port)) port = -1;
    if (port < 0) throw std::runtime_error("the port on 127.0.0.1 cannot be opened");
    // The library lets five callers wait. A game that starts sends more, and who is turned away calls again after a second.
    listen(door, SOMAXCONN);
    onOpen(port);
    server.listen_after_bind();
}

#include "localservice/Server.h"

#include <httplib.h>

#include <stdexcept>
#include <thread>

#include "localservice/Caller.h"
#include "localservice/Ticks.h"

namespace {

constexpr std::size_t largestBody = 16 << 20;

// The game sends its own time, because tests play days in seconds, and the game can be started with another date.
int64_t TimeOf(const httplib::Request& request) {
    return request.has_header("Run-Clock") ? std::stoll(request.get_header_value("Run-Clock")) : TicksNow();
}

// Returns the fields of a form. Newer versions of the library keep texts and files apart.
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

// Measures how deeply a body is nested, up to a limit. Deeper nesting could overflow the stack, as the code that reads it is recursive.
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

// Returns the status for a refused request, else 0. Called before the body is read. All users of this machine
// can reach the port, and so can web pages in a browser: they send an "Origin" header or a foreign host name.
int RefusalOf(const httplib::Request& request) {
    if (!IsSameUser({request.remote_addr, request.remote_port, request.local_addr, request.local_port})) return 403;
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
    // Every delayed answer and every idle connection occupies a thread.
    server.new_task_queue = [] { return new httplib::ThreadPool(32); };
    server.set_tcp_nodelay(true);
    server.set_payload_max_length(largestBody);
    server.set_pre_routing_handler([](const httplib::Request& request, httplib::Response& response) {
        const int refusal = RefusalOf(request);
        if (refusal == 0) return httplib::Server::HandlerResponse::Unhandled;
        response.status = refusal;
        // An answer that breaks off closes the connection. Otherwise, the unread body would be taken for the next request.
        CutOff(response, {refusal, "", "text/plain"});
        return httplib::Server::HandlerResponse::Handled;
    });
    const auto handle = [&](const httplib::Request& request, httplib::Response& response) { Handle(services, request, response); };
    server.Get(".*", handle);
    server.Post(".*", handle);
    server.Delete(".*", handle);
    socket_t listeningSocket = -1;
    // The library's default lets two services share a port, and each answers half of the requests. SO_REUSEADDR allows a restarted
    // service to reopen a requested port at once. A port picked by the system stays blocked until its old connections have ended.
    server.set_socket_options([&](socket_t opened) {
        const int isAskedFor = port != 0;
        setsockopt(listeningSocket = opened, SOL_SOCKET, SO_REUSEADDR, &isAskedFor, sizeof isAskedFor);
    });
    if (port == 0) port = server.bind_to_any_port("127.0.0.1");
    else if (!server.bind_to_port("127.0.0.1", port)) port = -1;
    if (port < 0) throw std::runtime_error("the port on 127.0.0.1 cannot be opened");
    // The library's queue for new connections holds only five. A starting game opens more, and retries a refused one only after a second.
    listen(listeningSocket, SOMAXCONN);
    onOpen(port);
    server.listen_after_bind();
}

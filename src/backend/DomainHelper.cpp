#include "backend/DomainHelper.h"

#include "runtime/base/Http.h"
#include "runtime/base/Run.h"

namespace {

struct Hosts {
    std::string config;
    DomainConfig base;
    DomainConfig active;  // hosts of the selected environment; `vyrProd` is always the main host
};
PerRun<Hosts> hosts;

}  // namespace

void DomainHelper::SetBuiltInHost(std::string_view host) {
    hosts->config = host;
    DomainConfig::VisitMembers([&](std::string_view, auto member) { hosts->base.*member = host; });
    SetDomain(Environment::Production);
}

void DomainHelper::SetDomain(Environment environment) {
    if (environment == Environment::Production) hosts->active = hosts->base;
    if (environment == Environment::Development)
        DomainConfig::VisitMembers([](std::string_view, auto member) { hosts->active.*member = hosts->base.vyrDev; });
}

void DomainHelper::SetDomain(const DomainConfig& replaced) {
    DomainConfig::VisitMembers([&](std::string_view, auto member) {
        if (Http::IsAllowed(replaced.*member)) hosts->base.*member = replaced.*member;
    });
}

std::string DomainHelper::GetConfigUrl() { return hosts->config + "/api/config"; }

std::string DomainHelper::GetLoginUrl(RequestContentType type) {
    return hosts->active.sso + (type == RequestContentType::MessagePack ? "/api/auth/sdk/login" : "/api/auth/login");
}

std::string DomainHelper::GetLogEventUrl(RequestContentType type) {
    return hosts->active.vyrAnalytic +
           (type == RequestContentType::MessagePack ? "/api/analytic/log/event/batch" : "/api/analytic/log/eventbatch");
}

std::string DomainHelper::MainUrl(std::string_view path) { return hosts->active.vyrProd + std::string(path); }
std::string DomainHelper::GameUrl(std::string_view path) { return hosts->active.game + std::string(path); }
std::string DomainHelper::AdsUrl(std::string_view path) { return hosts->active.ads + std::string(path); }
std::string DomainHelper::SessionTimeUrl(std::string_view path) { return hosts->active.vyrSessionTime + std::string(path); }
std::string DomainHelper::StorageUrl(std::string_view path) { return hosts->active.storage + std::string(path); }

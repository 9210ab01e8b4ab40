#include "localservice/services/Services.h"

void AddInternet(Routes& routes) {
    routes.Get("/generate_204", [](RecordStore&, const Request&) { return Reply{204, "", "text/plain"}; });
    routes.Get("/country", [](RecordStore&, const Request&) { return Reply::Of({{"country", "VN"}}); });
}

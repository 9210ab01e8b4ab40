#include "localservice/DesktopNotice.h"

#include <dbus/dbus.h>

#include <memory>

namespace {

using BusMessage = std::unique_ptr<DBusMessage, decltype(&dbus_message_unref)>;

void CloseBus(DBusConnection* bus) {
    dbus_connection_close(bus);
    dbus_connection_unref(bus);
}

void AppendText(DBusMessageIter& arguments, const char* text) { dbus_message_iter_append_basic(&arguments, DBUS_TYPE_STRING, &text); }

void AppendEmptyList(DBusMessageIter& arguments, const char* signature) {
    DBusMessageIter list;
    dbus_message_iter_open_container(&arguments, DBUS_TYPE_ARRAY, signature, &list);
    dbus_message_iter_close_container(&arguments, &list);
}

BusMessage NotifyCall(const DesktopNotice& notice) {
    constexpr const char* name = "org.freedesktop.Notifications";
    constexpr dbus_uint32_t replacesNone = 0;
    constexpr dbus_int32_t usualTime = -1;
    BusMessage call(dbus_message_new_method_call(name, "/org/freedesktop/Notifications", name, "Notify"), dbus_message_unref);
    DBusMessageIter arguments;
    dbus_message_iter_init_append(call.get(), &arguments);
    AppendText(arguments, "Mirel Island");
    dbus_message_iter_append_basic(&arguments, DBUS_TYPE_UINT32, &replacesNone);
    AppendText(arguments, "applications-games");
    AppendText(arguments, notice.title.c_str());
    AppendText(arguments, notice.body.c_str());
    AppendEmptyList(arguments, "s");     // actions
    AppendEmptyList(arguments, "{sv}");  // hints
    dbus_message_iter_append_basic(&arguments, DBUS_TYPE_INT32, &usualTime);
    return call;
}

}  // namespace

bool DesktopNotice::Show() const {
    constexpr int timeout = 2000;  // milliseconds
    const std::unique_ptr<DBusConnection, decltype(&CloseBus)> bus(dbus_bus_get_private(DBUS_BUS_SESSION, nullptr), CloseBus);
    if (!bus) return false;
    dbus_connection_set_exit_on_disconnect(bus.get(), false);
    return bool(
        BusMessage(dbus_connection_send_with_reply_and_block(bus.get(), NotifyCall(*this).get(), timeout, nullptr), dbus_message_unref));
}

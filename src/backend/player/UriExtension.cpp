/*
 * Splits a URL into base and query, and looks up decoded query parameters. The query is cut into
 * pairs before anything is decoded, so an encoded "&" or "=" stays part of its name or value.
 */
#include "backend/player/UriExtension.h"

#include <charconv>

#include "runtime/base/Text.h"

static std::string FormDecoded(std::string_view text) {
    std::string plain;
    for (std::size_t at = 0; at < text.size(); ++at) {
        unsigned char code = 0;
        const char* digits = text.data() + at + 1;
        // Decodes only a complete pair of hexadecimal digits: "%41+b" becomes "A b", while "%4"
        // and "%zz" stay as they are.
        if (text[at] == '%' && at + 2 < text.size() && std::from_chars(digits, digits + 2, code, 16).ptr == digits + 2) {
            plain += char(code);
            at += 2;
        } else plain += text[at] == '+' ? ' ' : text[at];
    }
    return plain;
}

std::optional<std::string> UriExtension::GetQueryParamValue(std::string_view uri, std::string_view name) {
    for (const std::string& pair : Split(GetQuery(uri), '&'))
        if (const std::size_t equals = pair.find('='); equals != std::string::npos && FormDecoded(pair.substr(0, equals)) == name)
            return FormDecoded(pair.substr(equals + 1));
    return {};
}

std::string UriExtension::GetQuery(std::string_view uri) {
    // The fragment goes first, so that a "?" after "#" does not start a query.
    uri = uri.substr(0, uri.find('#'));
    const std::size_t mark = uri.find('?');
    return mark == std::string_view::npos ? "" : std::string(uri.substr(mark + 1));
}

std::string UriExtension::GetBaseUrl(std::string_view uri) { return std::string(uri.substr(0, uri.find_first_of("?#"))); }

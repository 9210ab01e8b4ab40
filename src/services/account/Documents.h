// The cloud's database: documents of named fields, by path. Calls are carried out in the order in which they were made, as
// the user who was signed in then, who reaches only documents of their own. Reads always ask the server.
#pragma once

#include "runtime/base/Json.h"

using DocumentPath = std::vector<std::string>;

struct Document {
    std::string fault;  // not empty: nothing is known about it
    bool exists = false;
    Json fields;
};

struct DocumentWrite {
    enum class Kind { Set, Merge, Update, Remove };  // Update is a merge into a document that has to exist
    DocumentPath path;
    Json fields;
    Kind kind = Kind::Set;
};

class Documents {
public:
    using Done = std::function<void(const std::string& fault)>;  // empty: it went through
    using Body = std::function<std::vector<DocumentWrite>(const Document&)>;

    virtual ~Documents() = default;
    virtual void Get(const DocumentPath& path, std::function<void(const Document&)> then) = 0;
    // All of them or none.
    virtual void Commit(std::vector<DocumentWrite> writes, Done then) = 0;
    // Writes what `body` makes of a document, provided that nobody has changed it meanwhile; else `body` is asked again.
    // What it throws is the fault.
    virtual void Transaction(const DocumentPath& path, Body body, Done then) = 0;
    virtual void RemoveAllOfUser(Done then) = 0;

    // Bytes as the value of a field, and back; nothing for another kind of value.
    static Json Blob(std::string_view bytes);
    static std::optional<std::string> BytesOf(const Json& field);
};

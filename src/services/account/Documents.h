// Interface to the cloud's document database. Documents have named fields, and are addressed by paths. Calls run in order,
// for the user who was signed in when they were made, and who can access only their own documents. Reads are never cached.
#pragma once

#include "runtime/base/Json.h"

using DocumentPath = std::vector<std::string>;

struct Document {
    std::string fault;  // if not empty, the request failed, and nothing is known
    bool exists = false;
    Json fields;
};

struct DocumentWrite {
    enum class Kind { Set, Merge, Update, Remove };  // Update merges too, but fails if the document does not exist
    DocumentPath path;
    Json fields;
    Kind kind = Kind::Set;
};

class Documents {
public:
    using Done = std::function<void(const std::string& fault)>;  // `fault` is empty on success
    using Body = std::function<std::vector<DocumentWrite>(const Document&)>;

    virtual ~Documents() = default;
    virtual void Get(const DocumentPath& path, std::function<void(const Document&)> then) = 0;
    // Writes all of them or none.
    virtual void Commit(std::vector<DocumentWrite> writes, Done then) = 0;
    // Reads a document and writes what `body` returns for it. If the document was changed in between, starts
    // again. An exception that `body` throws is passed on as the fault.
    virtual void Transaction(const DocumentPath& path, Body body, Done then) = 0;
    virtual void RemoveAllOfUser(Done then) = 0;

    // Convert bytes to the value of a field and back. BytesOf returns nothing for other values.
    static Json Blob(std::string_view bytes);
    static std::optional<std::string> BytesOf(const Json& field);
};

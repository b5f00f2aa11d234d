// The file in which the server keeps everything. Only server/core contains SQL.
#pragma once
#include <cstdint>
#include <future>
#include <string>
#include <string_view>
#include <unordered_map>

struct sqlite3;
struct sqlite3_stmt;

namespace game::server {

struct Blob {
  std::string_view bytes;
};

// A statement with its values, and the rows that it returns.
class Query {
 public:
  explicit Query(sqlite3_stmt* statement) : statement_(statement) {}
  ~Query();
  Query(const Query&) = delete;

  template <class... Values>
  Query(sqlite3_stmt* statement, const Values&... values) : Query(statement) {
    (bind(values), ...);
  }

  bool next();
  int64_t number(int column) const;
  std::string bytes(int column) const;

 private:
  void bind(int64_t value);
  void bind(std::string_view text);
  void bind(Blob blob);

  sqlite3_stmt* statement_;
  int bound_ = 0;
};

class Database {
 public:
  // Opens or creates the file, which only the server's system user can read. Throws if another server has it open.
  explicit Database(const std::string& folder);
  ~Database();
  Database(const Database&) = delete;

  // Statements must be string literals: each is compiled once. All values go through its question marks.
  template <class... Values>
  Query ask(const char* statement, const Values&... values) {
    return Query(compiled(statement), values...);
  }
  template <class... Values>
  void run(const char* statement, const Values&... values) {
    ask(statement, values...).next();
  }
  template <class... Values>
  int64_t number(const char* statement, const Values&... values) {  // value in the first row; 0 if there is none
    Query query = ask(statement, values...);
    return query.next() ? query.number(0) : 0;
  }
  int changes() const;  // rows written since it was opened
  void rollBack();      // undoes the open transaction, if there is one

  // Commits are first written into a log beside the file. Once the log is long, this moves them into the file. Another
  // thread does it, because it can take longer than a frame.
  void emptyLongLog();

 private:
  void claim();
  void setUp();
  void close();
  sqlite3_stmt* compiled(const char* statement);

  const std::string path_;
  int lock_ = -1;
  sqlite3* file_ = nullptr;
  int logged_ = 0;  // pages in the log
  std::future<void> emptying_;
  std::unordered_map<const char*, sqlite3_stmt*> statements_;
};

}  // namespace game::server

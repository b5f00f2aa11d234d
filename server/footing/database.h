// The server's one file. Only the footing speaks SQL.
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

// A statement with its values, and the rows that it gives.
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
  explicit Database(const std::string& folder);  // only this user may read it, and only one server at a time
  ~Database();
  Database(const Database&) = delete;

  // Statements are literals: each is compiled once, and all values go through its question marks.
  template <class... Values>
  Query ask(const char* statement, const Values&... values) {
    return Query(compiled(statement), values...);
  }
  template <class... Values>
  void run(const char* statement, const Values&... values) {
    ask(statement, values...).next();
  }
  template <class... Values>
  int64_t number(const char* statement, const Values&... values) {  // the first of its rows; 0 for none
    Query query = ask(statement, values...);
    return query.next() ? query.number(0) : 0;
  }
  int changes() const;  // rows written since it was opened
  void rollBack();      // whatever has been begun

  // Commits stand in a log beside the file until it's long, and then go into the file itself. That can take longer than
  // a frame, so another thread does it.
  void emptyLongLog();

 private:
  void claim();
  void setUp();
  void close();
  sqlite3_stmt* compiled(const char* statement);

  const std::string path_;
  int lock_ = -1;
  sqlite3* file_ = nullptr;
  int logged_ = 0;  // pages of the log
  std::future<void> emptying_;
  std::unordered_map<const char*, sqlite3_stmt*> statements_;
};

}  // namespace game::server

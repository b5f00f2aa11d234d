#include "server/core/database.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "server/core/disk.h"

namespace game::server {

[[noreturn]] static void databaseFailed(sqlite3* file) {
  const std::string what = std::string(sqlite3_db_filename(file, "main")) + ": " + sqlite3_errmsg(file);
  if (sqlite3_errcode(file) == SQLITE_FULL) throw DiskIsFull(what);
  fail(what);
}

// ---- one statement

Query::~Query() {
  sqlite3_reset(statement_);
  sqlite3_clear_bindings(statement_);
}

void Query::bind(int64_t value) { sqlite3_bind_int64(statement_, ++bound_, value); }
void Query::bind(std::string_view text) {
  sqlite3_bind_text(statement_, ++bound_, text.empty() ? "" : text.data(), int(text.size()), SQLITE_TRANSIENT);
}
void Query::bind(Blob blob) {
  sqlite3_bind_blob(statement_, ++bound_, blob.bytes.data(), int(blob.bytes.size()), SQLITE_TRANSIENT);
}

bool Query::next() {
  const int result = sqlite3_step(statement_);
  if (result != SQLITE_ROW && result != SQLITE_DONE) databaseFailed(sqlite3_db_handle(statement_));
  return result == SQLITE_ROW;
}

int64_t Query::number(int column) const { return sqlite3_column_int64(statement_, column); }

std::string Query::bytes(int column) const {
  const auto* data = static_cast<const char*>(sqlite3_column_blob(statement_, column));
  return data ? std::string(data, size_t(sqlite3_column_bytes(statement_, column))) : std::string();
}

// ---- the file

Database::Database(const std::string& folder) : path_(folder + "accounts.db") {
  Files::makeFolders(folder);
  if (!Files::exists(path_)) ::close(open(path_.c_str(), O_CREAT | O_WRONLY | O_CLOEXEC, S_IRUSR | S_IWUSR));
  for (const char* ending : {"", "-wal"}) chmod((path_ + ending).c_str(), S_IRUSR | S_IWUSR);
  try {
    claim();
    if (sqlite3_open(path_.c_str(), &file_) != SQLITE_OK) fail(path_ + ": " + sqlite3_errmsg(file_));
    setUp();
  } catch (const Failure&) {
    close();
    throw;
  }
}

Database::~Database() { close(); }

// Locks a file beside the database, so that no second server can use it and overwrite what this one has in memory. A
// lock on the database itself would also keep out our own second thread (`emptyLog`).
void Database::claim() {
  lock_ = open((path_ + "-lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, S_IRUSR | S_IWUSR);
  if (lock_ >= 0 && flock(lock_, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) fail(path_ + " is in use");
}

void Database::setUp() {
  sqlite3_busy_timeout(file_, 2000);
  run("PRAGMA journal_mode = WAL");
  run("PRAGMA synchronous = NORMAL");
  const auto noteLength = [](void* logged, sqlite3*, const char*, int pages) {
    *static_cast<int*>(logged) = pages;
    return SQLITE_OK;
  };
  // Replaces SQLite's own hook, which would empty the log during the commit.
  sqlite3_wal_hook(file_, noteLength, &logged_);
  run("BEGIN EXCLUSIVE");
  run("CREATE TABLE IF NOT EXISTS account (id INTEGER PRIMARY KEY, name TEXT UNIQUE NOT NULL, record BLOB)");
  run("CREATE TABLE IF NOT EXISTS shared (kind TEXT, key TEXT, record BLOB, PRIMARY KEY (kind, key))");
  run("CREATE TABLE IF NOT EXISTS listing (kind TEXT, list TEXT, key TEXT, rank INTEGER, "
      "PRIMARY KEY (kind, key, list)) WITHOUT ROWID");
  run("CREATE INDEX IF NOT EXISTS listing_by_rank ON listing (kind, list, rank)");
  run("CREATE TABLE IF NOT EXISTS reply (player INTEGER, number INTEGER, message BLOB, address INTEGER, "
      "PRIMARY KEY (player, number))");
  run("CREATE INDEX IF NOT EXISTS reply_by_address ON reply (address)");
  run("CREATE TABLE IF NOT EXISTS counter (key TEXT PRIMARY KEY, value INTEGER) WITHOUT ROWID");
  // The form of the tables and records. A later version that changes it knows by this number what to convert.
  if (!number("PRAGMA user_version")) run("PRAGMA user_version = 1");
  run("COMMIT");
}

void Database::close() {
  emptying_ = {};
  for (const auto& [text, statement] : statements_) sqlite3_finalize(statement);
  sqlite3_close(file_);
  if (lock_ >= 0) ::close(lock_);
}

sqlite3_stmt* Database::compiled(const char* statement) {
  sqlite3_stmt*& known = statements_[statement];
  if (!known && sqlite3_prepare_v2(file_, statement, -1, &known, nullptr) != SQLITE_OK) databaseFailed(file_);
  // The last query may still be open: a null pointer skips the destructors of the function that uses it.
  sqlite3_reset(known);
  return known;
}

int Database::changes() const { return sqlite3_total_changes(file_); }

// Moves the commits from the log into the database file. If that fails, they stay in the log, and a later call tries
// again.
static void emptyLog(const std::string& path) {
  sqlite3* file = nullptr;
  if (sqlite3_open(path.c_str(), &file) == SQLITE_OK)
    sqlite3_exec(file, "PRAGMA wal_checkpoint(PASSIVE)", nullptr, nullptr, nullptr);
  sqlite3_close(file);
}

void Database::emptyLongLog() {
  constexpr int kLong = 1000, kFarTooLong = 20'000;  // pages of 4 KB each
  if (logged_ < kLong) return;
  // Commits are written faster than the other thread can move them, so this one waits for it.
  const bool isTooLong = logged_ >= kFarTooLong;
  if (isTooLong) emptying_ = {};
  if (emptying_.valid() && emptying_.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return;
  logged_ = 0;
  emptying_ = std::async(std::launch::async, emptyLog, path_);
  if (isTooLong) emptying_.wait();
}

void Database::rollBack() {
  if (!sqlite3_get_autocommit(file_)) sqlite3_exec(file_, "ROLLBACK", nullptr, nullptr, nullptr);
}

}  // namespace game::server

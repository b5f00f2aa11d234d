#include "server/core/store.h"

#include "common/codecs.h"
#include "common/durations.h"
#include "engine/scene/clock.h"
#include "engine/tables/class.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/user_staff.h"
#include "wire/wire_format.h"

namespace game::server {

// ---- records as bytes

static std::string withRecord(JavaReader& stream, SerializableBean& record) {
  if (!record.write(stream)) fail(std::string(classOf(record).name) + " can't be saved");
  return std::string(stream.sink().all());
}

std::string bytesOf(SerializableBean& record) {
  JavaReader stream;
  stream.initBinaryWrite();
  return withRecord(stream, record);
}

void readWhole(std::string_view bytes, SerializableBean& record, const std::string& what) {
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(bytes));
  if (!guarded(what, [&] { record.read(stream); }) || !stream.wasReadWhole())
    fail(what + " is damaged; it is left unchanged");
}

// A girl's record has further base classes. Their fields are encoded separately, so the format doesn't list them.
void eachValue(SerializableBean& record,
               const std::function<void(std::string_view name, const Type& type, void* at)>& work) {
  for (const wire::Field& field : wire::formatOf(record).fields) work(field.name(), *field.type, field.in(&record));
  if (!dynamic_cast<UserStaff*>(&record)) return;
  for (const Field& field : classOf(record).hidden) work(field.name, *field.type, field.in(&record));
}

// Returns the account as it is saved: the number of notes, name and value of each, then the record.
static std::string packed(const Account& account) {
  JavaReader stream;
  stream.initBinaryWrite();
  stream.writeInt(int(account.notes.size()));
  for (const auto& [name, value] : account.notes) {
    stream.writeUTF(name);
    stream.writeLong(value);
  }
  return withRecord(stream, *account.data);
}

// Only the list of all furniture is saved, so this fills the record's other sets from it. Pieces that the tables no
// longer have stay in the list, too.
static void groupFurniture(GameData& data) {
  for (const auto& piece : std::exchange(data.storageFurnitureList, {})) {
    if (GameData::getFurnitureDef(piece->type, piece->id))
      data.addFurniture(piece);
    else
      data.storageFurnitureList.add(piece);
  }
}

static void unpack(const std::string& saved, Account& account) {
  const std::string what = "the record of player " + std::to_string(account.id);
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(saved));
  const bool hasNotes = guarded(what, [&] {
    for (int left = stream.readInt(); left > 0; --left) {
      const std::string name = stream.readUTF(false);
      account.notes[name] = stream.readLong();
    }
  });
  account.data = make<GameData>();
  readWhole(hasNotes ? stream.source().rest() : "", *account.data, what);
  groupFurniture(*account.data);
}

// ---- accounts

// Anybody can create dozens of small accounts, so these are compressed. For a large one that would take too long at
// each save.
static std::string zipped(const std::string& record) {
  constexpr size_t small = 100'000;
  constexpr int quickest = 1;
  return record.size() > small ? record : gzip(record, quickest);
}

static std::string unzipped(std::string saved) {
  constexpr size_t longest = 1 << 20;
  return saved.starts_with("\x1F\x8B") ? gunzip(saved, longest) : std::move(saved);
}

Account* Store::find(int id) {
  if (!isInMemory(id)) {
    Query row = file.ask("SELECT name, record FROM account WHERE id = ?", id);
    if (!row.next()) return nullptr;
    Held loaded{{id, row.bytes(0)}, unzipped(row.bytes(1))};
    unpack(loaded.saved, loaded.account);
    held_[id] = std::move(loaded);
  }
  Held& held = held_[id];
  held.used = Clock::now();
  return &held.account;
}

Account& Store::add(Account account) {
  const int id = account.id;
  file.run("INSERT INTO account (id, name) VALUES (?, ?)", id, account.name);
  groupFurniture(*account.data);
  auto& held = held_[id];
  held = {std::move(account), "", Clock::now()};
  return held.account;
}

bool Store::save(const Account& account) {
  std::string& saved = held_.at(account.id).saved;
  std::string now = packed(account);
  if (now == saved) return false;
  file.run("UPDATE account SET record = ? WHERE id = ?", Blob{zipped(now)}, account.id);
  saved = std::move(now);
  return true;
}

void Store::forgetUnused() {
  constexpr int64_t patience = 5 * kMinute;
  constexpr size_t most = 100;  // accounts, each of up to a megabyte
  std::erase_if(held_, [](const auto& one) { return Clock::now() - one.second.used > patience; });
  while (held_.size() > most)
    held_.erase(std::ranges::min_element(held_, {}, [](const auto& one) { return one.second.used; }));
}

}  // namespace game::server

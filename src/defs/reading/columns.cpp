/*
 * Translates the words for a table's columns into paths through a row's fields, then moves values
 * between a file and the row along these paths. The constructor resolves each word, so an unknown
 * field fails there and not while rows are read. `check` compares the columns with a file's head
 * and has to come before `read`, which takes each value by the kind it knows and uses the head
 * only to skip newer columns at the end of the row.
 */
#include "defs/reading/columns.h"

#include "defs/reading/def_tools.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// The kind follows from the field's type, so a column can't be declared as int16, animation or
// reward. An unsupported type throws while the columns are being built.
static StoredKind storedAs(const Type& type) {
  switch (type.kind) {
    case Kind::byte: return StoredKind::byte;
    case Kind::boolean: return StoredKind::boolean;
    case Kind::int32: return StoredKind::int32;
    case Kind::int64: return StoredKind::int64;
    case Kind::float32: return StoredKind::float32;
    case Kind::text: return StoredKind::text;
    default: fail(std::string("a table can't hold a ") + type.name);
  }
}

// Values of these four kinds are all read as one UTF text, so they can stand in for each other.
static bool isText(StoredKind stored) {
  return stored == StoredKind::text || stored == StoredKind::animation || stored == StoredKind::reward ||
         stored == StoredKind::rewards;
}

// ---- from the words for columns to columns

TableColumns::TableColumns(const Class& row, std::string_view words) {
  for (auto& word : split(words, " "))
    if (!word.empty()) add(row, word);
}

void TableColumns::add(const Class& row, std::string_view word) {
  TableColumn column{std::string(word)};
  if (word == "-") return columns_.push_back(column);

  const bool asText = word.ends_with(":text");
  if (asText) word.remove_suffix(5);
  column.name = word.ends_with(']') ? word.substr(0, word.rfind('[')) : word;

  // Set anew for each part of the path, so only a range in the last part yields several columns.
  int last = -1;
  const Class* owner = &row;
  const Type* type = nullptr;
  for (auto& part : split(word, ".")) {
    const size_t bracket = part.find('[');
    TableColumn::Step step{owner->field(part.substr(0, bracket))};
    if (!step.field) fail(std::string(owner->name) + " has no field for the column " + std::string(word));
    type = step.field->type;
    last = -1;
    if (bracket != std::string::npos) {
      // Takes what is between the brackets: "EXP[0-4]" has 8 characters and its bracket at 3,
      // which leaves 3 characters, "0-4". For "[2]" front and back are the same piece, so the
      // range is a single element.
      const auto range = split(part.substr(bracket + 1, part.size() - bracket - 2), "-");
      step.element = parseInt(range.front());
      last = parseInt(range.back());
      type = type->element;
    }
    // The next part of the word is looked up in the class of this record.
    owner = type->of;
    column.path.push_back(step);
  }
  column.stored = asText ? StoredKind::text : storedAs(*type);

  // For "EXP[0-4]" this adds copies with the elements 0 to 4. A plain field has -1 for both
  // element and `last`, so it is added once and the loop ends at 0.
  do {
    columns_.push_back(column);
  } while (++column.path.back().element <= last);
}

// ---- one value

static const Type& typeAt(const TableColumn::Step& step) {
  return step.element < 0 ? *step.field->type : *step.field->type->element;
}
const Type& TableColumn::type() const { return typeAt(path.back()); }

void* TableColumn::in(Record& row) const {
  void* at = &row;
  for (auto& step : path) {
    at = step.field->in(at);
    if (step.element >= 0) {
      const Handling& list = *step.field->type->handling;
      // Growing may move the items, so their address is taken only afterwards. It holds only until
      // the list grows again.
      if (list.count(at) <= step.element) list.resize(at, step.element + 1);
      at = static_cast<char*>(list.items(at)) + size_t(step.element) * typeAt(step).size;
    }
    // A record is held through a reference. The next field's offset counts from the record itself,
    // so the reference is followed first.
    if (typeAt(step).kind == Kind::record) at = static_cast<AnyRef*>(at)->record;
  }
  return at;
}

void TableColumn::read(JavaReader& file, Record& row) const {
  // The int is still consumed, or the next column would start at the wrong byte.
  if (!isRead()) {
    file.readInt();
    return;
  }
  void* at = in(row);
  // The file has a text but the field is a number, as with ":text". Floats are parsed on their
  // own; setWhole stores the others in the width of their type.
  if (stored == StoredKind::text && type().kind != Kind::text) {
    const std::string text = file.readUTF(true);
    if (type().kind == Kind::float32)
      *static_cast<float*>(at) = float(parseFloat(text));
    else
      setWhole(type(), at, parseLong(text));
    return;
  }
  switch (stored) {
    case StoredKind::byte: *static_cast<byte*>(at) = file.readByte(); break;
    case StoredKind::boolean: *static_cast<bool*>(at) = file.readBoolean(); break;
    case StoredKind::int64: *static_cast<int64_t*>(at) = file.readLong(); break;
    case StoredKind::float32: *static_cast<float*>(at) = file.readFloat(); break;
    case StoredKind::text: *static_cast<std::string*>(at) = file.readUTF(true); break;
    default: *static_cast<int*>(at) = file.readInt();
  }
}

// Mirrors `read` branch by branch; a change to one needs the same change in the other. Looking up
// the address can lengthen a list in the row here, too.
void TableColumn::write(JavaReader& file, Record& row) const {
  if (!isRead()) return file.writeInt(0);
  void* at = in(row);
  if (stored == StoredKind::text && type().kind != Kind::text) {
    const bool whole = type().kind != Kind::float32;
    return file.writeUTF(whole ? std::to_string(wholeIn(type(), at)) : general(*static_cast<float*>(at)));
  }
  switch (stored) {
    case StoredKind::byte: return file.writeByte(*static_cast<byte*>(at));
    case StoredKind::boolean: return file.writeBoolean(*static_cast<bool*>(at));
    case StoredKind::int64: return file.writeLong(*static_cast<int64_t*>(at));
    case StoredKind::float32: return file.writeFloat(*static_cast<float*>(at));
    case StoredKind::text: return file.writeUTF(*static_cast<std::string*>(at));
    default: return file.writeInt(*static_cast<int*>(at));
  }
}

// ---- whole rows

static const char* const tooFewColumns = "读取表的列 变少了？";

void TableColumns::check(const Array<int>& head) const {
  if (head.size() < size()) fail(tooFewColumns);
  for (int i = 0; i < size(); ++i) {
    const StoredKind known = columns_[size_t(i)].stored;
    const StoredKind found = StoredKind(head[i]);
    // A column known as text may be a reward in the file, but an int32 in place of an int64
    // throws, since the two differ in length.
    if (known != found && !(isText(known) && isText(found)))
      fail("column " + std::to_string(i + 1) + ", " + columns_[size_t(i)].name + ", is of kind " +
           std::to_string(int(found)) + " instead of " + std::to_string(int(known)));
  }
}

static void skip(JavaReader& file, StoredKind stored) {
  // A text kind then falls to the default below, so nothing is skipped twice.
  if (isText(stored)) file.readUTF(true);
  switch (stored) {
    case StoredKind::byte:
    case StoredKind::boolean: file.readByte(); break;
    case StoredKind::int16: file.readShort(); break;
    case StoredKind::int32:
    case StoredKind::float32: file.readInt(); break;
    case StoredKind::int64: file.readLong(); break;
    default: break;  // values of unknown kinds have no bytes
  }
}

void DefTools::skipNewValue(JavaReader& in, const Array<int>& types) {
  // More values were read than the head has columns, so there is nothing left to skip.
  if (in.readTimes > types.size()) return Log::write(Log::error, tooFewColumns);
  // After 7 values with a head of 9 kinds, the columns with index 7 and 8 are skipped. The loop
  // counts by itself and doesn't depend on the reader's counter as it goes.
  for (int column = in.readTimes; column < types.size(); ++column) skip(in, StoredKind(types[column]));
}

void TableColumns::read(JavaReader& file, Record& row, const Array<int>& head) const {
  // The counter has to start at zero for each row, because skipNewValue takes it as the index of
  // the first unread column. That works because each column makes exactly one read.
  file.resetReadTimes();
  for (auto& column : columns_) column.read(file, row);
  DefTools::skipNewValue(file, head);
}

}  // namespace game

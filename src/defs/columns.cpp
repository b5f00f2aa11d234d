/*
 * Turns a line of words into typed columns, and reads and writes table rows through them. Each
 * word is resolved once, against the fields of the row's class, into a path of steps; in() later
 * follows this path through a given row to the value's address. Values come one after another
 * without separators, so the order of the words must be that of the file, and each column must
 * consume just what it takes up there.
 */
#include "defs/columns.h"

#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

static Stored storedAs(const Type& type) {
  switch (type.kind) {
    case Kind::byte: return Stored::byte;
    case Kind::boolean: return Stored::boolean;
    case Kind::int32: return Stored::int32;
    case Kind::int64: return Stored::int64;
    case Kind::float32: return Stored::float32;
    case Kind::text: return Stored::text;
    default: fail(std::string("a table can't hold a ") + type.name);
  }
}

// These kinds are all stored as a UTF string, so one can stand for another.
static bool isText(Stored stored) {
  return stored == Stored::text || stored == Stored::animation || stored == Stored::reward || stored == Stored::rewards;
}

// ---- from words to columns

Columns::Columns(const Class& row, std::string_view words) {
  for (auto& word : split(words, " "))
    if (!word.empty()) add(row, word);
}

void Columns::add(const Class& row, std::string_view word) {
  Column column{std::string(word)};
  // Such a column keeps its place in the row but has no path, so no field is looked up for it.
  if (word == "-") return columns_.push_back(column);

  // The suffix has to go first, or the tests for a closing bracket below would miss it in a word
  // such as "a[0-2]:text".
  const bool asText = word.ends_with(":text");
  if (asText) word.remove_suffix(5);
  column.name = word.ends_with(']') ? word.substr(0, word.rfind('[')) : word;

  int last = -1;
  const Class* owner = &row;
  const Type* type = nullptr;
  // For "a.b[0-2]", the first round steps into the record a, and the second finds the list b with
  // first element 0 and last 2. A single number, as in "b[3]", is both first and last. Only the
  // range of the final part is spread over several columns, since last starts anew with each part.
  for (auto& part : split(word, ".")) {
    const size_t bracket = part.find('[');
    Column::Step step{owner->field(part.substr(0, bracket))};
    if (!step.field) fail(std::string(owner->name) + " has no field for the column " + std::string(word));
    type = step.field->type;
    last = -1;
    if (bracket != std::string::npos) {
      const auto range = split(part.substr(bracket + 1, part.size() - bracket - 2), "-");
      step.element = parseInt(range.front());
      last = parseInt(range.back());
      type = type->element;
    }
    owner = type->of;
    column.path.push_back(step);
  }
  column.stored = asText ? Stored::text : storedAs(*type);

  // Adds one column per element: b[0], b[1] and b[2] for a range of 0 to 2. Without a bracket,
  // last is -1 and the column is added once.
  do {
    columns_.push_back(column);
  } while (++column.path.back().element <= last);
}

// ---- one value

static const Type& typeAt(const Column::Step& step) {
  return step.element < 0 ? *step.field->type : *step.field->type->element;
}
const Type& Column::type() const { return typeAt(path.back()); }

// Follows the path from the row to the value. A list that is too short grows until it has the
// wanted element, even when the row is only being written. A record is held by reference, so the
// walk goes on in the object it points to.
void* Column::in(Record& row) const {
  void* at = &row;
  for (auto& step : path) {
    at = step.field->in(at);
    if (step.element >= 0) {
      const Handling& list = *step.field->type->handling;
      if (list.count(at) <= step.element) list.resize(at, step.element + 1);
      // The items are asked for only now, because growing the list may have moved them.
      at = static_cast<char*>(list.items(at)) + size_t(step.element) * typeAt(step).size;
    }
    if (typeAt(step).kind == Kind::record) at = static_cast<AnyRef*>(at)->o;
  }
  return at;
}

void Column::read(JavaReader& file, Record& row) const {
  if (!isRead()) {
    // The place is taken up by an int all the same; without reading it, the columns after it would
    // be out of step.
    file.readInt();
    return;
  }
  void* at = in(row);
  // A number that the file keeps as text: it is parsed here and stored in the field's own type, so
  // "12" becomes 12 in an int field.
  if (stored == Stored::text && type().kind != Kind::text) {
    const std::string text = file.readUTF(true);
    if (type().kind == Kind::float32)
      *static_cast<float*>(at) = float(parseFloat(text));
    else
      setWhole(type(), at, parseLong(text));
    return;
  }
  switch (stored) {
    case Stored::byte: *static_cast<byte*>(at) = file.readByte(); break;
    case Stored::boolean: *static_cast<bool*>(at) = file.readBoolean(); break;
    case Stored::int64: *static_cast<int64_t*>(at) = file.readLong(); break;
    case Stored::float32: *static_cast<float*>(at) = file.readFloat(); break;
    case Stored::text: *static_cast<std::string*>(at) = file.readUTF(true); break;
    default: *static_cast<int*>(at) = file.readInt();
  }
}

void Column::write(JavaReader& file, Record& row) const {
  // Fills the place with the int that read() passes over.
  if (!isRead()) return file.writeInt(0);
  void* at = in(row);
  if (stored == Stored::text && type().kind != Kind::text) {
    const bool whole = type().kind != Kind::float32;
    return file.writeUTF(whole ? std::to_string(wholeIn(type(), at)) : general(*static_cast<float*>(at)));
  }
  switch (stored) {
    case Stored::byte: return file.writeByte(*static_cast<byte*>(at));
    case Stored::boolean: return file.writeBoolean(*static_cast<bool*>(at));
    case Stored::int64: return file.writeLong(*static_cast<int64_t*>(at));
    case Stored::float32: return file.writeFloat(*static_cast<float*>(at));
    case Stored::text: return file.writeUTF(*static_cast<std::string*>(at));
    default: return file.writeInt(*static_cast<int*>(at));
  }
}

// ---- whole rows

void Columns::check(const std::vector<Stored>& head) const {
  // Missing columns are an error, while surplus ones at the end are allowed, as read() skips them.
  if (int(head.size()) < size()) fail("读取表的列 变少了？");
  for (int i = 0; i < size(); ++i) {
    const Stored known = columns_[size_t(i)].stored, found = head[size_t(i)];
    if (known != found && !(isText(known) && isText(found)))
      fail("column " + std::to_string(i + 1) + ", " + columns_[size_t(i)].name + ", is of kind " +
           std::to_string(int(found)) + " instead of " + std::to_string(int(known)));
  }
}

static void skip(JavaReader& file, Stored stored) {
  // After a text the switch below reads nothing more, as text kinds end in its default.
  if (isText(stored)) file.readUTF(true);
  switch (stored) {
    case Stored::byte:
    case Stored::boolean: file.readByte(); break;
    case Stored::int16: file.readShort(); break;
    case Stored::int32:
    case Stored::float32: file.readInt(); break;
    case Stored::int64: file.readLong(); break;
    default: break;  // kinds that nobody knows take no room
  }
}

void Columns::read(JavaReader& file, Record& row, const std::vector<Stored>& head) const {
  for (auto& column : columns_) column.read(file, row);
  // The surplus columns must be consumed too, or the next row would begin in the middle of this
  // one.
  for (size_t i = columns_.size(); i < head.size(); ++i) skip(file, head[i]);
}

}  // namespace game

#include "wire/serializable_bean.h"

#include "engine/core/log.h"
#include "wire/wire_format.h"

namespace game {

namespace wire {

// Calls `use` with the C++ type of a number of this kind; false for anything else.
template <class Use>
static bool asNumber(Kind kind, Use use) {
  switch (kind) {
    case Kind::boolean: use(bool()); return true;
    case Kind::byte: use(byte()); return true;
    case Kind::int16: use(int16_t()); return true;
    case Kind::int32: use(int()); return true;
    case Kind::int64: use(int64_t()); return true;
    case Kind::float32: use(float()); return true;
    case Kind::float64: use(double()); return true;
    case Kind::num: use(num()); return true;
    case Kind::numf: use(numf()); return true;
    case Kind::numl: use(numl()); return true;
    default: return false;
  }
}

using Beans = Sequence_<Ref<SerializableBean>>;  // stands for lists and arrays of any record

// ---- writing

static int blankRecordDepth = 0;  // how many blank records deep the writing is, see writeNoBean()

static void writeBean(JavaReader& out, SerializableBean* bean) {
  const size_t start = out.sink().length();
  out.sink().add(4);
  if (!bean)
    out.sink().add(kEnd);
  else if (!bean->write(out))
    fail("its record can't be written");
  toBigEndian(out.sink().at(start, 4), int(out.sink().length() - start - 4));
}

// Null is sent as a blank record. If a class has a field of its own type this would never end, hence the limit.
static void writeNoBean(JavaReader& out, const Type& type) {
  Record* (*makeRecord)() = type.of->makeRecord;
  if (!makeRecord || blankRecordDepth == 8) return writeBean(out, nullptr);
  const AnyRef standIn(makeRecord());
  struct Count {
    Count() { ++blankRecordDepth; }
    ~Count() { --blankRecordDepth; }
  } count;
  writeBean(out, static_cast<SerializableBean*>(standIn.record));
}

static void writeElements(JavaReader& out, const Type& element, void* at) {
  const auto writeCount = [&](const auto& sequence) { out.writeInt(sequence.size()); };
  const bool number = asNumber(element.kind, [&]<class T>(T) {
    auto& sequence = *static_cast<Sequence_<T>*>(at);
    writeCount(sequence);
    if (sequence.empty()) return;
    char* to = out.sink().add(sizeof(T) * size_t(sequence.size()));
    for (const auto& item : sequence.raw()) {
      toBigEndian(to, item);
      to += sizeof(T);
    }
  });
  if (number) return;
  if (element.kind == Kind::record) {
    auto& beans = *static_cast<Beans*>(at);
    writeCount(beans);
    for (const auto& bean : beans) writeBean(out, bean.get());
  } else if (element.kind == Kind::text) {
    auto& texts = *static_cast<Sequence_<std::string>*>(at);
    writeCount(texts);
    for (const std::string& text : texts) out.writeUTF(text);
  } else {
    auto& rows = *static_cast<Sequence_<Array<int>>*>(at);  // stands for rows of any type: they have the same layout
    writeCount(rows);
    for (Array<int>& row : rows) writeElements(out, *element.element, &row);
  }
}

static void writeField(JavaReader& out, const Field& field, void* at) {
  const Type& type = *field.type;
  const bool number = asNumber(type.kind, [&]<class T>(T) {
    char* to = out.sink().add(field.head.size() + sizeof(T));
    std::memcpy(to, field.head.data(), field.head.size());
    toBigEndian(to + field.head.size(), *static_cast<T*>(at));
  });
  if (number) return;
  out.sink().add(field.head);
  if (type.kind == Kind::text) return out.writeUTF(*static_cast<std::string*>(at));
  if (type.kind == Kind::record) {
    auto* bean = static_cast<Ref<SerializableBean>*>(at)->get();
    return bean ? writeBean(out, bean) : writeNoBean(out, type);
  }
  const bool none = static_cast<Beans*>(at)->isNull();
  if (none && type.kind == Kind::list) {
    out.sink().at(out.sink().length() - 1, 1)[0] = char(SerializableBean::TYPE_BEAN_ARRAYLIST);
    return out.writeInt(0);
  }
  if (none) Log::write(Log::warning, "null   " + std::string(field.name()));
  writeElements(out, *type.element, at);
}

// ---- reading

// Throws if there are too many records, and then nothing more of the stream is read.
static void countRecords(JavaReader& in, int count) {
  in.recordsLeft = count > in.recordsLeft ? -1 : in.recordsLeft - count;
  if (in.recordsLeft >= 0) return;
  in.source().seek(in.source().length());
  fail("too many records");
}

static void readBean(JavaReader& in, SerializableBean& bean) {
  const int length = in.readInt();
  const size_t end = in.source().position() + size_t(std::max(length, 0));
  if (in.nesting == 64) fail("records nested too deep");
  ++in.nesting;
  const bool sound = guarded("read", [&] { bean.read(in); }) && !in.isPositionLost;
  --in.nesting;
  in.isPositionLost = false;
  in.hasErrors |= !sound || in.source().position() != end;
  if (sound || in.recordsLeft < 0) return;
  // The rest of the outer record can still be read. But wrong lengths may lead back to the same bytes again and again,
  // so the number of damaged records is limited.
  constexpr int mostDamaged = 100;
  in.source().seek(++in.damagedRecords <= mostDamaged ? end : in.source().length());
}

static Ref<SerializableBean> newBean(const Class& type) {
  return Ref<SerializableBean>(type.makeRecord ? static_cast<SerializableBean*>(type.makeRecord()) : nullptr);
}

static int readCount(JavaReader& in, size_t leastBytes) {
  const int count = in.readInt();
  if (count < 0) fail("negative count");
  if (size_t(count) * leastBytes > in.source().left()) endOfData(size_t(count) * leastBytes, in.source().left());
  return count;
}

// For elements that can take much more memory than bytes here: records, texts and rows.
static int readLimitedCount(JavaReader& in, size_t leastBytes) {
  const int count = readCount(in, leastBytes);
  countRecords(in, count);
  return count;
}

// Puts a new array into `at`, because others may refer to the old one. All arrays have the same layout, but their
// elements have different types.
static void newArray(const Type& type, void* at) {
  *static_cast<Beans*>(at) = nullptr;
  type.handling->resize(at, 0);
}

// Adds the elements to those that the sequence has already.
static void readElements(JavaReader& in, const Type& element, void* at, bool converted) {
  const bool number = asNumber(element.kind, [&]<class T>(T) {
    const int count = readCount(in, sizeof(T));
    if (count == 0) return;
    auto& items = static_cast<Sequence_<T>*>(at)->raw();
    const char* from = in.source().take(sizeof(T) * size_t(count)).data();
    items.reserve(items.size() + size_t(count));
    for (int i = 0; i < count; ++i, from += sizeof(T)) items.push_back({fromBigEndian<T>(from)});
  });
  if (number) return;
  if (element.kind == Kind::record) {
    const int count = readLimitedCount(in, 4);
    if (count == 0) return;
    auto& items = static_cast<Beans*>(at)->raw();
    const Class& type = *element.of;
    for (int i = 0; i < count; ++i) {
      const Ref<SerializableBean> bean = newBean(type);
      if (bean)
        readBean(in, *bean);
      else
        skipValue(in, SerializableBean::TYPE_BEAN);
      items.push_back(bean);
    }
  } else if (element.kind == Kind::text) {
    const int count = readLimitedCount(in, 2);
    if (count == 0) return;
    auto& items = static_cast<Sequence_<std::string>*>(at)->raw();
    for (int i = 0; i < count; ++i) items.push_back(in.readUTF(converted));
  } else {
    const int count = readLimitedCount(in, 4);
    auto& rows = static_cast<Sequence_<Array<int>>*>(at)->raw();
    for (int i = 0; i < count; ++i) {
      Array<int> row;  // stands for a row of any type
      newArray(element, &row);
      readElements(in, *element.element, &row, false);
      rows.push_back(row);
    }
  }
}

static void readBeanArray(JavaReader& in, Beans& beans) {
  const int count = readCount(in, 4);
  for (int i = 0; i < count; ++i) {
    const Ref<SerializableBean> bean =
        i < beans.size() && beans[i] ? newBean(classOf(*beans[i])) : Ref<SerializableBean>();
    if (!bean) {
      skipValue(in, SerializableBean::TYPE_BEAN);
      continue;
    }
    readBean(in, *bean);
    beans[i] = bean;
  }
}

static void readField(JavaReader& in, int tag, const Field& field, void* at) {
  using S = SerializableBean;
  const Type& type = *field.type;
  const bool listTag = (tag >= S::TYPE_BOOL_ARRAYLIST && tag <= S::TYPE_BEAN_ARRAYLIST) ||
                       (tag >= S::TYPE_NUM_ARRAYLIST && tag <= S::TYPE_NUML_ARRAYLIST);
  if (listTag && type.kind == Kind::list) {
    if (static_cast<Beans*>(at)->isNull()) type.handling->resize(at, 0);
    const int before = type.handling->count(at);
    readElements(in, *type.element, at, true);
    in.hasErrors |= tag != field.tag && type.handling->count(at) != before;  // an empty list may have another tag
    return;
  }
  if (listTag) {
    in.hasErrors = true;
    Log::write(Log::warning, "遇到未知类型：" + std::string(field.name()));
    return skipValue(in, tag);
  }
  if (tag != field.tag) fail("the value doesn't fit the field");
  if (asNumber(type.kind,
               [&]<class T>(T) { *static_cast<T*>(at) = fromBigEndian<T>(in.source().take(sizeof(T)).data()); }))
    return;
  if (type.kind == Kind::text) {
    *static_cast<std::string*>(at) = in.readUTF(field.converted);
  } else if (type.kind == Kind::record) {
    auto& held = *static_cast<Ref<SerializableBean>*>(at);
    const Ref<SerializableBean> bean = newBean(held ? classOf(*held) : *type.of);
    if (bean)
      readBean(in, *bean);
    else
      skipValue(in, tag);
    held = bean;
  } else if (tag == S::TYPE_BEAN_ARRAY) {
    readBeanArray(in, *static_cast<Beans*>(at));
  } else {
    newArray(type, at);
    readElements(in, *type.element, at, true);
  }
}

// What precedes a value in the stream.
struct FieldHeader {
  std::string_view name;
  int tag = 0;
  int place = -1;  // index of the field in the format; -1 if the class doesn't have it
};

static FieldHeader readHeading(JavaReader& in, const Format& format, size_t expected) {
  ByteSource& source = in.source();
  if (expected < format.fields.size()) {  // usually the fields come in the order in which we write them
    const Field& field = format.fields[expected];
    if (source.rest().starts_with(field.head)) {
      source.take(field.head.size());
      return {field.name(), field.tag, int(expected)};
    }
  }
  const int length = in.readShort();
  if (length < 0) fail("a name longer than names may be");
  const std::string_view name = source.take(size_t(length));
  const int tag = in.readByte();
  return {name, tag, tag == SerializableBean::TYPE_END ? -1 : format.find(name)};
}

}  // namespace wire

// ---- the record

bool SerializableBean::write(JavaReader& out) {
  const wire::Field* current = nullptr;
  try {
    for (const wire::Field& field : wire::formatOf(*this).fields) {
      current = &field;
      wire::writeField(out, field, field.in(this));
    }
    out.sink().add(wire::kEnd);
    return true;
  } catch (const std::exception& failure) {
    if (current) Log::write(Log::error, current->name());
    Log::write(Log::error, failure.what());
    return false;
  }
}

void SerializableBean::read(JavaReader& in) {
  wire::FieldHeader heading;
  try {
    const auto& format = wire::formatOf(*this);
    wire::countRecords(in, 1);
    size_t expected = 0;
    while (in.source().left() > 0) {
      heading = wire::readHeading(in, format, expected);
      if (heading.tag == TYPE_END) return;
      if (heading.place < 0) {
        wire::skipValue(in, heading.tag);
        continue;
      }
      const wire::Field& target = format.fields[size_t(format.fields[size_t(heading.place)].target)];
      wire::readField(in, heading.tag, target, target.in(this));
      expected = size_t(heading.place) + 1;
    }
    in.hasErrors = true;  // the mark for the end of the record is missing
  } catch (const std::exception& failure) {
    in.isPositionLost = in.hasErrors = true;
    Log::write(Log::error, std::string(failure.what()) + "\n  type=" + std::to_string(heading.tag) +
                               "  name=" + std::string(heading.name) + " \n" + classOf(*this).name);
  }
}

Array<byte> SerializableBean::getData() {
  JavaReader stream;
  stream.initBinaryWrite();
  if (!write(stream)) return nullptr;
  return stream.toByteArray();
}

void SerializableBean::read(const Array<byte>& data) {
  JavaReader stream;
  if (!data.empty())
    stream.setBinaryReader(ByteSource::over({reinterpret_cast<const char*>(&data[0]), size_t(data.size())}));
  else
    stream.initBinaryReader();
  guarded("read", [&] { read(stream); });
}

}  // namespace game

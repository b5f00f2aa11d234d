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

using Beans = Sequence_<Ref<SerializableBean>>;  // whatever records the list or array holds

// ---- writing

static int standIns = 0;  // inside how many records that were made up because there was none

static void writeBean(JavaReader& dou, SerializableBean* bean) {
  const size_t start = dou.sink().length();
  dou.sink().add(4);
  if (!bean)
    dou.sink().add(kEnd);
  else if (!bean->write(dou))
    fail("its record can't be written");
  toBigEndian(dou.sink().at(start), int(dou.sink().length() - start - 4));
}

// None travels as a new record. A class that holds one of its own kind would never end, hence the limit.
static void writeNoBean(JavaReader& dou, const Type& type) {
  Record* (*makeRecord)() = type.of->makeRecord;
  if (!makeRecord || standIns == 8) return writeBean(dou, nullptr);
  const AnyRef standIn(makeRecord());
  struct Count {
    Count() { ++standIns; }
    ~Count() { --standIns; }
  } count;
  writeBean(dou, static_cast<SerializableBean*>(standIn.o));
}

static void writeElements(JavaReader& dou, const Type& element, void* at) {
  const auto writeCount = [&](const auto& sequence) { dou.writeInt(sequence.size()); };
  const bool number = asNumber(element.kind, [&]<class T>(T) {
    auto& sequence = *static_cast<Sequence_<T>*>(at);
    writeCount(sequence);
    if (sequence.empty()) return;
    char* to = dou.sink().add(sizeof(T) * size_t(sequence.size()));
    for (const auto& item : sequence.raw()) toBigEndian(to, item), to += sizeof(T);
  });
  if (number) return;
  if (element.kind == Kind::record) {
    auto& beans = *static_cast<Beans*>(at);
    writeCount(beans);
    for (const auto& bean : beans) writeBean(dou, bean.get());
  } else if (element.kind == Kind::text) {
    auto& texts = *static_cast<Sequence_<std::string>*>(at);
    writeCount(texts);
    for (const std::string& text : texts) dou.writeUTF(text);
  } else {
    auto& rows = *static_cast<Sequence_<Array<int>>*>(at);  // rows of one layout, whatever they hold
    writeCount(rows);
    for (Array<int>& row : rows) writeElements(dou, *element.element, &row);
  }
}

static void writeField(JavaReader& dou, const Field& field, void* at) {
  const Type& type = *field.type;
  const bool number = asNumber(type.kind, [&]<class T>(T) {
    char* to = dou.sink().add(field.head.size() + sizeof(T));
    std::memcpy(to, field.head.data(), field.head.size());
    toBigEndian(to + field.head.size(), *static_cast<T*>(at));
  });
  if (number) return;
  dou.sink().add(field.head);
  if (type.kind == Kind::text) return dou.writeUTF(*static_cast<std::string*>(at));
  if (type.kind == Kind::record) {
    auto* bean = static_cast<Ref<SerializableBean>*>(at)->get();
    return bean ? writeBean(dou, bean) : writeNoBean(dou, type);
  }
  const bool none = static_cast<Beans*>(at)->isNull();
  if (none && type.kind == Kind::list) {
    dou.sink().at(dou.sink().length() - 1)[0] = char(SerializableBean::TYPE_BEAN_ARRAYLIST);
    return dou.writeInt(0);
  }
  if (none) Log::write(Log::warning, "null   " + std::string(field.name()));
  writeElements(dou, *type.element, at);
}

// ---- reading

// Beyond the limit nothing more of the stream is read.
static void countRecords(JavaReader& dis, int count) {
  dis.recordsLeft = count > dis.recordsLeft ? -1 : dis.recordsLeft - count;
  if (dis.recordsLeft >= 0) return;
  dis.source().seek(dis.source().length());
  fail("too many records");
}

static void readBean(JavaReader& dis, SerializableBean& bean) {
  const int length = dis.readInt();
  const size_t end = dis.source().position() + size_t(std::max(length, 0));
  if (dis.nesting == 64) fail("records nested too deep");
  ++dis.nesting;
  const bool sound = guarded("read", [&] { bean.read(dis); }) && !dis.derailed;
  --dis.nesting;
  dis.derailed = false;
  dis.flawed |= !sound || dis.source().position() != end;
  if (sound || dis.recordsLeft < 0) return;
  // The rest of the outer record is still good. But false lengths lead back over the same bytes again and again.
  constexpr int mostDamaged = 100;
  dis.source().seek(++dis.damaged <= mostDamaged ? end : dis.source().length());
}

static Ref<SerializableBean> newBean(const Class& type) {
  return Ref<SerializableBean>(type.makeRecord ? static_cast<SerializableBean*>(type.makeRecord()) : nullptr);
}

static int readCount(JavaReader& dis, size_t leastBytes) {
  const int count = dis.readInt();
  if (count < 0) fail("negative count");
  if (size_t(count) * leastBytes > dis.source().left()) endOfData(size_t(count) * leastBytes, dis.source().left());
  return count;
}

// Of elements that are more than a number.
static int readLimitedCount(JavaReader& dis, size_t leastBytes) {
  const int count = readCount(dis, leastBytes);
  countRecords(dis, count);
  return count;
}

// In place of the one that `at` is a name for. All arrays have one layout, but their elements differ.
static void newArray(const Type& type, void* at) {
  *static_cast<Beans*>(at) = nullptr;
  type.handling->resize(at, 0);
}

// Adds `count` elements to what the sequence holds.
static void readElements(JavaReader& dis, const Type& element, void* at, bool converted) {
  const bool number = asNumber(element.kind, [&]<class T>(T) {
    const int count = readCount(dis, sizeof(T));
    if (count == 0) return;
    auto& items = static_cast<Sequence_<T>*>(at)->raw();
    const char* from = dis.source().take(sizeof(T) * size_t(count));
    items.reserve(items.size() + size_t(count));
    for (int i = 0; i < count; ++i, from += sizeof(T)) items.push_back({fromBigEndian<T>(from)});
  });
  if (number) return;
  if (element.kind == Kind::record) {
    const int count = readLimitedCount(dis, 4);
    if (count == 0) return;
    auto& items = static_cast<Beans*>(at)->raw();
    const Class& type = *element.of;
    for (int i = 0; i < count; ++i) {
      const Ref<SerializableBean> bean = newBean(type);
      bean ? readBean(dis, *bean) : skipValue(dis, SerializableBean::TYPE_BEAN);
      items.push_back(bean);
    }
  } else if (element.kind == Kind::text) {
    const int count = readLimitedCount(dis, 2);
    if (count == 0) return;
    auto& items = static_cast<Sequence_<std::string>*>(at)->raw();
    for (int i = 0; i < count; ++i) items.push_back(dis.readUTF(converted));
  } else {
    const int count = readLimitedCount(dis, 4);
    auto& rows = static_cast<Sequence_<Array<int>>*>(at)->raw();
    for (int i = 0; i < count; ++i) {
      Array<int> row;  // or whatever it holds
      newArray(element, &row);
      readElements(dis, *element.element, &row, false);
      rows.push_back(row);
    }
  }
}

static void readBeanArray(JavaReader& dis, Beans& beans) {
  const int count = readCount(dis, 4);
  for (int i = 0; i < count; ++i) {
    const Ref<SerializableBean> bean =
        i < beans.size() && beans[i] ? newBean(classOf(*beans[i])) : Ref<SerializableBean>();
    if (!bean) {
      skipValue(dis, SerializableBean::TYPE_BEAN);
      continue;
    }
    readBean(dis, *bean);
    beans[i] = bean;
  }
}

static void readField(JavaReader& dis, int tag, const Field& field, void* at) {
  using S = SerializableBean;
  const Type& type = *field.type;
  const bool listTag = (tag >= S::TYPE_BOOL_ARRAYLIST && tag <= S::TYPE_BEAN_ARRAYLIST) ||
                       (tag >= S::TYPE_NUM_ARRAYLIST && tag <= S::TYPE_NUML_ARRAYLIST);
  if (listTag && type.kind == Kind::list) {
    if (static_cast<Beans*>(at)->isNull()) type.handling->resize(at, 0);
    const int before = type.handling->count(at);
    readElements(dis, *type.element, at, true);
    dis.flawed |= tag != field.tag && type.handling->count(at) != before;  // a list that is none has any tag
    return;
  }
  if (listTag) {
    dis.flawed = true;
    Log::write(Log::warning, "遇到未知类型：" + std::string(field.name()));
    return skipValue(dis, tag);
  }
  if (tag != field.tag) fail("the value doesn't fit the field");
  if (asNumber(type.kind, [&]<class T>(T) { *static_cast<T*>(at) = fromBigEndian<T>(dis.source().take(sizeof(T))); }))
    return;
  if (type.kind == Kind::text) {
    *static_cast<std::string*>(at) = dis.readUTF(field.converted);
  } else if (type.kind == Kind::record) {
    auto& held = *static_cast<Ref<SerializableBean>*>(at);
    const Ref<SerializableBean> bean = newBean(held ? classOf(*held) : *type.of);
    bean ? readBean(dis, *bean) : skipValue(dis, tag);
    held = bean;
  } else if (tag == S::TYPE_BEAN_ARRAY) {
    readBeanArray(dis, *static_cast<Beans*>(at));
  } else {
    newArray(type, at);
    readElements(dis, *type.element, at, true);
  }
}

}  // namespace wire

// ---- the record

bool SerializableBean::write(JavaReader& dou) {
  const wire::Field* current = nullptr;
  try {
    for (const wire::Field& field : wire::formatOf(*this).fields) {
      current = &field;
      wire::writeField(dou, field, field.in(this));
    }
    dou.sink().add(wire::kEnd);
    return true;
  } catch (const std::exception& failure) {
    if (current) Log::write(Log::error, current->name());
    Log::write(Log::error, failure.what());
    return false;
  }
}

void SerializableBean::read(JavaReader& dis) {
  int tag = 0;
  std::string_view name;
  try {
    const auto& format = wire::formatOf(*this);
    ByteSource& source = dis.source();
    wire::countRecords(dis, 1);
    for (size_t expected = 0; source.left() > 0; ++expected) {
      // As a rule the fields come as we would write them.
      if (expected < format.fields.size()) {
        const wire::Field& field = format.fields[expected];
        if (source.rest().starts_with(field.head)) {
          source.take(field.head.size());
          name = field.name();
          tag = field.tag;
          const wire::Field& target = format.fields[size_t(field.target)];
          wire::readField(dis, tag, target, target.in(this));
          continue;
        }
      }
      const int length = dis.readShort();
      if (length < 0) fail("a name longer than names may be");
      name = {source.take(size_t(length)), size_t(length)};
      tag = dis.readByte();
      if (tag == TYPE_END) return;
      const int found = format.find(name);
      if (found < 0) {
        wire::skipValue(dis, tag);
        --expected;
        continue;
      }
      const wire::Field& field = format.fields[size_t(found)];
      wire::readField(dis, tag, field, field.in(this));
      expected = size_t(found);
    }
    dis.flawed = true;  // its end is missing
  } catch (const std::exception& failure) {
    dis.derailed = dis.flawed = true;
    Log::write(Log::error, std::string(failure.what()) + "\n  type=" + std::to_string(tag) +
                               "  name=" + std::string(name) + " \n" + classOf(*this).name);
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

// Records that travel between game and server or are kept in files, as a list of named fields.
#pragma once
#include "net/java_reader.h"

namespace game {

class SerializableBean : public Record {
 public:
  // Classes with an encoding of their own replace both; `read` must take exactly the bytes that `write` gave.
  virtual bool write(JavaReader& dou);  // false when a field can't be written; the log says which
  virtual void read(JavaReader& dis);   // lists keep what they hold and grow: read into new records

  Array<byte> getData();  // none when it can't be written
  void read(const Array<byte>& data);
};

}  // namespace game

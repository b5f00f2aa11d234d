// Records that are sent between game and server or kept in files, as a list of named fields.
#pragma once
#include "wire/java_reader.h"

namespace game {

class SerializableBean : public Record {
 public:
  // Classes with an encoding of their own override these. `read` must take exactly the bytes that `write` has written.
  virtual bool write(JavaReader& out);            // false if a field can't be written, which is logged
  virtual void read(JavaReader& in);              // adds to what lists have already, so read into new records
  virtual void takeOver(SerializableBean& news);  // copies all fields that are sent; for `wire::updateInPlace`

  Array<byte> getData();  // null if it can't be written
  void read(const Array<byte>& data);

  // The kind of a value; it follows the field's name.
  enum Tag : byte {
    TYPE_BOOLEAN,
    TYPE_BYTE,
    TYPE_SHORT,
    TYPE_INT,
    TYPE_FLOAT,
    TYPE_LONG,
    TYPE_DOUBLE,
    TYPE_STRING,
    TYPE_BEAN,
    TYPE_BOOL_ARRAY,
    TYPE_BYTE_ARRAY,
    TYPE_SHORT_ARRAY,
    TYPE_INT_ARRAY,
    TYPE_FLOAT_ARRAY,
    TYPE_LONG_ARRAY,
    TYPE_DOUBLE_ARRAY,
    TYPE_STRING_ARRAY,
    TYPE_BEAN_ARRAY,
    TYPE_NUMF_ARRAY,
    TYPE_NUM_ARRAY,
    TYPE_NUML_ARRAY,
    TYPE_BOOL_ARRAYLIST,
    TYPE_BYTE_ARRYALIST,
    TYPE_SHORT_ARRAYLIST,
    TYPE_INT_ARRAYLIST,
    TYPE_FLOAT_ARRAYLIST,
    TYPE_LONG_ARRAYLIST,
    TYPE_DOUBLE_ARRAYLIST,
    TYPE_STRING_ARRAYLIST,
    TYPE_BEAN_ARRAYLIST,
    TYPE_BOOL_ARRAY_D2,
    TYPE_INT_ARRAY_D2,
    TYPE_STRING_ARRAY_D2,
    TYPE_NUM,
    TYPE_NUMF,
    TYPE_NUML,
    TYPE_NUM_ARRAYLIST,
    TYPE_NUMF_ARRAYLIST,
    TYPE_NUML_ARRAYLIST,
    TYPE_END = 255
  };
};

}  // namespace game

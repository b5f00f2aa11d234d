/*
 * Reads one named value and takes from the stream only the bytes of its type, so that the next
 * record starts in the right place.
 */
#include "anim/dolls/property.h"

namespace game {

void Property::read(JavaReader& in) {
  data_name = in.readUTF(false);
  type = in.readInt();
  switch (type) {
    case BOOLEAN: data_bool = in.readBoolean(); return;
    case BYTE: data_byte = in.readByte(); return;
    case SHORT: data_short = in.readShort(); return;
    case INT: data_int = in.readInt(); return;
    case STRING: data_str = in.readUTF(false); return;
    case BINARY: {
      const int length = in.readInt();
      // Checked before readBytes(), so that a damaged length isn't used as a size.
      if (length < 0 || length > in.available())
        fail("a value of " + std::to_string(length) + " bytes in a short file");
      data_binary = in.readBytes(length);
      return;
    }
    default: return;  // newer types have no data
  }
}

}  // namespace game

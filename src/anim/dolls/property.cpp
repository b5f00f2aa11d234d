#include "anim/dolls/property.h"

namespace game {

void Property::read(JavaReader& din) {
  data_name = din.readUTF(false);
  type = din.readInt();
  switch (type) {
    case BOOLEAN: data_bool = din.readBoolean(); return;
    case BYTE: data_byte = din.readByte(); return;
    case SHORT: data_short = din.readShort(); return;
    case INT: data_int = din.readInt(); return;
    case STRING: data_str = din.readUTF(false); return;
    case BINARY: {
      const int length = din.readInt();
      if (length < 0 || length > din.available())
        fail("a value of " + std::to_string(length) + " bytes in a short file");
      data_binary = din.readBytes(length);
      return;
    }
    default: return;  // newer kinds carry nothing
  }
}

}  // namespace game

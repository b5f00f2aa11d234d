/*
 * The base versions all fail when called, so a record can be written or read only through
 * overrides in its class.
 */
#include "net/serializable_bean.h"

namespace game {

bool SerializableBean::write(JavaReader&) { fail("the encoding is on its way"); }
void SerializableBean::read(JavaReader&) { fail("the encoding is on its way"); }
Array<byte> SerializableBean::getData() { fail("the encoding is on its way"); }
void SerializableBean::read(const Array<byte>&) { fail("the encoding is on its way"); }

}  // namespace game

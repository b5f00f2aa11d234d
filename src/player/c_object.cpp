#include "defs/c_object.h"

#include "api/avatars.h"

namespace game {

void CObject::clear() {
  cleared = true;
  if (avatar) Avatars::clear(avatar);
  avatar = nullptr;
}

}  // namespace game

#include "api/avatars.h"

namespace game {

Ref<Avatar> Avatars::getAvatar(int, int, int64_t, int, int, bool) { return nullptr; }
void Avatars::load(const Ref<Avatar>&) {}
void Avatars::clear(const Ref<Avatar>&) {}

void Avatars::clearAll() {}

}  // namespace game

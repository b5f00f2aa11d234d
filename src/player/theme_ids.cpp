#include "player/theme_ids.h"

namespace game {

void ThemeIdsInt3::addIds(int type, int id) {
  for (const auto& designs : types)
    if (designs->type == type) return designs->addIds(id);
  types.add(make<ThemeFurn>(type, id));
}

int ThemeIdsInt3::getIds() const {
  int sum = 0;
  for (const auto& designs : types) sum += designs->getIds();
  return sum;
}

}  // namespace game

// Which designs of one theme the player has owned. Three chairs of one kind count once.
#pragma once
#include "engine/core/core.h"

namespace game {

struct ThemeIdsInt3 : Record {
  struct ThemeFurn : Record {  // the designs of one type of furniture
    int type = 0;
    List<int> ids;

    ThemeFurn(int type, int id) : type(type), ids{id} {}
    void addIds(int id) {
      if (!ids.contains(id)) ids.add(id);
    }
    int getIds() const { return ids.size(); }
  };

  int themeId = 0;
  List<Ref<ThemeFurn>> types;

  explicit ThemeIdsInt3(int themeId = 0) : themeId(themeId) {}
  void addIds(int type, int id);
  int getIds() const;  // how many designs
};

}  // namespace game

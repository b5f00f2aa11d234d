// Finds and shows what a training has changed in a girl, as "before > after".
#pragma once
#include <vector>

#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

struct StaffBean;

struct Gain {
  std::string icon, name, before, after;  // `before` is empty for something new
  int more = 0;
};

// The attributes, levels and skills of a girl at the time when this object is created.
class Abilities {
 public:
  explicit Abilities(StaffBean& girl);
  std::vector<Gain> gainsSince(const Abilities& before) const;  // the most important first

 private:
  struct Ability {
    std::string icon, name;
    int value = 0;
    bool isSkill = false;
  };
  void addSkills(const StaffBean& girl);
  std::vector<Ability> all_;
};

// The card of one gain, "StaffTrain/Gain".
class GainCard : public Component {
 public:
  void show(const Gain& gain, float delay);

  // ---- set by the template
  Ptr<Sprite> icon;
  Ptr<Label> caption, before, after, more;
  Ptr<Node> arrow, badge;
};

}  // namespace game

// What a training has changed in a girl: "before > after".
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

// All that she can do at the moment when it is made.
class Abilities {
 public:
  explicit Abilities(StaffBean& girl);
  std::vector<Gain> gainsSince(const Abilities& before) const;  // the most telling first

 private:
  struct Ability {
    std::string icon, name;
    int value = 0;
    bool isSkill = false;
  };
  void addSkills(const StaffBean& girl);
  std::vector<Ability> all_;
};

// "StaffTrain/Gain"
class GainCard : public Component {
 public:
  void show(const Gain& gain, float delay);

  // ---- named by the template
  Ptr<Sprite> icon;
  Ptr<Label> caption, before, after, more;
  Ptr<Node> arrow, badge;
};

}  // namespace game

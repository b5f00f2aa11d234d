// The girls' formulas that look at more than tables: at her skills, her clothes, the staff room.
#pragma once
#include <optional>

#include "defs/formulas.h"

namespace game {

// How good the staff room is to rest in.
struct StaffRoomComfort {
  float occupancy = 0;                  // share of the floor that furniture covers; beyond a half it's in the way
  float energyBonus = 0, expBonus = 0;  // of its furniture, a day

  // The restaurant's scene answers. None while there is no scene or it's being rearranged: the last rates hold.
  static inline std::function<std::optional<StaffRoomComfort>()> current;
};

namespace FormulaHandle {

int getStaff_Property(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type);
int getStaff_CookValue(const Ref<UserStaff>& staff, int level, int star, STAFF_PROPERTYPE type);  // any of the three
int getStaff_FavorAdd(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type);
int getStaff_PowerLimit(const Ref<UserStaff>& staff);

// What an hour in the staff room gives.
float get_ReviseSpeed();  // energy
float get_ReviseExp();

}  // namespace FormulaHandle

// What a girl has regained since her work changed. Only whole minutes count, and cats regain nothing.
namespace PomFormula {

float energy_recover(int64_t now, int64_t since, int workType, int form);
int exp_recover(int64_t now, int64_t since, int workType, int form);
void fixFinish();  // the resting girls keep their gains; needed before the room's rates change

}  // namespace PomFormula

}  // namespace game

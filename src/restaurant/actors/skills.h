// The skills that a girl on the map uses by herself, by their rows.
#pragma once

namespace game::FloorSkill {

// ---- skills of chance
inline constexpr int hurries = 7, callsOneGuest = 13, blinks = 19, callsFourGuests = 23;

// ---- work skills. Of several, the first that is ready counts.
inline constexpr int leavesTrail = 11, sprints = 13, neverDozes = 38, suppliesOrder = 44;
inline constexpr int teleports[] = {64, 68};
inline constexpr int atTheDoor[] = {48, 57, 41};
inline constexpr int whenIdle[] = {30, 27};

// ---- effects that stay on her while a skill lasts
inline constexpr int auraOfInstantCooking = 24;
inline constexpr int aurasOfBoost[] = {38, 39};

inline constexpr int dozeSpread = 500;  // ticks, so that the girls don't nod off together

}  // namespace game::FloorSkill

// Rules about potions, hearts, stories, looks and birthdays that several screens and the server share.
#pragma once
#include "engine/core/core.h"

namespace game {

struct GameData;
struct P_ArticleBean;
struct Player;
struct PomStaffSkill;
struct PomTaskStaff;
struct StaffBean;
struct StaffDefBean;
struct StaffStoryBean;
struct UserStaff;

// ---- at work
bool isAtStove(const UserStaff& girl);  // a cook who isn't a cat: cats keep the job, but no stove
// The energy that the girl spends becomes experience, at least one point. What she lacks costs all girls with the same
// id favour. Returns whether she has gained a level.
bool tire(const GameData& data, UserStaff& girl, float amount);
float valueOf(const PomStaffSkill& skill, int index);  // the value that the skill has at its level
// Most skills change nothing in the record. Returns whether the girl has gained a level.
bool applyWorkSkill(GameData& data, UserStaff& girl, const PomStaffSkill& skill, int64_t now);

// ---- the rest
inline constexpr int64_t kPauseBetweenPats = 600'000;  // of those that count

// False if the potion is only for girls at work in the restaurant, and this girl isn't.
bool isPotionUseful(const P_ArticleBean& potion, const UserStaff& girl);
// Starts the temporary effect of the potion on the attributes of the girl.
void startPotionEffect(UserStaff& girl, const P_ArticleBean& potion, int64_t now);

// Whether a girl can offer the player a commission. A bubble above her on the map shows the commission, or a mark at
// her room. Cats have no such bubble.
bool canOfferCommission(const GameData& data, int staffId);

// Raises a girl's favour: how fond she is of the player. All girls with the same id share it.
void addFavour(Player& player, const UserStaff& girl, float points);

int idOfGirl(const Player& player, int64_t uid);  // -1 if the player has given her away since

// Whether the girl's progress, or commissions for her birthday, have unlocked the story.
bool isStoryEarned(const GameData& data, const StaffStoryBean& story);

bool hasOneLook(const StaffBean& girl);      // whether she can neither wear other clothes nor become a cat
bool hasWardrobe(const StaffDefBean& girl);  // whether she has a wardrobe, and the room where it stands
bool hasWardrobe(const StaffBean& girl);
bool hasTwoLooks(const UserStaff& girl);  // whether she is awakened, and can still be shown as she looked before

inline constexpr int kLongestLetter = 100;
// Whether `time` is in the thirty days that end with her birthday.
bool isBirthdaySeason(const StaffDefBean& girl, int64_t time);
// Whether the player has completed enough commissions for one birthday of the girl. This unlocks a story of hers.
bool hasDoneBirthdayCommissions(const GameData& data, int staffId);
// Counts the commission for the girl's birthday if she has offered it, or the player claims its reward, in the thirty
// days before.
void countBirthdayCommission(GameData& data, const PomTaskStaff& commission);
void keepBirthdayLetter(GameData& data, int staffId, const std::string& wishes);

}  // namespace game

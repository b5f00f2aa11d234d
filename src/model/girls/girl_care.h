// Rules about cans, hearts, stories, looks and birthdays that several screens and the server follow.
#pragma once
#include "engine/core/core.h"

namespace game {

struct GameData;
struct P_ArticleBean;
struct PomTaskStaff;
struct StaffBean;
struct StaffDefBean;
struct StaffStoryBean;
struct UserStaff;

inline constexpr int64_t kPauseBetweenPats = 600'000;  // of those that count

bool helps(const P_ArticleBean& can, const UserStaff& girl);          // some are for girls at work in the restaurant
void liftBy(UserStaff& girl, const P_ArticleBean& can, int64_t now);  // what it adds to her talents for a while

// He hears of her favour from a bubble over her on the map, where a cat has none, or from a mark at her room.
bool mayAskFavours(const GameData& data, int staffId);

int girlsWithHearts(const GameData& data, int hearts);

bool isStoryEarned(const GameData& data, const StaffStoryBean& story);  // by the girl, or by what he has done for her

bool hasOneLook(const StaffBean& girl);      // neither other clothes nor the shape of a cat
bool hasWardrobe(const StaffDefBean& girl);  // and a room of her own, where it stands
bool hasWardrobe(const StaffBean& girl);
bool hasTwoLooks(const UserStaff& girl);  // she is awake, and may look as she did before

inline constexpr int kLongestLetter = 100;
bool isBirthdaySeason(const StaffDefBean& girl, int64_t time);  // the thirty days that end with it
bool hasKeptABirthday(const GameData& data, int staffId);       // by favours: she tells her story, and asks no more
// If she has asked for it, or he fetches its reward, in her season.
void countBirthdayFavour(GameData& data, const PomTaskStaff& favour);
void keepBirthdayLetter(GameData& data, int staffId, const std::string& wishes);

}  // namespace game

// Rules about cans, hearts, stories, looks and birthdays that several screens and the server follow.
#pragma once
#include "engine/core/core.h"

namespace game {

struct GameData;
struct P_ArticleBean;
struct StaffBean;
struct StaffDefBean;
struct StaffStoryBean;
struct UserStaff;

bool helps(const P_ArticleBean& can, const UserStaff& girl);          // some are for girls at work in the restaurant
void liftBy(UserStaff& girl, const P_ArticleBean& can, int64_t now);  // what it adds to her talents for a while

// He hears of her favour from a bubble over her on the map, where a cat has none, or from a mark at her room.
bool mayAskFavours(const GameData& data, int staffId);

int girlsWithHearts(const GameData& data, int hearts);
bool hasGrownInto(const UserStaff& girl, const StaffStoryBean& story);

bool hasOneLook(const StaffBean& girl);      // neither other clothes nor the shape of a cat
bool hasWardrobe(const StaffDefBean& girl);  // and a room of her own, where it stands
bool hasWardrobe(const StaffBean& girl);
bool hasTwoLooks(const UserStaff& girl);  // she is awake, and may look as she did before

inline constexpr int kLongestLetter = 100;
int birthdayFavoursLeft(const GameData& data, int staffId);  // until this year's story opens
void countBirthdayFavour(GameData& data, int staffId);       // one was done; it counts if her birthday is near
void keepBirthdayLetter(GameData& data, int staffId, const std::string& wishes);

}  // namespace game

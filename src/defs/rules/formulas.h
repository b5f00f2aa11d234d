// Formulas that several screens and the server share. Those that need the player's record are in model/rules/.
#pragma once
#include "defs/numbers/staff_property.h"

namespace game::FormulaHandle {

void init();  // called when the tuning values have been read; does nothing, but patches can replace it

// ---- girls
int getStaff_LevelLimit(int staffId, int staffStar);
int getLevel(int exp);
int getFightLevel(int exp);
int getArriveLvExp(int level);  // experience that the level takes in all
int getArriveFightLvExp(int level);
int levelUpAddPower(int fromLv, int toLv);
int getStaff_QualityPropertyUp(int staffId, int quality);

// ---- portions of one cooking; `cook` and `server` are the girl's cooking and speed
int takeMenu_CookAddCount(int base, float cook, float server);
int takeMenu_ServerAddCount(int base, float cook, float server);
int takeMenu_TempAddCount(int tempCount, int dishId, int dishStar);
int takeMenu_caleFinalMenuCount(int base, int tempCount, int dishId, int dishStar, float cook, float server);
int takeMenu_BaseCountLowLimit(int tempCount, int dishId, int dishStar, float cook, float server);
int takeMenu_BaseCountUpLimit(int tempCount, int dishId, int dishStar, float cook, float server);
std::string takeMenu_BaseCountRange(int dishId, int dishStar);
int takeMenu_BaseCountRangeInt(int dishId, int dishStar);

// ---- crystals that finish something now; times in milliseconds
inline constexpr float Coeft_TakeMenu = 0.5f, Coeft_StudyMenu = 2, Coeft_Im_Publity = 0.4f, Coeft_Im_TakeOut = 1.5f,
                       Coeft_Im_BuyMaterial = 0.5f;
int getNeedCrystal(int64_t remaining, float coefficient);
int get_NeedCrystal_ImPublity(int64_t time);       // exploration
int get_NeedCrystal_ImTakeOut(int64_t time);       // delivery
int get_NeedCrystal_FamilyAddBuild(int64_t time);  // a building of the family
int get_NeedCrystal_MagicShop(int64_t time);       // smelting in the magic workshop
int get_NeedCrystal_Secret(int64_t time);          // the mystery visitor's return
int get_NeedCrystal_ImMaterialBuy(int64_t time);   // restocking an ingredient in the shop
int get_NeedCrystal_ImTakeMenu(int64_t time);      // for scripts; cooking
int get_NeedCrystal_ImStudyMenu(int64_t time);     // research
int takeoutItemCrystalFill(int price, int sum);    // buying the goods that are missing for a delivery
int getImmediatelyCompleteTakeoutCost(int64_t finishTime, int64_t currTime);  // for scripts; by an older, dearer scale

// ---- prices
int getMarketSell_LowPrice(int basePrice);
float getMarketSell_TopPrice(int lv);
int getMarketSell_TopPrice(int basePrice, int lv);
int getLimitShop_ReflushPrice(int times);
int getExpend_NeedCrystal(int expendTimes);         // for scripts
int getItemSellPrice(int currencyType, int price);  // coins that the player gets back for something of this price
int getItemSinglePrice(int type, int id);           // for scripts
int getItemValue(int type, int value);              // for scripts; in crystals
int crystalToCoins(int crystal);
int coinsToCrystal(int coins);
int expBook2Coins(int exp);
int fightexpBook2Coins(int exp);

}  // namespace game::FormulaHandle

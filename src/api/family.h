// The player's family and its village.
#pragma once
#include "api/callback.h"

namespace game {

class FamilyBankInteface;
class FamilyBankQian;
class FamilyBankWu;
class FamilyBuildDialog;
class FamilyBuildItem;
class FamilyBuildUpgradeSuccess;
class FamilyCreateDialog;
class FamilyHoleGroupInteface;
class FamilyHoleInteface;
class FamilyHoleMailIntefac;
class FamilyHolePermissionInteface;
class FamilyHoleReviseInteface;
class FamilyHopeHelp;
class FamilyHopePoolInteface;
class FamilyHouseInterface;
class FamilyMutiDuiDialog;
class FamilyPShop;
class FamilyShopInteface;
class FamilyStoreInteface;
class FamilyTaskBarInteface;
class FamilyTaskLevelChange;
class FamilyTaskLog;
class FamilyTaskRecord;
class FamilyWorkSpaceInteface;
class FamilyWorkSpaceMenu;
class FamilyWorkSpaceReBuild;
class FamilyWorkSpaceRebuildList;
class FamilyWorkSpaceSelect;
struct FamilyAvatar;
struct Fm_PShopDefBean;
struct PomFamilyCookingSequence;
struct PomFamilyMember;
struct PomFamilyStorageItem;

namespace UIHelp {

// ---- finding one
void showFamilyCenter(const std::string& name);
void showFamilyRank();
FamilyCreateDialog* showFamilyCreateDialog();

// ---- the hall
FamilyHouseInterface* showFamilyHouse();
FamilyHoleInteface* showFamilyHole();
FamilyHoleGroupInteface* showFamilyHoleGroup();
FamilyHolePermissionInteface* showFamilyHolePermission();
FamilyHoleReviseInteface* showFamilyHoleRevise();
FamilyHoleMailIntefac* showFamilyMail();
void showFamilyPlayerInfo(const Ref<PomFamilyMember>& member);

// ---- bank and buildings
FamilyBankInteface* showFamilyContribute();
FamilyBankQian* showFamilyBankQian();  // qian: money
FamilyBankWu* showFamilyBankWu();      // wu: goods
FamilyBuildDialog* showFamilyBuild();
FamilyBuildUpgradeSuccess* showFamilyBuildUpgrade(int buildType, int lastLv, int nextLv, bool isSuccessFinish,
                                                  FamilyBuildItem* item);

// ---- shops and the wish pool
FamilyStoreInteface* showFamilyStore();
void showFamilyStoreSellDialog(const Ref<PomFamilyStorageItem>& storageItem, callbackInt callInt);
FamilyShopInteface* showFamilyShop();
FamilyPShop* showFamilyPShop();
FamilyMutiDuiDialog* showFamilyMutiDuiDialog(const Ref<Fm_PShopDefBean>& bean);
FamilyHopePoolInteface* showFamilyHope();
FamilyHopeHelp* showFamilyHopeHelp();

// ---- the shared kitchen
FamilyWorkSpaceInteface* showFamilyWorkSpaceInteface();
FamilyWorkSpaceMenu* showFamilyWorkSpaceMenu();
FamilyWorkSpaceSelect* showFamilyWorkSpaceSelect(FamilyBuildItem* familyBuildItem);
FamilyWorkSpaceRebuildList* showFamilyWorkSpaceRebuildList();
FamilyWorkSpaceReBuild* showFamilyWorkSpaceReBuild();

// ---- missions
FamilyTaskBarInteface* showFamilyTaskBarInteface();
FamilyTaskLevelChange* showFamilyTaskLevelChange();
FamilyTaskRecord* showFamilyTaskRecord();
FamilyTaskLog* showFamilyTaskLog(int uid);

}  // namespace UIHelp

namespace FamilyScene {

void resetBuildPlayer0();   // `Family_Map::resetBuildPlayer0`: draws the buildings anew
void refreshBuildDialog();  // refreshes the window for a building, if it is open
void refreshKitchen();  // refreshes the open screens of the kitchen: its workbenches, and the officers' list of them
void refreshStore();    // refreshes the family's store, if it is open
void refreshShop();     // refreshes the family's shop, if it is open
int takeMissionJump();  // returns the jump that a mission has asked for, and forgets it; -1 if there is none
// Tells the loading screen whether the scene that it waits for is there.
void setInitScene(bool isThere);
void changlv();        // shows the new star in the open window for the family's rise or fall
void aniend();         // shows the glow and the text in that window, once its animation is over
bool handleBackKey();  // goes home; false if the player isn't in the village

}  // namespace FamilyScene

namespace FamilyEmblems {

bool shows(const Ref<FamilyAvatar>& entry, const std::string& familyIcon);
// Frees the emblem `held`, which may be null, and returns the one for `familyIcon`.
Ref<FamilyAvatar> exchange(const Ref<FamilyAvatar>& held, const std::string& familyIcon);

}  // namespace FamilyEmblems

namespace FamilyNetSender {

void send_Family_MyDetails(callbackInt callInt);  // `callInt` gets the family's id, -1 for none
void send_Family_getMails(int familyMailId);
void send_Family_CookFinish(int familyId, const Ref<PomFamilyCookingSequence>& seq, callbackInt callInt);
void send_Family_RequestInto(int familyCode, callbackInt callInt);  // applies for membership
// Pays funds to finish the current building work. `agreedOverTime` is the end of the work that the player was asked
// about.
void send_Family_AddBuild(callbackInt callInt, int64_t agreedOverTime = -1);
// Reports the last contest that the player has seen.
void send_MissionLastId(int familyId, int contestId, callbackObj callObj);

}  // namespace FamilyNetSender

}  // namespace game

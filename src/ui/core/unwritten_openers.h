// Openers of the features that have not moved in yet: each tells the player so. An opener goes to its feature's folder,
// and gets its arguments, when the dialog is written.
#pragma once

namespace game::UIHelp {

// ---- the player
void showSettting();
void showRevisePwdDialog();
void showCertifition();
void showVipDialog();
void showHelpInteface();

// ---- the restaurant
void showMenu();
void showDecoration();
void showStore();
void showStoreItemLimitDialog();
void showArt();
void showCustomInterface();
void showPublicity();
void showTakeOut();
void startPartyTime();

// ---- shops
void showShop();
void showShopRecharge();
void showMaterialShop();
void showMarketPanel();
void showGoodShelf_Handle();
void showGoodShelfUpgradeDialog();

// ---- the girls
void showStaff();
void showStaffRecruit();
void showStaffRoom();
void showStaffAlbum();
void showStaffStoryReview();
void showStaffFight();

// ---- goals
void showTask();
void showAchieve();
void showActivity();
void showMatch();
void showContract();
void showStage();

// ---- other players
void showFriend();
void showMail();
void showChatDialog();
void showLevelWord();
void showRanking();
void showFamilyCenter();
void showBluePrintDialog();

}  // namespace game::UIHelp

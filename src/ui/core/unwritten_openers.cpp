#include "ui/core/unwritten_openers.h"

#include "ui/core/unwritten.h"

namespace game::UIHelp {

// ---- the player

void showSettting() { showUnwritten("Set/SettingDialog", "设置", "icon_gear"); }
void showRevisePwdDialog() { showUnwritten("Cover/RevisePwd", "找回密码", "icon_lock"); }
void showCertifition() { showUnwritten("Set/CertificationDialog", "实名认证", "icon_badge"); }
void showVipDialog() { showUnwritten("Set/VipDialog", "会员", "icon_crown"); }
void showHelpInteface() { showUnwritten("Help/Help", "帮助", "icon_question"); }

// ---- the restaurant

void showMenu() { showUnwritten("Menu/Menu", "菜谱", "icon_book"); }
void showDecoration() { showUnwritten("Prefabs/vjjconfignode", "装修", "icon_brush"); }
void showStore() { showUnwritten("Store/Store", "道具仓库", "icon_bag"); }
void showStoreItemLimitDialog() { showUnwritten("Store/StoreItemLimit", "扩建道具仓库", "icon_up"); }
void showArt() { showUnwritten("Art/Art", "收藏", "icon_star"); }
void showCustomInterface() { showUnwritten("Prefabs/uis/custom/CustomInterface", "特殊顾客", "icon_smile"); }
void showPublicity() { showUnwritten("Publicity/Publicity", "宣传", "icon_horn"); }
void showTakeOut() { showUnwritten("TakeOut/TakeOut", "外卖", "icon_scooter"); }
void startPartyTime() { showUnwritten("PartyTime/PartyTime", "派对", "icon_gift"); }

// ---- shops

void showShop() { showUnwritten("Shop/Shop", "商店", "icon_cart"); }
void showShopRecharge() { showUnwritten("ShopRecharge", "兑换商店", "icon_crystal"); }
void showMaterialShop() { showUnwritten("MaterialShop/MaterialShop", "食材商店", "icon_basket"); }
void showMarketPanel() { showUnwritten("market/Market", "市场", "icon_market"); }
void showGoodShelf_Handle() { showUnwritten("Shelf/GoodShelf_Handle", "整理货品", "icon_cake"); }
void showGoodShelfUpgradeDialog() { showUnwritten("Shelf/GoodShelfUpgradeDialog", "扩建仓库", "icon_up"); }

// ---- the girls

void showStaff() { showUnwritten("Staff/Staff", "店员安排", "icon_staff"); }
void showStaffRecruit() { showUnwritten("Staff/StaffRecruit", "招募", "icon_ticket"); }
void showStaffRoom() { showUnwritten("Prefabs/uis/wulayer", "店员房间", "icon_door"); }
void showStaffAlbum() { showUnwritten("Prefabs/uis/wulayer", "店员相册", "icon_camera"); }
void showStaffStoryReview() { showUnwritten("Staff/StoryReview", "店员故事", "icon_date_book"); }
void showStaffFight() { showUnwritten("FightStaff/FightStaff", "挑战编队", "icon_fight"); }

// ---- goals

void showTask() { showUnwritten("Task/Task", "任务", "icon_task"); }
void showAchieve() { showUnwritten("Achieve", "成就", "icon_medal"); }
void showActivity() { showUnwritten("Activity/Activity", "活动", "icon_gift"); }
void showMatch() { showUnwritten("Match", "比赛", "icon_trophy"); }
void showContract() { showUnwritten("Contract/ContractInteface", "契约", "icon_badge"); }
void showStage() { showUnwritten("Prefabs/fightui/selectstage", "挑战", "icon_fight"); }

// ---- other players

void showFriend() { showUnwritten("Friend/Friend", "好友", "icon_friend"); }
void showMail() { showUnwritten("Mail", "邮件", "icon_mail"); }
void showChatDialog() { showUnwritten("Chat/ChatDialog", "聊天", "icon_chat"); }
void showLevelWord() { showUnwritten("Set/LeaveWord", "留言板", "icon_pencil"); }
void showRanking() { showUnwritten("Rank/Ranking", "排行榜", "icon_crown"); }
void showFamilyCenter() { showUnwritten("TavrFamily/FamilyCenter", "家族", "icon_flag"); }
void showBluePrintDialog() { showUnwritten("BluePrint/BluePrintDialog", "图纸", "icon_house"); }

}  // namespace game::UIHelp

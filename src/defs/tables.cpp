/*
 * Fills the static `datas` of each table's class with rows read from a binary file. allTables()
 * ties a file name and a column list to a class, and loadAllTables() goes through that list in
 * order. On the first pass it gives each class its two load methods, and on every pass it calls
 * the one without arguments. That one opens the file with the stored `openTable` and hands the
 * reader to the other, which ends in loadTable() and readRows(). Errors are caught table by table,
 * so one bad file doesn't stop the rest. The order of the list matters, because the formulas are
 * set up right after its first table.
 */
#include "defs/tables.h"

#include <map>

#include "common/logger.h"
#include "common/tool.h"
#include "defs/reading/limits.h"
#include "defs/reading/resource_check.h"
#include "defs/rows/activities.h"
#include "defs/rows/costumes.h"
#include "defs/rows/draws.h"
#include "defs/rows/family.h"
#include "defs/rows/fight.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/label_styles.h"
#include "defs/rows/notices.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rows/shops.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "defs/rules/formulas.h"
#include "engine/host/files.h"
#include "engine/scene/clock.h"
#include "engine/tables/method.h"
#include "engine/values/texts.h"
#include "wire/resource_files.h"

namespace game {

// ---- reading one table

template <class Row>
Row rowOf(const Rows<Row>&);

// Reads the start of a table's file: a count, then that many bytes. readRows() needs the result
// twice, to check the column list and to read each row. The bytes have to be consumed even if
// nobody looked at them, because the number of rows follows directly.
static Array<int> readHead(JavaReader& file) {
  Array<int> head;  // grows while it is read, because the count may be damaged
  // The count is read once, as the start value of `i`. With a count of 3, `i` runs 3, 2, 1 and
  // three bytes are added. Zero or a negative count adds none, and the head stays empty.
  for (int i = file.readInt(); i > 0; --i) head.raw().push_back(file.readByte());
  return head;
}

// Appends the rows of one file to `rows` and never clears it, so loadTable() can call it twice for
// Global and get both files in one list. The file is read strictly from front to back: head,
// number of rows, rows. If something throws midway, the rows added so far remain in `rows`, and
// the caller decides what becomes of them.
template <class Def, class Row>
static void readRows(const DesignTable& table, std::unique_ptr<ByteSource> bytes, Rows<Row>& rows) {
  // An opener returns null for a file that doesn't exist. This stops before the reader is given a
  // null source, and the message names the table's path.
  if (!bytes) fail("找不到该文件=======" + table.path());
  JavaReader file;
  file.setBinaryReader(std::move(bytes));
  const auto head = readHead(file);
  // The column list is turned into members of the row's class here, once per file and not once per
  // row.
  const TableColumns columns = table.readColumns();
  // Compares the list with the head before the first row is read. Values have no names in the
  // file, so a list that doesn't fit would put them into the wrong members.
  columns.check(head);
  // The number of rows comes from the file. If it is zero or negative, the loop doesn't run, and
  // the table ends up empty without an error.
  for (int left = file.readInt(); left > 0; --left) {
    auto row = make<Row>();
    // Only for classes that declare a `type`. It is set before the columns are read, so a column
    // that fills the same member has the last word.
    if constexpr (requires { Def::type; }) row->type = Def::type;
    columns.read(file, *row, head);
    // Comes after the columns, so that a row can work out further values from its complete data.
    // It also comes before the row is added: a row whose onRead() throws doesn't get into the
    // table.
    if constexpr (requires { row->onRead(); }) row->onRead();
    rows.add(row);
  }
}

// Replaces the rows of one table. DesignTable keeps a pointer to this function, one instance for
// each class, which is why all of them have the same signature. Errors in reading are caught
// inside, so the caller isn't told whether it worked and finds out only from the rows in `datas`.
template <class Def>
static void loadTable(const DesignTable& table, std::unique_ptr<ByteSource> bytes) {
  // Tables are loaded again after an update, so the old rows have to go first. They go even if the
  // new file turns out to be missing, so a failed reload doesn't leave the rows of the earlier
  // load behind.
  Def::datas.clear();
  // Some tables are useful only as a whole: if one row can't be read, they stay empty.
  auto rows = Def::datas;
  // A table that declares `wholeOrNothing` collects its rows in a new list. That list reaches
  // `datas` only by the assignment after a successful read. If row 7 of 10 fails, the assignment
  // is skipped and the six good rows are dropped with the list.
  if constexpr (requires { Def::wholeOrNothing; }) rows = decltype(rows)();

  // A function and not a finished text, because the row isn't known before the reading starts. It
  // counts completed rows, so the number starts at 0: if twelve rows were read and the next one
  // fails, the text is "def/Menu.bin, row 12". An error in the head gives row 0. In the second
  // file of Global the count goes on from the first.
  const auto place = [&] { return table.path() + ", row " + std::to_string(rows.size()); };
  // `bytes` is moved away here and can't be used again below, so the second read for Global has to
  // open a file of its own.
  if (guarded(place, [&] { readRows<Def>(table, std::move(bytes), rows); })) Def::datas = rows;
  // A server's table can be older than the program, and lack new values. So the program's own rows follow. If both have
  // a value, the server's counts, because it comes first.
  if constexpr (std::same_as<Def, GlobalDef>)
    guarded(place, [&] { readRows<Def>(table, BinaryFile().readBinaryFile(Files::packaged + table.path()), rows); });
  // Runs after the additional rows of Global, so it sees the final list. It also runs if reading
  // failed, so an onLoaded() must cope with an empty or shortened table. It has its own guard,
  // which keeps an error in it from ending the whole load.
  if constexpr (requires { Def::onLoaded(); }) guarded(table.path(), Def::onLoaded);
}

// Describes one table by its class alone: the functions for the class, its row, the number of rows
// and the loading all follow from `Def`. Only the pointer `file` is kept, not a copy of the text,
// so pass a string literal.
template <class Def>
static DesignTable table(const char* file, const std::string& columns) {
  // The values are in the order of DesignTable's fields: file, columns, owner, row, count, load.
  // rowOf() needs no body, because it is used only inside decltype, to get the row's type from the
  // type of `datas`. The lambda captures nothing and so can become a plain function pointer.
  return {file,          columns, classOf<Def>, classOf<decltype(rowOf(Def::datas))>, [] { return Def::datas.size(); },
          loadTable<Def>};
}

// ---- all tables

// The columns of several tables, written once.
static const std::string furniture =
    "Id Name UnlockLv salesType CurrencyType Price GP EXP Sequence XTile YTile Height Weight GroupId GroupName "
    "New Desc zhutiid eventId ";
// Shared by C_Dress, C_Face and C_Head. Nothing is appended to it, so unlike `furniture` it
// doesn't need a space at the end.
static const std::string dress =
    "Id Name MonitorID Shape StaffId salesType CurrencyType Price Weight Favor Order UnlockLv Desc Visible Quality "
    "Cooking Service Charm ChangeHead Discount StartTime EndTime ShowTime";
// The space at the end is needed: P_Frame and P_Article append columns of their own. Without it,
// "Desc" and "display" would become the one name "Descdisplay".
static const std::string article =
    "ID MonitorID Name Type Effect EffectNumber SalesType CurrencyType Price Number Quality Weight Desc ";
// For the three tables RankRate, RankRose and RankSocial. A column changed here must change in all
// three files.
static const std::string ranks = "Id LowerLimit UpperLimit rewardText";
// Task_Thread and Task_Customer are built alike, and so are the tables of their children, which
// use `threadTasks`.
static const std::string threads = "ID ChildIDs Name Desc Rewards Script Icon UnlockLv";
// For Task_Thread_Childs and Task_Customer_Childs.
static const std::string threadTasks =
    "ID Desc MonitorType StatisticsType MonitorItemID MonitorItemType MonitorValue Icon SkipType CurrencyType Price "
    "jumpId GuideScript";
// The common beginning of Task_Daily and Task_Staffs2, which differ only in the columns after
// "Rewards". It ends with a space for them.
static const std::string dailyTasks =
    "ID Name Desc Group LowerLevel UpperLevel MonitorType StatisticsType MonitorItemID MonitorItemType MonitorValue "
    "Rewards ";
// Stands in the middle or at the end of the family's tables, so the text before it must end with a
// space as well. The names lead into the member `updateData` of the row, not to the row itself.
static const std::string familyUpgrade = "updateData.FamilyGold updateData.Materials[0-5] updateData.Time ";
// The pairs are listed as they stand in the file, 5-6, then 11-12, then 9-10, first for `attrbase`
// and then for `attradd`. Sorting them by index would swap the values of different attributes
// without any error from the compiler.
static const std::string fighter =  // columns for critical hits, resistance, hits and dodging
    "attrbase[5-6] attrbase[11-12] attrbase[9-10] attradd[5-6] attradd[11-12] attradd[9-10] ";

static std::string fightStage(const std::string& stage) {
  std::string columns;
  // The space after each column, also after the last, lets the caller append the next columns
  // directly.
  for (auto& column : split(FightSkillStepBean::columns, " ")) columns += stage + "." + column + " ";
  return columns;
}

// The list is built at the first call and then stays unchanged until the program ends. Others rely
// on that: the methods from addLoading() and the map in loadAllTables() keep the addresses of its
// elements. Don't call it while global variables are still being initialized, because the shared
// column texts above may not exist yet.
const std::vector<DesignTable>& allTables() {
  // Global must stay first, because loadAllTables() sets up the formulas after the first entry,
  // whichever it is. In each entry the columns must be in the order of the file. To add a column,
  // put it where the file has it, even if that separates members that belong together, as in Menu
  // and Staff.
  static const std::vector<DesignTable> all = {
      table<GlobalDef>("Global", "ID Desc Key Value"),
      table<FontEffectDef>("Code_FontType",
                           "id size baseText outPix outText downText upText shadowText shadowPix bold"),
      table<Task_BranchDef>("Task_Branch",
                            "ID Name Desc MonitorType MonitorItemID MonitorValue Reward Icon UnlockID skipType "
                            "currency price state"),
      table<MysticThreadDef>("MysticThread", "Id Desc UnlockLv Weight ThreadItem Reward"),

      // ---- family
      table<Fm_Store>("Fm_Store", "ID LV updateData.UnlockLv " + familyUpgrade + "Limit"),
      table<Fm_ChamberDef>("Fm_Chamber", "ID LV Exp " + familyUpgrade + "Assistant - MissionNumber DailyCost"),
      table<Fm_KitchenDef>("Fm_Kitchen", "ID LV updateData.UnlockLv " + familyUpgrade + "Place PlaceUnlock"),
      table<Fm_ShopLvDef>("Fm_ShopLv", "ID LV updateData.UnlockLv " + familyUpgrade),
      table<Fm_ShopDef>("Fm_Shop", "ID Name Type ItemId Currency price Number Weight LvMin LvMax"),
      table<Fm_PShopDef>("Fm_PShop",
                         "ID Name CurrencyType Price ItemType ItemID ItemNumber Times UnlockType UnlockValue "
                         "StartTime FinishTime UnlockRange Order"),
      table<Fm_WishDef>("Fm_Wish", "ID LV updateData.UnlockLv " + familyUpgrade + "currency price AddPrice"),
      table<MasterShopDef>("MasterShop", "ID Desc UnlockHeart Formula Reward"),
      table<Fm_Contribution>("Fm_Contribution", "ID LV updateData.UnlockLv " + familyUpgrade +
                                                    "Contribute[0-3] ContributeNumber[0-3] Change[0-3]"),
      table<Fm_WishReward>("Fm_WishReward", "Id Name Type ItemID CurrencyType Price Number Weight Stage"),
      table<Fm_Mission>("Fm_Mission",
                        "ID Name Desc Group MonitorType MonitorItemID MonitorValue Rewards Score State Time Icon"),
      table<Fm_Range>("Fm_Range", "ID Name Desc RefreshMission MissionNumbers Score RewardNumber Reward"),
      table<Fm_MemberDef>("Fm_Member", "ID LV " + familyUpgrade + "ActivityLimit Member"),

      table<WishTreeDef>("WishTree", "id Name TotalPage Page Type ItemID Number Price Water UnlockLv"),
      table<RecipeDef>("Recipe", "Id Desc UnlockHeart Formula Reward Time UseTime Display order StartTime EndTime"),
      table<ResCheck>("ResCheck", "id name type needRestart"),
      table<FortuneCatDef>("FortuneCat", "Id Name CurrencyType Price UnlockVIP Reward Weight"),
      table<P_FrameDef>("P_Frame", article + "display"),
      table<F_RailDef>("F_Rail", furniture),
      table<F_CarpetDef>("F_Carpet", furniture),
      table<TypeDef>("Type", "ID info Name Desc1"),
      table<Type_IconDef>("Type_Icon", "Id MonitorID Name Desc"),
      table<DiscountPackageDef>("DiscountPackage2",
                                "ID Name CurrencyType Price - Type ItemID Order Times UnlockType UnlockValue StartTime "
                                "FinishTime - UnlockVIPLv UnlockID VIPExp - ShowPrice2:text"),
      table<AchievementDef>("Achievement",
                            "ID Name Desc Group MonitorType StatisticsType MonitorItemID MonitorItemType MonitorValue "
                            "Reward Icon UnlockID"),
      table<AchievementGroupDef>("AchievementGroup", "ID Name CrownNumber[0-2] Reward[0-2]"),
      table<Expand_Restaurant>("Expand_Restaurant",
                               "Id Name UnlockLv UnlockGPLimit PriceType Price AreaXTileSum AreaYTileSum WorkStaff "
                               "Kitchen StaffRoomAreaXTileSum StaffRoomAreaYTileSum RestStaff Open Container"),
      table<Explore>("Explore",
                     "Id Name UnlockSpace unlockLevel Popularity time Reward Reward1 Reward2 Reward3 Reward4 Reward5 "
                     "Slot1 Slot2 APCost UnlockCharm UnlockCharm2"),
      table<Explore_AreaLv>("Explore_AreaLv", "ID AreaEXP[0-4]"),
      table<GiftDef>("Gift", "ID Name Quality Value HobbyCoefficient Weight Desc Staff[0-26]"),

      // ---- kitchen
      table<M_MainIngreDef>("M_MainIngre", "Id Name Type - Quality Desc salesType CurrencyType Price"),
      table<MenuDef>(
          "Menu",
          "Id Name MonitorID Rare EXP[0-4] Number[0-4] APCost[0-4] Time[0-4] Price[0-4] GP[0-4] "
          "ResearchTime[0-4] ResearchAP[0-4] ResearchStar StarEXP[0-4] FoodType material UnlockType UnlockId "
          "Desc UpIngre UpIngreNumber Sequence RMaterial[0-3] orderUnlock StarNumber[0-4] adjustTime[0-4] "
          "intervalTemp[0-4] UnlockCook ResearchCook[0-4] fmbasenumber fmmaterial FMUnlockCook "
          // the higher stars were added later, so their columns come last
          "EXP[5-9] Number[5-9] APCost[5-9] Time[5-9] Price[5-9] GP[5-9] ResearchTime[5-9] ResearchAP[5-9] "
          "StarEXP[5-9] RMaterial[4-8] StarNumber[5-9] adjustTime[5-9] intervalTemp[5-9] ResearchCook[5-9]"),

      table<Order>("Order",
                   "Id Name MonitorID Area Default Appoint Difficult FoodType FoodNumber BaseDeliveryTime AssistReward "
                   "RandomReward APCost UnlockService"),
      table<P_PackDef>("P_Pack",
                       "ID Type Name effectString CurrencyType Price Weight Desc Display MonitorID ObtainType Storage "
                       "Quality isOpen rewardWeight showPro"),
      table<F_SecondFloor>("F_SecondFloor",
                           "Id Name UnlockLv salesType CurrencyType Price GP EXP Sequence XTile YTile Weight Height "
                           "kaoqiang GroupId GroupName New Desc upfloorgroupId zhutiid eventId repeaatMax Display "
                           "Discount StartTime EndTime"),

      // ---- girls
      table<StaffAwakening>("StaffAwakening",
                            "StaffID AwakeningID Favor Material AwakeningGold AwakeningSkill AbilityCoe "
                            "layer2djsonfilename LoadingPIC SummonPIC RoomPIC NamePIC - FullbodyP Initial"),
      table<StaffDef>("Staff",
                      "Id Name AnimaID PoolType Shape ypianyi Rare Knife Speed Charm Skill DecomposePiece ComposePiece "
                      "PieceID Character Likability LikeFoodID LikeGiftID Weight layer2djsonfilename 名字 "
                      "声优 品种 性格 喜好 身高 相关者 简介 LoadingPIC SummonPIC RoomPIC "
                      "NamePIC starPotentialText[0-4] freeAbility[0-4] FullbodyP ShowTime StaffFightID StaffBirthday "
                      "Letter Reply "
                      "starPotentialText[5-9] freeAbility[5-9]"),

      // ---- fights
      table<StaffFightDef>(
          "StaffFight",
          "Id Name Position Place Type KnifeCoe SpeedCoe CharmCoe WeaponLocation Weapons[0-5] ActionID "
          "AttackInterval AttackDistance Skills[0-4] SkillNeedLvs[1-4] SkillArticles[1-4] " +
              fighter + "attrbstarbase[0-2] skilliconids[0-4] WeaponID"),
      table<FightBulletDef>("FightBullet", "ID Name Action ActionBeHit Trajectory Speed Sound"),
      table<FightBuffDef>(
          "FightBuff",
          "ID Name ActionType BuffChange Attribute Action DebuffType Attack Skill ForTarget FightTarget "
          "EffectType EffectInterval Duration Interrupt InterruptTpye"),
      table<FightSkillDef>("FightSkill",
                           "ID Name SkillName SkillDesc Type Action BulletID BulletType FlyValue SkillType "
                           "StartCoolDown " +
                               fightStage("stepbeanarray[0]") + "SecondActionInterval " +
                               fightStage("stepbeanarray[1]") + "LvupValue Sound"),
      table<FightEnemyDef>("FightEnemy",
                           "ID Name Resource Pic Skin WeaponLocation Weapons[0-5] ActionID AttackInterval "
                           "AttackDistance Skills[0-4] " +
                               fighter + "attrbadd[0-2] Position WeaponID HeadActionType HeadActionID ModelCoe"),
      table<FightWeaponDef>("FightWeapon",
                            "ID Name attrb[0-2] attrs[0-4] StrArticle0 RefreshArticle HoleUnlockLv HoleTpyes[0-9] "
                            "WeaponIcon"),
      table<FightWeaponLvDef>("FightWeaponLv",
                              "ID Name CostGold StrArticleNumber StrArticle1 StrArticle2 StrEffect ShowStr"),
      table<FightWeaponHoleDef>("FightWeaponHole", "ID Name Type EffectSpace Weight"),
      table<FightBoxDef>("FightBox", "ID Name PointID PreStars Reward"),
      table<FightPointDef>("FightPoint",
                           "ID Name Point PointChild UnlockID Spend Repeat DailyTimes TimeLimit FirstReward "
                           "NomalReward SuccessCondition Desc SuccessValue StarsCondition StarsDesc StarsValue "
                           "EnemyType[0-2] Chapter Coordinate Difficulty RestaurantEXP Gold FightEXP ClearReward "
                           "ClearCost ShowReward Pic place Script Head"),
      table<FightAttributeDef>("FightAttribute",
                               "ID Name Position Attribute attrpercent[0] attrpercent[3-4] attrpercent[1-2] "
                               "attrpercent[17-18] attrpercent[9-10] attrpercent[5-6] attrpercent[11-12] "
                               "attrpercent[8] attrpercent[7]"),
      table<FightStaffLv>("FightLv", "ID Exp"),

      table<CatBoxDef>("CatBox",
                       "id Name Qaulity Time FishNumber LvRewards[0] Probability[0] LvRewards[1] Probability[1] "
                       "LvRewards[2] Probability[2] LvRewards[3] Probability[3] LvRewards[4] Probability[4]"),
      table<StaffLv>("StaffLv", "ID Exp"),
      table<Staff_ShoppingDef>(
          "Staff_Shopping2",
          "Id Name desc StartBranchIds StartBranchWeights CurrencyType Price ShoppingCD DailyTimes "
          "RareReward DateShop"),
      table<Staff_ShoppingBranchDef>("Staff_ShoppingBranch",
                                     "Id Name desc ScriptName StaffExp FavorabilityPoint DropId StaffDropIds "
                                     "NextBranchIds NextBranchWeights UnlockType UnlockValue timesClear"),
      table<staff_DateShop>("staff_DateShop", "Id Name type ItemID CurrencyType Price Number Weight Shop"),
      table<Staff_CGDef>("Staff_CG", "Id Name ResourceName StaffID StoryID Sequence"),
      table<Staff_CustomerDef>(
          "Staff_Customer",
          "ID AnimaID StaffName StaffAge StaffStature StaffDesc SweetName LikeSweet LikeTheme Tip1 "
          "Tip2 Taskstage TaskID DropItem UnlockTimes Gender"),
      table<StaffLimit>("Staff_Limit", "ID UnlockLv Material Limit"),
      table<StaffStar>("StaffStar", "staffStar ChipNumber StarGold[0-3] starNumber[0-3]"),

      // ---- furniture
      table<F_ChairDef>("F_Chair", furniture),
      table<F_ContainerDef>("F_Container", furniture + "ContainerCapacity"),
      table<F_DecoDef>("F_Deco", furniture + "isSell"),
      table<F_FloorDef>("F_Floor", furniture),
      table<F_ShelfDef>("F_Shelf", furniture),
      table<F_KitchenDef>("F_Kitchen", furniture),
      table<F_TableDef>("F_Table", furniture),
      table<F_VendingDef>(
          "F_Vending",
          "Id Name UnlockLv UnlockPrice salesType CurrencyType Price GP EXP Sequence XTile YTile Weight "
          "ItemPrice GroupId GroupName New Desc zhutiid eventId"),
      table<F_WallDef>("F_Wall", furniture),
      table<F_WallDecoDef>("F_WallDeco",
                           "Id Name UnlockLv salesType CurrencyType Price GP EXP Sequence XTile YTile Height Weight "
                           "GroupId transParent GroupName New Desc zhutiid eventId"),
      table<F_OutDeco>("F_OutDeco", furniture + "Display Discount StartTime EndTime"),

      table<P_Article>("P_Article", article + "effect2 effect2Time - Storage Place"),
      table<P_Collection>("P_Collection", "ID Name Type Quality Desc Weight Reward Repeat Icon PicName CG"),
      table<P_Chip>("P_Chip",
                    "ID MonitorID StaffID Name Type Effect EffectNumber SalesType CurrencyType Price Number Quality "
                    "Weight Desc"),
      table<Order_Ride>("OrderRide",
                        "Id Name Desc CurrencyType Price RentTime effectKinds effectValues Sequence Quality"),
      table<Skill_EffectDef>("Skill_Effect", "ID Skill level LvUp_Article Effect1 Effect2 Effect3 PCD ACD"),
      // Must come after Skill_Effect.
      table<Skill_workDef>("Skill_work", "ID Name Active Awaken Icon Desc Position Action"),
      table<Staff_SkillDef>("Staff_Skill",
                            "ID MonitorID Name Group Post Desc Skill_Lv[0-4] LvUp_Article Article_Type Lv_Number[0-3] "
                            "Reborn_Article Reborn_Type Reborn_Number"),
      table<MainIngreShopDef>("MainIngreShop", "ID UnlockLv Number Increase Time CurrencyType1 Price1 increaseTime"),
      table<MainIngreCommodityDef>("MainIngreCommodity", "ID UnlockLv Material Gold"),
      table<Staff_QuestionDef>("Staff_Question",
                               "Id StaffQuestion StaffOptions[0-3] Questionkey StaffID MotionID DialogueVoice Reward"),
      table<Customer_QuestionDef>("Customer_Question",
                                  "Id StaffQuestion StaffOptions[0-3] Questionkey CustomerID Reward"),
      table<Staff_DialogDef>("Staff_Dialogue", "Id StaffId GroupIDs MotionID DialogueVoice Dialogue Name"),
      table<Staff_ChatDef>("Staff_Chat", "ID StaffID Motion Expression State Lines"),
      table<Furniture_EventDef>("Furniture_Event", "Id type Time Value CD Desc"),

      // ---- tasks
      table<Task_Daily_VitalityDef>("Task_Daily_Vitality", "ID Name Desc MonitorType MonitorValue Rewards"),
      table<Task_ThreadDef>("Task_Thread", threads),
      table<Task_Thread_ChildsDef>("Task_Thread_Childs", threadTasks),
      table<Task_DailyDef>("Task_Daily", dailyTasks + "Vitality Icon jumpId script"),
      table<Task_StaffsDef>("Task_Staffs2", dailyTasks + "Favor jumpId JobType"),
      table<Task_ScriptPic>("Task_ScriptPic", "ID GuideScript ScriptPIC"),
      table<Task_CustomerDef>("Task_Customer", threads),
      table<Task_Customer_ChildsDef>("Task_Customer_Childs", threadTasks),

      table<StaffQualityDef>("StaffQuality", "StaffQuality AbilityCoe R_Material SR_Material SSR_Material UR_Material"),
      table<StaffRareDef>("StaffRare",
                          "Rare Coefficient BaseKnife BaseSpeed BaseCharm BaseVIT UpperLv InitStar UpperStaffStar "
                          "UpperQuality"),
      table<PoolTypeDef>("PoolType",
                         "ID Name Type CurrencyType Price RareStaff RareItem RareChip LeastStaff LeastItem LeastChip "
                         "grounp Display Discount StartTime EndTime"),
      table<NoticeDef>("Notice", "ID Title Content Date EndDate"),
      table<RedeemCodeDef>("RedeemCode", "ID Code Date EndDate Rewards"),
      table<PoolPrizeDef>("PoolPrize", "ID grounp Name Weight InTurn Prizes"),
      table<StaffStoryDef>("StaffStory",
                           "ID StaffId Name UnlockType UnlockValue UnlockDesc Script Rewards banner UnlockScript"),
      table<F_MonthCardDef>("F_MonthCard", furniture),
      table<F_FunctionDef>("F_function", furniture),
      table<F_GashaponDef>("F_Gashapon", furniture),
      table<Server_MonthCardDef>("Server_MonthCard", "Id ReapTimes"),
      table<MarketLvDef>("MarketLv", "Id RestaurantLv CurrencyType Price Multiple"),
      table<HelpGroupDef>("HelpGroup", "ID Name HelpID MonitorID"),
      table<HelpDef>("Help", "ID Name paragraphs[0-4]"),
      table<HelpJumpDef>("HelpJump", "ID Name JumpID Name22"),
      table<F_ShelfLimitDef>("F_ShelfLimit", "ID UnlockLv Material Limit"),
      table<Task_Story_Chapter>("Task_Story_Chapter", "ID Name Desc StoryID monitorID"),
      table<Task_StoryDef>("Task_Story", "ID Script Desc ThreadID"),
      table<Item_LimitDef>("Item_Limit", "ID UnlockLv Material Limit Gold"),
      table<VIP>("Vip",
                 "ID Number MonthReward Package CurrencyType ShowPrice Price HeadPortrait AvatarBox Message Popular "
                 "Friends GiftStaff Borrow FreeFlower EverydayGold Turntable Vending VendingNumber HelpTimes "
                 "EverydayItem MarketPlace ThumbsUp MarketCharge MainIngreDisc MysticShop"),
      table<Currency>("P_Currency", "Id Name Type CurrencyType Price GetNumber Bonus FirstBonus Desc"),
      table<MysticShopDef>("MysticShop", "Id Name type ItemID CurrencyType Price Number Weight VipMin VipMax"),
      table<C_DressDef>("C_Dress", dress),
      table<C_FacewearDef>("C_Face", dress),
      table<C_HeadwearDef>("C_Head", dress),
      table<MonthReward>("MonthReward", "Id rewardTexts[0-30]"),
      table<C_RoomDef>("C_Room",
                       "Id Name Type Group visible CurrencyType Price UnlockLv Order Desc Quality texfilename AnimID "
                       "Favor"),
      table<Invite>("Invite", "Id Description FriendLv1 Reward1 FriendLv2 Reward2"),
      table<RollWheelData>("RollWheelData", "Id Name Type ItemID CurrencyType Price Sum Weight"),
      table<RankRate>("RankRate", ranks),
      table<RankRose>("RankRose", ranks),
      table<RankSocial>("RankSocial", ranks),
      table<ActivityDef>(
          "Activity",
          "ID Title Kind When Announced Level Pictures Points Pace Pool Discount Jump Link Explain Details"),
      table<ActivityRewardDef>("ActivityReward",
                               "ID Activity Type Desc MonitorType MonitorItemID MonitorValue Costs Score Times "
                               "FromRank ToRank Rewards Weights"),
      table<ContestTaskDef>("ContestTask", "ID Desc MonitorType MonitorItemID MonitorValue Score Bonus BonusDesc"),
      table<ContestTierDef>("ContestTier", "ID Rewards"),
      table<Restaurant>("Restaurant", "id Exp LvUpReward Exp2:text"),
      table<RestaurantScoreDef>("RestaurantScore", "ID Name MinLimit Maxlimit scoreRewardText normalRewardText"),
      table<Tips>("Tips", "ID Tips"),
      table<SensitiveWords>("SensitiveWords", "Word Lv"),
      table<ThemePoolCardDef>("ThemePoolCard", "ID Desc ItemType ItemID Number RoundNum Rare ThemeType"),
      table<ThemePoolTypeDef>("ThemePoolType",
                              "Id Name currencyType onePrice tenPrice ShopId bgImg Sequence ThemeCard Display Discount "
                              "StartTime EndTime ModuleNumbers ShowTime GashaponShow GashaponID"),
      table<BlueprintLimitDef>("BlueprintLimit", "ID Material1 Material2 Limit"),
      table<ChannelsDef>("Channels", "channelID name package storePakcage toStoreUrl"),
      table<Contract_MainDef>("Contract_Main",
                              "Id Phase Name DESC Descnormal DescBuy1 DescBuy2 DescBuy1Pack DescBuy2Pack StartTime "
                              "EndTime"),
      table<Contract_RewardDef>("Contract_Reward",
                                "Id Phase Lv NormalReward ContractReward1 ContractReward2 ShowReward"),
      table<Contract_TaskDef>("Contract_Task",
                              "Id Type Desc MonitorType MonitorItemID MonitorValue State Contract Refresh UnlockID"),
  };
  return all;
}

// ---- loading

static OpenTable openTable;

// Adds the methods of AnyTable to the table's class. Returns its load().
static const Method* addLoading(const DesignTable& table) {
  // The two methods are found by position: 0 is load() and 1 is load(JavaReader&), as AnyTable
  // declares them. If their order changes there, the indexes here must change too.
  const Span<Method>& like = classOf<AnyTable>().methods;
  // Added first, because load() below needs it. The lambda keeps a reference to `table`, so only
  // elements of allTables() may be passed to addLoading(), not a temporary copy.
  const Method& read = addMethod(table.owner(), like[1], [&table](void** values, void*) {
    // `values` has a pointer to each argument, here the one reader. Its source is moved out, so
    // the caller's reader is used up after the call. `load` is a function pointer in a struct and
    // doesn't know its table, so the table is passed along.
    table.load(table, std::move(static_cast<JavaReader*>(values[0])->br));
  });
  // Calls the other method through `read` and not through table.load, so that both ways of loading
  // go through the method that scripts can see. `read` refers to the method itself, not to a local
  // variable, and so stays valid after addLoading() has returned.
  return &addMethod(table.owner(), like[0], [&table, &read](void**, void*) {
    JavaReader din;
    // `openTable` is looked up at each call, so a script that loads a single table later gets the
    // opener of the latest loadAllTables(). If opening throws, `din` has no source, but the call
    // below still takes place: the table is then emptied and reported as not found.
    guarded(table.path(), [&] { din.setBinaryReader(openTable(table.path())); });
    // One pointer for the one parameter. The method returns nothing, so the place for a result is
    // null.
    void* values[] = {&din};
    read.call(values, nullptr);
  });
}

void loadAllTables(const OpenTable& open) {
  // Lives as long as the program, so that a class gets its methods only once. When the tables are
  // loaded again after an update, the methods from the first time are found here and called again.
  static std::map<const DesignTable*, const Method*> loads;
  // Has to happen before the loop, because the load methods take the opener from this variable and
  // not from an argument.
  openTable = open;
  const int64_t began = Clock::now();
  Logger::Log(Logger::headline("读取数据表格"));
  for (auto& table : allTables()) {
    // A reference into the map: for a table not seen before, the map adds a null entry, and the
    // assignment in the next line fills it.
    const Method*& load = loads[&table];
    if (!load) load = addLoading(table);
    // A second guard around the whole call. It catches what the guards inside loadTable() don't
    // cover, so that the loop goes on to the next table.
    guarded(table.path(), [&] { load->call(nullptr, nullptr); });
    // Compares addresses to find the first entry, Global. The formulas are set up when its rows
    // are there and before any other table is read. That happens at each load, so a new Global
    // table takes effect on them as well.
    if (&table == &allTables().front()) guarded("the formulas", FormulaHandle::init);
  }
  Logger::LogTime(Logger::headline("读取数据表格完毕"), began);
  // Comes last, when every table has had its turn. Tables that failed may be empty at this point.
  guarded("the limits", UIPellixDrive::initGameValue);
}

// For files in a plain folder. With the root "/data", the table "def/Menu.bin" is read from
// "/data/def/Menu.bin".
void loadAllTables(const std::string& root) {
  // `root` is captured by value, because the opener is kept in `openTable` and used long after
  // this call has ended.
  loadAllTables([root](const std::string& path) { return BinaryFile().readBinaryFile(root + "/" + path); });
}

// The opener it passes stays in use for later loads of single tables, so those look for their
// files in the same places.
void UIPellixDrive::loadDef(bool forceLoad) {
  if (isLoadDef && !forceLoad) return;
  // Set before the loading, not after it. If some tables fail, a normal call doesn't try again;
  // only `forceLoad` does.
  isLoadDef = true;
  loadAllTables([](const std::string& path) {
    // ResCheck is the one table that is taken from the package, even if there is a downloaded
    // copy. The comparison works only if `defRoot` is spelled like the beginning of
    // DesignTable::path(), "def/".
    const bool listsThePackage = path == PellixStatic::defRoot + "ResCheck.bin";
    const auto file =
        listsThePackage ? ResourceFiles::getStreamingAssetsData(path) : ResourceFiles::getSdCardResourcedef(path);
    // Only the source inside the reader is passed on; addLoading() puts it into a reader of its
    // own. Null means that there is no such file, and readRows() turns that into an error for this
    // table alone.
    return file ? std::move(file->br) : nullptr;
  });
}

}  // namespace game

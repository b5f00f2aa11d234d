#include "text/lan.h"

#include "common/installation.h"
#include "engine/tables/class.h"
#include "text/agreement.h"
#include "text/names/account.h"
#include "text/names/community.h"
#include "text/names/family.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "text/names/restaurant.h"
#include "text/names/staff.h"
#include "text/names/trade.h"

namespace game {

namespace {

// A text. If the code asks for it by name, its name stands before it.
template <class Name>
struct Entry {
  Entry(const char* text) : text(text) {}
  Entry(std::string text) : text(std::move(text)) {}
  Entry(Name name, std::string text) : name(name), text(std::move(text)) {}
  std::optional<Name> name;
  std::string text;
};

// Ends the program at its start if a name isn't at the index that it stands for.
template <class Name>
Texts named(std::initializer_list<Entry<Name>> entries, int firstPlace = 0) {
  Texts texts(int(entries.size()));
  for (int i = 0; const Entry<Name>& entry : entries) {
    if (entry.name && int(*entry.name) != firstPlace + i)
      throw std::logic_error("\"" + entry.text + "\" has the name of text " + std::to_string(int(*entry.name)));
    texts[i++] = entry.text;
  }
  return texts;
}

template <class Name>
TextRows namedRows(std::initializer_list<std::initializer_list<Entry<Name>>> rows, int firstRow = 0) {
  TextRows texts(int(rows.size()));
  for (int i = 0; const auto& row : rows) {
    texts[i] = named<Name>(row, (firstRow + i) * kPlacesInRow);
    ++i;
  }
  return texts;
}

}  // namespace

namespace Lan {

const std::string gamename = "绒铃纪事";
const std::string url = "https://rongling.example/";
const Texts netInfo = named<GeneralText>({
    {GeneralText::linkIsLost, "网络不稳定，与服务器断开连接！"},                                    // 0
    {GeneralText::isRegistered, "注册成功"},                                                        // 1
    {GeneralText::noServer, "无法连接服务器，请重试。"},                                            // 2
    {GeneralText::unknownError, "未知错误"},                                                        // 3
    {GeneralText::illegalWords, "文字包含不可显示的字符"},                                          // 4
    {GeneralText::linkFailed, "通信失败，请重试"},                                                  // 5
    {GeneralText::listFailed, "获取列表失败"},                                                      // 6
    {GeneralText::tooFast, "您的操作速度有点快哦，慢慢来也没关系哒~"},                              // 7
    "仓库已经被塞满了哟！",                                                                         // 8
    {GeneralText::tooFewCoins, "糟糕，金币不够了，要抓紧赚钱了哦！"},                               // 9
    {GeneralText::tooFewCrystals, "钻石不足了呢，做任务、签到和升级都能得到哦。"},                  // 10
    "购买失败",                                                                                     // 11
    {GeneralText::tooLittleFriendship, "友情值不太够呢，不要害羞，多与朋友交流就可以获得哦！"},     // 12
    {GeneralText::bought, "购买成功"},                                                              // 13
    {GeneralText::notBought, "购买失败"},                                                           // 14
    {GeneralText::energyIsFull, "精力MAX，不需要补充哦。"},                                         // 15
    {GeneralText::useFailed, "使用失败，通信错误"},                                                 // 16
    {GeneralText::upgraded, "升级成功"},                                                            // 17
    {GeneralText::coinsNotTaken, "无法扣除游戏币"},                                                 // 18
    {GeneralText::logInAgain, "需要重新登录"},                                                      // 19
    {GeneralText::tooTired, "精力不足"},                                                            // 20
    {GeneralText::notAvailable, "目前不可用"},                                                      // 21
    {GeneralText::overTheLimit, "超越了上限值"},                                                    // 22
    {GeneralText::wrongParameter, "参数错误"},                                                      // 23
    {GeneralText::enlargeDishStore, "甜品仓库容量不足，是否升级？"},                                // 24
    {GeneralText::brokenTemplate, "资源模板异常"},                                                  // 25
    {GeneralText::tooFewItems, "没有足够的道具"},                                                   // 26
    {GeneralText::updated, "更新成功"},                                                             // 27
    {GeneralText::presentNotOwned, "还没有得到这个礼物呢…"},                                        // 28
    "卖出道具失败，未知错误",                                                                       // 29
    {GeneralText::received, "获得{0}"},                                                             // 30
    {GeneralText::voiceMessage, "[语音消息]"},                                                      // 31
    {GeneralText::clipUnplayable, "无法播放这条语音消息"},                                          // 32
    {GeneralText::unlocked, "解锁成功"},                                                            // 33
    {GeneralText::dishIsReady, "甜品{0}制作完毕"},                                                  // 34
    {GeneralText::deleted, "删除成功"},                                                             // 35
    {GeneralText::sent, "发送成功"},                                                                // 36
    {GeneralText::newMail, "店长大人，有新邮件，别忘记查看"},                                       // 37
    "已经有人捷足先登了哦~请刷新状态",                                                              // 38
    "今天的求助机会已耗尽，明天再来吧~",                                                            // 39
    "发送失败",                                                                                     // 40
    {GeneralText::loggedOut, "网络不稳定，您已自动下线"},                                           // 41
    {GeneralText::rewardsAreInMail, "店长大人，您的奖励已经发放到邮箱中了哦。"},                    // 42
    {GeneralText::notUpdated, "更新失败"},                                                          // 43
    {GeneralText::dishIsResearched, "甜品{0}研发完毕"},                                             // 44
    {GeneralText::enlargeItemStore, "道具仓库容量不足，是否升级？"},                                // 45
    {GeneralText::restaurantRenamed, "店名修改成功"},                                               // 46
    {GeneralText::payToRenewGoods, "是否花费@zsx{0}立即刷新商店物品？"},                            // 47
    {GeneralText::cantFollowOneself, "自己不能关注自己哦~"},                                        // 48
    {GeneralText::invalidInput, "输入内容无效"},                                                    // 49
    "",                                                                                             // 50
    {GeneralText::payToFinishTask, "是否花费@zsx{0}直接完成该项任务？"},                            // 51
    "是否花费@{1}x{0}购买该载具？",                                                                 // 52
    {GeneralText::noRenamingCard, "没有改名卡"},                                                    // 53
    {GeneralText::cabinetsAreFull, "橱柜容量不足"},                                                 // 54
    {GeneralText::dishStoreIsFull, "甜品仓库容量不足"},                                             // 55
    {GeneralText::itemStoreIsFull, "道具仓库容量不足"},                                             // 56
    "该奖励已经领取",                                                                               // 57
    {GeneralText::onlyBoughtCrystals, "送礼钻石不够啦，10级起每天第一次拜访铃铛总店都能领到哦。"},  // 58
});
const std::string em_zs = "@zsx{0}";
const std::string em_jb = "@jbx{0}";
const std::string em_hg = "@hgx{0}";
const std::string tip = "提示";
const std::string add = "添加";
const std::string close = "关闭";
const std::string crystalLassAndBuy = "送礼钻石不够啦，10级起每天第一次拜访铃铛总店都能领到哦。";
const std::string but_confirm = "确定";
const std::string but_autoAdjust = "自动分配";
const std::string but_contle = "取消";
const std::string but_open = "打开";
const std::string but_upload = "上传图纸";
const std::string but_collectMenu = "收取中...";
const std::string but_borrow = "借用";
const std::string but_requestBorrow = "申请借用";
const std::string but_getReward = "领取";
const std::string but_covert = "兑换";
const std::string but_qifo = "祈福";
const std::string but_getRewarded = "已领取";
const std::string but_noFinish = "未完成";
const std::string but_getRewards = "领取奖励";
const std::string but_jiequ = "接取";
const std::string but_yes = "是";
const std::string but_addPower = "补充精力";
const std::string but_pullOne = "补齐";
const std::string but_no = "否";
const std::string remain = "剩余";
const std::string dianran = "点燃";
const std::string remainTime = "剩余时间";
const std::string upgrade = "升级";
const std::string but_unlock = "解锁";
const std::string but_exUnlock = "恭喜~ 宣传区域“{0}”解锁。";
const std::string lvLass = "餐厅等级未达到";
const std::string lvLass2 = "等级不足";
const std::string materialLass = "材料不足";
const std::string but_Study = "研发";
const std::string but_Finish = "完成";
const std::string but_Refresh = "刷新";
const std::string but_Finished = "已完成";
const std::string locked = "未解锁";
const std::string but_fill = "填充";
const std::string countLass = "数量不足。";
const std::string select = "选择";
const std::string cantExp = "餐厅经验";
const std::string had = "已拥有";
const std::string go = "出发";
const std::string buy = "购买";
const std::string toRoll = "去抽取";
const std::string buyagine = "续费";
const std::string put = "摆放";
const std::string ingore = "忽略";
const std::string help = "帮助";
const std::string requestHelp = "求助";
const std::string requestJoin = "申请加入";
const std::string delect = "删除";
const std::string review = "回顾";
const std::string pay = "充值";
const std::string use = "使用";
const std::string sell = "卖出";
const std::string toSell = "出售";
const std::string toWork = "招工";
const std::string toHongBao = "发红包";
const std::string hecheng = "合成";
const std::string see = "查看";
const std::string toGo = "前往";
const std::string addGrounp = "加群";
const std::string addQQ = "添加好友";
const std::string rate = "评论";
const std::string toStudy = "教学";
const std::string toFollow = "去关注";
const std::string toCopyFollow = "复制并跳转";
const std::string day = "天";
const std::string forever = "永久";
const std::string expLass = "经验不足";
const std::string but_AddSpeed = "加速";
const std::string coinsLass = "金币不足";
const std::string coinsLass2 = "金币不足，需要{0}现有{1}";
const std::string crystalLass = "钻石不足";
const std::string removeChannel = "退出频道";
const std::string search = "搜索";
const std::string imInter = "立即加入";
const std::string create = "创建";
const std::string coins = "金币";
const std::string crystal = "钻石";
const std::string friend_ = "友情值";
const std::string achieveFinish = "恭喜您达成{0}成就";
const std::string configTip = "布置中暂时不可以出售物品哦~";
const std::string extendtip = "确定要花费{0}{1}扩张店铺吗？";
const Texts tranCatPerson = named<FormText>({{FormText::girl, "店员形态"}, {FormText::cat, "猫咪形态"}});
const Texts xinaiPerson =
    named<ReceptionText>({{ReceptionText::receives, "正在接待"}, {ReceptionText::letReceive, "设为接待"}});
const std::string isSpend = "是否花费@{1}x{0}购买{2}个{3}？";
const std::string isSpendCrystal = "是否花费[388a3e]@钻石x{0}[777777]购买{1}？";
const TextRows netErrorCode = namedRows<LoginText>({
    /* 0 */ {{LoginText::deviceRefusals, "注册失败，用户名存在！"},
             "",
             "文字包含不可显示的字符",
             "该设备已注册了太多的账号",
             {LoginText::deviceRefused, "注册失败，未知错误"},
             "注册成功",
             "授权成功",
             "",
             "",
             ""},
    /* 1 */
    {{LoginText::accountRefusals, "用户重复"},
     "错误的邀请码",
     "包含敏感字符",
     "同设备/IP段拥有的账号过多",
     "账号格式不合规定(非6-18位)",
     "密码格式错误（并非6-18位）",
     "邮箱格式错误",
     "验证码不匹配",
     "验证码已过期",
     "登录失败，用户名或密码错误",
     {LoginText::wronglyBanned, "我的账号（{0}）被错误地封停了"},
     {LoginText::accountRefused, "注册失败，请检查账号密码的合法性"}},
    /* 2 */
    {{LoginText::loggedIn, "登录成功"},
     {LoginText::wrongPassword, "登录失败，用户名或密码错误"},
     {LoginText::maintenance, "服务器维护中，预计{0}后重新开启，请耐心等待。"},
     {LoginText::otherVersion, "当前客户端版本与账号信息不匹配，请使用最新版本客户端登录游戏。"},
     "",
     "",
     "",
     "",
     "",
     ""},
});
const TextRows pomCommon = namedRows<DialogText>({
    /* 0 */ {"确定"},
    /* 1 */ {"", ""},
    /* 2 */
    {{DialogText::newVersion, "当前游戏版本【{0}】太低，已经停用，是否立刻更新至最新版本【{1}】？"}, "是", "否"},
    /* 3 */ {{DialogText::isBanned, "该账号因为违规已经被封禁，封禁原因：{0}"}, "确定", "联系GM"},
    /* 4 */
    {{DialogText::notRecruited, "获取新店员失败"},
     {DialogText::tooManyDrawsToday, "超过规定的日召唤次数"},
     {DialogText::noFreeDrawLeft, "免费召唤次数不足"},
     {DialogText::serverCountsOtherwise, "客户端道具或货币数量与服务器存档不符"}},
    /* 5 */ {{DialogText::noCrystals, "没有足够的钻石，做任务、签到和升级都能得到哦。"}},
    /* 6 */
    {"仓库储备空间不足！是否花费[388a3e]@钻石x{2}[777777]升级仓库储备总数上限？储备上限将由[388a3e]{0}[777777]升级至["
     "388a3e]{1}[777777]。",
     "升级", "取消"},
    /* 7 */ {{DialogText::sendAgain, "同步失败，是否重新发送？"}, "是", "否"},
    /* 8 */
    {{DialogText::gotCoins, "获得{0}金币"},
     "获得{0}钻石",
     "获得{0}友情值",
     "获得{0}人气",
     "获得{0}经验值",
     "获得{0}社交积分",
     "获得{0}"},
    /* 9 */ {{DialogText::reallyGive, "是否送出[388a3e]【{0}】[777777]？"}, "是", "否"},
    /* 10 */ {{DialogText::takingsAreWaiting, "上次的打工奖励还没有领取，是否直接领取？"}, "是", "否"},
    /* 11 */ {"是否花费[388a3e]@钻石x{0}[777777]瞬间完成升级？"},
    /* 12 */ {"有些店员正在工作，确定要派出宣传吗？"},
    /* 13 */ {{DialogText::goHomeToLook, "正在访问朋友家，无法快速查看，是否立刻返回自己的餐厅？"}},
    /* 14 */ {{DialogText::startParty, "是否立即开启Party Time？"}},
    /* 15 */
    {{DialogText::startPartyWithFewDishes, "橱柜上的甜品不足100份（可能会没有甜品可卖），是否仍然要开启Party Time？"}},
    /* 16 */ {{DialogText::partyNotFull, "Party值涨满后，才可以开启Party Time哦。"}},
    /* 17 */ {"餐厅等级达到{0}级后解锁市场功能"},
    /* 18 */ {{DialogText::renameWithCard, "是否使用一张改名卡更改您的餐厅名字？"}},
    /* 19 */ {{DialogText::renameForCrystals, "没有改名卡，是否花费@钻石x#修改名字？"}},
    /* 20 */
    {{DialogText::clearRoomWithDishes, "警告！是否清空所有家具装饰？注意：收回家具将会导致工作台上的甜品丢失。"}},
    /* 21 */ {"此操作会打断其当前状态，并清除工作台。确定要这样做吗？"},
    /* 22 */ {{DialogText::reallyThrowDish, "是否丢弃甜品？"}},
    /* 23 */ {"是否丢弃该物品？"},
    /* 24 */ {"是否花费[388a3e]@钻石x{0}[777777]瞬间卖出所有甜品？将获得[388a3e]{1}金币。"},
    /* 25 */ {{DialogText::exploringOpensAt, "宣传尚未开放，需要餐厅等级达到{0}级"}},
    /* 26 */ {{DialogText::mysticShopOpensAt, "神秘商店尚未开放，需要餐厅等级达到{0}级"}},
    /* 27 */ {{DialogText::takeoutOpensAt, "外卖订单尚未开放，需要餐厅等级达到{0}级"}},
    /* 28 */ {{DialogText::marketOpensAt, "市场尚未开放，需要餐厅等级达到{0}级"}},
    /* 29 */ {"正在访问朋友家，无法快速查看，是否立刻返回自己的餐厅？"},
    /* 30 */ {"该店员精力上限不够，无法制作此甜品"},
    /* 31 */ {"店员精力不足，继续制作甜品会降低好感度，是否继续？"},
    /* 32 */ {{DialogText::notOpenYet, "尚未开启，敬请期待"}},
    /* 33 */
    {"店员精力不足，继续工作会降低好感度，是否继续？", {DialogText::refillEnergy, "店员精力不足，是否补充精力？"}},
    /* 34 */ {{DialogText::gameIsTooOld, "当前客户端版本太低，请下载新版游戏客户端。"}, "确定"},
    /* 35 */ {{DialogText::contestOpensAt, "餐厅等级达到{0}级后解锁比赛功能"}, "确定"},
    /* 36 */ {{DialogText::clearRoom, "警告！是否清空所有家具装饰？"}},
    /* 37 */ {{DialogText::goHomeToClaim, "正在访问朋友家，无法领取奖励，是否立刻返回自己的餐厅？"}},
});
const TextRows pomInfo = namedRows<VisitorText>({
    /* 0 */ {{VisitorText::isOwnRestaurant, "无法拜访自己的店"},
             {VisitorText::isThereAlready, "正在访问此人，换个好友访问吧。"}},
    /* 1 */ {{VisitorText::bought, "购买成功"}},
    /* 2 */
    {{VisitorText::bulletsShown, "看看其他小伙伴的感想吧~"},
     {VisitorText::bulletsHidden, "弹幕退散！"},
     {VisitorText::bulletsPrivate, "嘘！这条弹幕只有这间店的店长才能看到哦~"},
     {VisitorText::bulletsPublic, "把自己的感想分享给所有人吧！"}},
    /* 3 */ {{VisitorText::catNeedsAHeart, "店员好感度达到1颗心才能变成猫形态哦~"}},
    /* 4 */ {},
    /* 5 */ {},
    /* 6 */ {},
    /* 7 */ {},
    /* 8 */ {},
    /* 9 */ {},
});
const TextRows cover = namedRows<CoverText>({
    /* 0 */ {"登录", "注册"},
    /* 1 */
    {"请输入账号",
     "请输入密码",
     "登录",
     "注册账号",
     "忘记密码",
     {CoverText::loggingIn, "登录中..."},
     {CoverText::registering, "注册中..."},
     "点击屏幕取消操作",
     "记住密码",
     "自动登录",
     {CoverText::changingPassword, "修改中..."}},
    /* 2 */
    {"账号：",
     "密码：",
     "",
     {CoverText::phoneHint, "请输入手机号"},
     {CoverText::passwordHint, "请输入密码"},
     "",
     {CoverText::userAgreement, "用户协议"},
     "同意并注册"},
    /* 3 */
    {{CoverText::oddPhone, "手机号格式错误，请重新输入"},
     {CoverText::oddPassword, "密码不能存在特殊符号"},
     "昵称含有敏感字符，请重新输入",
     "昵称长度过长，不可超过8个汉字",
     "",
     ""},
    /* 4 */ {"我的账号（{0}）被错误地封停了"},
    /* 5 */
    {"内部版本号：",
     "正在连接二次元...",
     {CoverText::connected, "连接成功"},
     {CoverText::fetchingList, "正在获取资源列表"},
     {CoverText::comparingFiles, "对比资源中"},
     "检查资源中...",
     {CoverText::fetchingFiles, "下载资源中"},
     "确定",
     "差异文件：（总大小{0}）"},
    /* 6 */ {"服务器通信错误或网络不稳定，请重新启动游戏。", "确定"},
    /* 7 */
    {"资源更新完毕，本次更新需要重新启动游戏。", {CoverText::confirm, "确定"}, {CoverText::leaveGame, "退出游戏"}},
    /* 8 */
    {"[1800ff]■ 包含关键资源更新：必须更新版本才可继续游戏。", "确定", "取消", "退出游戏",
     "[1800ff]■ 包含游戏内容更新：更新后需要重新启动游戏。"},
    /* 9 */
    {{CoverText::connecting, "正在连接二次元  (╯‵□′)╯︵┻━┻"},
     "正在连接二次元  (╯‵□′)╯︵┳━┳",
     {CoverText::tapToBegin, "点击开始游戏"}},
    /* 10 */
    {"请输入验证码", "验证码不正确，请重新输入", "请输入验证密码", "邮箱地址格式错误，请重新输入",
     "两次输入的密码不一致"},
    /* 11 */ {{CoverText::offerUpdate, "发现新版本，是否前往更新？"}, "是", "否"},
    /* 12 */
    {{CoverText::noDeviceId, "无法获取设备特征码"},
     {CoverText::enterPhone, "请输入手机号"},
     {CoverText::enterPassword, "请输入密码"},
     {CoverText::enterPasswordAgain, "请再次输入密码"},
     {CoverText::enterCode, "请输入验证码"},
     {CoverText::getCode, "获取验证码"},
     {CoverText::getCodeAgain, "重新获取({0})"},
     {CoverText::enterAccount, "请输入账号"}},
    /* 13 */ {{CoverText::demandUpdate, "版本太低，是否前往更新？"}, "是", "否"},
});
const Texts bluePrint = {"餐厅图纸", "休息室图纸", "我的图纸", "我的收藏"};
const Texts bluePrintInfo = named<BlueprintText>({
    {BlueprintText::designer, "设计者"},                                                   // 0
    {BlueprintText::anonymous, "匿名"},                                                    // 1
    "图纸",                                                                                // 2
    {BlueprintText::freeSlot, "空"},                                                       // 3
    {BlueprintText::removeIt, "是否移除该图纸？"},                                         // 4
    "是否解锁该图纸位？",                                                                  // 5
    {BlueprintText::wasDeleted, "该图纸已被删除"},                                         // 6
    {BlueprintText::unlockForFree, "是否解锁该图纸位？"},                                  // 7
    {BlueprintText::unlockForOne, "是否花费{0}解锁该图纸位？"},                            // 8
    {BlueprintText::unlockForEither, "是否花费{0}或{1}解锁该图纸位？"},                    // 9
    {BlueprintText::expanded, "扩展成功"},                                                 // 10
    {BlueprintText::loading, "加载中..."},                                                 // 11
    {BlueprintText::doesNotExist, "图纸不存在"},                                           // 12
    {BlueprintText::serverHasRating, "已经评价过该图纸了哦~"},                             // 13
    {BlueprintText::collected, "收藏成功"},                                                // 14
    {BlueprintText::hasRated, "已经评论过了"},                                             // 15
    {BlueprintText::roomSize, "店铺面积    {0}x{1}"},                                      // 16
    {BlueprintText::buyAll, "一键购买"},                                                   // 17
    {BlueprintText::furnish, "一键布置"},                                                  // 18
    {BlueprintText::pieceIsLocked, "该家具尚未解锁，先升级餐厅的等级吧~"},                 // 19
    {BlueprintText::holdsLockedPieces, "该图纸中包含尚未解锁的家具，暂时还不能购买~"},     // 20
    {BlueprintText::holdsThemePieces, "该图纸包含未拥有的主题家具，请前往主题店内抽取~"},  // 21
    {BlueprintText::giveUp, "是否取消该图纸的生成？"},                                     // 22
    {BlueprintText::slotsAreFull, "我的图纸空间已满，不能生成图纸"},                       // 23
});
const Texts changepwd = named<PasswordText>({{PasswordText::changed, "密码修改成功"},
                                             {PasswordText::noSuchUser, "找不到用户"},
                                             {PasswordText::wrongOldOne, "旧密码为空或不匹配"},
                                             {PasswordText::wrongNewOne, "新密码为空或不一致"},
                                             {PasswordText::wrongCode, "验证码无效"},
                                             {PasswordText::expiredCode, "验证码已过期"},
                                             ""});
const Texts bindPhone = named<PhoneText>({
    {PhoneText::bound, "绑定成功"},                               // 0
    {PhoneText::wrongCode, "验证码无效"},                         // 1
    {PhoneText::expiredCode, "验证码已过期"},                     // 2
    {PhoneText::phoneIsTaken, "手机号已占用"},                    // 3
    {PhoneText::hasPhone, "该用户已经绑定了手机"},                // 4
    {PhoneText::serviceIsTaken, "该社交账号已被绑定至其他账号"},  // 5
    {PhoneText::bind, "绑定"},                                    // 6
});
const Texts getveriCode = named<CodeText>({{CodeText::sent, "发送成功"},
                                           {CodeText::phoneIsTaken, "手机号已占用"},
                                           {CodeText::codeStillHolds, "验证码未过期"},
                                           {CodeText::oddPhone, "手机号格式错误"},
                                           "",
                                           ""});
const Texts checkInfo = named<CheckInText>({{CheckInText::doneToday, "今天已经签到过啦~"},
                                            {CheckInText::monthIsFull, "这个月的签到簿已签满，无法继续补签。"},
                                            {CheckInText::noCardLeft, "对不起，您没有足够的补签卡"},
                                            {CheckInText::checkIn, "签到"},
                                            {CheckInText::makeUp, "补签"},
                                            "",
                                            ""});
const Texts shopRechange = named<CurrencyTabText>({{CurrencyTabText::crystals, "钻石"},
                                                   {CurrencyTabText::coins, "金币"},
                                                   {CurrencyTabText::monthCards, "月卡"},
                                                   {CurrencyTabText::packages, "礼包"}});
const Texts shopMonthItem = named<PackageText>({{PackageText::everyDay, "每天重置"},
                                                {PackageText::everyWeek, "每周重置"},
                                                {PackageText::everyMonth, "每月重置"},
                                                {PackageText::onlyOnce, "特惠礼包"}});
const Texts vipInfo = named<VipText>({
    "获取VIP奖励成功",                                                   // 0
    "获取VIP奖励失败",                                                   // 1
    {VipText::doublesReward, "VIP{0}双倍"},                              // 2
    {VipText::extraEveryDay, "VIP{0}每日额外赠送{2}个通行证和{1}金币"},  // 3
    {VipText::payToMakeUp, "是否花费@钻石x{0}补签？"},                   // 4
    {VipText::buyPackage, "是否花费@钻石x{0}购买该VIP礼包？"},           // 5
    {VipText::opensWithVip, "高级弹幕还没有开启，升级到VIP{0}解锁。"},   // 6
});
const TextRows infos = namedRows<ProfileText>({
    /* 0 */ {"玩家信息", "好友信息"},
    /* 1 */ {"资料", "留言", "VIP", "设置"},
    /* 2 */ {"今日来访", "关注", "粉丝", "赠送鲜花", "取消关注", "最近来访的小伙伴们", "私密消息"},
    /* 3 */ {"资料", "留言"},
    /* 4 */ {"随机", "搜索", "邀请"},
    /* 5 */
    {"充值",
     "领取VIP{0}礼包",
     {ProfileText::vipStillNeeds, "活跃宝箱里再攒"},
     {ProfileText::toReachVip, "点，就到"},
     "查看VIP{0}",
     {ProfileText::atTopVip, "已经达到最高等级VIP"},
     "已经领取礼包",
     "尚未达到此VIP等级",
     {ProfileText::vipPrivileges, "特权"}},
    /* 6 */ {"请输入您的新昵称：", "请输入您的个性签名："},
    /* 7 */ {"请输入玩家昵称："},
    /* 8 */ {"{0}年{1}月{2}日   {3}"},
    /* 9 */ {"删除", "发送", {ProfileText::tapToPlay, "点击播放"}, "拉黑", "举报"},
    /* 10 */ {"照片", "使用", "修改", "删除", "随机"},
    /* 11 */ {"关注此人", "取消关注"},
    /* 12 */ {"玩家信息", "拜访", "同意申请"},
    /* 13 */
    {{ProfileText::vipCard, "包含VIP{0}所有特权"},
     "可获得VIP{0}礼包",
     "可以上传动态头像",
     "可以使用特殊头像框",
     "可发送高级弹幕",
     "餐厅人气值上限提升{0}点",
     "关注好友上限提升至{0}名",
     "每日店员送礼次数增加至{0}次",
     "每日借用店员次数增加至{0}次",
     "每日可以免费送出{0}朵鲜花",
     "每日赠送{0}金币",
     "每日获得{0}次大转盘抽奖机会",
     "打工位上限达到{0}个",
     "每日申请打工次数增加至{0}次",
     "每日订单求助次数增加至{0}次",
     "VIP{0}礼包："},
    /* 14 */ {"音乐",     "音效",     "弹幕",
              "宣传结束", "甜品售完", "精力回满",
              "烹饪完成", "研发完成", "推送提醒设置",
              "其他设置", "百度贴吧", "QQ群",
              "兑换码",   "反馈建议", "登出账号",
              "拍照分享", "画质",     "抗锯齿",
              "双缓冲",   "关于我们", "",
              "",         "",         "",
              "",         "",         "",
              "",         "",         ""},
    /* 15 */ {"输入兑换码："},
    /* 16 */ {"昵称", "性别", "请输入昵称", "确定", "请输入昵称"},
    /* 17 */ {"加群", "火爆", "已满", "封闭", "无法加入此QQ群，请尝试使用群号码手动加入"},
    /* 18 */
    {"店名", "请输入餐厅名称", "确定", "请输入餐厅名称", "请输入手机号码", "请输入正确的手机号码",
     "请输入验证码（四位数字）", "绑定手机号码成功！", "绑定失败，验证码错误", "手机号：", "验证码：", "发送",
     "发送过于频繁", "连接社交媒体账号成功！", "绑定游戏账号成功！"},
    /* 19 */
    {"[444444]我是[ff5858]", "[444444]我在[3d9ee2]星栗甜点屋[444444]等你哦O(∩_∩)O~",
     "[444444]使用邀请码[ff5858]{0}[444444]得好礼！"},
    /* 20 */ {"玩家QQ群", "个人资料设置", "绑定手机账号"},
    /* 21 */ {"设置语言：", "绑定账号：", "链接Facebook", "绑定账号", "链接Google+"},
    /* 22 */
    {{ProfileText::vipRights, "可以上传动态头像"},
     "可以使用特殊头像框",
     "可发送高级弹幕",
     "餐厅人气值上限提升{0}点",
     "关注好友上限提升至{0}名",
     "每日店员送礼次数增加至{0}次",
     "每日借用店员次数增加至{0}次",
     "每日可以免费送出{0}朵鲜花",
     "每日赠送{0}金币",
     "每日获得{0}次大转盘抽奖机会",
     "打工位上限达到{0}个",
     "每日申请打工次数增加至{0}次",
     "每日订单求助次数增加至{0}次",
     "每日签到可获得{0}个通行证",
     "市场订购位置增加到{0}个",
     "每日点赞次数增加到{0}次",
     "市场交易手续费降为0",
     "食材商店食材价格打{0}折",
     "神秘商店物品价格打{0}折"},
});
const TextRows rank = namedRows<RankText>({
    /* 0 */ {"排行榜", "我的排名"},
    /* 1 */ {{RankText::groups, "鲜花榜"}, "好评榜", "社交榜", "餐厅榜"},
    /* 2 */ {{RankText::firstTabs, "周排行"}, "总排行", "好友排行", "每周奖励"},
    /* 3 */ {"周排行", "总排行", "好友排行", "每周奖励"},
    /* 4 */ {"周排行", "总排行", "好友排行", "每周奖励"},
    /* 5 */ {"总排行", "好友排行"},
    /* 6 */
    {{RankText::rewardTips, "每周收到的鲜花数会在周一结算并发放排名奖励"},
     "每周好评最高的前10000名用户将获得系统发放的奖励",
     "每周社交活跃度最高的前10000名用户将获得系统发放的奖励"},
    /* 7 */ {{RankText::aPlace, "第{0}名"}, {RankText::places, "第{0}名 - 第{1}名"}},
});
const TextRows wheel = namedRows<WheelText>({
    /* 0 */ {{WheelText::noTurnLeft, "今天的机会用完了哦，成为VIP可以增加每日免费抽奖的机会哦~"},
             {WheelText::understood, "确定"}},
    /* 1 */ {{WheelText::turnsLeft, "剩余{0}次"}},
});
const Texts setting = named<SettingText>({
    {SettingText::reallyBlock, "真的不再和他做朋友了吗？"},                                                // 0
    {SettingText::notAFriend, "他已经不是店长大人的朋友了。"},                                             // 1
    {SettingText::reallyReport, "要举报他吗？"},                                                           // 2
    {SettingText::handle, "操作"},                                                                         // 3
    {SettingText::reply, "回复"},                                                                          // 4
    {SettingText::changePassword, "修改密码"},                                                             // 5
    "请输入手机号",                                                                                        // 6
    "请输入验证码",                                                                                        // 7
    {SettingText::incomplete, "请输入完整信息"},                                                           // 8
    {SettingText::reallyLogOut, "是否退出登录？"},                                                         // 9
    {SettingText::renameForCrystals, "没有改名卡，是否花费@钻石x#修改名字？"},                             // 10
    {SettingText::renameWithCard, "是否花费一张改名卡更改您的名字？"},                                     // 11
    {SettingText::oddAddress, "邮箱格式错误，请重新输入"},                                                 // 12
    {SettingText::follow, "关注"},                                                                         // 13
    {SettingText::giveFlowers, "送花"},                                                                    // 14
    {SettingText::shelves, "货架"},                                                                        // 15
    {SettingText::visit, "拜访"},                                                                          // 16
    {SettingText::choosePictureFirst, "先设置一个心仪头像吧~"},                                            // 17
    {SettingText::isBound, "已绑定登录账号"},                                                              // 18
    {SettingText::randomPicture, "随机"},                                                                  // 19
    {SettingText::ownPicture, "更换头像"},                                                                 // 20
    {SettingText::usePicture, "设为头像"},                                                                 // 21
    {SettingText::passwordsDiffer, "两次输入的密码不一致"},                                                // 22
    {SettingText::nameTooLong, "名字不能超过七个汉字或14个字符哦~"},                                       // 23
    {SettingText::sensitiveWord, "包含敏感字，请重新输入。"},                                              // 24
    {SettingText::deleteAccount, "删除账号"},                                                              // 25
    {SettingText::whatDeletionMeans, "删除账号会将该账号及相关数据一并清除，且无法恢复，是否确认删除？"},  // 26
    {SettingText::reallyDelete, "再次确认删除该账号吗？"},                                                 // 27
    {SettingText::doDelete, "删除"},                                                                       // 28
});
const Texts shopInfo = named<ShopText>({
    {ShopText::needsPopularity, "满意度达到{0}解锁"},                                     // 0
    {ShopText::needsLevel, "等级达到Lv.{0}解锁"},                                         // 1
    {ShopText::needsStepBefore, "完成上一项解锁"},                                        // 2
    {ShopText::notYet, "等级或满意度未达到解锁条件"},                                     // 3
    {ShopText::hasGrown, "升级餐厅成功"},                                                 // 4
    {ShopText::hasNotGrown, "升级餐厅失败"},                                              // 5
    {ShopText::title, "商店"},                                                            // 6
    {ShopText::tooManyStoves, "无法设置更多的工作台，扩张餐厅面积可以设置更多工作台。"},  // 7
    {ShopText::noTakeoutYet, "外卖功能未解锁，无法布置"},                                 // 8
    {ShopText::tooManyCabinets, "无法设置更多的橱柜，扩张餐厅面积可以设置更多橱柜。"},    // 9
});
const TextRows shop = {
    /* 0 */ {"商店"},
    /* 1 */ {"新品", "餐厅", "休息室", "装饰", "贩卖", "扩张", "道具"},
    /* 2 */ {"餐厅", "休息室"},
    /* 3 */ {"工作台", "橱柜", "桌子", "椅子"},
    /* 4 */ {"休息室"},
    /* 5 */ {"地板", "墙纸", "墙饰", "装饰", "外墙", "围栏", "地毯", "主题"},
    /* 6 */ {"贩卖"},
    /* 7 */ {"餐厅"},
    /* 8 */ {"罐头"},
    /* 9 */ {"外墙", "外墙装饰"},
    /* 10 */ {"主题"},
    /* 11 */ {""},
    /* 12 */ {""},
    /* 13 */ {""},
    /* 14 */ {""},
    /* 15 */ {""},
    /* 16 */ {""},
    /* 17 */ {""},
    /* 18 */ {""},
    /* 19 */ {},
    /* 20 */ {"购买", "解锁", "使用", "卖出", "兑换", "使用中", "更换", "续费"},
    /* 21 */ {"扩张"},
    /* 22 */ {"使用"},
    /* 23 */
    {"餐厅内不能摆放休息室专用的家具", "休息室内不能摆放餐厅专用的家具", "餐厅面积达到9x9时解锁",
     "餐厅已经扩张到最大了哦"},
    /* 24 */ {"返回"},
    /* 25 */
    {"购买", "立即刷新", "停留时间：", "神秘商人来啦~本次造访又有许多稀奇古怪的道具，千万不要错过哟", "神秘商店"},
    /* 26 */ {"购买精力药", "选择一种精力药", "去休息室", "更换职位", "将店员设置在休息室，精力恢复得更快。"},
    /* 27 */ {"剩余时间：", "天", "永久"},
};
const TextRows storage = namedRows<StoreText>({
    /* 0 */ {{StoreText::title, "仓库"}},
    /* 1 */ {{StoreText::groups, "餐厅"}, "休息室", "装饰", "贩卖", "主题", "道具"},
    /* 2 */ {"工作台", "橱柜", "桌子", "椅子"},
    /* 3 */ {"休息室"},
    /* 4 */ {"地板", "墙纸", "墙饰", "装饰", "外墙", "围栏", "地毯", "功能装饰"},
    /* 5 */ {"外卖"},
    /* 6 */ {"罐头", "经验书", "礼包", "建材", "其他", "战斗"},
    /* 7 */ {"主题", "主题家具"},
    /* 8 */ {"外墙", "外墙装饰"},
    /* 9 */ {""},
    /* 10 */ {"购买", "解锁", "卖出", {StoreText::put, "摆放"}, "兑换", "已经拥有"},
    /* 11 */ {{StoreText::isEnlarged, "升级成功"}, {StoreText::isLargest, "道具仓库已达上限"}},
    /* 12 */
    {{StoreText::restIsInMail, "仓库放不下了，抽出的奖品暂时移到邮件中。"},
     {StoreText::roomIsRearranged, "正在布置中，不能访问主题店"}},
});
const Texts menuStudyInfo = named<ResearchText>({
    {ResearchText::title, "甜品研发"},                                             // 0
    {ResearchText::atTopLevel, "等级已满"},                                        // 1
    "研发所需要的食材不足",                                                        // 2
    {ResearchText::hurried, "快速升级完成，共耗费{0}钻石"},                        // 3
    {ResearchText::tooLittleExperience, "经验不足"},                               // 4
    {ResearchText::toIngredientShop, "研发所需要的食材不足，是否前往食材商店？"},  // 5
    {ResearchText::cookItFirst, "甜品原料不足，请先制作一些[{0}]吧~"},             // 6
    {ResearchText::askTheGuest, "缺少配方，配方可以通过“{0}”顾客获得"},            // 7
});
const Texts menuInfo = named<DishText>({
    {DishText::cookingTitle, "甜品制作"},                                // 0
    "已解锁",                                                            // 1
    {DishText::byStory, "剧情解锁"},                                     // 2
    "任务解锁",                                                          // 3
    "金币解锁",                                                          // 4
    "钻石解锁",                                                          // 5
    {DishText::byAchievement, "成就解锁"},                               // 6
    {DishText::byGuest, "顾客任务解锁"},                                 // 7
    {DishText::byUnknownWay, "未知解锁方式"},                            // 8
    {DishText::afterLevel, "餐厅等级达到{0}级后解锁"},                   // 9
    {DishText::afterStory, "剧情“{0}”观看后解锁"},                       // 10
    "是否花费@金币x{0}来解锁此甜品？",                                   // 11
    "是否花费@钻石x{0}来解锁此甜品？",                                   // 12
    {DishText::afterGuest, "完成顾客任务“{0}”后解锁"},                   // 13
    {DishText::afterAchievement, "达成成就“{0}”后解锁"},                 // 14
    {DishText::toIngredientShop, "没有足够的食材，是否前往食材商店？"},  // 15
    {DishText::byMysticShop, "神秘商店购买解锁"},                        // 16
    {DishText::isCooked, "制作中"},                                      // 17
    {DishText::isResearched, "研发中"},                                  // 18
});
const Texts obtains = {
    "获得{0}金币",      // 0
    "获得{0}钻石",      // 1
    "获得{0}友情值",    // 2
    "获得{0}人气",      // 3
    "获得{0}经验值",    // 4
    "获得{0}社交积分",  // 5
    "获得{0}",          // 6
};
const Texts vipLimitOut = {
    "",                                  // 0
    "",                                  // 1
    "家具超出仓库上限，请卖出部分家具",  // 2
    "道具超出仓库上限，请卖出部分道具",  // 3
    "店员超出上限，请合体部分店员",      // 4
    "",                                  // 5
};
const Texts pomFriend = named<FriendText>({
    {FriendText::nobodyFound, "搜索到0位玩家"},                                            // 0
    {FriendText::followed, "关注成功！"},                                                  // 1
    {FriendText::followsAreFull, "无法关注更多的人啦，提升VIP等级可以增加关注上限哦。"},   // 2
    {FriendText::unfollowed, "取消关注成功"},                                              // 3
    {FriendText::deleted, "删除成功"},                                                     // 4
    {FriendText::noSuchCode, "兑换码不存在或已被使用！"},                                  // 5
    {FriendText::codeIsUsed, "兑换码不存在或已被使用！"},                                  // 6
    {FriendText::codeUsedBefore, "店长大人已经使用过邀请码啦。"},                          // 7
    {FriendText::ownCode, "不能使用自己的邀请码哦~"},                                      // 8
    {FriendText::tooLateForCode, "只有二十级以内才可以使用邀请码哦。"},                    // 9
    {FriendText::codeTaken, "使用成功！"},                                                 // 10
    {FriendText::presentSent, "礼物已经送出"},                                             // 11
    {FriendText::done, "操作成功"},                                                        // 12
    {FriendText::endEditing, "退出编辑"},                                                  // 13
    {FriendText::removeSeveral, "批量移除"},                                               // 14
    {FriendText::invitedSoFar, "邀请{0}人"},                                               // 15
    "呐，来一起玩绒铃纪事吧~",                                                             // 16
    "快来和我一起玩《" + gamename + "》吧，我的邀请码是：{0}，点击地址即可下载哦~" + url,  // 17
    "请输入纯数字的正确邀请码",                                                            // 18
    {FriendText::enterCode, "请输入邀请码"},                                               // 19
    {FriendText::levelIsAbove, "您的等级已经超过{0}级"},                                   // 20
    {FriendText::edit, "编辑"},                                                            // 21
    {FriendText::unfollow, "取消关注"},                                                    // 22
    {FriendText::follow, "关注"},                                                          // 23
    {FriendText::unblock, "取消拉黑"},                                                     // 24
    {FriendText::block, "拉黑"},                                                           // 25
    {FriendText::freeSlot, "虚位以待"},                                                    // 26
    "且好友升到{0}级",                                                                     // 27
    {FriendText::seenJustNow, "刚刚去店里看过哦"},                                         // 28
    {FriendText::seenLongAgo, "很久没有去店里了"},                                         // 29
    {FriendText::online, "在线"},                                                          // 30
    {FriendText::firstReward, "邀请奖励"},                                                 // 31
    {FriendText::levelReward, "级奖励"},                                                   // 32
    {FriendText::followCount, "关注:"},                                                    // 33
    {FriendText::changeGroup, "修改分组"},                                                 // 34
});
const Texts friendPopup = {"等级", "活跃", "亲密度", "互相关注", "关注顺序"};
const Texts friendPopup2 = {"全部", "男", "女"};
const Texts friendTitle = {
    "关注",    // 0
    "粉丝",    // 1
    "来访",    // 2
    "推荐",    // 3
    "附近",    // 4
    "搜索",    // 5
    "邀请",    // 6
    "主题店",  // 7
    "黑名单",  // 8
};
const Texts expendZone =
    named<ExpansionText>({{ExpansionText::skipsAStep, "不可以越级扩张哟！"},
                          {ExpansionText::levelTooLow, "店长大人的等级有些不够呢。"},
                          {ExpansionText::popularityTooLow, "满意度还不太够，再接再厉哦！"},
                          {ExpansionText::noStepLeft, "没有开放的扩张项"},
                          {ExpansionText::tooManyStoves, "工作台太多放不下了，不妨先扩张一下餐厅吧~"},
                          ""});
const Texts switchWorkType = named<WorkText>({
    {WorkText::jobsWereChanged, "更换职业成功"},                             // 0
    {WorkText::noSuchGirl, "店员不存在"},                                    // 1
    {WorkText::girlIsLocked, "店员锁定中"},                                  // 2
    {WorkText::tooManyCooks, "店长大人请的甜品师太多了啦~"},                 // 3
    "其他原因",                                                              // 4
    {WorkText::noLoansToBeHad, "无法获取借用店员列表"},                      // 5
    {WorkText::applicationTitle, "申请打工"},                                // 6
    {WorkText::application, "您的好友{0}希望派遣{1}到您的店里打工。"},       // 7
    {WorkText::applied, "申请成功"},                                         // 8
    {WorkText::counterIsTaken, "该打工位已经被占用"},                        // 9
    "已经向该玩家提交了打工申请",                                            // 10
    "今日申请打工的次数已用完啦",                                            // 11
    "尚未关注",                                                              // 12
    "空闲或休息室状态的店员才可以申请打工",                                  // 13
    {WorkText::calledOff, "已取消打工"},                                     // 14
    {WorkText::girlHasNotApplied, "店员工作状态不正确"},                     // 15
    {WorkText::noSuchWork, "打工不存在或者已被取消。"},                      // 16
    {WorkText::goAndRest, "去休息室"},                                       // 17
    "购买精力药",                                                            // 18
    {WorkText::restIsFaster, "店员们在休息室里精力恢复得更快哦！"},          // 19
    {WorkText::refilled, "补充精力成功，{0}当前精力值{1}/{2}"},              // 20
    {WorkText::stopTraining, "她正在努力训练，要停止训练切换到此职位吗？"},  // 21
    "她正在努力研发，要停止研发切换到此职位吗？",                            // 22
    {WorkText::stopWork, "她正在店里忙哦，要停止工作切换到此职位吗？"},      // 23
    {WorkText::changeJob, "切换职位"},                                       // 24
    "训练",                                                                  // 25
    {WorkText::tooLateToCallOff, "对方已同意打工，无法取消"},                // 26
    {WorkText::refillTitle, "精力补充"},                                     // 27
});
const Texts staffroom = named<RoomItemText>(
    {{RoomItemText::noSuchTemplate, "找不到资源模板"}, {RoomItemText::noSuchItem, "没有这个道具"}, "", "", "", ""});
const Texts staffTrainTabfight = {"历练提升", "武器提升", "技能提升"};
const Texts staffTrainTab = {"等级提升", "品质提升", "星级提升", "店员觉醒", "技能进阶", "技能重生"};
const Texts stafTrain = named<TrainText>({
    {TrainText::nobodyToImprove, "没有找到可以提升的店员。"},                       // 0
    {TrainText::tooFewPiecesToJoin, "碎片数量不足，需要{0}个才可以兑换店员哦。"},   // 1
    {TrainText::advance, "进阶"},                                                   // 2
    {TrainText::notOpen, "未开启"},                                                 // 3
    {TrainText::skillNotOpen, "普通技能未开启。"},                                  // 4
    {TrainText::raise, "提升"},                                                     // 5
    "升级星级效果",                                                                 // 6
    "等级上限已提升至最大",                                                         // 7
    {TrainText::tooFewPieces, "碎片不足"},                                          // 8
    "等级上限将由{0}提升至{1}",                                                     // 9
    "升级品质效果",                                                                 // 10
    {TrainText::awaken, "觉醒"},                                                    // 11
    {TrainText::awakened, "已觉醒"},                                                // 12
    {TrainText::skillOnAwakening, "觉醒后获得技能"},                                // 13
    {TrainText::cannotAwaken, "该店员没有办法觉醒呢"},                              // 14
    {TrainText::tooLittleFavour, "该店员的好感度不够，店长大人再多陪陪她吧！"},     // 15
    {TrainText::addAll, "一键添加"},                                                // 16
    {TrainText::spareGirlIsBusy, "该店员可能正在忙碌中，确定要用她升级吗？"},       // 17
    {TrainText::rebirth, "重生"},                                                   // 18
    {TrainText::skillStillClosed, "唔……这个技能还没有开放。"},                      // 19
    {TrainText::normalSkill, "普通技能"},                                           // 20
    {TrainText::awakeningSkill, "觉醒技能"},                                        // 21
    "高级觉醒技能",                                                                 // 22
    {TrainText::title, "店员培养"},                                                 // 23
    {TrainText::anotherGirl, "更换角色"},                                           // 24
    {TrainText::partWithGirls, "材料中有店员哦，真的要和她们分别吗？"},             // 25
    {TrainText::nobodyToAwaken, "没有找到可以觉醒的店员"},                          // 26
    {TrainText::qualityTooLow, "需要角色达到{0}品质才能继续提升技能等级"},          // 27
    "洗练",                                                                         // 28
    "已锁定{0}个词条，锁定的词条将不会被重新随机",                                  // 29
    "点击词条进行锁定，锁定越多花费越高",                                           // 30
    {TrainText::spareGirlHasStars, "升星材料中包含5星及以上店员，是否确认升星？"},  // 31
    {TrainText::atTopStar, "已达到星级上限"},                                       // 32
    {TrainText::addGirls, "请添加{0}星{1}作为升星材料"},                            // 33
    {TrainText::addGirlsOrItem, "请添加{0}星{1}或{2}作为升星材料"},                 // 34
});
const Texts staffTabfight = {"全部", "前排", "中排", "后排"};
const Texts staffListPopubfight = {"按形象", "按战力", "按等级"};
const Texts staffattrfight = {"力量", "敏捷", "智力", "生命", "物攻", "魔攻", "物防", "魔防"};
const Texts staffattr0fight = {
    "物理暴击",  // 0
    "魔法暴击",  // 1
    "攻击速度",  // 2
    "命中率",    // 3
    "回避率",    // 4
    "物暴抗性",  // 5
    "魔暴抗性",  // 6
    "物理穿透",  // 7
    "魔法穿透",  // 8
    "生命恢复",  // 9
    "能量恢复",  // 10
};
const Texts staffattr1fight1 = {"生命值", "物理攻击", "物理防御", "魔法防御"};
const Texts staffattr1fight2 = {"生命值", "魔法攻击", "物理防御", "魔法防御"};
const Texts staffPopub = {"按星级", "按等级", "按品质", "按精力", "按好感"};
const Texts staffListPopub = {"按形象", "按精力", "按好感", "按星级", "按品质"};
const Texts staffListPopub1 = {"全稀有度", "UR", "SSR", "SR", "R", "N"};
const Texts staffTab = {"全部", "工作", "休息室", "任务", "碎片"};
const Texts staffState = named<WorkStateText>({{WorkStateText::atWork, "工作中"}, {WorkStateText::waiting, "待机中"}});
const Texts staffInfo = named<StaffText>({
    "合成",                                                                                                    // 0
    "确定要使用万能碎片兑换店员吗？",                                                                          // 1
    {StaffText::title, "店员列表"},                                                                            // 2
    {StaffText::staffRoomIsFull, "休息室的人太多啦，需要移出部分店员才行哦！"},                                // 3
    {StaffText::throwsAwayBatch, "您的甜品师正在制作甜品中，继续操作将丢弃制作中的甜品，是否继续？"},          // 4
    {StaffText::cancelsResearch, "您的甜品师正在研发甜品中，继续操作将放弃研发（食材无法退还），是否继续？"},  // 5
    "休息室的人太多啦，需要移出部分店员才行哦！",                                                              // 6
    {StaffText::restaurantIsFull, "工作中的店员数已达到上限，请扩张餐厅。"},                                   // 7
    {StaffText::stovesAreTaken, "工作台已满，无法设置更多的甜品师，请布置更多工作台。"},                       // 8
    {StaffText::noFreeStove, "没有空闲的工作台"},                                                              // 9
    "休息室的人太多啦，需要移出部分店员才行哦！",                                                              // 10
    {StaffText::stovesAreTakenByOthers, "工作台已经满了呢，如果想请其他甜品师就请布置更多工作台吧！"},         // 11
    {StaffText::buyMorePlaces, "是否花费[388a3e]@钻石x{2}[777777]购买{0}个店员位置？"},                        // 12
    {StaffText::tooManyForLevel, "最多选{0}个升级材料"},                                                       // 13
    {StaffText::tooManyAtWork, "最多只能指派3名好友的店员在店里帮忙哦~"},                                      // 14
    {StaffText::becomesPieces, "已拥有该角色，自动分解成店员碎片"},                                            // 15
    {StaffText::tooManyGirls, "店员位置已满，先在店员列表里增加或腾出位置吧"},                                 // 16
    {StaffText::tooManyForStar, "最多选{0}个升星材料"},                                                        // 17
});
const TextRows roll = namedRows<RecruitText>({
    /* 0 */ {{RecruitText::calls, "召唤一次"},
             "召唤一次",
             "召唤十次",
             "召唤十次可赠送一次！",
             "普通召唤",
             "高级召唤",
             "高级召唤必出三星以上！",
             "是否花费{0}{1}召唤{2}次？",
             "金币",
             "钻石",
             "张召唤券"},
    /* 1 */
    {"确定", "分享",
     "快看，我刚刚在《" + gamename +
         "》里召唤到了{0} ！现在加入游戏可以把我的好人品分你一半哦~赶快来和我一起玩吧ヾ(*^o^*)",
     "截图中...", "星", "好多的新角色"},
    /* 2 */ {{RecruitText::title, "召唤店员"}},
    /* 3 */
    {{RecruitText::nextFreeDrawIn, "{0}后可免费召唤一次"},
     "{0}后免费",
     "可以免费召唤一次",
     "免费召唤",
     {RecruitText::noFreeDrawLeft, "今天的免费召唤次数已用完~"},
     {RecruitText::freeDraws, "免费召唤次数"}},
    /* 4 */
    {{RecruitText::rareDrawIn, "再召唤{0}次必出SR及以上稀有度的角色"},
     {RecruitText::rareDrawNow, "本次召唤必出SR及以上稀有度的角色"}},
});
const Texts marketInfo = named<MarketText>({
    {MarketText::highestLevel, "恭喜店长大人达到最高等级！"},                         // 0
    {MarketText::restaurantTooLow, "啊嘞？餐厅的等级不太够呢。"},                     // 1
    {MarketText::tooFewGoods, "还没有足够的商品可以上架哦！"},                        // 2
    {MarketText::stallIsFull, "市场店铺没有足够的空间"},                              // 3
    {MarketText::malformedPassword, "密码格式错误"},                                  // 4
    {MarketText::advertNotReady, "广告冷却中，暂时不能打广告。"},                     // 5
    {MarketText::noSuchSeller, "请多多与好友互动，不要创建多个账号哦。"},             // 6
    {MarketText::lotNotFound, "商品未找到"},                                          // 7
    {MarketText::lotIsSold, "商品已出售"},                                            // 8
    {MarketText::userNotFound, "找不到用户"},                                         // 9
    {MarketText::wrongPassword, "密码错误，无法购买"},                                // 10
    {MarketText::lotIsUnsold, "商品未出售"},                                          // 11
    {MarketText::notOwnLot, "不是自己的商品"},                                        // 12
    {MarketText::stallOf, "{0}的店"},                                                 // 13
    {MarketText::soldAlready, "商品已经卖出去了哦~"},                                 // 14
    {MarketText::enterPassword, "请输入密码"},                                        // 15
    {MarketText::ownStall, "我的市场"},                                               // 16
    {MarketText::fullyGrown, "市场已满级"},                                           // 17
    {MarketText::needsRestaurantLevel, "需要餐厅达到{0}级，才可以继续升级"},          // 18
    {MarketText::listIt, "上架"},                                                     // 19
    {MarketText::nothingChosen, "没有选择任何商品"},                                  // 20
    {MarketText::countTooHigh, "数量不够呐，暂时不能上架哦！"},                       // 21
    {MarketText::wasListed, "商品发布成功啦~"},                                       // 22
    {MarketText::noPlaceLeft, "无法发布更多商品了"},                                  // 23
    {MarketText::collectAll, "一键领取"},                                             // 24
    {MarketText::theMarket, "市场"},                                                  // 25
    {MarketText::advertReadyIn, "广告冷却时间："},                                    // 26
    {MarketText::advertIsReady, "广告已就绪"},                                        // 27
    {MarketText::putOn, "上架"},                                                      // 28
    {MarketText::pullOff, "下架"},                                                    // 29
    {MarketText::reallyUnlock, "是否花费[388a3e]@钻石x{0}[777777]解锁该货架位置？"},  // 30
    {MarketText::reallyPullOff, "是否花费[388a3e]@钻石x{0}[777777]下架该商品？"},     // 31
    {MarketText::priceAtCeiling, "无法设置更高价格了哦，请升级市场等级"},             // 32
    {MarketText::lockedOut, "输入错误密码次数过多，换一家市场购买吧~"},               // 33
    {MarketText::orderIt, "订购"},                                                    // 34
    {MarketText::opensAtVip, "VIP{0}解锁"},                                           // 35
    {MarketText::orderIsFilled, "已完成"},                                            // 36
    {MarketText::orderHasExpired, "已过期"},                                          // 37
    {MarketText::withdraw, "撤单"},                                                   // 38
    {MarketText::plainPassword, "设置密码:"},                                         // 39
    {MarketText::friendsPassword, "互关密码:"},                                       // 40
    {MarketText::onlyForFriends, "这个商品需要互相关注才能购买哦"},                   // 41
});
const Texts publicityInfo = named<AreaText>({
    {AreaText::isUnknown, "目前还不能来陌生的地方宣传哦~"},                       // 0
    {AreaText::isTaken, "这个地方已经有其他人在宣传了"},                          // 1
    "宣传尚未完成",                                                               // 2
    "未知错误，宣传不存在",                                                       // 3
    {AreaText::girlsAreBack, "到{0}去宣传的任务完成啦！！快去领奖吧 (/^ω^)/"},    // 4
    "宣传需用时:",                                                                // 5
    "宣传剩余时间:",                                                              // 6
    {AreaText::finishAtOnce, "是否花费[388a3e]@钻石x{0}[777777]瞬间完成宣传？"},  // 7
    {AreaText::isLocked, "解锁条件不足"},                                         // 8
    {AreaText::isIdle, "空闲"},                                                   // 9
    {AreaText::opensAt, "{0}达到{1}级"},                                          // 10
    {AreaText::duration, "宣传用时"},                                             // 11
    {AreaText::isUnderWay, "宣传中..."},                                          // 12
    {AreaText::slotIsLocked, "宣传等级不足，无法使用更多店员"},                   // 13
    {AreaText::needsAGirl, "请指定一名店员"},                                     // 14
    "店员精力不足，继续工作会降低好感度，是否继续？",                             // 15
    {AreaText::addGirl, "添加店员"},                                              // 16
    "没有找到该店员参与的宣传。",                                                 // 17
    {AreaText::addFriendsGirl, "友情协助"},                                       // 18
    {AreaText::catchingUp, "同步信息中..."},                                      // 19
    "",                                                                           // 20
});
const TextRows takeout = namedRows<TakeoutText>({
    /* 0 */ {"成功发送请求。",
             "订单出发啦~",
             "最多选择3位好友哦~",
             "还没有配货完毕哦~",
             "订单已过期",
             "今天已经请求了太多好友啦",
             {TakeoutText::noVehicle, "还没有选择载具"},
             "订单刷新成功啦~",
             "今天已经帮助了太多好友啦~",
             "您的订单送货完成啦~",
             {TakeoutText::noDriver, "还没有配送员"},
             "物品不足，无法配货",
             "来晚了哦，好友的订单已经完成啦",
             "",
             "",
             "",
             "",
             "",
             "",
             ""},
    /* 1 */
    {"奖励",
     "发货",
     "未完成",
     "配货完毕",
     "进行中",
     "等待中",
     "请求帮助中",
     "已完成",
     "派送时间",
     "配送超时的订单会自动刷新哦",
     "可通过制作甜品获得",
     "可通过外出宣传获得",
     "请求帮助",
     "配货",
     "已过期",
     "配送中",
     "选择好友帮助配货",
     "已经选择{0}位好友",
     "配送列表：",
     "查看好友",
     "刷新订单",
     "领取奖励",
     "加速",
     "可以刷新",
     "帮助配货",
     "刷新",
     "车位解锁成功",
     "车位{0}使用中",
     "未使用",
     ""},
    /* 2 */
    {"好友订单请求", "帮助好友自己也会获得奖励哦",
     "[444444]您的好友[db7573]【{0}】[444444]请求您帮助完成[00a3ff]【{1}】", "帮助", "忽略", "今日剩余可帮助次数：",
     "店长大人太热心啦，今天的帮助次数已经耗尽了哦~"},
    /* 3 */ {"立即使用", "使用中", "该载具正在送外卖中，暂时不能使用"},
    /* 4 */ {"店员精力不足，继续工作会降低好感度，是否继续？"},
    /* 5 */ {"是否花费@钻石x{0}立即清除该订单冷却？", "确定要取消当前订单吗？"},
});
const Texts orderInfo = named<OrderText>({
    {OrderText::isOver, "订单已经完成"},                                                // 0
    {OrderText::noSuchGirl, "店员未找到"},                                              // 1
    {OrderText::noSuchVehicle, "载具未找到"},                                           // 2
    {OrderText::isIncomplete, "甜品未配置齐全"},                                        // 3
    {OrderText::girlIsTired, "店员精力不足"},                                           // 4
    {OrderText::isNotOver, "订单未完成"},                                               // 5
    {OrderText::enoughForToday, "今日没有剩余的订单完成次数，请明日再试"},              // 6
    "没有足够的甜品",                                                                   // 7
    {OrderText::askedAlready, "已发送过帮助请求"},                                      // 8
    {OrderText::needsNoHelp, "需要的物品足够，不能进行求助"},                           // 9
    {OrderText::noMoreHelpToday, "达到日求助订单项数量上限"},                           // 10
    {OrderText::helpedAlready, "该项目已经被帮助过"},                                   // 11
    {OrderText::needsNoFilling, "无法配置拥有足够甜品的订单项"},                        // 12
    {OrderText::filledAlready, "订单项已完成"},                                         // 13
    {OrderText::filled, "配置成功"},                                                    // 14
    {OrderText::noSuchPlayer, "找不到用户"},                                            // 15
    {OrderText::notFollowed, "还没有关注他哦~"},                                        // 16
    {OrderText::lacksGoods, "没有足够的物品"},                                          // 17
    {OrderText::isUnderWay, "订单还没有完成。"},                                        // 18
    {OrderText::isNotOnOrder, "没有找到该店员参与的外卖订单。"},                        // 19
    "取消中",                                                                           // 20
    "派送中",                                                                           // 21
    "已接单",                                                                           // 22
    {OrderText::isFilled, "配置完成"},                                                  // 23
    {OrderText::cancel, "取消订单"},                                                    // 24
    {OrderText::addVehicle, "添加载具"},                                                // 25
    {OrderText::addGirl, "添加店员"},                                                   // 26
    "没有足够的货物",                                                                   // 27
    {OrderText::takeOtherVehicle, "所使用的载具刚刚过期了，是否换成其他可用的载具？"},  // 28
    {OrderText::sendBusyGirl, "有些店员可能正在工作，确定要派出送外卖吗？"},            // 29
    "还没有完成",                                                                       // 30
    {OrderText::lacksGoodsForFriend, "甜品或者食材不足"},                               // 31
    {OrderText::rent, "租赁"},                                                          // 32
    {OrderText::useNow, "立即使用"},                                                    // 33
    {OrderText::timeSaved, "派送时间 -{0}%"},                                           // 34
    {OrderText::bonuses, "金币 {0}% 经验 {1}%"},                                        // 35
    {OrderText::noOrders, "没有订单信息~"},                                             // 36
    {OrderText::hasVehicle, "载具已拥有且未过期"},                                      // 37
    {OrderText::friendsOrderIsOver, "订单已经完成"},                                    // 38
    {OrderText::vehicleRanOut, "载具已过期，换一个其他的载具吧~"},                      // 39
    {OrderText::buyInShop, "商店购买"},                                                 // 40
    {OrderText::cook, "制作甜品"},                                                      // 41
    {OrderText::hasCooledDown, "该订单好像已经冷却完毕了"},                             // 42
});
const Texts materialShopInfo = named<IngredientText>({
    {IngredientText::lotIsGone, "商品冷却中"},                                               // 0
    {IngredientText::notYetSold, "商品未解锁"},                                              // 1
    {IngredientText::shopHasGrown, "食材商店升级成功"},                                      // 2
    {IngredientText::levelTooLow, "餐厅等级不足"},                                           // 3
    {IngredientText::shopIsLargest, "食材商店已达到最高等级"},                               // 4
    {IngredientText::cannotRestock, "商品冷却中"},                                           // 5
    {IngredientText::coinsRanOut, "金币不足，无法购买全部食材。"},                           // 6
    {IngredientText::roomRanOut, "仓库不足，无法购买全部食材。"},                            // 7
    {IngredientText::restock, "补货"},                                                       // 8
    {IngredientText::needsHigherShop, "食材未解锁，请提升食材商店等级"},                     // 9
    {IngredientText::buyAll, "全部购买"},                                                    // 10
    {IngredientText::reallyBuyAll, "是否购买全部食材（如果货币不足，将按商品顺序购买）？"},  // 11
    {IngredientText::needsLevel, "[5a6c88]餐厅等级需要达到[388a3e]{0}级"},                   // 12
    {IngredientText::newIngredients, "[5a6c88]解锁新食材"},                                  // 13
    {IngredientText::largerLots, "[5a6c88]进货数量增加"},                                    // 14
    {IngredientText::wantsMoreRoom, "仓库不足，无法购买全部食材。是否升级？"},               // 15
});
const Texts menuTypeName = {"蛋糕", "面包", "点心", "饮料", "特殊", "食材"};
const Texts goodListName = {"蛋糕", "面包", "点心", "饮料", "特殊", "食材", "建材"};
const Texts shelfInfo = named<ShelfText>({
    {ShelfText::noSuchCabinet, "找不到橱柜"},                            // 0
    {ShelfText::cabinetIsTaken, "这个橱柜上已经摆放了甜品哦~"},          // 1
    {ShelfText::tooFewDishes, "甜品不足"},                               // 2
    "没有空闲的橱柜了",                                                  // 3
    "橱柜",                                                              // 4
    {ShelfText::storeCapacity, "仓库容量"},                              // 5
    {ShelfText::storeIsLargest, "仓库容量已经到达最大值了哦~"},          // 6
    {ShelfText::needsLevel, "[05355B]餐厅等级需要达到[0A9D14]{0}级"},    // 7
    {ShelfText::growsTo, "[05355B]仓库容量扩张到{0}个"},                 // 8
    {ShelfText::isLargest, "[05355B]仓库容量已达到最大值。"},            // 9
    "餐厅等级未达到",                                                    // 10
    "材料不足",                                                          // 11
    "空位置",                                                            // 12
    {ShelfText::soldOut, "已售完"},                                      // 13
    {ShelfText::cabinetCapacity, "橱柜容量"},                            // 14
    {ShelfText::storeIsFull, "仓库已满"},                                // 15
    {ShelfText::cabinetsAreFull, "橱柜已满"},                            // 16
    "当前售价低于基础价格，客流量提升",                                  // 17
    "当前售价高于基础价格，客流量降低",                                  // 18
    {ShelfText::isDearest, "已经达到价格上限，无法继续提升价格"},        // 19
    {ShelfText::isCheapest, "已经达到价格下限，无法继续降低价格"},       // 20
    {ShelfText::priceFits, "[388a3e]售价和人气正相称，进店的客人最多"},  // 21
    {ShelfText::bestPrice, "以现在的人气，定在{0}0%客人最多"},           // 22
    {ShelfText::noDishes, "橱柜空了，摆上甜品，客人才会来"},             // 23
});
const TextRows pomAchieve = namedRows<AchievementText>({
    /* 0 */ {"已达成数量：", {AchievementText::notReached, "成就尚未达成"}},
    /* 1 */ {{AchievementText::claim, "领取"}},
    /* 2 */
    {{AchievementText::notFinished, "该成就尚未完成，请检查。"},
     {AchievementText::isRewarded, "该成就奖励已领取。"},
     {AchievementText::isLocked, "该成就尚未解锁。"},
     {AchievementText::noSuchOne, "该成就不存在。"},
     {AchievementText::nextCrown, "达成{0}项{1}成就即可领取{2}"}},
});
const Texts matchTab = {"比赛目标", "排行", "排名奖励", "我的成就"};
const Texts familytaskTab = {"比赛任务", "比赛排行", "家族荣誉"};
const Texts cgTab = {"店员", "图鉴"};
const Texts mailTab = {"游戏公告", "系统消息", "交互消息", "暂存道具"};
const Texts mailInfo = named<MailText>({
    {MailText::calledOff, "您的好友已经取消打工申请"},                    // 0
    {MailText::notUpdated, "通信错误，无法更新邮件状态"},                 // 1
    {MailText::isGone, "邮件不存在，可能已经被删除"},                     // 2
    {MailText::claimAll, "全部领取"},                                     // 3
    {MailText::agreeToAll, "全部同意"},                                   // 4
    {MailText::counterIsBusy, "该打工位正在打工中，暂时无法同意该请求"},  // 5
    {MailText::takingsWait, "被申请的外卖窗口有尚未领取的奖励。"},        // 6
    {MailText::capacity, "邮件容量："},                                   // 7
});
const TextRows mail = namedRows<LetterText>({
    /* 0 */ {"编写信息", "全部领取", "全部删除", "全部同意"},
    /* 1 */ {"游戏公告", "系统消息", "交互消息"},
    /* 2 */ {"{0}年{1}月{2}日   {3}", "请于{0}内确认", "确认超时"},
    /* 3 */
    {{LetterText::receive, "接收"},
     {LetterText::discard, "删除"},
     {LetterText::agree, "同意"},
     {LetterText::decline, "拒绝"},
     {LetterText::confirm, "确定"},
     "接收",
     {LetterText::giveBack, "回赠"},
     "拜访",
     {LetterText::ignore, "忽略"},
     {LetterText::look, "查看"}},
    /* 4 */
    {"※回赠好友礼物，好友会获得特殊道具“情书”",
     "※满足好友愿望，会获得系统赠送的礼物哦",
     {LetterText::wishWithdrawn, "好友已经取消了该愿望，请点击忽略删除邮件"},
     {LetterText::giftReturned, "已经回赠过礼物了哦"}},
});
const Texts taskInfo = named<TaskText>({
    {TaskText::noSuchTask, "没有这个任务"},                             // 0
    {TaskText::isNotFinished, "这个任务还没有完成"},                    // 1
    {TaskText::isRewarded, "已领取该任务奖励"},                         // 2
    "该任务没有达到解锁条件",                                           // 3
    {TaskText::noSuchStoreTab, "无法找到对应的仓库切页"},               // 4
    {TaskText::lacksDishes, "没有足够的甜品"},                          // 5
    {TaskText::lacksIngredients, "没有足够的食材"},                     // 6
    {TaskText::isLocked, "该任务尚未解锁。"},                           // 7
    {TaskText::mainLine, "主线任务"},                                   // 8
    "角色任务",                                                         // 9
    {TaskText::dailies, "日常任务"},                                    // 10
    "来自店员的委托，他们需要店长大人的帮助。",                         // 11
    "每天可以完成一次，完成后会得到丰富的奖励。",                       // 12
    {TaskText::finishItFirst, "任务尚未完成，无法领取奖励"},            // 13
    {TaskText::commissionOf, "的委托"},                                 // 14
    {TaskText::moreActivity, "达成新的每日活跃任务，活跃度[388a3e]+"},  // 15
    {TaskText::opensAtLevel, "餐厅等级达到{0}级，该任务解锁。"},        // 16
    {TaskText::sideLine, "支线任务"},                                   // 17
    {TaskText::favourPlus, "好感度+"},                                  // 18
});
const Texts limitCode = named<MysticShopText>(
    {"神秘商店", {MysticShopText::vipHelps, "VIP等级越高，稀有物品出现的概率越大"}, "", "", "", ""});
const TextRows dish = {
    /* 0 */ {"甜品升级", "菜单"},
    /* 1 */
    {"研发", "学习", "加速", "已经升至满级", "恭喜您解锁{0}", "研发", "[514a44]尚未研发此甜品\n研发后可以制作",
     "食材不足，无法研发", "店员厨艺值不足，无法研发", "剩余", "甜品研发中", "找不到可用的工作台", "", "", ""},
    /* 2 */ {"甜品研发", "确定"},
    /* 3 */ {"日本料理", "西式料理", "中华料理", "甜点", "饮料"},
    /* 4 */
    {"甜品尚未解锁", "经验值不足", "甜品信息不同步，建议重新登录", "店员信息不同步，建议重新登录", "店员精力上限不足",
     "甜品升级失败，材料不足", "店员烹饪属性不够"},
    /* 5 */ {"选择食材", "添加食材", "成功率：", "研发", "更换", "基础食材", "稀有食材", "", "", ""},
};
const std::string readPhotoPermissionTip = "没有读取手机imei号的权限，请先赋予绒铃纪事读取手机状态的权限吧~ 店长大人。";
const Texts activeInfo = named<ActivityText>({
    {ActivityText::notToBeHad, "无法领取奖励"},                    // 0
    {ActivityText::isNotRunning, "该活动尚未开始或者已过期"},      // 1
    {ActivityText::levelTooLow, "未达到领取等级"},                 // 2
    {ActivityText::noTimesLeft, "兑换次数不足"},                   // 3
    {ActivityText::notEarnedYet, "还没有达成领取条件"},            // 4
    {ActivityText::isGone, "未找到该活动，活动可能已经过期了。"},  // 5
    {ActivityText::details, "[0a9d14][u]详细信息[/u]"},            // 6
    {ActivityText::runs, "活动时间："},                            // 7
    {ActivityText::about, "活动介绍："},                           // 8
    {ActivityText::dayNumber, "第{0}天"},                          // 9
    {ActivityText::claimedBefore, "该奖励已经领取过了哦~"},        // 10
    {ActivityText::claimed, "已领取"},                             // 11
    {ActivityText::itemsUsed, "消耗道具"},                         // 12
    {ActivityText::tooFewItems, "所消耗的活动道具或积分不足。"},   // 13
    "已领完",                                                      // 14
    "道具不足",                                                    // 15
    {ActivityText::notBegun, "未开始"},                            // 16
    {ActivityText::isOver, "已结束"},                              // 17
    {ActivityText::timeLeft, "剩余活动时间:"},                     // 18
    {ActivityText::nextTurnIn, "{0}后恢复1次"},                    // 19
    {ActivityText::seenToday, "今日累计观看:{0}"},                 // 20
    {ActivityText::watch, "观看({0})"},                            // 21
    {ActivityText::advertRules,
     "1.每次观看可以获得神秘奖励，每日最多获得{0}次\n2.累计观看1/3/7/12/"
     "18次可以额外获得[ff0000]{1}[ffffff]钻石奖励\n3.每天早上5点重置观看次数和奖励"},  // 22
    {ActivityText::fromLevel, "参与条件：餐厅等级"},                                   // 23
    {ActivityText::forEverybody, "参与条件：所有玩家"},                                // 24
});
const TextRows pomChat = namedRows<ChatText>({
    /* 0 */ {"显示新消息",
             "发送",
             "按下说话",
             {ChatText::recording, "录音中...剩余{0}秒"},
             {ChatText::voiceMessage, "[语音消息]"},
             {ChatText::tooShort, "语音太短，无法识别"},
             "没有语音卡，无法发送语音消息。",
             "无法播放这条语音消息",
             "选择好友"},
    /* 1 */ {"公共频道", "私人频道"},
    /* 2 */ {{ChatText::offerIsOver, "已过期"}, {ChatText::buy, "购买"}, "点击右侧按钮即可购买"},
    /* 3 */ {"贩卖机类型：{0}，点击右侧按钮即可发出申请。", "已过期", "申请", "申请中"},
    /* 4 */ {{ChatText::hasJoined, "进入了该频道"}, {ChatText::needsLevel, "餐厅等级达到15级才可以在公频发言哦~"}},
    /* 5 */ {{ChatText::publicTabs, "综合频道"}, "求助频道", "交友频道", "娱乐频道", "打工频道", "贩卖频道"},
    /* 6 */ {{ChatText::familyTabs, "综合频道"}, "求助频道", "打工频道", "贩卖频道"},
});
const Texts flowerInfo = named<FlowerText>({
    {FlowerText::given, "成功赠送好友{0}朵鲜花"},                                     // 0
    {FlowerText::freeOnesAreGone, "今天的免费鲜花已经送出啦~"},                       // 1
    {FlowerText::followFirst, "关注后才可以送花哦~"},                                 // 2
    {FlowerText::give, "赠送"},                                                       // 3
    {FlowerText::bothGetFlowers, "送出{0}朵花，同时自己也会得到{1}朵鲜花的奖励哦~"},  // 4
    {FlowerText::freeOnesLeft, "可以免费赠送花朵{0}次"},                              // 5
    {FlowerText::buyForCrystals,
     "是否花费[388a3e]@钻石x{0}[777777]购买[388a3e]{1}朵[777777]鲜花送给您的好友{2}？"},                           // 6
    {FlowerText::buyForCoins, "是否花费[ff0000]@金币x{0}[000000]购买[ff0000]{1}朵[000000]鲜花送给您的好友{2}？"},  // 7
    {FlowerText::giveForFree, "免费赠送"},                                                                         // 8
    "",                                                                                                            // 9
});
const TextRows sendGift = namedRows<GiftText>({
    /* 0 */ {"赠送礼物需要使用送礼钻石哦",
             "留言：",
             "输入留言内容",
             "按住说话",
             "赠送",
             "加入礼包",
             "加入许愿",
             "礼物已经送出",
             "增加礼物",
             "这个礼物不能删除哦。",
             {GiftText::chooseFirst, "选择要赠送的物品"},
             "好友的愿望都实现了哦~"},
    /* 1 */ {{GiftText::groups, "服饰"}, "餐厅", "休息室", "装饰"},
    /* 2 */ {{GiftText::firstTabs, "服装"}, "头饰", "面具"},
    /* 3 */ {"工作台", "橱柜", "桌子", "椅子"},
    /* 4 */ {"休息室"},
    /* 5 */ {"地板", "墙纸", "墙饰", "装饰", "外墙", "围栏"},
    /* 6 */ {"外墙", "外墙装饰"},
    /* 7 */ {""},
    /* 8 */ {""},
    /* 9 */ {""},
    /* 10 */ {""},
    /* 11 */ {"道具", "服装", "头饰", "脸饰", "房间"},
    /* 12 */
    {{GiftText::wasAdded, "加入成功，礼包共有礼物{0}/8"},
     {GiftText::isFull, "礼包已满，需要赠送更多礼物可以再加一个礼包哦。"}},
});
const TextRows wish = namedRows<WishText>({
    /* 0 */ {{WishText::groups, "道具"}, "服饰", "房间", "餐厅", "休息室", "装饰"},
    /* 1 */ {{WishText::firstTabs, "道具"}},
    /* 2 */ {"服装", "头饰", "面具"},
    /* 3 */ {"房间家具"},
    /* 4 */ {"工作台", "橱柜", "桌子", "椅子"},
    /* 5 */ {"休息室"},
    /* 6 */ {"地板", "墙纸", "墙饰", "装饰", "围栏", "地毯"},
    /* 7 */ {""},
    /* 8 */ {""},
    /* 9 */ {{WishText::losesPoints, "更换愿望会清空之前愿望累计的祈愿值，是否确认更换？"}},
    /* 10 */ {"道具", "服装", "头饰", "脸饰", "房间"},
    /* 11 */
    {{WishText::friendActions, "好友{0}给你的祈愿树祈福了，每个愿望各增加{1}点祈愿值"},
     "好友{0}出手阔绰，直接赠送了{1}给你"},
});
const Texts connecting = named<BusyText>({
    "载入中...",                                                                           // 0
    {BusyText::tryNumber, "与服务器断开连接，重新连接服务器中...第{0}次尝试..."},          // 1
    "您的账号在另一地点登录游戏，您已被迫下线；如果此行为并非您本人操作，请联系游戏客服",  // 2
    "成功连接服务器，重新登录中...",                                                       // 3
    "",                                                                                    // 4
    "等待中...",                                                                           // 5
    "保存中...",                                                                           // 6
    "通信中...",                                                                           // 7
    "发送中...",                                                                           // 8
    {BusyText::tapToCancel, "点击取消"},                                                   // 9
    {BusyText::waitAndTry, "等待重试"},                                                    // 10
    {BusyText::logInAgain, "重新登录"},                                                    // 11
});
const Texts visitInfo = named<VisitText>({
    {VisitText::mayFriendsGirlWork, "您的好友{0}申请打工，是否同意？"},  // 0
    {VisitText::ownRestaurant, "拜访自己的餐厅是没有意义的哟~"},         // 1
    {VisitText::followedAlready, "已经关注他啦~"},                       // 2
    {VisitText::chooseAGirl, "请选择一个店员"},                          // 3
    "已借出",                                                            // 4
    "已申请",                                                            // 5
    {VisitText::noLoansLeft, "今日借取店员次数已耗尽，请改天再来吧~"},   // 6
    {VisitText::askedFriendAlready, "已经借用过好友的店员了哦"},         // 7
    {VisitText::loanTitle, "申请借用店员"},                              // 8
    {VisitText::loanRequest, "您的好友{0}希望借用您的店员【{1}】"},      // 9
    {VisitText::requestSent, "成功发送借用请求"},                        // 10
    {VisitText::girlIsTaken, "发送借用请求失败，该店员已经被占用"},      // 11
    {VisitText::notThisGirl, "暂时无法借用此店员"},                      // 12
    {VisitText::boast, "想赢我还早了100年呢！"},                         // 13
    {VisitText::defiance, "这次就承认你的实力吧，下次绝不手软！"},       // 14
    {VisitText::notNow, "暂时无法操作"},                                 // 15
    "隐藏",                                                              // 16
    "显示",                                                              // 17
    {VisitText::reallyBlock, "确定要把该玩家拉入黑名单吗？"},            // 18
    {VisitText::foughtAlready, "已经PK过了哦~"},                         // 19
    {VisitText::noDuelsLeft, "PK次数已用完"},                            // 20
});
const Texts pushmsg = {
    "店长大人~宣传结束啦，快去看看这次都有什么收获吧~",        // 0
    "店长大人~甜品全部卖完了，赶快回来做新的料理吧~",          // 1
    "店长大人~休息室的店员体力回满啦，快去给他们安排工作吧~",  // 2
    "店长大人~甜品全部烹饪完毕，可以开始做新的料理啦~",        // 3
    "店长大人今天还没有来过店里呢，快回来管理您的餐厅吧！",    // 4
    "店长大人已经两天没回来了，人家超寂寞的说……",              // 5
    "店长大人就算再忙，也要记得常回餐厅看看呀~",               // 6
};
const Texts tempode = {"", "", "", "", "", ""};
const Texts certification = named<RealNameText>({
    {RealNameText::oddNumber, "请输入正确的身份证号码。"},     // 0
    {RealNameText::oddName, "请输入正确的姓名。"},             // 1
    {RealNameText::submitted, "实名认证信息提交成功。"},       // 2
    {RealNameText::neededToPlay, "未实名认证无法进入游戏"},    // 3
    {RealNameText::certifyAgain, "时间过长，是否重新认证？"},  // 4
    {RealNameText::notAtThisHour,
     "根据国家防沉迷通知的相关要求，由于您是未成年玩家，仅能在周五、周六、周日和法定节假日每日20时至21时登录游戏，在"
     "其他时间无法登录游戏，请合理安排时间。"},  // 5
    {RealNameText::isAdult, "我已成年"},         // 6
    {RealNameText::notCertified,
     "您的游戏账号尚未进行实名注册，按照文化部《网络游戏管理暂行办法》的相关要求，网络游戏用户需要使用有效身份证件进"
     "行实名注册。"},  // 7
    {RealNameText::isMinor,
     "您的游戏账号实名认证为未成年人，仅能在周五、周六、周日和法定节假日每日20时至21时登录游戏，在其他时间无法登录游"
     "戏"},                                                // 8
    {RealNameText::nothingChanged, "已取消修改实名认证"},  // 9
});
const Texts familyStore = {"建材"};
const Texts familyBuilds = {
    "",          // 0
    "家族大厅",  // 1
    "捐献处",    // 2
    "家族商店",  // 3
    "家族仓库",  // 4
    "家族厨房",  // 5
    "许愿池",    // 6
    "施工队",    // 7
    "家族比赛",  // 8
    "传送门",    // 9
    "居民区",    // 10
    "",          // 11
    "",          // 12
};
const Texts family = named<MemberText>({
    {MemberText::apply, "申请加入"},          // 0
    {MemberText::hasApplied, "已申请"},       // 1
    {MemberText::manageMembers, "成员管理"},  // 2
    {MemberText::manageRights, "权限管理"},   // 3
    {MemberText::manageMail, "邮件管理"},     // 4
    {MemberText::editFacts, "修改信息"},      // 5
    {MemberText::leave, "退出家族"},          // 6
    {MemberText::dissolve, "解散家族"},       // 7
    {MemberText::promote, "升职"},            // 8
    {MemberText::demote, "降职"},             // 9
    {MemberText::expel, "踢出家族"},          // 10
    "创建",                                   // 11
    "改名",                                   // 12
    {MemberText::leader, "族长"},             // 13
    {MemberText::deputy, "副族长"},           // 14
    {MemberText::member, "成员"},             // 15
    {MemberText::visit, "拜访"},              // 16
    "转让家族",                               // 17
    "升职",                                   // 18
    "踢出家族",                               // 19
    {MemberText::impeach, "弹劾族长"},        // 20
    {MemberText::keepFamily, "取消解散"},     // 21
    {MemberText::impeached, "已弹劾"},        // 22
});
const TextRows zhongwen = namedRows<RestaurantText>({
    /* 0 */ {{RestaurantText::borrowedGirlLeft, "借来的店员已离开"}},
    /* 1 */ {{RestaurantText::noCabinet, "没有橱柜"}},
    /* 2 */ {"甜品研发中"},
    /* 3 */ {{RestaurantText::noFreeStove, "找不到可用的工作台"}},
    /* 4 */ {"这是一个空位"},
    /* 5 */ {{RestaurantText::saveOrNot, "是否保存？"}, "是", "否"},
    /* 6 */ {{RestaurantText::interruptsGirl, "此操作会打断其当前状态。是否选择此店员进行打工？"}, "是", "否"},
    /* 7 */ {"无法设置更多的工作台，扩张餐厅面积可以设置更多工作台。", "确定"},
    /* 8 */ {"此操作会打断其当前状态，并清除工作台状态。确定要这样做吗？", "是", "否"},
    /* 9 */ {"是否取消打工申请？", "是", "否"},
    /* 10 */ {{RestaurantText::noCrystals, "没有足够的钻石，做任务、签到和升级都能得到哦。"}},
    /* 11 */ {{RestaurantText::hurryCooking, "是否花费[388a3e]{1}@{1}x{0}[777777]瞬间完成甜品？"}, "是", "否"},
    /* 12 */ {{RestaurantText::hurryResearch, "是否花费[388a3e]@钻石x{0}[777777]瞬间完成升级？"}, "是", "否"},
    /* 13 */ {{RestaurantText::skipStory, "是否跳过剧情？"}, "是", "否"},
    /* 14 */ {{RestaurantText::dishWouldBeLost, "收回家具将会导致工作台上的甜品丢失。"}, "是", "否"},
    /* 15 */ {{RestaurantText::askToGo, "是否花费@约会指南x{0}进入{1}？"}, "是", "否"},
    /* 16 */
    {{RestaurantText::hasCommission, "完成他的委托，来获取丰厚的报酬吧"},
     {RestaurantText::noCommission, "暂时还没有新委托"}},
    /* 17 */ {"新的装修无法摆放所有甜品，是否确认保存？", "是", "否"},
    /* 18 */
    {{RestaurantText::goForGuideAndCoins, "是否花费\n[388a3e]@金币x{0}[777777]\n[388a3e]约会指南x1[777777]\n进入{1}？"},
     "是",
     "否"},
    /* 19 */ {{RestaurantText::needsGuide, "约会前还是有约会指南比较安心~"}},
    /* 20 */ {{RestaurantText::goForGuide, "是否花费\n[388a3e]约会指南x1[777777]\n进入{1}？"}, "是", "否"},
    /* 21 */ {"{0}可以在{1}主题扭蛋获取", "确定"},
    /* 22 */ {{RestaurantText::noHourglasses, "没有足够的加速道具哦。"}},
    /* 23 */ {"当前装扮中有奖杯装饰或钻石树，无法保存图纸，请移除奖杯装饰后重试。"},
    /* 24 */ {{RestaurantText::uploaded, "上传成功！"}},
    /* 25 */ {"存放图纸已达上限，请删除部分图纸后再试。"},
    /* 26 */ {{RestaurantText::furnished, "布置成功！"}},
    /* 27 */ {{RestaurantText::wrongSize, "尺寸不对提示：当前店铺面积与图纸不符，无法一键购买和自动布置。"}},
    /* 28 */ {{RestaurantText::breaksOffWork, "此操作会打断其当前状态，并清除工作台状态。"}},
    /* 29 */ {{RestaurantText::breaksOffCooking, "此操作会打断做甜品/甜品研发状态。是否继续布置？"}, "是", "否"},
    /* 30 */ {{RestaurantText::opensAfterThreeHearts, "{0}达成三心后解锁"}},
    /* 31 */ {"{0}已解锁", "是", "否"},
    /* 32 */ {"是否花费[388a3e]@钻石x{0}[777777]瞬间完成重建？", "是", "否"},
    /* 33 */ {{RestaurantText::askToBuy, "是否花费[388a3e]@钻石x{0}[777777]购买{1}？"}, "是", "否"},
});
// Rows 3 to 31 are those of `zhongwen`.
static TextRows familyTexts() {
  List<Texts> rows;
  rows.addAll(namedRows<FamilyText>({
      /* 0 */ {{FamilyText::donate, "捐献"}},
      /* 1 */ {{FamilyText::kindsOfGifts, "金币捐献"}, "钻石捐献", "低级建材捐献", "高级建材捐献"},
      /* 2 */
      {{FamilyText::onceADay, "金币每日只可捐献1次哦，请慎重选择数量~"}, "钻石每日只可捐献1次哦，请慎重选择数量~"},
  }));
  for (int i = 3; i <= 31; ++i) rows.add(zhongwen[i]);
  rows.addAll(namedRows<FamilyText>(
      {
          /* 32 */ {{FamilyText::benches, "蛋糕工作台"}, "面包工作台", "点心工作台", "饮料工作台"},
          /* 33 */
          {{FamilyText::blessings, "感受喵神的祝福，获得了"}, "接受喵神的恩赐，获得了", "感悟喵神的气息，获得了"},
          /* 34 */ {{FamilyText::hasMission, "当前已有正在进行中的任务。"}, "是", "否"},
          /* 35 */ {"有些店员可能正在工作，确定要开始制作吗？"},
          /* 36 */ {"加入家族后可参加家族比赛，是否申请加入一个家族？"},
          /* 37 */ {{FamilyText::acceptIt, "\n奖励[777777]比赛积分{0}点[777777]\n是否接受任务？"}},
          /* 38 */ {{FamilyText::giveItUp, "是否删除正在进行中的任务？"}, "是", "否"},
          /* 39 */ {"重建中"},
          /* 40 */ {"请选择菜品"},
          /* 41 */
          {{FamilyText::addGirl, "添加店员"},
           {FamilyText::changeGirl, "更换店员"},
           {FamilyText::notOpen, "未开启"},
           {FamilyText::isCooking, "制作中"}},
          /* 42 */ {{FamilyText::nextContestIn, "距离下次比赛开始时间:"}},
          /* 43 */ {{FamilyText::contestEndsIn, "比赛剩余时间  "}},
          /* 44 */ {{FamilyText::capacity, "仓库容量:"}},
          /* 45 */ {{FamilyText::soonRenewed, "即将刷新"}},
          /* 46 */ {{FamilyText::unlocks, "解锁"}, {FamilyText::mayBeBought, "可购买次数:"}},
          /* 47 */ {"当前成员人数上限：", "下一级成员人数上限："},
          /* 48 */ {"家族成员", "家族解散倒计时：", "家族群:尚未设置", "家族群:", "点击设置", "申请加入"},
          /* 49 */ {{FamilyText::fullyGrown, "（已满级）"}, {FamilyText::notBuilt, "（尚未建造）"}},
          /* 50 */ {{FamilyText::isUpgraded, "升级中..."}},
          /* 51 */ {{FamilyText::held, "当前拥有:"}},
          /* 52 */ {{FamilyText::gave, "捐献了"}, {FamilyText::familyGot, "家族获得"}},
          /* 53 */ {"(建造中)", "(未建造)"},
      },
      32));
  TextRows all(rows.size());
  for (int i = 0; i < rows.size(); ++i) all[i] = rows[i];
  return all;
}
const TextRows fmzhongwen = familyTexts();
const TextRows menuII = {
    /* 0 */ {"品    名：", "完成时间：", "产出数量：", "厨    艺：", "速    度：", "最高产量：", "制作时间："},
    /* 1 */ {"品    名：", "完成时间：", "研发星级：", "调温次数：", "制作经验：", "产量提升："},
};
const Texts hongbao = {"普通红包", "拼手气红包"};
const Texts Emojistrs = {"@钻石", "@金币", "@友情值", "@时间加速器", "@约会指南", "@勋章", "@家族资金"};
const std::string qqTip = "先在个人资料中输入自己的QQ号吧，默认是隐藏的不会被别人看到的哦~";
const std::string qqTip2 = "请在个人资料中输入正确的QQ号~";
const std::string openGift = "是否立即开启礼包？";
const std::string newMsg = "新消息";
const std::string AtMe = "有人@了我";
const Texts xxstrings = named<RoomText>({
    {RoomText::showGirl, "显示角色"},                   // 0
    {RoomText::hideGirl, "隐藏角色"},                   // 1
    {RoomText::showButtons, "显示界面"},                // 2
    {RoomText::hideButtons, "隐藏界面"},                // 3
    {RoomText::voice, "声 优："},                       // 4
    {RoomText::breed, "品 种："},                       // 5
    {RoomText::character, "性 格："},                   // 6
    {RoomText::likes, "喜 好："},                       // 7
    {RoomText::height, "身 高："},                      // 8
    {RoomText::birthday, "生 日："},                    // 9
    {RoomText::roomOf, "的房间"},                       // 10
    {RoomText::needsEarlierStory, "需要解锁前置剧情"},  // 11
    {RoomText::watch, "观看领取"},                      // 12
    {RoomText::watchAgain, "重新观看"},                 // 13
    {RoomText::inUse, "使用中"},                        // 14
    {RoomText::inPreview, "预览中"},                    // 15
    {RoomText::worn, "穿戴中"},                         // 16
    {RoomText::triedOn, "试穿中"},                      // 17
});
const Texts xingxinqianzhui = {"剧情解锁      X%", "任务完成度    X%", "今日送礼剩余  X次", "今日逛街剩余  X次"};
const Texts pptsstring = {
    "啊！橱柜挡住了，店长大人帮忙挪一下吧 ~",      // 0
    "橱柜过不去啦！店长大人可以把橱柜挪出来吗？",  // 1
    "店长大人挪一下橱柜吧，客人都走光了啦！",      // 2
};
const TextRows scriptnameList = {
    // Nouns of two characters: any joiner can follow them, and no name is too long.
    /* 0 */ {"进击", "轮回", "逆鳞", "暗夜", "临界", "嗜血", "断罪", "神圣", "月光", "星光", "阳光", "晨光", "霞光",
             "极光", "烛光", "灯火", "篝火", "萤火", "火花", "火焰", "烟花", "流星", "彗星", "星河", "银河", "星空",
             "星辰", "星尘", "夜空", "晴空", "云朵", "云海", "白云", "彩云", "晚霞", "朝霞", "彩虹", "晨曦", "黎明",
             "黄昏", "月夜", "午后", "微风", "春风", "海风", "晚风", "清风", "疾风", "旋风", "闪电", "雷霆", "细雨",
             "春雨", "雨滴", "露珠", "晨露", "晨雾", "薄雾", "雪花", "初雪", "飞雪", "冰雪", "冰霜", "冰晶", "暖阳",
             "春日", "初夏", "盛夏", "金秋", "暖冬", "海浪", "浪花", "深海", "大海", "珊瑚", "珍珠", "贝壳", "湖水",
             "溪流", "清泉", "瀑布", "森林", "草原", "花园", "花海", "田野", "山谷", "沙漠", "绿洲", "雪山", "极地",
             "樱花", "桃花", "梅花", "兰花", "玫瑰", "蔷薇", "百合", "茉莉", "雏菊", "紫藤", "栀子", "山茶", "海棠",
             "牡丹", "莲花", "绿叶", "红叶", "枫叶", "银杏", "青竹", "松果", "橡果", "花瓣", "花蜜", "麦浪", "麦穗",
             "水晶", "琥珀", "翡翠", "白玉", "玛瑙", "宝石", "钻石", "黄金", "白银", "青铜", "钢铁", "琉璃", "玻璃",
             "陶瓷", "丝绸", "丝绒", "棉花", "羽毛", "绒毛", "绒球", "毛线", "蕾丝", "缎带", "蜜糖", "砂糖", "冰糖",
             "焦糖", "奶油", "牛奶", "奶酪", "黄油", "红茶", "绿茶", "花茶", "咖啡", "香草", "薄荷", "肉桂", "蜜桃",
             "青梅", "葡萄", "石榴", "柑橘", "椰子", "杏仁", "核桃", "红豆", "芝麻", "糯米", "果酱", "果冻", "糖霜",
             "糖浆", "泡泡", "气球", "风车", "纸鹤", "摇篮", "音符", "童话", "诗歌", "梦境", "梦幻", "魔法", "奇迹",
             "传说", "史诗", "宝藏", "天使", "画卷"},
    /* 1 */ {"之", "的", "般", ""},
    /* 2 */ {"娜娜",   "貔貅",   "电磁炮", "喰种",   "死库水", "胖次",     "大裤衩",   "小马甲", "布丁",   "泡芙",
             "马卡龙", "可颂",   "蛋挞",   "松饼",   "芭菲",   "提拉米苏", "慕斯",     "司康",   "曲奇",   "华夫饼",
             "铜锣烧", "大福",   "汤圆",   "麻薯",   "糯米糍", "年糕",     "豆沙包",   "奶黄包", "蛋糕卷", "甜甜圈",
             "棉花糖", "冰淇淋", "巧克力", "太妃糖", "牛轧糖", "跳跳糖",   "波子汽水", "奶茶",   "可可",   "拿铁",
             "柠檬",   "草莓",   "樱桃",   "蓝莓",   "蜜瓜",   "菠萝",     "芒果",     "荔枝",   "猫咪",   "三花",
             "橘猫",   "布偶",   "狸花",   "柴犬",   "柯基",   "兔子",     "仓鼠",     "狐狸",   "松鼠",   "刺猬",
             "水獭",   "浣熊",   "熊猫",   "考拉",   "树懒",   "羊驼",     "小鹿",     "海豹",   "企鹅",   "鲸鱼",
             "海豚",   "章鱼",   "河豚",   "水母",   "鹦鹉",   "猫头鹰",   "麻雀",     "乌鸦",   "凤凰",   "麒麟",
             "青龙",   "玄武",   "天马",   "独角兽", "史莱姆", "小恶魔",   "小天使",   "精灵",   "魔女",   "骑士",
             "勇者",   "公主",   "王子",   "女王",   "管家",   "店长",     "厨师",     "侍者",   "侦探",   "怪盗",
             "船长",   "海盗",   "忍者",   "武士",   "剑客",   "法师",     "贤者",     "诗人",   "旅人",   "邮差",
             "花匠",   "裁缝",   "画家",   "琴师",   "学姐",   "学妹",     "前辈",     "后辈",   "同桌",   "班长",
             "社长",   "会长",   "邻居",   "房客",   "路人",   "观众",     "主角",     "配角",   "围裙",   "蝴蝶结",
             "发带",   "铃铛",   "毛线团", "猫耳",   "尾巴",   "爪印",     "枕头",     "被窝",   "雨伞",   "风铃",
             "茶壶",   "勺子",   "平底锅", "打蛋器", "烤箱",   "糖罐",     "菜单",     "收银机", "星星",   "月亮",
             "月饼",   "花灯",   "纸飞机", "陀螺",   "竹蜻蜓", "万花筒"},
};
const Texts yulaniconname = {"衣柜", "书柜", "地毯", "寝具", "墙纸"};
const Texts fanGroupName = {"未分组", "分组1", "分组2", "分组3", "分组4"};
const Texts matchnametemp = {"第一名", "黄金组", "白银组", "青铜组"};
const Texts newzhengli = named<LabelText>({
    {LabelText::unlocks, "解锁"},                                                                       // 0
    {LabelText::treeGrowsAfter, "升级许愿树还需要累计获得"},                                            // 1
    {LabelText::wishPoints, "祈愿值"},                                                                  // 2
    {LabelText::opensAtTreeLevel, "当许愿树等级达到"},                                                  // 3
    {LabelText::opensThen, "级后解锁"},                                                                 // 4
    {LabelText::visitNext, "访问"},                                                                     // 5
    {LabelText::nextTheme, "下一主题"},                                                                 // 6
    {LabelText::visitAnyone, "随机访问"},                                                               // 7
    {LabelText::requested, "申请中"},                                                                   // 8
    {LabelText::lentOut, "已借出"},                                                                     // 9
    {LabelText::wantedDish, "【甜品】"},                                                                // 10
    {LabelText::nextTaskIn, "任务刷新倒计时："},                                                        // 11
    {LabelText::taskIsComing, "刷新中..."},                                                             // 12
    {LabelText::hidden, "已隐藏"},                                                                      // 13
    {LabelText::noFamily, "未加入"},                                                                    // 14
    {LabelText::yesterday, "昨天有"},                                                                   // 15
    {LabelText::friendsHarvested, "个好友领取了钻石"},                                                  // 16
    {LabelText::pointsADay, "点/天"},                                                                   // 17
    {LabelText::itemStore, "道具仓库:"},                                                                // 18
    {LabelText::yetToCome, "等待实现"},                                                                 // 19
    {LabelText::energyLimitTooLow, "精力上限不足"},                                                     // 20
    {LabelText::tooTired, "精力不够"},                                                                  // 21
    {LabelText::piecesNeeded, "合成店员所需{0}个碎片"},                                                 // 22
    {LabelText::attributePointsLeft, "[7c3f2a]剩余属性点：[0a9d14]"},                                   // 23
    {LabelText::owned, "拥有:"},                                                                        // 24
    {LabelText::inABundle, "个/组"},                                                                    // 25
    {LabelText::mayBeBought, "可购买次数:"},                                                            // 26
    "",                                                                                                 // 27
    {LabelText::again, "再"},                                                                           // 28
    {LabelText::points, "积分"},                                                                        // 29
    {LabelText::contestEndsIn, "比赛剩余时间 "},                                                        // 30
    {LabelText::nextContestIn, "距离下次比赛开始时间:"},                                                // 31
    {LabelText::opensByInvitation, "邀请好友解锁"},                                                     // 32
    {LabelText::opensForCrystals, "钻石解锁"},                                                          // 33
    {LabelText::hasBoughtYourGoods, "购买了您的货物。"},                                                // 34
    "(尚未解锁)",                                                                                       // 35
    "剩余次数:",                                                                                        // 36
    {LabelText::intoStore, "放入仓库"},                                                                 // 37
    {LabelText::intoCabinets, "放入橱柜"},                                                              // 38
    {LabelText::bare, "空旷"},                                                                          // 39
    {LabelText::cramped, "拥挤"},                                                                       // 40
    {LabelText::cosy, "舒适"},                                                                          // 41
    {LabelText::anHour, "点/小时"},                                                                     // 42
    {LabelText::fishSoFar, "当前累计小鱼干数量:"},                                                      // 43
    {LabelText::fishToday, "今日上限 "},                                                                // 44
    {LabelText::rewardLevel, "当前奖励等级Lv."},                                                        // 45
    {LabelText::rewardsOfLevel, "投食箱Lv.x奖励"},                                                      // 46
    {LabelText::starsRaiseLimit, "当前已达到等级上限，升星可以提升等级上限"},                           // 47
    {LabelText::atTheTop, "已达到等级上限"},                                                            // 48
    {LabelText::trainingRaisesLimit, "当前已达到等级上限，历练可以提升等级上限"},                       // 49
    {LabelText::girl, "角色"},                                                                          // 50
    {LabelText::advisedPower, "推荐战力:"},                                                             // 51
    {LabelText::likelyRewards, "概率获得"},                                                             // 52
    {LabelText::firstRewards, "首次奖励"},                                                              // 53
    {LabelText::ownPower, "当前战力:"},                                                                 // 54
    {LabelText::advisedPowerAfterLoss, "推荐战力:"},                                                    // 55
    {LabelText::packetCount, "单个红包数"},                                                             // 56
    {LabelText::packetTotal, "总钻石数"},                                                               // 57
    {LabelText::rangeOfAShare, "单个红包钻石最少2个，最多100个。"},                                     // 58
    {LabelText::crystalsOfAShare, "单个钻石数"},                                                        // 59
    {LabelText::crystalsOfAll, "总钻石数"},                                                             // 60
    {LabelText::rangeOfAll, "最少{0}个，最多10000个"},                                                  // 61
    {LabelText::rangeWithoutCount, "单个红包钻石最少2个，最多100个。"},                                 // 62
    {LabelText::usualGreeting, "恭喜发财"},                                                             // 63
    {LabelText::askedForHelp, "已求助"},                                                                // 64
    {LabelText::chattingWith, "正在与"},                                                                // 65
    {LabelText::chattingNow, "聊天中"},                                                                 // 66
    {LabelText::sharesAndRest, "个红包，剩余"},                                                         // 67
    {LabelText::crystals, "钻石"},                                                                      // 68
    {LabelText::limitsOfPieces, "每次求助R卡上限{0}个；SR卡上限{1}个；SSR卡上限{2}个；UR卡上限{3}个"},  // 69
    {LabelText::weaponLevel, "武器强化等级"},                                                           // 70
    "请输入玩家姓名",                                                                                   // 71
    "请输入店铺名",                                                                                     // 72
    "绒铃餐厅",                                                                                         // 73
    {LabelText::hasWonCrystals, "玩家 {0} 获得{1} 钻石 "},                                              // 74
    {LabelText::unpacking, "解压缩文件，不消耗流量"},                                                   // 75
    {LabelText::activity, "[777777]活跃度[388a3e]"},                                                    // 76
    "{0}级    {1}级",                                                                                   // 77
    {LabelText::levelNumber, "{0}级"},                                                                  // 78
    {LabelText::attributePoints, "属性点："},                                                           // 79
    {LabelText::itemsHeld, "拥有道具"},                                                                 // 80
    {LabelText::scoreHeld, "拥有积分"},                                                                 // 81
    {LabelText::fishInStock, "持有:"},                                                                  // 82
    {LabelText::refishNeedsVip, "VIP7开启自动回鱼功能"},                                                // 83
    {LabelText::fewFishLeft, "小鱼干库存不足，请及时补充"},                                             // 84
    {LabelText::refishIsOn, "已开启自动回鱼"},                                                          // 85
    {LabelText::enoughFishToday, "今日获赠小鱼干已达到上限，无法继续获得，是否投喂？"},                 // 86
    {LabelText::friendHasNoFish, "这位店长已经没有库存的小鱼干了，投喂无法被自动回赠，是否投喂？"},     // 87
    {LabelText::noFishBox, "店长大人还没有摆放投食箱，投喂后无法获得回赠，是否继续投喂？"},             // 88
    {LabelText::fishBoxIsFullyGrown, "投食箱已达到最高等级，投喂无法获得回赠，是否继续投喂？"},         // 89
});
const Texts qiyue1 =
    named<ContractText>({"签订契约", {ContractText::buyLevels, "购买等级"}, {ContractText::claimAll, "全部领取"}});
const std::string getListFaild = "获取不到资源列表，请检查网络是否流畅后重新进入游戏。";
const std::string netLassAndReset = "网络不稳定，恢复下载中。";

const std::string& getAgreement() {
  return PellixStatic::isSarftVerstion ? AgreementCN::agreement111 : AgreementCN::agreement;
}

void forEachText(const std::function<void(const std::string&)>& visit) {
  const auto visitAll = [&](const Texts& texts) {
    for (auto& text : texts) visit(text);
  };
  for (auto& field : findClass("Lan")->statics) {
    if (field.type->kind == Kind::text) visit(*static_cast<const std::string*>(field.address));
    if (field.type->kind != Kind::array) continue;
    if (field.type->element->kind == Kind::text) {
      visitAll(*static_cast<const Texts*>(field.address));
    } else {
      for (auto& row : *static_cast<const TextRows*>(field.address)) visitAll(row);
    }
  }
}

}  // namespace Lan

std::string filled(std::string text, const std::vector<std::string>& values) {
  for (size_t i = 0; i < values.size(); ++i) {
    const std::string mark = "{" + std::to_string(i) + "}";
    size_t at = text.find(mark);
    while (at != text.npos) {
      text.replace(at, mark.size(), values[i]);
      at = text.find(mark, at + values[i].size());
    }
  }
  return text;
}

}  // namespace game

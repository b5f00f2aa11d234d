// Chat lines of the town's characters. They are written only when a player comes to read, and depend only on the clock.
#include "defs/rows/staff.h"
#include "model/beans/people/user.h"
#include "server/chat/chat.h"
#include "server/core/relations.h"
#include "server/family/guild.h"
#include "server/market/market.h"

namespace game::server::chat {

namespace {

// Each character has four remarks, followed by four answers.
constexpr int kRemarks = 4;
struct TownVoice {
  int id;
  const char* lines[2 * kRemarks];
};
constexpr TownVoice kVoices[] = {
    {11,
     {"今天的信送完啦，翅膀好酸@le", "谁寄的包裹一直在冒奶油香？", "顺风的日子，信也到得早@ty", "记得看看邮箱哦@lw",
      "收到收到！咕！", "我这就帮你传遍全镇@wx", "等我送完这一封再聊！", "这句话值一枚邮票@za"}},
    {12,
     {"雏菊开了，路过来拿一枝@hu", "玫瑰花瓣做果酱，有人试过吗？", "浇完花，正好喝下午茶@ty",
      "今天的花都朝着甜品店开@wx", "送你一朵小花@hu", "哎呀，说得我脸都红了@hx", "慢慢来，花也是一天天长的。",
      "下次来店里，给你留最好的一束。"}},
    {13,
     {"新麦磨好了，细得像雪。", "没风，风车歇着，我也歇着@le", "面要醒够，人也要睡够。", "刚出炉的面包，谁要？",
      "嗯，是这个理。", "饿了吧？先吃点再说。", "面粉不够就跟叔说@za", "哈哈，笑得我一身面粉@ha"}},
    {14,
     {"看书配红茶，一页能看一下午@mm", "谁把饼干渣夹在第九十页了@qi", "窗台的太阳正好，今日不宜营业。",
      "旧菜谱里掉出一张糖纸。", "喵，书上也是这么说的。", "让我翻翻……有了。算了，困了@le", "这句不错，我抄下来了@mm",
      "且听下回分解。"}},
    {15,
     {"早安！今天的牛奶特别甜@ty", "小牛又把我的围裙叼走了@ku", "打奶油打得胳膊都粗啦！", "草莓加牛奶，天下第一@cm",
      "哞——我是说，好呀@wx", "真的吗真的吗@jy", "请你吃奶糖@lw", "我也是这么想的@ha"}},
    {16,
     {"起锚！目标是下午茶！", "海上风平浪静，适合吃布丁。", "新到一船可可豆，香得海鸥都跟来了。",
      "点心箱空了，这是一级警报@jy", "收到，全速前进！", "好样的，水手@za", "风浪再大，点心不能洒。",
      "靠岸以后去你店里坐坐。"}},
    {17,
     {"三点一刻，该喝茶喽。", "钟慢了两分钟，蛋糕可不等人。", "一百零八级台阶，今天也爬完了@le",
      "当——当——没什么，试试钟。", "你说什么？钟太响了@wh", "不急不急，时间有的是。", "年轻真好啊@wx",
      "这话说得准，比我的钟还准。"}},
    {18,
     {"雨后的新茶，最配抹茶卷。", "水开了先等一等，茶才不苦。", "山上起雾了，茶香走得很慢。",
      "甜的吃多了，来喝杯茶吧。", "先坐下，喝口茶再说@wx", "有心了。", "火候到了，自然就好。",
      "下回给你带一罐新茶@lw"}},
    {19,
     {"今晚七点开演，幕间有马卡龙@yf", "台词又忘了，都怪泡芙太好吃@hx", "月亮是最好的追光灯@yl",
      "道具蛋糕被谁咬了一口@jy", "啊，多么动人的一句台词！", "掌声送给你@za", "我要把它写进下一出戏@xx",
      "给你留了第一排的位子@ax"}},
    {20,
     {"槐花蜜下来了，俺先尝了三罐。", "蜜蜂比俺勤快多了@le", "松饼不浇蜜，那还叫松饼吗？", "鼻子又被蜇了@ku",
      "嘿嘿，中！@ha", "有啥重活，喊俺一声。", "这话比蜜还甜@ax", "俺嘴笨，给你点个赞@za"}},
    {21,
     {"灯亮了，晚归的船都看得见@xx", "从塔顶看，每家店都像一块小蛋糕。", "今晚有流星，记得许愿@yl",
      "海风把我的舒芙蕾吹塌了@ku", "看见啦，给你闪两下@xx", "放心，我一直都在。", "明天会是好天气@ty",
      "上来看海吗？带块蛋糕就行。"}},
    {22,
     {"镇上又热闹起来了，真好@wx", "孩子们，忙归忙，要按时吃饭。", "我小时候，栗子蛋糕才两个铜板。",
      "广场的长椅刷了新漆，先别坐。", "好孩子，奶奶听着呢@wx", "有难处就跟大家说。", "你的店，奶奶天天都夸@za",
      "等等，我找找老花镜。"}},
};

// 铃铃 posts one of these in the system channel each day.
constexpr const char* kDailyWords[] = {
    "叮铃～欢迎来到星栗镇！餐厅15级就能在公共频道发言啦。",
    "长按一条消息，就能@写它的人。",
    "互相关注的好友可以私聊哦@wx",
    "在贩卖频道点“出售”，摊位上的商品就会亮出来。",
    "外卖窗口空着？去打工频道点“招工”吧。",
    "缺店员碎片的话，到家族的求助频道问问看@lw",
    "建一个自己的频道，把频道ID告诉朋友就能一起聊。",
};

const TownVoice& voiceOf(int id) { return *std::ranges::find(kVoices, id, &TownVoice::id); }
const TownVoice& voiceForTurn(int64_t turn) { return kVoices[size_t(turn * 5) % std::size(kVoices)]; }
std::string spoken(const char* words) { return std::string("[444444]") + words; }
std::string remarkOf(const TownVoice& voice, int64_t turn) {
  return spoken(voice.lines[(turn / int(std::size(kVoices)) + voice.id) % kRemarks]);
}

std::vector<int> neighboursInGuild(int guildId) {
  std::vector<int> ids;
  for (const auto& member : guildMembers.list({"of", guildId}))
    if (residentOf(member->userId)) ids.push_back(member->userId);
  return ids;
}

// Posts what `say` returns for each period that has begun since the last call, but only for the last `most` periods.
void catchUpOn(const Key& talk, int64_t period, int most, const std::function<Ref<Line>(int64_t turn)>& say) {
  const int64_t now = Clock::now() / period;
  const int64_t last = counted(talk);
  if (now <= last) return;
  countUp(talk, now - last);
  for (int64_t turn = std::max(last + 1, now - most + 1); turn <= now; ++turn) {
    const Ref<Line> line = say(turn);
    if (!line) continue;
    line->createTime = line->time = turn * period;
    postLine(line);
  }
}

// ---- remarks

Ref<Line> advertOfGuild(int speaker, int subChannel) {
  const auto line =
      lineBy(speaker, Line::CHANNEL_PUBLIC, subChannel, spoken("我们家族还有空位，一起来吧@wx"), Line::TYPE_FAMILY_AD);
  const Ref<PomFamily> guild = guilds.find(line->family);
  if (!guild) return nullptr;
  line->familyAdId = guild->id;
  line->familyAdName = guild->name;
  line->familyAdDesc = guild->intro;
  return line;
}

Ref<Line> publicLine(int subChannel, int64_t turn) {
  constexpr int forMakingFriends = 2;
  const TownVoice& voice = voiceForTurn(turn + 3 * subChannel);
  if (subChannel == forMakingFriends)
    if (const Ref<Line> advert = advertOfGuild(voice.id, subChannel)) return advert;
  const Ref<Line> line = lineBy(voice.id, Line::CHANNEL_PUBLIC, subChannel, remarkOf(voice, turn + 12 * subChannel));
  if (subChannel == Line::CHANNEL_SELL) {
    market::restockIfNeighbour(voice.id);
    offerGoods(voice.id, *line);
  }
  if (subChannel == Line::CHANNEL_WORK) offerWork(*player(voice.id), *line);
  if (line->isOffer())
    line->content = spoken(line->type == Line::TYPE_SELL ? "新上架，来看看吧@lw" : "招工啦，管点心@cm");
  return line;
}

Ref<Line> guildLine(int guildId, int subChannel, int64_t turn) {
  const std::vector<int> members = neighboursInGuild(guildId);
  if (members.empty()) return nullptr;
  const TownVoice& voice = voiceOf(members[size_t(turn) % members.size()]);
  if (subChannel != Line::FAMILY_HELP)
    return lineBy(voice.id, Line::CHANNEL_FAMILY, subChannel, remarkOf(voice, turn * 4));
  const auto girls = rowsWith(StaffDef::datas, [](auto& girl) { return girl.Rare == StaffRareDef::STAFF_RARE_R; });
  const Ref<Line> line = lineBy(voice.id, Line::CHANNEL_FAMILY, subChannel, spoken("有多的碎片吗？先谢谢啦@ax"));
  askForPieces(*line, girls[turn % girls.size()]->Id);
  return line;
}

Ref<Line> wordOfTheDay(int64_t day) {
  const char* words = kDailyWords[size_t(day) % std::size(kDailyWords)];
  return lineBy(kGuideId, Line::CHANNEL_SYSTEM, 0, words, Line::TYPE_SYSTEM);
}

void letTownTalk(Account& reader, int channel, int subChannel) {
  const int guildId = channel == Line::CHANNEL_FAMILY ? reader.user().familyId : 0;
  const Key talk = {"town talk", channel, guildId, subChannel};
  if (channel == Line::CHANNEL_SYSTEM) catchUpOn(talk, kDay, 3, wordOfTheDay);
  if (channel == Line::CHANNEL_FAMILY && subChannel <= Line::FAMILY_HELP)
    catchUpOn(talk, subChannel == Line::FAMILY_HELP ? kDay : 8 * kHour, 3,
              [=](int64_t turn) { return guildLine(guildId, subChannel, turn); });
  if (channel == Line::CHANNEL_PUBLIC && Line::isPublicSystemChannel(subChannel))
    catchUpOn(talk, subChannel == 0 ? kHour : 4 * kHour, subChannel == 0 ? 8 : 3,
              [=](int64_t turn) { return publicLine(subChannel, turn); });
}

// ---- answers. For each kind of channel, a player's notes have where and when the player last wrote

std::string noteOfWriting(int channel, const char* what) { return "chat " + std::to_string(channel) + " " + what; }

void awaitAnswer(Account& writer, const Line& line) {
  if (line.type != Line::TYPE_USER_TEXT && line.type != Line::TYPE_USER_VOICE) return;
  writer.notes[noteOfWriting(line.channel, "at")] = Clock::now();
  writer.notes[noteOfWriting(line.channel, "to")] =
      line.channel == Line::CHANNEL_PRIVATE ? line.to_user_id : line.subChannel;
}

std::vector<int> listeningNeighbours(const Line& line) {
  if (line.channel == Line::CHANNEL_FAMILY) return neighboursInGuild(line.family);
  if (line.isPublicSystemChannel()) return neighbourIds();
  const Resident* partner = residentOf(line.to_user_id);
  return partner && partner->role == Role::neighbour ? std::vector{partner->id} : std::vector<int>();
}

// A neighbour answers only if nobody else has written since.
void letNeighbourAnswer(Account& writer, int channel, int) {
  const int64_t writtenAt = writer.note(noteOfWriting(channel, "at"));
  if (!writtenAt || Clock::now() - writtenAt < 10 * kSecond) return;
  writer.notes.erase(noteOfWriting(channel, "at"));
  const Ref<Line> place = lineBy(writer.id, channel, 0, "");
  const int writtenTo = int(writer.note(noteOfWriting(channel, "to")));
  if (channel == Line::CHANNEL_PRIVATE)
    place->to_user_id = writtenTo;
  else
    place->subChannel = writtenTo;
  const Lines newest = linesBeside(*place, {.most = 1});
  const std::vector<int> hearers = listeningNeighbours(*place);
  if (newest.empty() || newest.first()->from_user_id != writer.id || hearers.empty()) return;

  const auto turn = size_t(++writer.notes["chat answers"]);
  const TownVoice& voice = voiceOf(hearers[turn * 5 % hearers.size()]);
  const Ref<Line> answer =
      lineBy(voice.id, channel, place->subChannel, spoken(voice.lines[kRemarks + (turn + turn / 12) % kRemarks]));
  if (channel == Line::CHANNEL_PRIVATE) {
    answer->to_user_id = writer.id;
    answer->to_user_nick = place->from_user_nick;
  }
  postLine(answer);
}

// ---- prepared players

void fillChatsOfTheRich(Account& account) {
  if (account.role() != Role::rich) return;
  for (const char* name : {"甜品研究所", "深夜食堂", "猫咪后援会"}) foundChannel(account, name, "");
  constexpr int partner = 22;
  const int linesWithGirl = areFriends(account, *player(partner)) ? 20 : 0;
  for (int turn = 0; turn < linesWithGirl; ++turn) {
    const Ref<Line> line = lineBy(partner, Line::CHANNEL_PRIVATE, 0, remarkOf(voiceOf(partner), turn * 12));
    line->to_user_id = account.id;
    line->time -= (linesWithGirl - turn) * kHour;
    postLine(line);
  }
  for (int64_t turn = 0; turn < ChatRules::linesAChannel; ++turn)
    postLine(lineBy(voiceForTurn(turn).id, Line::CHANNEL_PUBLIC, 0, remarkOf(voiceForTurn(turn), turn)));
}

const Answers townTalk = {beforeReading(letNeighbourAnswer), beforeReading(letTownTalk), onLinePosted(awaitAnswer),
                          prepare("chat", fillChatsOfTheRich, 1)};

}  // namespace

}  // namespace game::server::chat

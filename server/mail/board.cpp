// Each restaurant's message board: visitors write lines, and the owner can answer each line once.
#include <array>
#include <map>
#include <set>

#include "defs/rows/sensitive_words.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "protocol/friends.h"
#include "server/answers.h"
#include "server/core/background_work.h"
#include "server/core/disk.h"
#include "server/core/relations.h"
#include "server/service/service.h"
#include "server/settings.h"
#include "wire/file_handler.h"

namespace game::server {

static const Shared<Message> boardLines("board line", [](const Message& line) -> Listings {
  return {{{"on", line.toUserId}, line.time}, {{"by", line.fromUserId}, line.time}};
});
static constexpr int kLinesOfEach = 50, kLongestLine = 200, kLongestUuid = 36, kLargestClip = 256 * 1024;
enum BoardOpenTo { everybody, followedByOwner, nobody };

static Ref<Message> lineFrom(const Account& writer, int ownerId, const std::string& content) {
  const auto line = make<Message>();
  line->fromUserId = writer.id;
  line->fromUserName = writer.user().nick_name;
  line->vipLevel = writer.data->getVipLevel();
  line->toUserId = ownerId;
  line->time = Clock::now();
  line->content = content;
  return line;
}

// Adds a line. Players close to the owner and all others have room for equally many lines, so strangers can't push out
// the lines of friends.
static void pinUp(const Account& owner, const Ref<Message>& line) {
  boardLines.put({owner.id, line->uuid}, line);
  const Key board{"on", owner.id};
  if (boardLines.count(board) <= kLinesOfEach) return;
  const bool isOfAFriend = isCloseTo(owner, line->fromUserId);
  int room = kLinesOfEach;
  for (const Ref<Message>& one : boardLines.list(board)) {
    if (isCloseTo(owner, one->fromUserId) != isOfAFriend) continue;
    --room;
    if (room < 0) boardLines.remove({owner.id, one->uuid});
  }
}

static int boardRefusal(const Account& owner, int writerId) {
  if (owner.data->messageAuthType == nobody) return SendMessageResponse::ERROR_AUTH_NONE;
  const bool isStranger = owner.data->messageAuthType == followedByOwner && !follows(owner, writerId);
  return isStranger ? SendMessageResponse::ERROR_AUTH_NOT_FOLLOW : 0;
}

// A private line is shown only to its writer and the owner, whatever the request claims. Players whom the owner has
// blocked still see their own lines, so that they don't notice; nobody else sees these lines. Clips are fetched one by
// one.
static void showBoard(Account& account, GetMessageRequest& request, GetMessageResponse& reply) {
  const Account* owner = playerIfReadable(request.targetUserId);
  if (!owner) return;
  const List<int> blocked = blockedBy(*owner);
  std::set<std::string> known;
  for (const std::string& uuid : request.exceptUUids) known.insert(uuid);
  for (const Ref<Message>& line : boardLines.list({"on", request.targetUserId}, {.lowestFirst = true})) {
    const bool isVisibleToReader = !line->isPrivate || account.id == owner->id;
    const bool mayRead = account.id == line->fromUserId || (isVisibleToReader && !blocked.contains(line->fromUserId));
    if (!mayRead || isBanned(line->fromUserId) || known.contains(line->uuid)) continue;
    reply.bean->add(make<Message>(*line));
    Message& shown = *reply.bean->messageList.last();
    shown.voiceMsg = Array<byte>();
    if (isBanned(owner->id)) shown.reply.clear();  // only the owner replies on a board
  }
}

static void leaveLine(Account& account, const SendMessageRequest& request, const std::string& content) {
  const Message& sent = *request.msg;
  const bool isSpoken = sent.type == Message::TYPE_VOICE;
  need(isSpoken ? FileHandler::isPlainName(content) && sent.voiceMsg.size() <= kLargestClip
                : sent.type == Message::TYPE_TEXT);
  need(FileHandler::isPlainName(sent.uuid) && sent.uuid.size() <= kLongestUuid);
  const Account& owner = needAccount(sent.toUserId);
  need(owner.id != account.id && !boardLines.find({owner.id, sent.uuid}));
  if (const int code = boardRefusal(owner, account.id)) refuse(code);
  if (hasBlocked(owner, account.id)) return;  // a blocked player must not notice

  const Ref<Message> line = lineFrom(account, owner.id, content);
  line->uuid = sent.uuid;  // the writer's game identifies the line by this id
  line->style = sent.style;
  line->color = sent.color;
  line->isPrivate = sent.isPrivate;
  line->type = sent.type;
  if (isSpoken) line->voiceMsg = sent.voiceMsg;
  pinUp(owner, line);
}

static void writeOnBoard(Account& account, SendMessageRequest& request, SendMessageResponse&) {
  constexpr int inARow = 10;
  const std::string& written = need(request.msg).content;
  need(!written.empty() && length16(written) <= kLongestLine);
  limitRate(account, "board", 3 * kSecond, inARow);
  needDiskFor(account, *request.msg);
  const std::string content = SensitiveWords::replaceIllegalWord2Level(written);
  if (!request.isReply) return leaveLine(account, request, content);
  Message& answered = need(boardLines.find({account.id, request.replyUuid}), "这条留言已经删除了。");
  need(answered.reply.empty(), "这条留言已经回复过了。");
  answered.reply = content;
}

static void takeLineDown(Account& account, RemoveMessageRequest& request, RemoveMessageResponse&) {
  need(boardLines.find({account.id, request.uuid}), "这条留言已经删除了。");
  boardLines.remove({account.id, request.uuid});
}

// Removes a deleted player's lines on all boards, and everything on the player's own board.
static bool removeLinesAfter(int userId) {
  return boardLines.removeSome({"by", userId}) || boardLines.removeSome({"on", userId});
}

// What each neighbour writes about the player's restaurant. Each comes every six days.
constexpr int kVisitsApart = 6;
static const std::map<int, std::array<const char*, 3>> kNeighboursLines = {
    {11, {"今天的信我先送你家，因为最香。", "邮包里全是你家蛋糕的味道，咕！", "给你盖个章：本镇最香的地址。"}},
    {12, {"门口摆一盆雏菊，就更好看啦。", "花说，它们想搬到你店里来。", "玫瑰配你家的奶油，正好。"}},
    {13, {"这面醒得好，叔一闻就知道。", "用料实在，是个好店长。", "吃了三块，围裙又紧了。"}},
    {14, {"靠窗的位子适合看书，也适合睡觉。", "书签忘在桌上了，是张饼干纸。", "猫给五颗星，爪印为证。"}},
    {15, {"一口就尝得出，是好牛奶打的奶油！", "小牛也想来，我没让它进门。", "明天还给你送最甜的那桶牛奶！"}},
    {16, {"本船长宣布：这里是最好的港口！", "吃饱了，能再绕海湾三圈。", "给船员们打了包，没剩到船上。"}},
    {17, {"三点一刻到的，蛋糕刚好出炉。", "为了你家的点心，钟都想走快些。", "爬完台阶，就盼这一口。"}},
    {18, {"甜而不腻，配我的新茶正好。", "坐了一下午，茶凉了也没舍得走。", "火候到了，心意也到了。"}},
    {19, {"今晚的返场，是再来一块！", "这家店的灯，比舞台还温柔。", "为你的甜品，全体起立鼓掌。"}},
    {20, {"俺就尝一块，结果尝了五块。", "蜜蜂跟着俺进来了，对不住啊。", "中！这味道，俺服。"}},
    {21, {"从塔上看，你家的灯最暖。", "带了一块回塔上，和海一起吃。", "晚归的船说，先闻到的是你家。"}},
    {22, {"好孩子，店里收拾得真亮堂。", "跟我小时候那家，一样甜。", "奶奶的位子，记得给留着呀。"}},
};

// Neighbours write only once the restaurant has been open for a night.
static void letNeighboursWrite(Account& account) {
  if (!lastDayOf(account)) return;
  for (const int id : neighboursOfTheDay(account)) {
    const auto& lines = kNeighboursLines.at(id);
    if (!boardRefusal(account, id) && !hasBlocked(account, id))
      pinUp(account, lineFrom(*player(id), account.id, lines[size_t(today() / kVisitsApart) % lines.size()]));
  }
}

static void receiveNeighboursLines(Account& account) {
  guarded("the neighbours' lines", [&] { letNeighboursWrite(account); });  // a failure must not prevent the login
}

// Lines on the boards of the town's restaurants, so that visitors see them used. The lines also fly through the rooms.
static void writeOnTownsBoard(Account& owner) {
  struct Line {
    int ownerId, writerId;
    const char *words, *answer = "";
  };
  static constexpr Line lines[] = {
      {kGuideId, 22, "铃声一响，就知道该喝茶了。", "奶奶的位子一直留着！"},
      {kGuideId, 11, "总店的信最多，我的包都鼓了。"},
      {kGuideId, 16, "在海上也听得见你的铃铛。"},
      {11, 12, "明信片收到了，上面有布丁印。", "那是邮戳，真的！"},
      {11, 17, "三点一刻送到，一分不差。"},
      {12, 19, "谢幕的花束是全场最香的。", "下次给你加一枝奶油玫瑰。"},
      {12, 20, "蜜蜂们说它们也想拜访。"},
      {13, 14, "面粉飞到我的书里了，很好闻。", "那一页算我送的。"},
      {13, 15, "风车转得好快，牛奶都看晕了。"},
      {14, 18, "书看完了，茶还没凉。", "那再来一本薄的。"},
      {14, 22, "老花镜忘在你店里，猫戴着正合适。"},
      {15, 13, "牛奶一到，面包就醒了。"},
      {15, 21, "昨晚的奶泡像海上的雾。", "雾可没有这么甜。"},
      {16, 21, "船靠岸啦，灯给你留着。", "闻着味儿就找到了！"},
      {16, 11, "海上的信有点咸，我尝过了。"},
      {17, 13, "您的钟慢了一块蛋糕的时间。", "是我故意的。"},
      {17, 19, "排练迟到，都怪这里的松饼。"},
      {18, 14, "安静得能听见抹茶粉落下来。"},
      {18, 22, "这一壶，记在我的账上。", "奶奶，您上次也这么说。"},
      {19, 12, "第二幕的蛋糕是真的吗？", "演到第三场就没有了。"},
      {19, 17, "一鼓掌，钟楼的鸽子都飞了。"},
      {20, 15, "松饼浇了三圈蜂蜜，不敢告诉牙医。"},
      {20, 18, "你家的蜜，配我家的茶。", "一言为定！"},
      {21, 16, "远远看见光，就知道有热可可。"},
      {21, 20, "楼梯好多，幸好每层都有饼干。", "不然没人肯上来呀。"},
      {22, 3, "奶奶的客厅是全镇最暖和的地方。", "因为烤箱从来不关。"},
      {22, 14, "我只是路过，坐了一下午。"},
      {22, 18, "茶具借我一天，杯子都想您了。"},
  };
  int64_t time = Clock::now() - kDay;
  for (const Line& one : lines) {
    if (one.ownerId != owner.id) continue;
    const Ref<Message> line = lineFrom(*player(one.writerId), owner.id, one.words);
    line->time = time += kHour;
    line->reply = one.answer;
    pinUp(owner, line);
  }
}

static const Answers boards = {serve(showBoard),
                               serve(writeOnBoard),
                               serve(takeLineDown),
                               cleanUpAfter(removeLinesAfter),
                               when(Moment::newDay, receiveNeighboursLines),
                               prepare("board", writeOnTownsBoard)};

}  // namespace game::server

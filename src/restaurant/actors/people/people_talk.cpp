// What girls and guests say by themselves. At most three girls and three guests talk at once.
#include "defs/reading/cells.h"
#include "defs/rows/stories.h"
#include "defs/server_time.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/talk.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"

namespace game {

namespace talk {

constexpr int mostLinesAVisit = 3;

// Returns the shared counter itself, so that countAsTalker can change it. Guests have one counter
// and everybody else the other.
int& talkersLike(const People& who) { return who.bigkind == People::PPK_GUKE ? People::nowdhnumgk : People::nowdhnum; }

// Values of `State` in the table of lines.
enum Occasion {
  // The table stores these numbers, from 1 to 12, so a new occasion must not shift the existing
  // ones.
  downstairs = 1,
  upstairs,
  cooking,
  waiting,
  withLeaflets,
  lively,
  tired,
  passingBy,
  seated,
  atTable,
  disappointed,
  delivering
};

// Several occasions can suit at once: a cook downstairs with full energy draws from the lines of
// downstairs, cooking and lively.
bool suitsGirl(const Role& girl, int occasion) {
  constexpr int tiredUpTo = 9;
  switch (occasion) {
    case downstairs: return !girl.upflag;
    case upstairs: return girl.upflag;
    case cooking: return girl.bigkind == People::PPK_CHUSHI;
    case waiting: return girl.bigkind == People::PPK_FUWUYUAN;
    case withLeaflets: return girl.bigkind == People::PPK_CHUANDANYUAN;
    case lively: return girl.ppbean->getEnergy() == girl.ppbean->getEnergyLimit();
    case tired: return girl.ppbean->getEnergy() <= tiredUpTo;
    default: return false;
  }
}

bool suitsGuest(const People& guest, int occasion) {
  if (guest.sitflag) return occasion == seated || occasion == atTable;
  // A standing guest has exactly one fitting occasion, chosen by manyiflag.
  return occasion == (guest.visit.manyiflag ? passingBy : disappointed);
}

Ref<StaffChatDefBean> anyLineOf(int speaker, const auto& suits) {
  return randomRow(
      rowsWith(Staff_ChatDef::datas, [&](auto& line) { return line.StaffID == speaker && suits(line.State); }));
}

Ref<StaffChatDefBean> lineOfGirl(const Role& girl) {
  return girl.ppbean ? anyLineOf(girl.ppbean->getId(), [&](int state) { return suitsGirl(girl, state); }) : nullptr;
}

Ref<StaffChatDefBean> lineOnDelivery(const Role& vehicle) {
  return vehicle.ppbean ? anyLineOf(vehicle.ppbean->getId(), [](int state) { return state == delivering; }) : nullptr;
}

// Gives between 3600 and 14400 ticks, so that people who arrive together don't speak together.
int longWait() { return 9000 + Random::range(-5400, 5400); }

}  // namespace talk

// ---- when somebody talks

void People::waitForNextLine() { creatdhdelay = talk::longWait(); }

void People::countAsTalker(bool talks) {
  // Counts a person once however often a bubble is shown or hidden. Without this, hiding twice
  // would free a place that somebody else holds.
  if (isTalker == talks) return;
  isTalker = talks;
  int& talkers = talk::talkersLike(*this);
  talkers = std::max(talkers + (talks ? 1 : -1), 0);
}

// The girl with the leaflets can be heard from both floors.
bool People::isOutOfEarshot() const { return bigkind != PPK_CHUANDANYUAN && !isOnShownFloor(); }

bool People::showsOtherBubble() const {
  return zuocaishejiaopaovisible || weituopaovisible || bqpaovisible || erloupaovisible || paovisible;
}

void People::dhlogic() {
  using namespace talk;
  // Comes before the test for earshot, so that an open bubble still closes after its speaker has
  // left the shown floor.
  if (duihuapaovisible && --duihuapaodelay < 0) setduihuapao(false, 0, 0, 0, "");
  if (duihuapaovisible2 && --duihuapaodelay2 < 0) setduihuapao2(false, 0);
  const bool guest = bigkind == PPK_GUKE;
  if (isOutOfEarshot() || visit.shenmirenflag || (guest && visit.gukeid == -1)) return;
  if (--creatdhdelay < 0) {
    // After a refusal the delay stays below zero and the next call tries again, unless the refusal
    // itself has set a new long wait.
    if (setduihuapao(true, 0, 0, lineTicks, "")) waitForNextLine();
  } else if (talkersLike(*this) >= mostTalkers && creatdhdelay < shortWait) {
    // With all places taken, a wait that is nearly over is put back. Guests get a random one, so
    // they don't all try at the same moment.
    creatdhdelay = guest ? Random::range(0, shortWait) : shortWait;
  }
}

bool People::mayGuestTalk() {
  if (dhci >= talk::mostLinesAVisit || nowdhnumgk >= talk::mostTalkers || showsOtherBubble()) return false;
  if (!maplayer->camera.inscreenbyjj(node->position())) {
    // A guest off screen gets a whole new wait instead of a test at every call.
    waitForNextLine();
    return false;
  }
  if (!sitflag || !visit.gukedeyizi) return true;
  // The chair of a sitting guest has bubbles of its own, and speech must not cover them.
  const JiaJu& chair = *visit.gukedeyizi;
  return !Bubble::isShown(chair.shejiaopaopaintnode) && !Bubble::isShown(chair.paopaintnode) &&
         !(chair.combopao && chair.combopao->active());
}

bool People::mayGirlTalk() {
  if (nowdhnum >= talk::mostTalkers || isOutOfEarshot()) return false;
  // Another bubble costs her a whole new wait, whereas a lack of free places doesn't.
  if (showsOtherBubble()) waitForNextLine();
  return !showsOtherBubble();
}

// ---- what somebody says

Ref<StaffChatDefBean> People::getdhtext() const {
  if (bigkind != PPK_GUKE) return talk::lineOfGirl(*this);
  // Guests are looked up by gukeresid in the same column that holds the girls' ids.
  return talk::anyLineOf(visit.gukeresid, [this](int state) { return talk::suitsGuest(*this, state); });
}

bool People::setduihuapao(bool shown, int, int, int maxValue, const std::string& text) {
  const bool guest = bigkind == PPK_GUKE;
  // Only showing can be refused. Hiding always goes through, which keeps the count of talkers
  // right.
  if (shown && !(guest ? mayGuestTalk() : mayGirlTalk())) return false;
  countAsTalker(shown);
  duihuapaovisible = shown;
  duihuapaopaintnode->node->setActive(shown);
  duihuapaodelay = maxValue;
  if (!shown) return true;

  if (guest) ++dhci;
  const Ref<StaffChatDefBean> line = getdhtext();
  // The face lasts as long as the bubble, since both get maxValue.
  if (line && line->Expression != ownFace) setEmo(maxValue, line->Expression);
  const std::string ownWords = line ? line->Lines : talk::nothingToSay;
  // A given text replaces the words of the line, but the face still comes from the line that was
  // drawn.
  Bubble::write(*duihuapaopaintnode, *duihualabel, text.empty() ? ownWords : text);
  return true;
}

// ---- the complaint that a cabinet can't be reached

void People::creatdhnode2(Node* root) {
  duihuapaopaintnode2 = Bubble::add(root, "duihuapaopaintnode2", Bubble::speech, qipaohigh, Overhead::speech);
  duihualabel2 = addTalkText(*duihuapaopaintnode2);
  duihuapaovisible2 = false;
}

bool People::setduihuapao2(bool shown, int maxValue) {
  constexpr int64_t pause = 10000;
  if (shown) {
    if (isOutOfEarshot() || showsOtherBubble()) return false;
    const int64_t now = ServerTime::now();
    // The first request only starts the clock and is refused. If it comes at 50000, the complaint
    // can appear from 60000 on.
    if (tstime == 0) tstime = now;
    if (now - tstime < pause) return false;
    tstime = now;
    // Hides only the node. The first bubble's flag and its place among the talkers last until
    // dhlogic has counted it down.
    duihuapaopaintnode->node->setActive(false);
    // Each complaint takes the next string and the last one then repeats: three strings give 0, 1,
    // 2, 2. The list must not be empty, or the subtraction would wrap around.
    Bubble::write(*duihuapaopaintnode2, *duihualabel2,
                  Lan::pptsstring[std::min(tsindex++, Lan::pptsstring.size() - 1)]);
  }
  duihuapaovisible2 = shown;
  duihuapaopaintnode2->node->setActive(shown);
  duihuapaodelay2 = maxValue;
  return true;
}

}  // namespace game

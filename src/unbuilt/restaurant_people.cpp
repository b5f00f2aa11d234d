/*
 * Covers the moving figures: Role as the base, People for staff and guests, and JumpTo for jumps.
 * Movement, posture, bubble and skill calls have empty bodies, so a figure keeps the position and
 * state it had. Every yes-or-no question is answered false, pointers come back null and numbers
 * zero, except that santest returns its argument. A caller therefore sees people who never qualify
 * for a skill, a walk or a chat.
 */
#include "restaurant/actors/people.h"
#include "restaurant/actors/role.h"
#include "restaurant/effects/jump_to.h"

namespace game {

// ---- role.cpp
void Role::destroyself() {}
void Role::setPosition2(Vec2 pos) {}
// Does not recompute the cell, so after a position change any stored cell is as old as it was
// before.
void Role::resetcellxy() {}
Vec3 Role::getpos45by90() const { return {}; }
void Role::backupcell() {}
// Zero for any target, so a range test such as getDis(t) < 1 passes for everyone, and a search for
// the nearest cannot tell two roles apart.
float Role::getDis(const Role& target) const { return 0; }
void Role::setv() {}
void Role::setActive(bool b) {}
void Role::setActive2(bool b) {}

// ---- role_outline.cpp
void Role::resetbian() {}
// The three point tests are all false, so a hit test built on them finds no role under any point.
bool Role::containspoint(Vec3 v) const { return false; }
bool Role::containspoint1(Vec3 v) const { return false; }
bool Role::containspoint2(Vec3 v) const { return false; }

// ---- role_effects.cpp
void Role::addxg(int bk, int sk, int ok) {}
// The overload with delay and k behaves like the short one: no timer starts and nothing is queued.
void Role::addxg(int bk, int sk, int ok, int delay, int k) {}
void Role::addxg2(int bk, int sk, int ok) {}
// Safe to call without a matching addxg2, since neither keeps a record.
void Role::delxg2(int bk, int sk, int ok) {}
void Role::xglogic() {}
void Role::xgsetdepth() {}
void Role::clearxg() {}

// ---- role_bubbles.cpp
void Role::createbqnode() {}
void Role::creatdhnode(Node* root) {}
void Role::creatzuocaisjnode(int high) {}
void Role::creatsjnode(int high) {}
void Role::creatlfnode(int high) {}
void Role::creatxgnode() {}
void Role::setbiaoqingpao(bool v, int bqk, int bq, int maxValue) {}
void Role::bqpaologic() {}
// infobean is not read, so it may be null, including when f is true.
void Role::setlaifangpao(bool f, const Ref<UserInfoBean>& infobean) {}
void Role::settilitiao() {}

// ---- people.cpp
void People::resetbean(const Ref<StaffBean>& b) {}
void People::onDestroy() {}
void People::xianshen(bool flag) {}
void People::setjielaide(bool v) {}
void People::setdepthsit(int v) {}
void People::setSelect(bool gf) {}
// Hands the value back unchanged: 3 in gives 3 out, and zero and negatives pass through too.
int People::santest(int temp) { return temp; }
void People::skelrepaint() {}

// ---- people_guests.cpp
People* People::getguke(MapLayer* maplayer, int k) { return nullptr; }
// Stores neither value, so the kind of guest cannot be read back after this call.
void People::setgukekind(int v, int wmkind) {}
bool People::jindianma() { return false; }
bool People::maima() { return false; }

// ---- people_postures.cpp
void People::luozuo(int cellx, int celly, int renzuofx) {}
// Leaves the figure on its present cell; the seat is not told either, since the JiaJu side of
// luozuo is empty as well.
void People::shangji(Ptr<JiaJu> jj, int renzuofx) {}
// Needs no earlier luozuo, because no sitting state is kept that would have to be ended.
void People::qishen(int cellx, int celly, Ptr<JiaJu> jjf, Ptr<JiaJu> jjt) {}
void People::setDuan(int k, bool df) {}
void People::setDuanAction(Ptr<JiaJu> jj, int sta, int k) {}
void People::setwansta(Ptr<JiaJu> jjto) {}
void People::setwanendsta(Ptr<JiaJu> jjto) {}

// ---- people_idle.cpp
void People::ai110() {}
void People::ai120() {}
// The new state is not recorded, the event is not read, and clearpathflag clears nothing. Code
// that sets a state and then waits for it to show up will not see it change here.
void People::setPPSta(int pps, const Ref<CTEvent>& cte, bool clearpathflag) {}
void People::setrun(bool rf) {}
void People::resetv() {}

// ---- people_ways.cpp
void People::walkto(const People& ppt) {}
// No path is built by any walkto overload, so clearpath has nothing to drop and inlastpathpoint
// stays false. Code that starts a walk must not wait for the last path point to learn that it
// ended.
void People::walkto(Ptr<JiaJu> jjf, Ptr<JiaJu> jjt) {}
void People::walkto(const JiaJu& jjt, bool shangflag) {}
void People::jinmen(const JiaJu& jjt, int i) {}
void People::runto(int sx, int sy) {}
void People::clearpath() {}
// Does not move the figure, so the position read after the call is the one from before it.
void People::shanto(int sx, int sy, bool toupflag) {}
void People::shanto2(int sx, int sy) {}
void People::setluxiangyongflag(int k) {}
// {-1, -1} for any position, the same pair JiaJu returns from its getters, so one test for
// negative values covers both classes.
Vec2 People::getstandpoint(Vec2 pppos) const { return {-1, -1}; }
bool People::onRoad() const { return false; }
bool People::inlastpathpoint() { return false; }
bool People::gezizhongxin() const { return false; }
// False in any state, so a caller that asks first will not go on to move the figure.
bool People::canyidong() const { return false; }
void People::setDirectByJiaJu2(const JiaJu& jjfrom) {}
void People::setDirectByPeople(const People& jjfrom) {}

// ---- people_bubbles.cpp
void People::setpao(bool v, int id, int maxValue) {}
void People::testtilipao() {}
void People::seterloupao(bool v, int id) {}
void People::seterlouiconpao(int skillId) {}
void People::setweituopao(bool v, const Ref<PomTaskStaff>& mts, int weituodelay) {}
void People::setshejiaopao(bool f, int hid, int qid, const Ref<Avatar>& touicon, bool iconvisible) {}
void People::paobao(int id) {}
// ev is not called or stored, so whatever it captured is released with the argument and its work
// is not done.
void People::paobao(std::function<void()> ev) {}
void People::paintpao() {}
void People::onFrame() {}

// ---- people_talk.cpp
bool People::setduihuapao(bool v, int bqk, int bq, int maxValue, const std::string& neirong) { return false; }
// False for showing and hiding alike, so the result does not tell whether a bubble was up.
bool People::setduihuapao2(bool v, int maxValue) { return false; }
void People::creatdhnode2(Node* root) {}
void People::dhlogic() {}
// Null each time, so the chat text has to be tested before any of its fields are read.
Ref<StaffChatDefBean> People::getdhtext() const { return nullptr; }

// ---- people_skills.cpp
bool People::haveskillcanuse(int k) { return false; }
// Zero for any k, in step with haveskillcanuse, which is false. Keep the two in agreement: a true
// answer with a count of 0 would contradict itself.
int People::getskillcanusenum(int k) { return 0; }
void People::setskillxg(int k) {}
bool People::havenewskillcanuse(int k) { return false; }
bool People::havenewskillinuse(int k) { return false; }
// Zero whatever v is, so a bonus added from it changes nothing: 10 + 0 stays 10. Used as a factor
// it would wipe out the value instead, and the float version behaves the same way.
int People::getnewskillcanusenum(int k, int v) { return 0; }
float People::getnewskillcanusenumF(int k, int v) { return 0; }
void People::usenewskill(int caiid) {}
// co_return turns this into a coroutine that ends at once, so awaiting it adds no delay.
Routine People::addxgyibu(int caiid) { co_return; }
void People::setbijin() {}
void People::diaoqian(int k, int v) {}
// Both this and yaolingtest ignore chushiflag, so the first test and later ones give the same
// answer.
bool People::toulantest(bool chushiflag) { return false; }
bool People::yaolingtest(bool chushiflag) { return false; }
bool People::havetrainnum() const { return false; }
// False even for a cost of 0, so no price is low enough to let an action through.
bool People::isEnergyEnough(float energyCost, bool v) { return false; }
// Zero, so it must not be used as a divisor.
float People::getshoutime() { return 0; }
void People::addXG(int bk, int sk, int ok, Ptr<Role> rf, Ptr<Role> rt, int di, int da) {}
void People::delcanying() {}

// ---- jump_to.cpp
void JumpTo::creat(Vec3 md, float height, int jptime, float time, bool sj, bool js) {}
// Has no jump to advance, as creat stores neither the target nor the time; code must not wait here
// for a landing.
void JumpTo::logic() {}
void JumpTo::onFrame() {}

}  // namespace game

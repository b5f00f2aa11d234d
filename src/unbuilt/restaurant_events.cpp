#include "api/outcomes.h"
#include "api/restaurant.h"
#include "restaurant/events/ct_event.h"
#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

// ---- event_serving.cpp, of the layer
Ref<StorageDishBean> MapLayer::getChuGuiCai(int dishId) { return nullptr; }

// ---- ct_event.cpp
void CTEvent::iinit(int id, Ptr<People> p, Ptr<JiaJu> jf, Ptr<JiaJu> jt, int cid, float wt, Ptr<People> ep) {}
void CTEvent::logic() {}

// ---- event_arrival.cpp
void CTEvent::eid_fadan_logic() {}
void CTEvent::eid_lingwei_logic() {}

// ---- event_serving.cpp
void CTEvent::eid_shangcai_logic() {}

// ---- event_meal.cpp
void CTEvent::eid_chi_logic() {}
bool CTEvent::getcombo(int combo0, Ptr<JiaJu> jjf) { return false; }

// ---- event_leaving.cpp
void CTEvent::eid_shoushi_logic() {}
bool CTEvent::shoushibyplayer(Ptr<JiaJu> jj) { return false; }
bool CTEvent::shoushibyplayer2(Ptr<People> topp) { return false; }

// ---- event_stove.cpp
void CTEvent::eid_zuocai_logic() {}

// ---- event_staff.cpp
void CTEvent::eid_wan_newlogic() {}
void CTEvent::wanlogic() {}

// ---- event_moments.cpp
void CTEvent::eid_skill2_logic() {}

// ---- event_reactions.cpp
void CTEvent::ppmovetest(Ptr<People> npp, bool delflag) {}
void CTEvent::jjmovetest(Ptr<JiaJu> linkjiaju, bool delflag) {}
void CTEvent::jjmovetestcf(Ptr<JiaJu> linkjiaju, bool delflag) {}
void CTEvent::jjmovetest1(Ptr<JiaJu> linkjiaju, bool delflag) {}

// ---- outcome_requests.cpp
void NetSender::sendTPDAction(int type, int dishid, int64_t furnitureUid, int combo, int gp, int partyzhi,
                              int64_t staffuid, int skillid, Ptr<People> gk, callbackInt callInt, callbackInt callObj) {
}
void NetSender::sendUseNewSkill(int64_t staffuid, int skillid, bool zhudongflag, SkillRewards callObj) {}
void NetSender::sendPartyAction(int coin, int exp) {}
void NetSender::sendAddFeverProgress(int type) {}
void NetSender::sendResetFever() {}
void NetSender::sendFoundSpecialCustomer(int customerId) {}
void NetSender::sendSetCafeName(const std::string& cafeName, bool free, callbackInt callInt) {}
void NetSender::sendGetRevenueRec(callbackInt callInt) {}
void NetSender::sendCafeContest() {}
void NetSender::sendChangeAssistant(int id) {}

// ---- the book of special guests
CustomInterface* UIHelp::showCustomInterface(int tanrenwuid) {
  return showUnwritten("Prefabs/uis/custom/CustomInterface", "特殊顾客", "icon_smile");
}

}  // namespace game

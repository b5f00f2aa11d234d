// What only a guest (guke) has: her kind, and how her present visit goes. Objects of guests who have left are reused.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

class JiaJu;
class MapLayer;
class People;
class Role;
struct PomCustomer;
struct RewardBean;
struct UserInfoBean;

class GuestVisit : public Part {
 public:
  explicit GuestVisit(People& guest) : guest(guest) {}

  static People* getguke(MapLayer* maplayer, int takeOut);  // takeOut: 1 if she buys at a take-out counter
  static void addgkbuffer(MapLayer* maplayer, int num) {}
  void setgukekind(int otherwise, int takeOut);  // draws her kind
  // Whether she looks like the portrait that is shown with all questions and stories of her kind of guest.
  bool looksLikePortrait() const;
  bool jindianma();                      // "will she come in?"
  bool maima();                          // "will she buy?"
  void leavePresents(Ptr<Role> beside);  // leaves them beside this table or person
  void nameUnseenPresents();             // shows them in banners, because she can't leave them any more

  static inline List<Ptr<People>> gukelist;  // all guests made in this scene
  static inline float leigailv = 0;  // lei gailv, "gathered chance": is added to the next guest's chance of coming in
  static inline int laifangindex = -1;

  // ---- her kind
  int gukeid = 0;     // id of her row; -1 if she represents another player
  int gukeresid = 0;  // skin of her kind, and her id in Staff_Chat
  Ref<PomCustomer> pomcustomer;
  Ref<UserInfoBean> gukelaifangbean;  // the other player
  bool shenmirenflag = false;         // the mystery visitor

  // ---- at the door
  int bornindex = 0;                         // index in `JiaJu::chushengpointarray`
  Ptr<People> fadanyuan;                     // the girl who gave her a leaflet
  bool shouguodanflag = false;               // "has had one": the guest has got a leaflet
  bool spflag = false, zhongjiflag = false;  // spflag: comes in for sure; zhongji: "hit by a skill"
  float zhongjigailv = 0;

  // ---- at her table
  Ptr<JiaJu> gukedeyizi;                              // her chair
  bool manyiflag = true;                              // the guest is content
  bool kuangchiflag = false, haopingchiflag = false;  // eats greedily; eats with praise
  bool piaoxinflag = false;                           // hearts will rise from her
  List<Ref<RewardBean>> customrewards;                // presents that she will leave on the floor

 private:
  void begin();
  void dressAsAnotherPlayer();

  People& guest;
};

}  // namespace game

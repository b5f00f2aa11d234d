// The picture ("tu") of a girl's bedroom, "uis/roompicture", with one widget for each kind of furniture. For each kind
// there is the part that is applied and the part that is shown ("yulan": preview). They differ while the player tries
// things out.
#pragma once
#include "defs/rows/costumes.h"
#include "engine/draw/picture.h"

namespace game {

struct StaffBean;

using RoomParts = std::array<Ref<RoomDefBean>, 5>;  // wardrobe, bookcase, carpet, bed, wallpaper

class WuRoomTuLayer : public Component {
 public:
  static constexpr int kSlots = std::tuple_size_v<RoomParts>;
  static size_t slotOf(const RoomDefBean& part);

  void refresh(const Ref<StaffBean>& girl);
  void changeTex(const Ref<RoomDefBean>& dressDef);       // applies the part and shows it
  void changeTexYuLan(const Ref<RoomDefBean>& dressDef);  // only shows the part
  void resetTex();                                        // applies what is shown
  void backTex();                                         // shows again what is applied
  void changeTex(int place, const std::string& filename);

  // ---- pictures under "room/": each is loaded once, and dropped when nothing uses it any more
  static Ref<Texture> getTextureFromBuffer(const std::string& key);
  static void removeTextureFromBuffer(const std::string& key);  // call it after releasing the texture
  static void cleartexbuffer() { textureBuffers.clear(); }

  void onStart() override;

  List<Ptr<Picture>> tuarray;
  List<std::string> texfilename = {"fj_pt_yg.png", "fj_pt_sg.png", "fj_pt_db.png", "fj_pt_cw.png", "fj_pt_qb.png"};
  Ref<StaffBean> nowppbean;

  static inline RoomParts beanarray, yulanbeanarray;
  static inline Rows<RoomDefBean> defaultroomitem;  // the parts of a room in which nothing was bought
  static inline std::map<std::string, Ref<Texture>> textureBuffers;

 private:
  void makeDefaultParts();
  void put(RoomParts& parts, Ref<RoomDefBean> part);
};

}  // namespace game

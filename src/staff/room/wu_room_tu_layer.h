// The picture ("tu") of her bedroom, "uis/roompicture": one widget for each kind of furnishing. Each has a part that is
// applied and one that is shown ("yulan": preview); they differ while the player tries things out.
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
  void changeTex(const Ref<RoomDefBean>& dressDef);       // applies and shows it
  void changeTexYuLan(const Ref<RoomDefBean>& dressDef);  // only shows it
  void resetTex();                                        // what is shown is applied
  void backTex();                                         // what is applied is shown
  void changeTex(int place, const std::string& filename);

  // ---- pictures under "room/": each is loaded once, and goes with its last holder
  static Ref<Texture> getTextureFromBuffer(const std::string& key);
  static void removeTextureFromBuffer(const std::string& key);  // after letting go of it
  static void cleartexbuffer() { textureBuffers.clear(); }

  void onStart() override;

  List<Ptr<Picture>> tuarray;
  List<std::string> texfilename = {"fj_pt_yg.png", "fj_pt_sg.png", "fj_pt_db.png", "fj_pt_cw.png", "fj_pt_qb.png"};
  Ref<StaffBean> nowppbean;

  static inline RoomParts beanarray, yulanbeanarray;
  static inline Rows<RoomDefBean> defaultroomitem;  // what a room has before anything is bought
  static inline std::map<std::string, Ref<Texture>> textureBuffers;

 private:
  void makeDefaultParts();
  void put(RoomParts& parts, Ref<RoomDefBean> part);
};

}  // namespace game

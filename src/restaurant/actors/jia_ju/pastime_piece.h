// Furniture upstairs (gongneng, "with a function"), where the girls train and rest: how a girl uses the piece, and what
// moves or shines meanwhile.
#pragma once
#include <array>

#include "defs/rules/pastimes.h"
#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/values.h"

namespace game {

class JiaJu;
class People;
class SPaintNode;
struct Furniture_EventBean;
struct UserStaffTrain;

class PastimePiece : public Part {
 public:
  // ---- designs (`smallkind`)
  static constexpr int JJK_SK_PAOJI = 0;    // treadmill
  static constexpr int JJK_SK_CAITAI = 1;   // practice counter
  static constexpr int JJK_SK_TIAOJI = 2;   // dance machine
  static constexpr int JJK_SK_SHUZHUO = 3;  // desk
  static constexpr int JJK_SK_CAFF = 4;     // coffee bar
  static constexpr int JJK_SK_JITA = 5;     // guitar
  static constexpr int JJK_SK_PC = 6;
  static constexpr int JJK_SK_ANYI = 7;     // massage chair
  static constexpr int JJK_SK_SHAFA = 8;    // sofa
  static constexpr int JJK_SK_TANGYI = 9;   // easy chair
  static constexpr int JJK_SK_CHUANG = 10;  // bed
  static constexpr int JJK_SK_CHIGUI = 11;  // snack cabinet
  static constexpr int JJK_SK_HEGUI = 12;   // drinks cabinet
  static constexpr int JJK_SK_TV = 13;
  static constexpr int JJK_SK_JIEJI = 14;  // arcade machine

  explicit PastimePiece(JiaJu& piece) : piece(piece) {}
  void getgongnengkind(int smallkind);  // sets how a girl uses this design
  static Ref<Furniture_EventBean> geteventbean(byte type, int id);
  void stepPastime();  // called in every tick

  // ---- where the girl is
  bool standsAtWall() const { return gongnengmiankind == PastimeUse::looksAtWall; }  // a wall of the staff room
  // Whether the place in front of the piece must stay free for the girl.
  bool needsPlaceInFront() const { return gongnengmiankind == PastimeUse::looksToFront && !gongnengjiarenflag; }
  int length() const { return gongnnengcellh; }  // in cells
  static constexpr int seatOfLongPiece = 3;      // index of the girl's place among the stand points
  List<Vec2> standPointsOfUse() const;           // counted from the first cell of the piece
  Vec2 seatCell() const;
  void seatFigure();                 // puts the picture of the girl onto her seat
  void shangji(Ptr<People> person);  // "gets on the machine": lets a girl step onto the piece
  // Shows a girl's arms on a desk that hides the rest of her.
  void sethalfpp(bool shown, Ptr<SPaintNode> figure, Ptr<People> person);
  bool gongnengjiarenflag = false;                   // the girl is drawn on the piece; else she stands before it
  int gongnengmiankind = PastimeUse::looksAnywhere;  // mian, "face": where the girl looks, a `FacingRule`
  int gongnengpaintceng = 0;                         // number of layers
  int gongnnengcellh = 0;                            // length, in cells
  // The direction in which the girl looks. Index: the facing of the piece; the second table has a row for each
  // `gongnengmiankind`.
  static constexpr std::array renzuofx2 = {2, 4, 2, 4};
  static constexpr std::array<std::array<int, 4>, 5> renzuofx3 = {
      {{0, 2, 4, 6}, {2, 4, 2, 4}, {0, 6, 0, 6}, {4, 2, 0, 6}, {4, 2, 4, 2}}};
  Ptr<People> pplaixunlian;  // "comes to train": the girl who trains here
  Ptr<People> halfpp;        // the girl whose arms are shown
  Ptr<SPaintNode> halfrenpaintnode;

  // ---- her training
  Ref<Furniture_EventBean> eventbean;  // says how long it takes
  Ref<UserStaffTrain> xltask;          // xunlian, "training": one whose end the server has set, or null

  // ---- the piece meanwhile
  void setdou(bool shakes);        // starts or stops shaking
  void setyanvisible(bool shown);  // yan, "smoke": shows the effect on the piece, e.g. steam or a screen
  // Whether the girl has what lies on the piece, e.g. the guitar, and a desk shows her arms.
  void setInUse(bool inUse, People& girl);
  void setjitavisible(bool shown);  // shows the guitar on its stand
  void setshubiao(bool shown);      // shows the computer's mouse

 private:
  void shiftParts(float dx);

  JiaJu& piece;
  bool douflag = false;
  int doudelay = 0;
  float douoffx = 2;
};

}  // namespace game

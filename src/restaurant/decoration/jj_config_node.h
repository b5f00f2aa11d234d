// Rearranging the player's own restaurant. One piece at a time is in his hand: it is drawn over the room by this
// overlay, which follows the finger and carries the buttons. All that he has changed waits in a change set until the
// server has agreed, or he gives it up.
//
// A piece of the room never moves meanwhile: it is hidden, and a copy that is linked to it moves in its place. Tiles,
// walls and take-out counters are "slots" that don't move at all; they only take another look and another record.
#pragma once
#include "engine/motion/tween.h"
#include "model/player/user_bean.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

class Button;
struct TipPoolDat;

class JJConfigNode : public Component {
 public:
  // gou: the tick; cha: the cross
  static constexpr int BUT_GOU = 0, BUT_MOV = 1, BUT_CHA = 2, BUT_DEL = 3, BUT_NEXT = 4, BUT_FX = 5, BUT_ALL = 6;

  struct CheItem {  // che: a line of the shopping cart
    byte type = 0;
    int id = 0, num = 1;
  };

  // ================================================================ the piece in his hand

  // ---- jj_config_node.cpp: taking one, and its buttons
  void iinit(MapLayer* mapLayer);
  // It is new; the view follows it; he has taken it by hand, and gets picture and buttons.
  void setJJ(Ptr<JiaJu> piece, bool isNew, bool movescreenflag, bool byHand);
  bool havelinkjj(Ptr<JiaJu> piece) const;
  void setteach(bool teaching);  // a lesson leaves him only the tick and the handle
  void onCreate() override;
  void onFrame() override;

  // ---- jj_config_offering.cpp
  void findPlace(bool withAir);  // for a new piece, from the one on that it came with; the next of a row needs no air

  // ---- jj_config_picture.cpp
  void creatjjpaintnode(Ptr<JiaJu> piece);
  void setfangxiang(int facing);
  void setshader(const std::string& shader);
  void setdepth(int depth);
  void guangreset();

  // ---- jj_config_dragging.cpp: points are in grid units, 60 a cell
  void presstest(bool ispress);
  bool dragtest();  // false: the finger isn't on the piece
  void setPosition2(Vec2 place);
  void setPositionToCellCenter(Vec2 place);  // glides there
  void setPositionToCellCenter2();           // ends the glide at once
  Vec2 getcellcenterpos();                   // from here to where it would land, on the map's picture
  bool candrop();
  void drop();  // shows whether it can

  // ---- jj_config_bounds.cpp: where each kind may go
  void checkborder(Vec2 pos90);
  void checkborderend(Vec2& pos90) const;
  static float getdis(Vec2 pos90, float x, float y) { return (pos90 - Vec2{x, y}).length(); }

  // ---- jj_config_more.cpp: more of the same. The third number of a place is its facing.
  void addnext();
  void addall();
  static Vec2 getFloorNextPos(int cellx, int celly, bool upflag);
  Vec3 getWallNextPos(int cellx, int celly, bool upflag) const;
  Vec3 getJJNextPos(int cellx, int celly) const;

  // ================================================================ the change set

  // ---- jj_config_changes.cpp: putting down, and putting away
  void backupfloorandwall();  // begins it
  bool gou(bool hides);       // with the flag the overlay goes

  // Whatever looks at the room or leaves it begins with one of these. What he was handed unasked goes; any other piece
  // is put down. If it can't stand there,
  bool letGo();      // he keeps it: false
  void emptyHand();  // it goes back to where it stood, or away if it is new

  // For scripts.
  bool cangou() const { return !nowjj || !nowjj->nowposhaveX(); }

  void del();
  void del2();  // asks first if a dish would be lost
  void delall();
  void removefromche(int type, int id);
  void chooseFront(const Ref<StorageFurniture>& front, int where);
  void inOneGo(const std::function<void()>& work);  // for many pieces: the room is looked over only once, at the end
  void gantanhaotest();

  // ---- jj_config_changes.cpp: finding. The slots' getters look among the new pieces.
  JiaJu* getwmbycellxy(int cellx, int celly) const;
  JiaJu* getwallbycellxy(int cellx, int celly) const;
  JiaJu* getfloorbycellxy(int cellx, int celly, bool upflag) const;
  JiaJu* havefromshop(Ptr<JiaJu> piece) const;  // an unpaid one of the same design
  JiaJu* slotUnder(const JiaJu& piece) const;   // of the room; none for furniture
  void delfrommap(Ptr<JiaJu> piece);

  // ---- jj_config_ending.cpp
  // He wants to leave; he has arranged it by hand, or else by this blueprint.
  void testall(bool onTheWayOut, bool byHand, int blueprintId);
  void endOnceSaved(bool byHand, int blueprintId);  // the server has agreed to what was sent
  void fanhui();                                    // "back"
  void leaveFor(std::function<void()> next);  // the same on the way to something else, which follows unless he stays
  void goOnErrand();
  void askFirst(const std::string& warning, std::function<void()> deed);  // which follows a yes
  void withdrawQuestion();
  void acceptall();
  void giveUp();    // the rearranging ends, and ...
  void clearall();  // ... all is as it was before
  void freeBlockedGirls();

  // ================================================================ state

  static constexpr std::array<Vec2, 4> pianyiarray = {{{0, 2}, {0, -2}, {2, 0}, {-2, 0}}};  // "shifts" of the outline
  static constexpr std::array qianshibutpianx = {0, 35, 65, 125};  // of the buttons, by the width of a wall's ornament

  // ---- from the template
  Array<Ptr<Button>> butarray = Array<Ptr<Button>>(8);
  Array<Vec3> butposarray = Array<Vec3>(8);
  Ptr<Node> agroot, butrootnode;

  // ---- in his hand
  Ptr<MapLayer> maplayer;
  Ptr<JiaJu> nowjj;
  int fx = 0;
  bool creatflag = false;            // it is new
  bool moveflag = false;             // the finger holds it ...
  bool autofxflag = false;           // ... and it would turn at a corner of the walls
  bool setpositioningflag = false;   // it glides to its cell
  Vec2 tempposition, beginposition;  // finger and piece when it came down

  // ---- its picture
  Ref<Playerr> agdata;
  std::string shaderred, shaderyellow;
  List<Ptr<PaintNode>> texframearray;        // its layers
  List<Ptr<PaintNode>> centertexframearray;  // and pale ones where it would land
  List<Ptr<PaintNode>> faguanglist;          // "glow": its outline
  List<Ptr<PaintNode>> gezilist;             // marks on cells; that of its user comes first
  List<Ptr<PaintNode>> takenMarks;           // on cells that something else has taken

  // ---- the change set
  List<Ptr<JiaJu>> jjlist;                           // new furniture, and copies; a hidden copy has been put away
  List<Ptr<JiaJu>> floorlist, walllist, waimailist;  // new pieces that have dressed a slot, hidden
  List<Ptr<JiaJu>> chejiajulist;                     // those in the cart
  Ref<StorageFurniture> weiqiangbeanshop, weiqiangbeanstore;  // a new front for the house, by where it is from
  bool tanonexitflag = false;                                 // the cart was opened on the way out
  bool jinguoconfig = false;                                  // jinguo: there has been one
  std::function<void()> errand;                               // see `leaveFor`
  Ref<TipPoolDat> question;  // about the room. It goes with the mode, which a save may end while he still reads

  // ---- words of its files
  static bool isSlot(const JiaJu& piece);
  static bool isWall(const JiaJu& piece);
  static void playSound(const std::string& name);
  static int depthOfWall(int facing);

 private:
  static constexpr int pictureDepth = 300000;  // under the buttons round it

  // ---- taking
  void showButtons(const JiaJu& piece, bool isNew);
  void takeNew(JiaJu& piece);
  void takeCopyOf(JiaJu& original);
  void takeOverPutAwayStove(JiaJu& stove);
  void onConfirm(Node*);
  void tellWhatIsInTheWay() const;
  void onCross(Node*) { playSound("select"); }
  void onPutAway(Node*);
  void onNext(Node*);
  void onTurn(Node*);
  void onFill(Node*);
  void onHandlePress(Node*, bool pressed) { presstest(pressed); }
  void onHandleDrag(Node*, Vec2) { dragtest(); }
  bool isOneOfAKind() const;
  bool hasSpare() const;
  bool offersAnother() const;
  void handAnother();
  void takeOfferBack();
  bool hasJustBeenHandedAnother() const;
  int roomForMore() const;
  int64_t handedAnotherAt_ = 0;
  Ptr<JiaJu> offer_;  // what he was handed unasked, until he touches it

  // ---- picture
  bool isSeenFlat() const { return maplayer->configcengflag[MapLayer::CONFIG_PINGMIAN]; }
  PaintNode* addLayer(int layer, Vec2 at = {});
  void addMarks(const JiaJu& piece);
  void placeMarks();
  Vec2 placeOfButtons() const;
  Rect drawnArea() const;
  void ringButtons();
  void showWarningsBesideButtons();
  void markTaken(const std::vector<Vec2>& cells, Vec2 landing);
  std::string tint;

  // ---- dragging
  void follow();
  Vec2 fingerOnMap() const;
  Vec2 landingCell() const;
  Vec2 middleOfCellAt(Vec2 place) const;
  void onLanded() { setpositioningflag = false; }
  void faceTable();
  void turnChairRound();
  void reassurePartner(bool fits);
  Ptr<JiaJu> partner_;  // the table of the chair in his hand, or the other way round
  Ptr<PositionTween> glide;

  // ---- changes
  void leaveWhereItIs(bool hides);
  void putBack();
  List<Ptr<JiaJu>>& newSlotPieces(const JiaJu& ofThisKind);
  JiaJu* newPieceOn(const JiaJu& slot);
  void putFurnitureDown(JiaJu& piece);
  void swapSlots(JiaJu& copy, JiaJu& to);
  void dressSlot(JiaJu& piece, JiaJu& slot);
  void stripSlot(JiaJu& slot);
  void putFurnitureAway(JiaJu& piece);
  void putSlotPieceAway(JiaJu& piece);
  void release(JiaJu& piece);
  static void giveBack(const Ref<StorageFurniture>& record);
  void dismiss(JiaJu& piece);
  void forgetChosenFront();
  void restoreFront();
  void hide();
  void lookRoomOver();
  std::string whyUseless(const JiaJu& piece) const;  // empty if guests can use it
  std::string whatChairLacks(const JiaJu& chair) const;
  void tellWhyUseless(const JiaJu& piece) const;
  bool isInOneGo = false;

  // ---- ending
  std::vector<CheItem> fillCart();
  void moveOriginal(const JiaJu& copy);
  void removeOriginal(JiaJu& original);
  void keepChosenFront();
  void restoreSlots();
  void restoreFurniture();
};

}  // namespace game

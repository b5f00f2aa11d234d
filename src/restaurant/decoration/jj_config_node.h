// Rearranging the player's own restaurant. The player holds one piece at a time. This overlay draws it over the room,
// follows the finger, and has the buttons. All changes are collected in a change set until the server has accepted
// them, or the player gives them up.
//
// A piece of the room never moves meanwhile: it is hidden, and a copy that is linked to it moves in its place. Tiles,
// walls and take-out counters are "slots" that don't move at all; they only get another picture and another record.
#pragma once
#include "engine/motion/tween.h"
#include "player/user_bean.h"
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

  // ================================================================ the piece in the player's hand

  // ---- jj_config_node.cpp: taking a piece, and its buttons
  void iinit(MapLayer* mapLayer);
  // `movescreenflag`: the view follows the piece. `byHand`: the player has taken it, and gets its picture and the
  // buttons.
  void setJJ(Ptr<JiaJu> piece, bool isNew, bool movescreenflag, bool byHand);
  bool havelinkjj(Ptr<JiaJu> piece) const;
  void setteach(bool teaching);  // during a lesson the player only has the tick and the handle
  void onCreate() override;
  void onFrame() override;

  // ---- jj_config_offering.cpp
  // Puts a new piece at the nearest good place. `withAir`: with free cells around it, which further pieces of a row
  // don't need.
  void findPlace(bool withAir);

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
  void setPositionToCellCenter(Vec2 place);  // glides to the middle of the cell there
  void setPositionToCellCenter2();           // ends the glide at once
  Vec2 getcellcenterpos();                   // the way from the piece to where it would land, in the map's pixels
  bool candrop();
  void drop();  // shows whether the piece can stand where it is

  // ---- jj_config_bounds.cpp: where each kind of piece may be dragged
  void checkborder(Vec2 pos90);
  void checkborderend(Vec2& pos90) const;
  static float getdis(Vec2 pos90, float x, float y) { return (pos90 - Vec2{x, y}).length(); }

  // ---- jj_config_more.cpp: more pieces of the same design. The third number of a place is its facing.
  void addnext();
  void addall();
  static Vec2 getFloorNextPos(int cellx, int celly, bool upflag);
  Vec3 getWallNextPos(int cellx, int celly, bool upflag) const;
  Vec3 getJJNextPos(int cellx, int celly) const;

  // ================================================================ the change set

  // ---- jj_config_changes.cpp: putting down, and putting away
  void backupfloorandwall();  // begins the change set
  bool gou(bool hides);       // puts the piece down, if it can stand there; `hides`: also hides the overlay

  // Call one of these before you use the room as a whole, or leave it. They remove a piece that was handed to the
  // player unasked, and put down any other one. They differ if the piece can't stand where it is.
  bool putDownIfPossible();  // the player keeps the piece, and this returns false
  void putDownOrReturn();    // the piece goes back to where it stood, or away if it is new

  // For scripts.
  bool cangou() const { return !nowjj || !nowjj->footprint.nowposhaveX(); }

  void del();
  void del2();  // asks first if a dish would be lost
  void delall();
  void removefromche(int type, int id);
  void chooseFront(const Ref<StorageFurniture>& front, int where);
  // For changes of many pieces: the room is only checked once, at the end.
  void asBatch(const std::function<void()>& work);
  void gantanhaotest();

  // ---- jj_config_changes.cpp: searches. Those for slots look among the new pieces.
  JiaJu* getwmbycellxy(int cellx, int celly) const;
  JiaJu* getwallbycellxy(int cellx, int celly) const;
  JiaJu* getfloorbycellxy(int cellx, int celly, bool upflag) const;
  JiaJu* havefromshop(Ptr<JiaJu> piece) const;  // an unpaid piece of the same design
  JiaJu* slotUnder(const JiaJu& piece) const;   // the slot of the room under a piece; null for furniture
  void delfrommap(Ptr<JiaJu> piece);

  // ---- jj_config_ending.cpp
  // Lets the player pay for the changes, and saves them. `onTheWayOut`: the player wants to leave. `byHand`: the player
  // has arranged the room, and not the blueprint.
  void testall(bool onTheWayOut, bool byHand, int blueprintId);
  std::vector<CheItem> fillCart();                // lists the pieces in the room that aren't paid yet
  void saveAndEnd(bool byHand, int blueprintId);  // called when the server has accepted a save
  void fanhui();                                  // "back": saves or gives up the changes, after a question
  // Like `fanhui`, but then goes on to `next`, unless the player stays.
  void leaveFor(std::function<void()> next);
  void runAfterLeaving();
  void askFirst(const std::string& warning, std::function<void()> action);  // only calls `action` after a yes
  void withdrawQuestion();
  void acceptall();
  void giveUp();    // restores the room, and ends the rearranging
  void clearall();  // restores the room
  void freeBlockedGirls();

  // ================================================================ state

  static constexpr std::array<Vec2, 4> pianyiarray = {{{0, 2}, {0, -2}, {2, 0}, {-2, 0}}};  // "shifts" of the outline
  // Shift of the buttons. Index: the width of a wall decoration.
  static constexpr std::array qianshibutpianx = {0, 35, 65, 125};

  // ---- from the template
  Array<Ptr<Button>> butarray = Array<Ptr<Button>>(8);
  Array<Vec3> butposarray = Array<Vec3>(8);
  Ptr<Node> agroot, butrootnode;

  // ---- the piece in the player's hand
  Ptr<MapLayer> maplayer;
  Ptr<JiaJu> nowjj;
  int fx = 0;
  bool creatflag = false;            // the piece is new
  bool moveflag = false;             // the finger holds the piece
  bool autofxflag = false;           // the piece turns when it reaches the corner of a wall
  bool setpositioningflag = false;   // the piece is gliding to its cell
  Vec2 tempposition, beginposition;  // positions of the finger and of the piece when the finger came down

  // ---- the picture of that piece
  Ref<Playerr> agdata;
  std::string shaderred, shaderyellow;
  List<Ptr<PaintNode>> texframearray;        // the layers of the piece
  List<Ptr<PaintNode>> centertexframearray;  // the same in pale, where the piece would land
  List<Ptr<PaintNode>> faguanglist;          // "glow": the outline of the piece
  List<Ptr<PaintNode>> gezilist;             // marks on its cells; the one of its user comes first
  List<Ptr<PaintNode>> takenMarks;           // marks on cells that something else has taken

  // ---- the change set
  List<Ptr<JiaJu>> jjlist;                           // new furniture, and copies; a hidden copy has been put away
  List<Ptr<JiaJu>> floorlist, walllist, waimailist;  // new pieces whose record a slot has got; they are hidden
  List<Ptr<JiaJu>> chejiajulist;                     // the pieces in the cart
  // A new front for the house: from the shop, or from the warehouse.
  Ref<StorageFurniture> weiqiangbeanshop, weiqiangbeanstore;
  bool tanonexitflag = false;          // the cart was opened because the player wants to leave
  bool jinguoconfig = false;           // jinguo, "been through": the room has been rearranged in this scene
  std::function<void()> afterLeaving;  // what `leaveFor` was asked to do afterwards
  // A question about the room. It closes when the rearranging ends, which a save can do while the player still reads
  // it.
  Ref<TipPoolDat> question;

  // ---- helpers for all of its files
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
  void showObstacle() const;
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
  void offerAnother();
  void removeOffer();
  bool hasJustBeenOffered() const;
  int roomForMore() const;
  int64_t offeredAt_ = 0;
  Ptr<JiaJu> offeredPiece_;  // the piece that was handed to the player unasked, until the player touches it

  // ---- picture
  bool isSeenFlat() const { return maplayer->arranging.configcengflag[MapArranging::CONFIG_PINGMIAN]; }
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
  void hidePartnerWarnings(bool fits);
  Ptr<JiaJu> partner_;  // the table of the chair in the player's hand, or the other way round
  Ptr<PositionTween> glide;

  // ---- changes
  void leaveWhereItIs(bool hides);
  void putBack();
  List<Ptr<JiaJu>>& newSlotPieces(const JiaJu& ofThisKind);
  JiaJu* newPieceOn(const JiaJu& slot);
  void putFurnitureDown(JiaJu& piece);
  void swapSlots(JiaJu& copy, JiaJu& to);
  void putIntoSlot(JiaJu& piece, JiaJu& slot);
  void emptySlot(JiaJu& slot);
  void putFurnitureAway(JiaJu& piece);
  void putSlotPieceAway(JiaJu& piece);
  void removeFromRoom(JiaJu& piece);
  static void returnRecord(const Ref<StorageFurniture>& record);
  void destroyPiece(JiaJu& piece);
  void forgetChosenFront();
  void restoreFront();
  void hide();
  void checkRoom();
  std::string whyUseless(const JiaJu& piece) const;  // empty if guests can use it
  std::string whatChairLacks(const JiaJu& chair) const;
  void showWhyUseless(const JiaJu& piece) const;
  bool isBatch = false;

  // ---- ending
  void moveOriginal(const JiaJu& copy);
  void removeOriginal(JiaJu& original);
  void keepChosenFront();
  void restoreSlots();
  void restoreFurniture();
};

}  // namespace game

// The script layer. It runs one story or lesson at a time, and has all nodes that they show. Scripts know it as
// `mission`. They stop after nearly every call (see step_rewrite.h), so each operation has to let the script continue
// when it is done. Each group of methods names its file.
#pragma once
#include <array>

#include "api/callback.h"
#include "api/teaching.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "ui/core/sight.h"

namespace game {

class AudioClip;
class DialogBehaviour;
class JJConfigNode;
class LayerModelProxy;
class LayerNodeNew;
class People;
class PositionTween;
class ScriptState;
class ScrollView;
class TextInput;
struct DressDefBean;
struct PomTutorBean;
struct Response;
struct RewardBean;
struct StaffBean;
struct StaffStoryLockBean;
struct TipPoolDat;

class ScriptManager : public Component, public Teaching {
 public:
  static inline Ptr<ScriptManager> current;  // the layer of the current scene

  // ---- script_layer.cpp: the layer's beginning, frames and end
  void init(Node* mapManager);
  void clear();
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  // ================================================================ running a script

  // ---- script_loading.cpp: by the name of its file. jq, juqing: "plot"; sj, shouji: one of a girl's "collection"
  void loadluajq(const std::string& luafilename);
  void loadluasjjq(const std::string& luafilename, const Ref<RewardBean>& bean, const Ref<StaffStoryLockBean>& story);
  void loadlua(const std::string& luafilename);  // only once for each player
  void loadluastring(const std::string& hello) {}
  void testscript(const std::string& h) {}               // for scripts
  static std::string addyiald(const std::string& text);  // the text as it is run, with a stop after each call
  void continuescript();

  // ---- script_waits.cpp. Times are in ms.
  void sleep(int time);
  void autoSleep(int time);  // unless something else has let the script continue by then
  void cgsleep(int time);    // waits until the player has looked at a picture
  void pause() { teachpauseflag = true; }
  void resume() { teachpauseflag = false; }
  void lockAction(const std::string& script, const std::string& triggerAction);
  void lockResponse(const std::string& script, const std::string& triggerAction);
  static void responsecome(const Ref<Response>& reply);
  bool isTrue(const std::string& text);
  void waitAction(const std::string& script, const std::string& action) {}  // for scripts
  void clearActions() {}                                                    // for scripts
  void addAllowAction(const std::string& action) {}                         // for scripts

  // ---- script_progress.cpp. Each script first calls one of the first two.
  void executeScript(const std::string& script);  // begins a script whose steps the server stores
  void executeScriptLocal(const std::string& script);
  int getstep(const std::string& script) const;
  void setstep(const std::string& script, int newStep);
  void showCheckin();
  int getVersionCode(const std::string& script) const;
  void endScript(const std::string& script);

  // ---- script_tutorial.cpp: the first tutorial, in which the player seems to have less than the server knows
  void setTeachMoney(int coins, int crystals);  // jinbi: coins; zuanshi: crystals
  void setTeachMission(bool flag);
  void endTeach();
  // jia xieyi: feigned protocol; does what the server's reply to this step would do
  static void jiaxieyi(int atStep, bool refreshmapflag);
  void reloadmap();               // enters the real restaurant after the tutorial was skipped
  static void getteachstatefm();  // fm: family; finds out whether the family's lesson is due

  // ================================================================ telling

  // ---- script_dialogue.cpp. ren: person; huifang: the lines so far
  void showDialog(const std::string& name, int personId, int expression, int motion, int sound,
                  const std::string& content);
  void hideDialog();
  static std::string replacestaffname(const std::string& name) { return name; }
  void setautoflag(bool on);
  void stopauto() { setautoflag(false); }
  bool handleBackKey();                                                           // false if no way out is visible
  void Play(const std::string& fileName, bool loop, bool usePool, float volume);  // plays a voice

  static constexpr int kFirstStranger = 1000;  // ids from this one on are strangers, not girls

  // ---- script_stage.cpp. There are two girls at most. The flags `shows...` say whether a costume is visible.
  void addNPC(int personId, int replacedId);
  void addNPC(int personId, int replacedId, int clothid, int faceid, int headid, bool showsClothes, bool showsFace,
              bool showsHead, bool wakeup);
  void removeNPC(int personId);  // -1: all
  LayerModelProxy* addren(int personId, int posindex);
  LayerModelProxy* addren(int personId, int posindex, int clothid, int faceid, int headid, bool showsClothes,
                          bool showsFace, bool showsHead, bool wakeup);
  void setCloth(LayerModelProxy* model, int wear, const Ref<StaffBean>& girl);  // wear: clothes, hat, face
  void setCloth(LayerModelProxy* model, int wear, const Ref<DressDefBean>& def, const Ref<StaffBean>& bean);
  void setCloth(LayerModelProxy* model, int clothid, int faceid, int headid, bool showsClothes, bool showsFace,
                bool showsHead);
  // Returns the girl and lights her up. The other one gets darker, unless `withoutDimming` is set.
  LayerModelProxy* getModelById(int personId, bool withoutDimming);
  // Shows "luares/speakers/NUMBER.png" until all girls are removed or the dialogue box is hidden.
  void showStranger(int number);
  void addEffect(int effect);  // 0: the colour of memories
  void removeEffect(int effect);
  void playSound(const std::string& soundfilename);
  void playMusic(const std::string& musicfilename);

  // ---- script_pictures.cpp. BG: the background; CG: a picture in its place; CG2: one in front of it
  enum Transition { throughBlack, throughWhite, swirl, cut };
  void changeBG(const std::string& name, int kind);
  void changeCG(const std::string& name, int kind);
  void changeCG2(const std::string& name, int kind);
  void removeBG();
  void removeCG2();
  void setbg(Picture* ground, const std::string& name);
  void setcg(Picture* ground, const std::string& name);
  void onclickcg(Node*);

  // ---- script_comics.cpp. SGMH, sige manhua: a comic; positions are counted from the screen's upper left corner
  void addSGMH(const std::string& name, int x, int y);
  void addSGMH2(const std::string& name, int panelX, int panelY, int x, int y, int nowindex, int totalindex,
                float delay, int sleeptime);
  void endSGMH();
  void addStoryItem(const std::string& name, int index, int total);  // a line of text on the same board
  void endStoryItem();

  // ---- script_questions.cpp: these need no script. wenda: question and answer; huida: to answer; tan: to pop up
  void loadwenda(Ptr<People> asker);
  void addtan(Node* obj, bool opens, callbackInt callInt);  // kai: open; guan: close
  void onclickhuida(Node* clicked);

  // ================================================================ teaching

  // ---- lessons/named_areas.cpp, map_areas.cpp: areas, in the layer's units, for "inmap" names in the map's
  Rect getArea(const std::string& areaname0);
  bool isShown(const std::string& areaname0) const;
  // Whether a finger could touch this area's target if the overlay weren't there.
  bool isWithinReach(const std::string& areaname0) const;
  Rect getAreaInMap(const std::string& areaname0);
  Rect getAreaXYWH(int x, int y, int w, int h);  // for scripts; from the screen's lower left corner
  bool leadsThroughQuestion() const;             // whether the question that is asked now is a part of the lesson
  const Node* pointedAt() const { return pointedAt_.get(); }
  Rect getBusinessEnterMenu() const { return kNoArea; }
  Rect getCookArea() const { return kNoArea; }
  Rect getDishSelectArea(int id) const { return kNoArea; }
  Ref<StorageFurniture> getReadyKitchen() const { return nullptr; }  // for scripts
  Rect getReadyKitchenArea(Rect bubbleArea) const { return kNoArea; }
  Rect getReadyKitchenBubbleArea(const Ref<StorageFurniture>& kitchen) const { return kNoArea; }
  Rect getReadyKitchenCookArea(const Ref<StorageFurniture>& kitchen) const { return kNoArea; }

  // ---- lessons/click_locks.cpp: everything is dark but one place, which has to be tapped
  void lockArea(const std::string& script, Rect hudArea, const std::string& tips, int unlockState);
  void lockHUDArea(const std::string& script, Rect hudArea, const std::string& tips, int unlockState,
                   const std::string& needTriggerAction);
  void lockMsgArea(const std::string& script, Rect hudArea);  // only highlights the area; any tap continues
  void showTip(const std::string& script, const std::string& tips);
  // `pointsAtIt` adds the hand and the glow.
  void setClickArea(int holeX, int holeY, int holeWidth, int holeHeight, float alpha, bool pointsAtIt);
  static DialogBehaviour* getdlgby(const std::string& areaname);

  // ---- lessons/game_control.cpp
  void setState(int state);  // closes dialogs
  void jumpToUI(int monitor);
  void returnToUI(int monitor);
  void getItems(const std::string& itemmsg, const std::string& items);
  void centerShop(const std::string& script, Rect area, float scale);
  // Shows where a piece has to be placed.
  void setJJPosAndDirect(int kind, int design, int cellx, int celly, int direct);
  void moveTo(const std::string& script, const std::string& name);
  void closeRewardDialog() {}  // for scripts

  // ---- lessons/name_entry.cpp
  void changeName(int whose);  // 0: the player's; else the restaurant's

  // ================================================================ state

  static constexpr Rect kNoArea{0, 0, 10, 10};
  static inline std::array<Vec3, 3> npcpos = {{{0, -172}, {-320, -172}, {320, -172}}};  // middle, left, right

  // ---- the script
  Ref<ScriptState> lua;
  bool thread = false;  // whether the script is running; if not, the next frame closes `lua`
  std::string nowluaname;
  Ref<PomTutorBean> nowtutbean;
  int step = 0;
  List<Ref<RewardBean>> scripterewardbean;  // shown at the end of the script
  Ref<RewardBean> reward;                   // the reward of a girl's story, given at its end
  Ref<StaffStoryLockBean> sslbean;          // how far the player has read that story
  bool zhuxianflag = false;                 // zhuxian: main line; whether the story belongs to it
  bool jumpflag = true;                     // whether the script may be skipped
  bool endbyjumpflag = false;
  int endbyjumpstep = -1;

  // ---- what the script waits for
  enum Action {
    furnitureConfirmed = 0,
    staffAtWork = 100,
    dishDone,
    guestServed,
    girlDrawn,
    roomEntered,
    treePlaced,
    progressBar = 1024,
    dialogReady = 65535
  };
  bool actionrunflag = false;
  int actionid = -1;
  static inline const Class* waitingresponse = nullptr;
  static inline bool responselaileflag = false;  // laile, "has come": the reply that the script waits for has arrived
  const Class* topdialog = nullptr;              // the dialog that the awaited reply opens

  // ---- the overlay, a stage of its own in front of everything else
  // The background and the girls aren't on it. They stay in the main view, in front of its dialogs.
  Ptr<Node> otherroot;
  Ptr<Node> bg, tmbg;  // a dark background; touming: transparent, one that takes all taps

  // ---- the dialogue box. di: the background of something; dh, duihua: dialogue
  Ptr<Label> label, namelabel;
  Ptr<Node> labeldi;
  Ptr<Sprite> namedi;
  Ptr<Node> dhbut, jumpbut, autobut, xbut, noxbut;  // next line, skip, automatic, hide the box, show it again
  Ptr<Node> zidongicon, shoudongicon;               // "automatic", "by hand"
  bool daziwanflag = false;                         // "typing is over": the whole line is visible
  bool autorunflag = false;
  List<std::string> duihualist;  // the lines so far, each as speaker, "&" and text
  Ptr<Node> huifangbut, huifangpanel, huifangdibut, huifangitem;
  Ptr<ScrollView> huifangview;
  Ptr<Slider> huifangbar;
  std::string soundPath = "Audio/";
  Ref<AudioClip> ac;

  // ---- the stage
  Ptr<LayerNodeNew> npcfacelayer;
  // A girl who is alone is the first; of two, the first stands on the left.
  std::array<Ptr<LayerModelProxy>, 3> npcmodel;
  Ptr<Picture> huiyi;     // "memory": the tint over a scene that somebody remembers
  Ptr<Picture> stranger;  // somebody who speaks and has no moving figure

  // ---- pictures. mengban: the veil of a transition; jiaodu: the angle of a swirl
  Ptr<Picture> bgtex, cgtex, mengban;
  Ptr<Node> cgbut;
  int changbgkind = 0;
  Ref<Look> mymat;
  float jiaodu = 0, jiaodutemp = 0;
  bool cgnojump = false;   // whether a picture waits for a tap
  bool cgtanflag = false;  // whether this script has shown a picture

  // ---- the comic's board. mh: its panels; jq: its lines of text
  enum PageTap { hurriesPanel = 0, endsHighlight = 1, hurriesLine = 2, turnsPage = 20 };
  static constexpr int kPanelsOfAPage = 5;
  Ptr<Picture> manhuaban;
  Ptr<Node> mhbut;
  int mhbutkind = hurriesPanel;
  List<Ptr<Node>> mhlist, jqlist;
  int nowmhindex = -1, nowmhtotal = kPanelsOfAPage, nowjqindex = 0, nowjqtotal = 0;
  int mhendx = 0, mhendy = 0;  // where the newest panel comes to rest
  Ptr<Label> jqcontinue;

  // ---- a question. wenti: question; daan: answer; dui: right; zimu: letters
  Ptr<Node> wendapanel;
  Ptr<Label> wentilabel;
  Array<Ptr<Node>> huidanode;
  Ptr<People> wendapp;
  int qid = 0, duiindex = 0;
  std::array<int, 4> daanindex{};  // index: button on the screen; value: index of its answer in the table's row
  std::array<std::string, 4> zimu = {"A", "B", "C", "D"};

  // ---- a click lock. quan: ring; heikuang: "black frame"; ts, tishi: the tip
  Ptr<Node> otbut;  // the area of the hole
  Ptr<Node> quannode, zhishizhitou;
  Array<Ptr<Node>> quanheikuang, heikuang;
  Ptr<Label> tslabel;
  Ptr<Node> tslabeldi;
  Vec3 tsposbackup;
  bool areapressstate = false;   // whether a press is enough to release the lock
  std::string areaname;          // the target's name if a tap on it opens a dialog, else empty
  Ptr<DialogBehaviour> nextdlg;  // the dialog for which `dialogReady` waits
  int sleeptime = 0;             // -1: the script goes on at once

  // ---- entering a name. shurukuang: input field; xb, xingbie: gender; nv: female (1); nan: male (0)
  Ptr<Node> shurukuangroot, shurukuangbut, shurukuangrdmbut, xingbieroot;
  Ptr<TextInput> shurukuang;
  Ptr<Label> shurukuanglabel;
  Ptr<Toggle> checkboxnv, checkboxnan;
  int shurukuangkind = 0, xbkind = 0;

 private:
  std::string offeredName_;  // by the game; the player may type another one
  LookTimer lookTimer_;      // tells when the place of the tip has to be checked
  static constexpr int kAtOnce = 10, kSoon = 100, kAfterNothing = 200, kAutoPause = 1000;  // ms

  // ---- the layer's beginning and end
  void wireControls();
  void buildOverlay();
  void fitScreen();
  void traceTouches() const;
  void closeState();
  void afterScript();

  // ---- loading
  bool mayLoad(std::function<void()> again);
  void begin(const std::string& file);
  void failScript(const std::string& reason);
  void abortScript();  // ends the script; a lesson begins anew at the next start
  std::string withSourceLine(const std::string& text) const;
  std::string file_;
  std::vector<int> sourceLines_;           // for each line of the text that is run, the line in the file
  std::function<void()> startNext_;        // starts the next script as soon as the state of the last one is closed
  int scriptNumber_ = 0, stepNumber_ = 0;  // they only increase; timers compare them to notice that they are outdated

  // ---- waits and the end
  void checkAction();
  bool hasActed();
  void hideOverlay();
  void returnToGame(const std::string& script, bool wasLesson);
  void leaveTutorial();
  static void endFamilyLesson();

  // ---- the dialogue box
  void nextLine(Node*);
  void lineTyped();
  void toggleAuto(Node*);
  void toggleBox(Node* clicked);
  void openReplay(Node*);
  void closeReplay(Node*);
  void askToSkip(Node*);
  void skip();
  void dropSkipQuestion();
  Ref<TipPoolDat> skipQuestion_;

  // ---- the stage
  using Entrance = std::function<LayerModelProxy*(int posindex)>;
  void enter(int replacedId, Entrance load);
  void leave(int slot);
  void slide(LayerModelProxy& girl, int posindex, std::function<void()> then);
  void endSlide();
  void clearStage();
  static Vec3 placeOf(int personId, Vec3 position);
  static void playMotion(LayerModelProxy* girl, int motion);
  Ptr<PositionTween> sliding_;
  std::function<void()> afterSlide_;

  // ---- pictures and comics
  void change(int kind, Picture& target, std::function<void()> swap, std::function<void()> then);
  void beginSwirl(Picture& target);
  void stepSwirl();
  void placeStranger();
  void waitAtPicture();
  void clearPictures();
  Ref<Texture> found(Ref<Texture> picture, const std::string& path) const;
  std::string pictureLine_;  // the line of the script that has asked for the current picture
  Node* addToBoard(const std::string& prefab, PageTap tap, List<Ptr<Node>>& list);
  void panelEntered(bool isLast);
  void tapPage(Node*);
  void endPage(List<Ptr<Node>> list);
  void clearBoard();

  // ---- questions
  void showQuestionPanel(bool shown);
  void showAsker(const People& asker);
  void stageAsker(int staffId, const std::string& voice, int motion);
  bool askedByGuest_ = false;  // a guest has asked, not a girl; stored, because the asker may leave before the answer

  // ---- lessons
  // What the player has got from the current lesson. The lesson names it at its end; if the player leaves earlier, the
  // reward dialog does.
  List<Ref<RewardBean>> lessonPresent_;
  void wireLessonControls();  // the hole and the name entry
  // False if this is another action than those for placing a piece.
  bool lockDecoration(const std::string& triggerAction);
  void checkLockWait();  // for placing a piece, and for `dialogReady`
  void offerToSkip();
  void hideLock();  // ring, masks and hand
  void highlight(Rect area);
  void lock(Rect area, const std::string& tips, int unlockState, float tipGivesWay);
  void release(int delay);
  Rect areaOfTip() const;
  void watchTarget();
  // Whether a touch is at the edge of the hole, or where something covers the target.
  bool missesTarget(Vec2 pixel) const;
  void guideToPlace(const JJConfigNode& overlay);
  std::string tipInPlace_;  // what the script says while the piece stands where it belongs
  bool wasInPlace_ = true;  // whether that tip is shown now
  void removePreview();
  void wireNameEntry();
  void offerName(const std::string& name);
  void goOnNaming();  // after a name was refused
  void confirmName(Node*);
  std::string pointedName_;  // name of the widget whose area the script has asked for last
  int64_t targetSeen_ = 0;   // when that widget was last visible
  Ptr<Node> pointedAt_;      // the widget itself
  bool asksFirst_ = false;   // a tap on that widget opens a question that is a part of the lesson
  int releaseDue_ = 0;       // set when the hole was touched: ms until the script continues
  std::string awaitedArea_;  // the area whose dialog `dialogReady` waits for
};

}  // namespace game

// The screens that cover a scene while it is built. At most one exists at a time; it survives the change of scene.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

class BaseLoading : public Component {
 public:
  static constexpr int TYPE_LOGIN = 0, TYPE_VISIT = 1, TYPE_Family = 2, TYPE_FamilyVISIT = 3, TYPE_Fight = 4;
  static inline Ptr<BaseLoading> loading;

  // Whether a change of scene can begin. Each begins with a loading screen, so this is the rule for all of them:
  // - There is only one at a time.
  // - None leads away from the cover. A login sets the new scene before it shows its loading screen. What else begins
  //   on the cover belongs to the scene that the player had to leave, e.g. a tap in the frame in which the game gave up
  //   the connection. It would lead into the restaurant without a login.
  static bool canStart();
  // Shows the loading screen of this kind if it can start. Returns the one that is there then, of any kind; null on the
  // cover.
  static BaseLoading* getInstance(int type, bool isGoBack);
  static BaseLoading* startLoginLoading();
  static BaseLoading* startVisitLoading();
  static BaseLoading* startFamilyLoading(bool isGoBack);
  static BaseLoading* startFightLoading(bool isGoBack);

  virtual void resetData() { loadProcess = 0; }
  virtual void setDepth(int depth) { panel->setDepth(depth); }

  void onCreate() override;

  int loadProcess = 0;  // steps done so far: of 100, or of `DoorLoading::kStages`
  Ptr<Panel> panel;
  bool isGoBack = false;  // whether the player returns home from the family or a fight

 private:
  static BaseLoading* startScreen(const std::string& templateName, bool isGoBack = false);
};

// Builds the player's own restaurant step by step. It shows nothing, and is used alone if the loading screen can't be
// created.
class BareLoading : public BaseLoading {
 public:
  void onFrame() override;

 protected:
  virtual void showProgress() {}
};

// The loading screen for the restaurant, with a picture and the profile of a random girl.
class Loading : public BareLoading {
 public:
  void resetData() override;

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Ptr<Label> label_Kind, label_CV, label_Like, label_Desc;
  Ptr<Picture> tex_Name, tex_Role;
  Ptr<Label> loadProcent;
  List<Ptr<Node>> obj_Cookies;  // become visible one after the other
  std::string bgPath = "bg/bg_loading.jpg";
  std::string namePath, rolePath;

 private:
  void fitScreen();
  void fitGirl();
  void introduceGirl();
  void showProgress() override;
};

}  // namespace game

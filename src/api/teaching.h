// The state of the tutorial and the lessons. It belongs to `ScriptManager`, and scripts know it by that name. It is in
// this folder because the restaurant, the screens and the requests all work differently during a lesson.
#pragma once
#include "engine/core/core.h"

namespace game {

class JiaJu;
class Node;
struct PomTaskMainline;
struct StorageDish;
struct StorageFurniture;
struct StorageMaterial;
struct UserStaff;

// Steps of the first tutorial, named after what the player does. Until a step is over, the game hides what that step
// brings; on the server the new player has everything from the start.
struct TutorialStep {
  enum {
    givesJobs = 10,
    buysTable = 15,
    cooks = 20,
    arranges = 30,
    fillsCabinet = 35,
    claimsTask = 40,
    enlargesRoom = 43,
    buysOrnaments = 45,
    drawsGirls = 50,
    handsOutFlyers = 55,
    getsRealMoney = 60
  };
};

struct Teaching {
  static constexpr int kFinished = 100;  // the last step of every script
  static constexpr int kRestored = -1;   // value of a backup that has been restored

  static bool isTutorialAt(int step) { return teachflag && teachstep == step; }
  // Whether a story runs that is no lesson.
  static bool scriptisrun() { return scriptrunflag && !teachflag && !smallteachflag; }

  // ---- what is running
  static inline bool scriptrunflag = false;   // whether any script runs
  static inline bool teachflag = false;       // whether the first tutorial runs
  static inline int teachstep = 0;            // the saved step of the first tutorial
  static inline bool smallteachflag = false;  // whether a lesson runs
  static inline std::string staticscript;     // the lesson's file, which is kept when the restaurant's scene changes
  static inline int staticstep = 0;           // the lesson's step
  static inline bool fmteachflag = false;     // whether the lesson about the family is due or runs
  // The id of the family for which that lesson is due. Later the player, or the next player, may be in another one.
  static inline int fmteachfamily = 0;
  static inline bool taskscriptflag = false;  // whether a guest's story runs
  // The guest whose story was told last, until the guest book has shown her; -1 for none.
  static inline int taskscriptid = -1;
  static inline bool teachpauseflag = false;  // whether the restaurant is paused

  // ---- what a lesson points at on the map. zhishi: to point; zhitou: finger
  static inline int teachshitubackkind = 0;  // only things of this kind can be tapped; 0 means all
  static inline Ptr<Node> nowobj;
  static inline Ptr<JiaJu> teachzhishijj;  // the piece that shows where furniture has to be put
  static inline Ptr<Node> teachzhishizhitou;

  // ---- backups of the player's real values, while the tutorial shows smaller ones. qian: coins; zuan: crystals
  static inline int64_t teachqianbackup = 0, teachexpbackup = 0, teachlastFreeCrystalsRollTime = 0;
  static inline int teachzuanbackup = 0;
  static inline List<Ref<StorageFurniture>> teachkuofloorwalllist;  // floor and walls of the enlargement
  static inline List<Ref<StorageFurniture>> teachjjlist0;           // tables and chairs
  static inline List<Ref<StorageFurniture>> teachjjlist1;           // decorations
  static inline List<Ref<UserStaff>> teachpplist;                   // the girls who haven't been drawn yet
  // Uid and job of the girls who begin without a job. 0: cooks and waitresses; 1: the girls who hand out flyers.
  static inline List<Ref<UserStaff>> teachppbackuplist0, teachppbackuplist1;
  static inline Ref<StorageDish> teachdish;
  static inline Ref<StorageMaterial> teachshicai;  // shicai: ingredient
  static inline Ref<PomTaskMainline> teachmainlinebackup;
};

}  // namespace game

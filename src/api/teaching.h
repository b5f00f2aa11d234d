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
    getsHisPurse = 60
  };
};

struct Teaching {
  static constexpr int kFinished = 100;  // the last step of every script
  static constexpr int kRestored = -1;   // value of a backup that has been restored

  static bool isTutorialAt(int step) { return teachflag && teachstep == step; }
  static bool scriptisrun() { return scriptrunflag && !teachflag && !smallteachflag; }  // a story runs, and no lesson

  // ---- what is running
  static inline bool scriptrunflag = false;   // any script
  static inline bool teachflag = false;       // the first tutorial ...
  static inline int teachstep = 0;            // ... and its saved step
  static inline bool smallteachflag = false;  // a lesson ...
  static inline std::string staticscript;     // ... its file, which is kept when the restaurant's scene changes ...
  static inline int staticstep = 0;           // ... and its step
  static inline bool fmteachflag = false;     // the lesson about the family is due or runs ...
  // ... for the family with this id. Later the player, or the next player, may be in another one.
  static inline int fmteachfamily = 0;
  static inline bool taskscriptflag = false;  // a guest's story runs ...
  static inline int taskscriptid = -1;        // ... with this guest, until the guest book has shown her
  static inline bool teachpauseflag = false;  // the restaurant is paused

  // ---- what a lesson points at on the map. zhishi: to point; zhitou: finger
  static inline int teachshitubackkind = 0;  // only things of this kind can be tapped; 0 means all
  static inline Ptr<Node> nowobj;
  static inline Ptr<JiaJu> teachzhishijj;  // shows where a piece of furniture has to be put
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

// Where the tutorial and the lessons stand. It belongs to `ScriptManager`, under whose name scripts know it; it lies
// here because the restaurant, the screens and the requests all take another form while something is taught.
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

// Steps of the first tutorial, by what he does. Until one is over, the game plays with what it brings; the server's new
// player has it all from the start.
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
  static constexpr int kRestored = -1;   // a backup that has been given back

  static bool isTutorialAt(int step) { return teachflag && teachstep == step; }
  static bool scriptisrun() { return scriptrunflag && !teachflag && !smallteachflag; }  // a story, and no teaching

  // ---- what runs
  static inline bool scriptrunflag = false;   // any script
  static inline bool teachflag = false;       // the first tutorial ...
  static inline int teachstep = 0;            // ... and its saved step
  static inline bool smallteachflag = false;  // a lesson ...
  static inline std::string staticscript;     // ... its file, which outlasts a change of restaurant ...
  static inline int staticstep = 0;           // ... and its step
  static inline bool fmteachflag = false;     // the family's lesson is due, or runs ...
  static inline int fmteachfamily = 0;        // ... in this one; later he, or the next player, may have another
  static inline bool taskscriptflag = false;  // a guest's story ...
  static inline int taskscriptid = -1;        // ... and whose, until the book shows her
  static inline bool teachpauseflag = false;  // the restaurant stands still

  // ---- what a lesson points at on the map. zhishi: to point; zhitou: finger
  static inline int teachshitubackkind = 0;  // only things of this kind can be tapped; 0 = all
  static inline Ptr<Node> nowobj;
  static inline Ptr<JiaJu> teachzhishijj;  // shows where a piece is to go
  static inline Ptr<Node> teachzhishizhitou;

  // ---- the player's own, while the tutorial plays with less. qian: coins; zuan: crystals
  static inline int64_t teachqianbackup = 0, teachexpbackup = 0, teachlastFreeCrystalsRollTime = 0;
  static inline int teachzuanbackup = 0;
  static inline List<Ref<StorageFurniture>> teachkuofloorwalllist;  // floor and walls of the enlargement
  static inline List<Ref<StorageFurniture>> teachjjlist0;           // tables and chairs
  static inline List<Ref<StorageFurniture>> teachjjlist1;           // decorations
  static inline List<Ref<UserStaff>> teachpplist;                   // the girls who are still to be drawn
  // Uid and job of those who start without one: cooks and waitresses; the girls with flyers.
  static inline List<Ref<UserStaff>> teachppbackuplist0, teachppbackuplist1;
  static inline Ref<StorageDish> teachdish;
  static inline Ref<StorageMaterial> teachshicai;  // shicai: ingredient
  static inline Ref<PomTaskMainline> teachmainlinebackup;
};

}  // namespace game

// The scene's templates, and pictures, texts, sounds and scripts by their path below the resource folders: the
// downloaded copy, else the packaged one. What is in neither is empty (a picture: 8 x 8), and nobody is told.
#pragma once
#include <map>

#include "engine/draw/picture.h"
#include "engine/sound/audio.h"

namespace game {

struct ResManager {
  // ---- templates: a new copy of "Prefabs/" + name, for its maker to put in its place; none if there is no such one.
  // All lie in one group, which callers name "allpre".
  static Node* getGameObject(const std::string& bname, const std::string& name);

  // ---- files
  static Array<byte> getBytes(const std::string& filename);  // a loose copy in the player's folder comes first
  static std::string getText(const std::string& filename);
  static Ref<AudioClip> getAC(const std::string& filename);  // none if it is missing or broken

  // ---- scripts: a downloaded one only if it is trusted
  static std::string getLuaText(const std::string& filename);
  static void readalllua();  // with `luaoneflag`: all at once, from one packed file

  // ---- pictures, with or without their ending. These two look among the built-in ones under "ani/" first ...
  static Ref<Texture> getTex(const std::string& filename);
  static Ref<Texture> getTex999(const std::string& filename) { return getTex(filename); }  // for scripts
  // ... and these for a loose copy in the player's folder, whose pixels stay readable
  static Ref<Texture> getTex11(const std::string& filename);     // for a missing "..._s" the full size
  static Ref<Texture> getTexJPG(const std::string& filename);    // likewise
  static Ref<Texture> getTex11111(const std::string& filename);  // always readable
  static Ref<Texture> getTex11ios(const std::string& filename);  // for scripts
  static Ref<Texture> getTex12(const std::string& filename);     // for scripts; halved, unless it is the loose copy
  // for scripts; the ending is added for the loose copy only
  static Ref<Texture> getTex22(const std::string& filename);

  // ---- work on readable pictures
  static Ref<Texture> ScaleTexture(const Ref<Texture>& source, int targetWidth, int targetHeight);
  static void FixTransparency(const Ref<Texture>& texture);  // clear pixels take the colour of a neighbour

  // ---- half-size pictures, for devices with little memory
  static int systemMemory();                             // MB
  static std::string sizedName(const std::string& png);  // "..._s.png" while `halftexflag` is set
  static void testhalf();                                // decides, once at the start
  static void ScaleTextureFile(const std::string& dstPath, const Array<byte>& datas);  // writes "..._s" beside it
  static void MakePixelPerfectHalf(Picture* texture);                                  // shows one at the full size

  // ---- loose copies of packaged files
  static Routine savetosdcard(std::string filename);                               // for scripts
  static void copy(const std::string& fileName);                                   // unless it is there
  static void copy(const std::string& fileName, const std::string& platformname);  // into a folder of that name
  static std::string getStreamingPath_for_www();
  static std::string getPersistentPath_for_www();  // for scripts

  // Addresses of the two copies. They follow the player's folder, so testhalf() or the first read fills them in.
  static inline std::string wwwsrcpath;   // tried first
  static inline std::string wwwsrcpath1;  // packaged
  static inline std::string despath;      // of loose copies

  static inline bool halftexflag = false;         // the scene's pictures
  static inline bool halftexuiflag = false;       // those of the interface
  static inline bool halftexhuodongflag = false;  // "huodong": those of activities
  static inline bool luaoneflag = false;          // scripts come from `luapool`
  static inline std::map<std::string, std::string> luapool;
  static inline std::map<std::string, Ptr<Node>> listTexture2d;  // the templates that were asked for

 private:
  struct Loading {
    const char* ending = ".png";
    bool fullSizeWillDo = false;
    bool readable = false;
  };
  static void findFolders();
  static std::string getwww(const std::string& folder, const std::string& filename);
  static Ref<Texture> loosePicture(const std::string& filename);
  static Ref<Texture> picture(const std::string& filename, Loading how);
};

}  // namespace game

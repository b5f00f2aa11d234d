// Templates for the scene, and pictures, texts, sounds and scripts by their path below the resource folders: the
// downloaded copy, else the packaged one. A missing file gives an empty result (a picture of 8 x 8 pixels), and isn't
// logged.
// A "loose copy" is a packaged file that was copied into the data folder.
#pragma once
#include <map>

#include "engine/draw/picture.h"
#include "engine/sound/audio.h"

namespace game {

struct ResManager {
  // ---- templates
  // Returns a new copy of "Prefabs/" + name, for the caller to put in its place; null if there is no such template.
  // `bname` has no effect: callers pass "allpre".
  static Node* getGameObject(const std::string& bname, const std::string& name);

  // ---- files
  static Array<byte> getBytes(const std::string& filename);  // prefers a loose copy
  static std::string getText(const std::string& filename);
  static Ref<AudioClip> getAC(const std::string& filename);  // null if it is missing or broken

  // ---- scripts. A downloaded one is used only if it is trusted.
  static std::string getLuaText(const std::string& filename);
  static void readalllua();  // reads them all from one packed file, if `luaoneflag` is set

  // ---- pictures, with or without their ending. getTex() prefers a built-in one under "ani/"
  static Ref<Texture> getTex(const std::string& filename);
  static Ref<Texture> getTex999(const std::string& filename) { return getTex(filename); }  // for scripts
  // The functions below prefer a loose copy. Its pixels stay readable.
  static Ref<Texture> getTex11(const std::string& filename);     // if "..._s" is missing, the full size
  static Ref<Texture> getTexJPG(const std::string& filename);    // the same for ".jpg"
  static Ref<Texture> getTex11111(const std::string& filename);  // the pixels are always readable
  static Ref<Texture> getTex11ios(const std::string& filename);  // for scripts
  static Ref<Texture> getTex12(const std::string& filename);     // for scripts; halved, unless it is the loose copy
  // for scripts; the ending is added for the loose copy only
  static Ref<Texture> getTex22(const std::string& filename);

  // ---- work on readable pictures
  static Ref<Texture> ScaleTexture(const Ref<Texture>& source, int targetWidth, int targetHeight);
  static void FixTransparency(const Ref<Texture>& texture);  // transparent pixels get the colour of a neighbour

  // ---- half-size pictures, for devices with little memory
  static int systemMemory();                             // MB
  static std::string sizedName(const std::string& png);  // "..._s.png" while `halftexflag` is set
  static void testhalf();  // decides once, at the start, whether the game uses half-size pictures
  // Writes the half-size copy "..._s" beside the file.
  static void ScaleTextureFile(const std::string& dstPath, const Array<byte>& datas);
  static void MakePixelPerfectHalf(Picture* texture);  // shows a half-size picture at its full size

  // ---- loose copies of packaged files
  static Routine savetosdcard(std::string filename);                               // for scripts
  static void copy(const std::string& fileName);                                   // does nothing if the copy exists
  static void copy(const std::string& fileName, const std::string& platformname);  // into the folder `platformname`
  static std::string getStreamingPath_for_www();
  static std::string getPersistentPath_for_www();  // for scripts

  // Folders of the files. They depend on the player's folder, so testhalf() or the first read sets them.
  static inline std::string wwwsrcpath;   // downloaded files, tried first
  static inline std::string wwwsrcpath1;  // packaged files
  static inline std::string despath;      // loose copies

  static inline bool halftexflag = false;         // whether the scene uses half-size pictures
  static inline bool halftexuiflag = false;       // the same for the interface
  static inline bool halftexhuodongflag = false;  // huodong: activities; the same for their pictures
  static inline bool luaoneflag = false;          // whether scripts come from `luapool`
  static inline std::map<std::string, std::string> luapool;
  static inline std::map<std::string, Ptr<Node>> listTexture2d;  // cache of templates by name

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

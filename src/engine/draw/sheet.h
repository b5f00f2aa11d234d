// What the graphics card holds: sheets of pixels, some of them shared by many small pictures.
#pragma once
#include <memory>
#include <vector>

#include "engine/draw/pixels.h"

namespace game {

// Smallest box round all pixels that changed.
struct ChangedArea {
  int left = 0, bottom = 0, right = 0, top = 0;
  bool empty() const { return left == right; }
  void add(int x, int y, int width, int height);
};

// One texture of the graphics card with what is to be sent to it. Colours are multiplied by alpha.
class Sheet {
 public:
  Sheet(int width, int height);
  ~Sheet();
  Sheet(const Sheet&) = delete;
  Sheet& operator=(const Sheet&) = delete;

  const int width, height;
  bool opaque = false;  // drawn without mixing

  void setStyle(bool smooth, bool repeats);
  void send(Pixels part, int x, int y);  // with the next picture
  void dropUnsent() { parts_.clear(); }
  void dropUnsent(int x, int y, int width, int height);  // what lies inside
  void upload();                                         // before any drawing of the frame, never between
  Pixels read(int x, int y, int width, int height);
  unsigned id() const { return id_; }
  void adopt(unsigned id) { id_ = id; }           // of a texture that is drawn into
  void takeOver(std::unique_ptr<Sheet> smaller);  // all that it shows, at the same place
  // What nothing was sent for, of all sheets: for measuring, while there is no card to send to.
  static size_t emptyBytes();

 private:
  void sendStyle();
  void copy(const Sheet& smaller);

  unsigned id_ = 0;
  bool smooth_ = true, repeats_ = false, styleSent_ = false;
  struct Part {
    Pixels pixels;
    int x, y;
  };
  std::vector<Part> parts_;
  std::unique_ptr<Sheet> smaller_;  // until the next picture
};

// Where a picture lies: fractions of the picture, origin bottom left, become places on a sheet.
struct Region {
  Sheet* sheet = nullptr;
  float u = 0, v = 0, width = 1, height = 1;
  // The part of the picture that the sheet holds; the rest is transparent and never drawn.
  float left = -1e9f, bottom = -1e9f, right = 1e9f, top = 1e9f;

  // Its own for every picture, and another one once the picture has changed.
  uint32_t version = ++versions;
  void hasChanged() { version = ++versions; }
  static inline uint32_t versions = 0;
};

// Large sheets that small pictures and letters share, so that neighbours become one draw call. Text and interface
// keep to sheets of their own: text spread over many sheets costs more than anything else here.
class Pages {
 public:
  enum Group { interface, pictures };
  struct Place {
    Sheet* sheet = nullptr;
    int x = 0, y = 0, width = 0, height = 0;
  };
  // Takes colours multiplied by alpha; repeats the edge pixels outwards.
  static Place add(const Pixels& pixels, Group group);
  static void remove(const Place& place);
  // Others get a sheet of their own: what is large leaves gaps that little fits into.
  static bool takes(const Pixels& pixels, Group group);
};

}  // namespace game

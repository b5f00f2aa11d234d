// Sheets are textures on the graphics card. Some of them are shared by many small pictures.
#pragma once
#include <memory>
#include <vector>

#include "engine/draw/pixels.h"

namespace game {

// The smallest box around all changed pixels.
struct ChangedArea {
  int left = 0, bottom = 0, right = 0, top = 0;
  bool empty() const { return left == right; }
  void add(int x, int y, int width, int height);
};

// A texture on the graphics card, and the pixels that are waiting to be sent to it. Colours are multiplied by alpha.
class Sheet {
 public:
  Sheet(int width, int height);
  ~Sheet();
  Sheet(const Sheet&) = delete;
  Sheet& operator=(const Sheet&) = delete;

  const int width, height;
  bool opaque = false;  // drawn without blending

  void setStyle(bool smooth, bool repeats);
  void send(Pixels part, int x, int y);  // with the next upload()
  void dropUnsent() { parts_.clear(); }
  void dropUnsent(int x, int y, int width, int height);  // only parts that lie inside this area
  // Sends the waiting pixels. Call it before anything of the frame is drawn: later it would have to wait for that.
  void upload();
  Pixels read(int x, int y, int width, int height);
  unsigned id() const { return id_; }
  void adopt(unsigned id) { id_ = id; }           // uses an existing texture, one that is drawn into
  void takeOver(std::unique_ptr<Sheet> smaller);  // shows all that `smaller` did, at the same place
  // Bytes of all sheets for which no pixels are waiting. For measuring without a graphics card, when nothing is ever
  // sent.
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
  std::unique_ptr<Sheet> smaller_;  // copied by the next upload()
};

// Where a picture lies on its sheet. The place x, y in the picture (fractions, origin bottom left) is at u + x * width,
// v + y * height on the sheet.
struct Region {
  Sheet* sheet = nullptr;
  float u = 0, v = 0, width = 1, height = 1;
  // The part of the picture that the sheet holds; the rest is transparent and never drawn.
  float left = -1e9f, bottom = -1e9f, right = 1e9f, top = 1e9f;

  // Different for every picture, and after every change of its pixels.
  uint32_t version = ++versions;
  void hasChanged() { version = ++versions; }
  static inline uint32_t versions = 0;
};

// Large sheets that small pictures and letters share, so that successive ones need only one draw call. Text and
// interface have sheets of their own: text that is spread over many sheets is the slowest thing to draw.
class Pages {
 public:
  enum Group { interface, pictures };
  struct Place {
    Sheet* sheet = nullptr;
    int x = 0, y = 0, width = 0, height = 0;
  };
  // Expects colours multiplied by alpha. Repeats the edge pixels outwards.
  static Place add(const Pixels& pixels, Group group);
  static void remove(const Place& place);
  // Whether a picture may share a sheet. Large ones get their own: they would leave gaps that hardly anything fits
  // into.
  static bool takes(const Pixels& pixels, Group group);
};

}  // namespace game

// A picture that widgets, figures and meshes show.
#pragma once
#include <memory>

#include "engine/core/core.h"
#include "engine/draw/sheet.h"

namespace game {

class Texture : public Record {
 public:
  enum Filter { point, linear };
  enum Wrap { repeat, clamp };  // the numbers are the game's

  Texture(int width, int height);  // transparent and readable
  explicit Texture(Pixels pixels, bool readable = false, Pages::Group group = Pages::pictures);
  ~Texture();
  // Its pixels are with the graphics card alone: set part by part, and slow to read. What lies to the right of all that
  // was set takes no room there.
  static Ref<Texture> onCard(int width, int height);
  static Ref<Texture> white();
  static Ref<Texture> black();
  static Ref<Texture> fromFile(const std::string& path, std::string_view bytes, bool readable = false);

  std::string name;
  int width() const { return width_; }
  int height() const { return height_; }
  Filter filter() const { return filter_; }
  Wrap wrap() const { return wrap_; }
  void setFilter(Filter filter);
  void setWrap(Wrap wrap);

  // PNG or JPEG. Takes the picture's size; empty or broken bytes give 8 x 8 transparent pixels, which means "missing".
  // Unless its pixels are wanted it is decoded when it's first drawn: many pictures of templates never are.
  bool load(std::string_view bytes);
  void expect();  // it will soon be drawn: other threads may decode it meanwhile
  // For a file that is only seen much smaller than it is, where fine lines would break: the card gets it so many times
  // smaller. Before `expect`.
  void shrink(int times);

  // ---- pixels, only where `readable` or on the card: origin bottom left, row by row
  bool readable() const { return readable_; }
  void setReadable(bool readable) { readable_ = readable; }  // before load
  Pixels block(int x, int y, int width, int height) const;
  void setBlock(int x, int y, const Pixels& block);
  void upload();                          // shows what was set
  void dropUnsent();                      // what was set on the card since the last picture
  Colour sample(float u, float v) const;  // between the nearest four
  std::string png() const { return encodePng(onCard_ ? block(0, 0, width_, height_) : kept()); }
  std::string jpeg(int quality = 75) const { return encodeJpeg(kept(), quality); }

  const Region& region();       // for drawing
  void drawnInto(unsigned id);  // the graphics card's own picture of this size takes the place of the pixels

  // ---- for `CardRoom`, which decides how long pictures from files stay there
  uint32_t lastDrawn() const { return lastDrawn_; }
  size_t bytesOnCard() const;
  void leaveCard();  // until the next drawing

 protected:
  void hasChanged() { region_.hasChanged(); }

 private:
  const Pixels& kept() const;
  void take(Pixels pixels);
  Pixels pixelsToSend();
  void dropPlace();
  void forgetFile();
  void restyle();
  void widenTo(int column);
  void findPlace();

  int width_ = 0, height_ = 0;
  Filter filter_ = linear;
  Wrap wrap_ = clamp;
  bool readable_ = false, onCard_ = false;
  Pages::Group group_ = Pages::pictures;
  std::string encoded_;  // the file, if it is decoded for drawing alone
  int shrunk_ = 1;
  Pixels pixels_;        // as loaded; gone after the first drawing unless readable
  ChangedArea changed_;  // since it was last shown
  std::unique_ptr<Sheet> sheet_;
  Pages::Place page_;
  Region region_;
  uint32_t lastDrawn_ = 0;
};

// One picture of a moving one, and how long it stays.
struct MovingFrame : Record {
  Ref<Texture> texture;
  float delay = 0.1f;  // seconds
};
List<Ref<MovingFrame>> loadGif(std::string_view bytes, int* plays = nullptr);  // empty for anything else

}  // namespace game

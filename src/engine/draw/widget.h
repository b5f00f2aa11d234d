// The base of everything flat that a panel draws: pictures, sprites, labels, figures. The node's position is the pivot
// point.
#pragma once
#include "engine/draw/look.h"
#include "engine/draw/panel.h"
#include "engine/scene/node.h"

namespace game {

class Batch;
class Texture;

enum class Pivot { topLeft, top, topRight, left, centre, right, bottomLeft, bottom, bottomRight };

// Quads in the widget's own units, four corners each: lower left, upper left, upper right, lower right.
struct Geometry {
  std::vector<Vec2> vertices;
  std::vector<Vec2> places;  // texture coordinates, origin bottom left
  std::vector<Colour> colours;
  int quads() const { return int(vertices.size()) / 4; }
  void quad(Rect area, Rect place, Colour colour);
  void clear();
};

class Widget : public Component {
 public:
  Widget();

  // ---- size and order. Setters take effect at once
  virtual int width() const { return width_; }
  virtual int height() const { return height_; }
  virtual void setWidth(int width);
  virtual void setHeight(int height);
  void setSize(int width, int height);
  int depth() const { return depth_; }
  void setDepth(int depth);
  Pivot pivot() const { return pivot_; }
  void setPivot(Pivot pivot);
  Rect area() const;                       // in the widget's own units
  virtual void pixelPerfect() {}           // takes the picture's own size
  bool hasSize() const { return sized_; }  // whether a size has been set

  // ---- look
  Colour colour() const { return colour_; }
  void setColour(Colour colour);
  float alpha() const { return colour_.a; }
  void setAlpha(float alpha);
  float finalAlpha() const;  // multiplied by that of all widgets and panels above
  Ref<Look> look() const { return look_; }
  virtual void setLook(Ref<Look> look);
  void setShader(const std::string& name);

  // ---- place on the screen
  Panel* panel() const;
  bool onScreen() const;  // whether its present place lies inside all clip windows, even if it isn't drawn
  void markChanged() { changed_ = true; }
  int renderQueue() const { return order_; }
  int sortingOrder() const { return order_; }
  bool isTouchContinue() const { return touchContinue_; }  // whether a tap on it also reaches what lies beneath
  void setTouchContinue(bool on) { touchContinue_ = on; }

  Handlers<Geometry&> filled;     // called after the quads are written
  bool neverHidden = false;       // drawn even outside the clip window
  bool isPellixDrawCall = false;  // has a renderer of its own, which is drawn at this widget's place; set in onInit
  bool wtianqiflag = false;       // weather widget; stored, no effect

  // ---- for subclasses
  virtual void onInit() {}                 // once, before it is first drawn
  virtual void onFill(Geometry& quads) {}  // writes the quads
  virtual void onSortingChange(int order) {}
  virtual void emit(Batch& batch);  // draws it; replaced by widgets that have a renderer of their own
  virtual Texture* picture() const { return nullptr; }  // the texture that the quads show
  const Geometry& quads() const { return quads_; }      // as they were last written

  void copyFrom(const Component& source) override;

 protected:
  void fill();  // writes the quads anew

  int width_ = 100;
  int height_ = 100;
  int depth_ = 0;
  Pivot pivot_ = Pivot::centre;
  Colour colour_;
  Ref<Look> look_;
  bool changed_ = true;
  bool sized_ = false;
  Geometry quads_;

 private:
  friend class DrawList;

  uint32_t creation_ = 0;
  int order_ = 3000;
  bool ready_ = false;  // onInit has run
  bool touchContinue_ = false;
};

// The product of the alpha of all panels and widgets at and above a node.
float alphaAbove(const Node* node);

}  // namespace game

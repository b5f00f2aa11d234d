// Draws the scene from one list of everything that is shown, sorted by panel, depth and age.
#pragma once
#include "engine/draw/batch.h"
#include "engine/draw/texture.h"
#include "engine/draw/widget.h"

namespace game {

// Draws something that isn't a widget, such as meshes and particles. It is drawn at the place of the nearest widget at
// or above its node that has isPellixDrawCall set. If there is none, it comes first in its panel. With a render queue
// of 30000 or more it is drawn over everything.
class Renderer : public Component {
 public:
  Renderer() { drawn_ = Drawn::renderer; }
  virtual Ref<Look> sharedLook() const { return {}; }  // the first look that it draws with
  int renderQueue() const;                             // of that look
  int sortingOrder = 0;                                // stored, no effect
  virtual void emit(Batch& batch) = 0;
};

// Everything that is shown below a node, in drawing order.
class DrawList {
 public:
  void collect(const Node* top, const Node* alsoTop = nullptr);
  void write(Batch& batch, const ClipWindow& screen);
  int size() const { return int(entries_.size()); }

 private:
  struct Place {  // in drawing order; compared member by member
    uint64_t rank = 0;
    uint32_t age = 0;
    uint32_t entry = 0;  // index into entries_; if all else is equal, the order of the tree decides
    auto operator<=>(const Place&) const = default;
  };
  struct Entry {
    Component* component;
    int panel;
    int depth;
    uint32_t age;
    float alpha;  // product of all panels and widgets above
    bool first;   // drawn before others of its depth
    bool over;    // drawn over everything
    bool free;    // not cut by its panel's clip window
  };
  struct PanelEntry {
    Panel* panel;  // null for what is outside every panel
    ClipWindow window;
    int rank;
  };
  struct Surroundings {
    int panel = 0;
    float alpha = 1;
    const Widget* renderer = nullptr;  // nearest widget that has isPellixDrawCall set
  };
  void walk(const Node* node, Surroundings around);
  void add(Component* component, const Surroundings& around);
  void rankPanels();
  void sort();
  void numberInDrawingOrder();

  std::vector<Entry> entries_;
  std::vector<PanelEntry> panels_;
  std::vector<Place> places_, lastPlaces_;  // in the order of the tree, for this frame and the last
  std::vector<Place> order_;                // places_, sorted
  std::vector<const Node*> stages_;         // drawn by stage cameras
  std::vector<Ptr<Widget>> changed_;
};

class Drawing {
 public:
  static void start();         // registers the drawing with the main loop
  static void setOn(bool on);  // while off, everything is laid out, but drawn only for captureScreen()
  // For tests: while drawing is off, still does everything except the graphics card's work.
  static void setDrawingWithoutCard(bool on);
  static bool isOn();  // also true while rehearsing
  static int quads();  // in the last frame
  static int draws();
};

// A picture of this frame; `area` is in pixels from the bottom left. Complete only after frameDrawn(). Draws the frame
// if that hasn't been done yet.
Ref<Texture> captureScreen(Rect area);
Ref<Texture> captureScreen();
bool saveScreen(const std::string& file);  // as a PNG file; logs a failure

}  // namespace game

// Draws the scene: one list of everything that is shown, ordered by panel, depth and age.
#pragma once
#include "engine/draw/batch.h"
#include "engine/draw/texture.h"
#include "engine/draw/widget.h"

namespace game {

// Draws something that is no widget: meshes, particles. Its turn is that of the nearest widget with a renderer of its
// own, else the beginning of its panel; a render queue of 30000 and more is over everything.
class Renderer : public Component {
 public:
  Renderer() { drawn_ = Drawn::renderer; }
  virtual Ref<Look> sharedLook() const { return {}; }  // the first one it draws with
  int renderQueue() const;                             // of that look
  int sortingOrder = 0;                                // stored, no effect
  virtual void emit(Batch& batch) = 0;
};

// What is shown below one node, in the order in which it is drawn.
class DrawList {
 public:
  void collect(const Node* top, const Node* alsoTop = nullptr);
  void write(Batch& batch, const ClipWindow& screen);
  int size() const { return int(entries_.size()); }

 private:
  struct Place {  // in the order; compared first to last
    uint64_t rank = 0;
    uint32_t age = 0;
    uint32_t entry = 0;  // its number: what is equal keeps the order of the tree
    auto operator<=>(const Place&) const = default;
  };
  struct Entry {
    Component* component;
    int panel;
    int depth;
    uint32_t age;
    float alpha;  // of all above
    bool first;   // before others of its depth
    bool over;    // over everything
    bool free;    // of the clip window
  };
  struct PanelEntry {
    Panel* panel;  // none: what hangs outside every panel
    ClipWindow window;
    int rank;
  };
  struct Surroundings {
    int panel = 0;
    float alpha = 1;
    const Widget* renderer = nullptr;  // nearest widget with a renderer of its own
  };
  void walk(const Node* node, Surroundings around);
  void add(Component* component, const Surroundings& around);
  void rankPanels();
  void sort();
  void tellOrder();

  std::vector<Entry> entries_;
  std::vector<PanelEntry> panels_;
  std::vector<Place> places_, lastPlaces_;  // as they were met
  std::vector<Place> order_;                // the same, sorted
  std::vector<const Node*> stages_;         // drawn by cameras of their own
  std::vector<Ptr<Widget>> changed_;
};

class Drawing {
 public:
  static void start();                 // takes its turns in the loop
  static void setOn(bool on);          // off: all is laid out, nothing is drawn unless somebody looks
  static void setRehearsing(bool on);  // while off, still does all but the graphics card's work; for measuring
  static bool isOn();                  // or rehearsing
  static int quads();                  // of the last picture
  static int draws();
};

// The picture of this frame, upright, in pixels from the bottom left. Complete once frameDrawn() has passed; draws it
// if nobody has yet.
Ref<Texture> captureScreen(Rect area);
Ref<Texture> captureScreen();
bool saveScreen(const std::string& file);  // as a PNG; if not, the log says so

}  // namespace game

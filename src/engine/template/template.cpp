/*
 * Builds node trees from XML files and caches them by path. Reading has two passes: Reader walks
 * the XML and makes nodes, components and simple values at once, but puts events and references to
 * nodes into a list, which readTemplate runs when the whole tree exists, used templates included.
 * Words in the XML are looked up among those registered through attribute(), element() and
 * eventAttribute(), and in the class tables. Steps run through `guarded` with their file and line,
 * so that a failure can be traced to its place.
 */
#include "engine/template/template.h"

#include <map>
#include <pugixml.hpp>
#include <set>
#include <typeindex>

#include "engine/core/log.h"
#include "engine/draw/panel.h"
#include "engine/draw/widget.h"
#include "engine/host/files.h"
#include "engine/host/resources.h"
#include "engine/tables/made_value.h"
#include "engine/tables/method.h"
#include "engine/template/binding.h"
#include "engine/template/events.h"
#include "engine/touch/collider.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// ---- what has been registered for templates

namespace {
// Attributes are kept per class, so one name can work differently for two classes. Elements and
// events have one meaning for all nodes. Registering the same key again replaces the earlier
// function.
struct TemplateWords {
  std::map<std::pair<std::type_index, std::string>, SetAttribute> attributes;
  std::map<std::string, std::function<void(Node&)>> elements;
  std::map<std::string, Listen> events;
};
TemplateWords& words() {
  static auto* all = new TemplateWords;
  return *all;
}
}  // namespace

void attribute(const std::type_info& type, const std::string& name, SetAttribute set) {
  words().attributes[{type, name}] = std::move(set);
}
void element(const std::string& name, std::function<void(Node&)> make) { words().elements[name] = std::move(make); }
void eventAttribute(const std::string& name, Listen listen) { words().events[name] = std::move(listen); }

bool listenTo(const std::string& event, Node& node, std::function<void(bool)> call) {
  const auto known = words().events.find(event);
  return known != words().events.end() && known->second(node, std::move(call));
}

// ---- values

static std::vector<float> readNumbers(const std::string& text) {
  std::vector<float> numbers;
  for (const std::string& piece : split(text, ",")) numbers.push_back(float(parseFloat(piece)));
  return numbers;
}
Vec2 readVec2(const std::string& text) {
  const auto n = readNumbers(text);
  if (n.size() != 2) fail("\"" + text + "\" should be two numbers");
  return {n[0], n[1]};
}
// The text gives the centre, while a Rect begins at its corner: "100,40" becomes {-50, -20, 100,
// 40} and "10,20,100,40" becomes {-40, 0, 100, 40}.
Rect readArea(const std::string& text) {
  const auto n = readNumbers(text);
  if (n.size() == 2) return {-n[0] / 2, -n[1] / 2, n[0], n[1]};
  if (n.size() == 4) return {n[0] - n[2] / 2, n[1] - n[3] / 2, n[2], n[3]};
  fail("\"" + text + "\" should be \"width,height\" or \"x,y,width,height\"");
}

// ---- reading one file

namespace {

struct Source {  // the file being read; at() gives "file:line"
  std::string file;
  std::string text;
  std::string at(const pugi::xml_node& xml) const { return at(xml.offset_debug()); }
  std::string at(ptrdiff_t offset) const {
    offset = std::clamp<ptrdiff_t>(offset, 0, ptrdiff_t(text.size()));
    return file + ":" + std::to_string(1 + std::count(text.begin(), text.begin() + offset, '\n'));
  }
};

// Throws, and logs each damaged file only once, however many screens use it.
[[noreturn]] void refuseFile(const std::string& fault) {
  static auto& told = *new std::set<std::string>;
  // The set holds whole messages, so two different faults of one file are both logged. The
  // exception is thrown each time.
  if (told.insert(fault).second) Log::write(Log::error, fault);
  throw KnownFailure(fault);
}

class Reader {
 public:
  // The list is shared with the readers of used templates, so one second pass covers the whole
  // tree. It must outlive the reader.
  explicit Reader(std::vector<std::function<void()>>& later) : later_(later) {}

  // Takes a path without ".xml". A file that can't be read gives an empty text, which pugixml
  // refuses for want of a root element, so it ends in refuseFile like a damaged one.
  Node* read(const std::string& path) {
    source_.file = path + ".xml";
    source_.text = Files::read(Files::packaged + "ui/" + source_.file).value_or("");
    pugi::xml_document document;
    const auto result = document.load_buffer(source_.text.data(), source_.text.size());
    if (!result) refuseFile("content/ui/" + source_.at(result.offset) + ": " + result.description());
    const pugi::xml_node top = document.document_element();
    // A file whose top element is <use> is a variant: it takes the tree of another template as its
    // root and then applies its own attributes and children to it.
    const bool isVariant = std::string_view(top.name()) == "use";
    Node* root = isVariant ? include(usedPath(top)) : newTemplate("");
    // "a/b/Shop" gives "Shop". Without a slash, rfind returns npos, and adding 1 wraps to 0, so
    // the whole path is kept. A "name" attribute, read afterwards, can still replace it.
    root->name = path.substr(path.rfind('/') + 1);
    if (isVariant)
      change(top, root);
    else
      node(top, root);
    return root;
  }

 private:
  // Leaves a step to the second pass, when every node exists: references and events need that.
  void afterwards(const pugi::xml_node& xml, std::function<void()> step) {
    // The place is worked out now, because the reader and its XML document are gone when the
    // second pass runs. For the same reason a step may use neither `this` nor an XML node, just
    // copies and objects that belong to the tree or the class tables.
    later_.push_back([place = source_.at(xml), step] { guarded("content/ui/" + place, step); });
  }
  void now(const pugi::xml_node& xml, const std::function<void()>& step) {
    // The place is passed as a function, so the line breaks are counted only if it is called.
    guarded([&] { return "content/ui/" + source_.at(xml); }, step);
  }

  void node(const pugi::xml_node& xml, Node* made) {
    made->source = source_.file;
    const std::string kind = xml.name();
    // <node> is a bare node. Other names must be registered, and their components are added before
    // the attributes are read.
    if (kind != "node") {
      const auto known = words().elements.find(kind);
      if (known == words().elements.end())
        now(xml, [&] { fail("unknown element <" + kind + ">"); });
      else
        known->second(*made);
    }
    attributes(xml, made);
    inner(xml, made);
  }

  void inner(const pugi::xml_node& xml, Node* made) {
    for (const pugi::xml_node& child : xml.children()) {
      const std::string kind = child.name();
      // Text and comments between the tags are not elements and are passed over.
      if (child.type() != pugi::node_element) continue;
      if (kind == "use") {
        use(child, made);
      } else if (kind == "set") {
        // Without "at", a <set> changes the node it stands in.
        const std::string path = child.attribute("at").as_string(".");
        now(child, [&] { change(child, path == "." ? made : made->child(path)); });
      } else if (std::isupper(uint8_t(kind[0])) || findClass(kind)) {  // some classes begin with a small letter
        // A capital letter alone leads here, so a misspelt class is reported as an unknown
        // component, not as an unknown element.
        now(child, [&] { component(child, made); });
      } else {
        Node* below = newTemplate(kind);
        below->setParent(made);
        node(child, below);
      }
    }
  }

  void component(const pugi::xml_node& xml, Node* made) {
    const Class* type = findClass(xml.name());
    if (!type) fail(std::string("unknown component <") + xml.name() + ">");
    Component* added = made->add(*type);
    // Attributes in a component's own tag go to that component alone, whereas those in a node's
    // tag try the node, the events and then its components. Each is a separate step with its own
    // report.
    for (const auto& one : xml.attributes())
      now(xml, [&] {
        if (std::string_view(one.name()) == "enabled")
          added->setEnabled(parseBool(one.value()));
        else if (!set(xml, *added, one.name(), one.value()))
          unknown(added, one.name());
      });
  }

  static std::string usedPath(const pugi::xml_node& xml) {
    const std::string path = xml.attribute("template").as_string();
    const std::string found = templatePath(path);
    if (found.empty()) fail("no template \"" + path + "\"");
    return found;
  }
  // The used tree is read completely before this tag's attributes and children are applied, so
  // they override what the template set. This also holds for references: their steps are queued
  // later and so run later.
  void use(const pugi::xml_node& xml, Node* parent) {
    now(xml, [&] {
      Node* made = include(usedPath(xml));
      made->setParent(parent);
      change(xml, made);
    });
  }
  // Reads a template that another one uses. If its file is damaged, so is the whole template: the second pass then
  // begins with that failure, before later steps look for the missing nodes.
  Node* include(const std::string& path) {
    try {
      // Reads the file anew instead of taking the cached tree, so each use has its own nodes. The
      // new reader has its own source, and its messages therefore name the used file.
      return Reader(later_).read(path);
    } catch (const KnownFailure& failure) {
      later_.insert(later_.begin(), [failure] { throw failure; });
      throw;
    }
  }
  void change(const pugi::xml_node& xml, Node* made) {
    attributes(xml, made);
    inner(xml, made);
  }

  // ---- attributes

  void attributes(const pugi::xml_node& xml, Node* made) {
    const bool changes = std::string_view(xml.name()) == "set" || std::string_view(xml.name()) == "use";
    for (const auto& one : xml.attributes()) {
      const std::string name = one.name(), value = one.value();
      // These attributes say which template or node is meant and are not values to set. In a
      // <use>, "at" is still the position.
      if (changes && (name == "template" || (name == "at" && std::string_view(xml.name()) == "set"))) continue;
      if (name == "touch" || name == "clip") continue;  // set last, because they depend on the size
      now(xml, [&] {
        // The order decides who gets a name: first the node, then an event, then the components.
        // To reach a component's field that is hidden this way, write the class before it, as in
        // "Label.name".
        if (!nodeAttribute(made, name, value) && !event(xml, made, name, value) &&
            !anyComponent(xml, made, name, value))
          unknown(made->components().empty() ? nullptr : made->components()[0], name);
      });
    }
    if (auto touch = xml.attribute("touch")) now(xml, [&] { touchArea(made, touch.value()); });
    if (auto clip = xml.attribute("clip")) now(xml, [&] { clipArea(made, clip.value()); });
  }

  // Returns false only for a name it doesn't know, so that the caller can try elsewhere. A known
  // name with a bad position fails instead.
  static bool nodeAttribute(Node* made, const std::string& name, const std::string& value) {
    if (name == "name") {
      made->name = value;
    } else if (name == "active") {
      made->setActive(parseBool(value));
    } else if (name == "at" || name == "to") {  // in a <set>, "at" names the node
      const auto n = readNumbers(value);
      if (n.size() < 2 || n.size() > 3) fail("\"" + value + "\" should be \"x,y\"");
      made->setPosition({n[0], n[1], n.size() > 2 ? n[2] : 0});
    } else if (name == "turn") {
      made->setRotation({0, 0, float(parseFloat(value))});
    } else if (name == "scale") {
      const auto n = readNumbers(value);
      // One number scales all three axes; "2,3" gives (2, 3, 1).
      made->setScale(n.size() == 1 ? Vec3(n[0], n[0], n[0]) : Vec3(n[0], n.at(1), 1));
    } else if (name == "tag") {
      made->tag = value;
    } else if (name == "layer") {
      made->layer = parseInt(value);
    } else {
      return false;
    }
    return true;
  }

  // "no" removes the collider, "fit" copies the area that the widget has at this moment, and other
  // texts are read as an area. "fit" is the reason why the size must be set first.
  static void touchArea(Node* made, const std::string& value) {
    if (value == "no") return destroyNow(made->ensure<Collider>());
    auto* collider = made->ensure<Collider>();
    const Widget* widget = made->get<Widget>();
    if (value == "fit" && !widget) fail("touch=\"fit\" needs a widget with a size");
    const Rect area = value == "fit" ? widget->area() : readArea(value);
    collider->centre = Vec3(area.centre());
    collider->size = {area.width, area.height, 0};
  }

  static void clipArea(Node* made, const std::string& value) {
    Panel* panel = made->get<Panel>();
    if (!panel) fail("only a panel can clip");
    panel->setClipping(value != "no");
    if (value == "no") return;
    const Rect area = readArea(value);
    // The region is given by its centre, so the corner that readArea worked out is turned back:
    // "10,20,100,40" arrives as the same four numbers.
    panel->setBaseRegion({area.centre().x, area.centre().y, area.width, area.height});
  }

  // Binds "click" and other events to a method, which belongs to the nearest component at or above the node that has
  // one of this name.
  bool event(const pugi::xml_node& xml, Node* made, const std::string& name, const std::string& method) {
    if (!words().events.contains(name)) return false;
    // The search waits because a component further up may stand after this node in the file. The
    // attribute counts as handled already, so a missing method is reported only in the second
    // pass.
    afterwards(xml, [=] {
      for (Node* node = made; node; node = node->parent())
        for (Component* component : node->components())
          if (hasMethod(*component, method)) return made->ensure<EventBindings>()->bind(name, component, method);
      fail("no component at or above " + made->name + " has a method " + method);
    });
    return true;
  }

  bool anyComponent(const pugi::xml_node& xml, Node* made, const std::string& name, const std::string& value) {
    // "Label.size" addresses just the node's component of that class. If there is no such class or
    // component, the result is false, and the attribute is reported as unknown.
    if (const size_t dot = name.find('.'); dot != name.npos) {
      const Class* type = findClass(name.substr(0, dot));
      Component* component = type ? made->get(*type) : nullptr;
      return component && set(xml, *component, name.substr(dot + 1), value);
    }
    // Without a class name, the first component that accepts the attribute gets it, and the others
    // are not asked.
    for (Component* component : made->components())
      if (set(xml, *component, name, value)) return true;
    return false;
  }

  // Looks for registered attributes first, from the component's own class up through its bases,
  // then for a field in the tables, then for a setter. A registered attribute thus hides a field
  // of the same name. False means that nothing took the name.
  bool set(const pugi::xml_node& xml, Component& component, const std::string& name, const std::string& value) {
    const Class& type = classOf(component);
    for (const Class* one = &type; one; one = one->base) {
      if (!one->info) continue;
      const auto known = words().attributes.find({*one->info, name});
      if (known == words().attributes.end()) continue;
      known->second(component, value);
      return true;
    }
    const Field* field = type.field(name);
    // "node" is never written as a field: it links the component to its node, and refer() starts
    // its search there.
    if (!field || name == "node") return setByMethod(xml, component, name, value);
    put(xml, component, *field->type, field->in(&component), value);
    return true;
  }

  // Sets an attribute through its setter: "text" calls setText.
  bool setByMethod(const pugi::xml_node& xml, Component& component, const std::string& name, const std::string& value) {
    const std::string wanted = "set" + std::string(1, char(std::toupper(uint8_t(name[0])))) + name.substr(1);
    const Method* method = findMethod(classOf(component), wanted);
    if (!method || method->arguments.size() != 1) return false;
    const Type* type = method->arguments[0];
    if (type->kind == Kind::reference) type = type->element;
    if (!type->handling) return false;
    // A reference must wait as a whole. put() would just queue the write, and by the second pass
    // the argument made in give() would be gone; so the argument is made, filled and passed on in
    // one later step.
    if (type->kind != Kind::thing) {
      give(component, *method, *type, [&](void* at) { put(xml, component, *type, at, value); });
      return true;
    }
    afterwards(xml, [=, &component] {
      give(component, *method, *type, [&](void* at) { refer(component, *type, *static_cast<AnyPtr*>(at), value); });
    });
    return true;
  }
  // Makes an empty argument, lets `fill` write it and calls the setter. The argument lives until
  // the call has returned; a setter that needs the value longer must keep its own.
  static void give(Component& component, const Method& method, const Type& type,
                   const std::function<void(void*)>& fill) {
    const MadeValue argument(type);
    fill(argument.at());
    void* values[] = {&component, argument.at()};
    method.call(values, nullptr);
  }

  // Writes a value into the memory at `at`, by the type of the field or argument.
  void put(const pugi::xml_node& xml, Component& owner, const Type& type, void* at, const std::string& value) {
    switch (type.kind) {
      case Kind::boolean: *static_cast<bool*>(at) = parseBool(value); return;
      case Kind::float32: *static_cast<float*>(at) = float(parseFloat(value)); return;
      case Kind::float64: *static_cast<double*>(at) = parseFloat(value); return;
      // A backslash followed by "n" in the attribute becomes a real line break.
      case Kind::text: *static_cast<std::string*>(at) = replaced(value, "\\n", "\n"); return;
      case Kind::enumeration: {
        const NamedValue* named = type.of ? type.of->value(value) : nullptr;
        // A name that C++ reserves is declared with a "_" after it.
        if (!named && type.of) named = type.of->value(value + "_");
        // A text that is no known name is read as a number, so an enumeration can also be set by
        // value.
        return setWhole(type, at, named ? named->value : parseLong(value));
      }
      case Kind::plain: return putPlain(type, at, value);
      case Kind::record: {
        // The field's class decides which sort of resource is loaded, so its type information is
        // needed.
        if (!type.of || !type.of->info) fail("nothing is known of this field's class");
        const auto resource = loadResource(*type.of->info, value);
        if (!resource) fail(std::string("no ") + type.of->name + " \"" + value + "\"");
        *static_cast<AnyRef*>(at) = resource;
        return;
      }
      case Kind::thing:  // may be set later: `at` lies in the component, which lives as long as the template
        return afterwards(xml, [&owner, &type, at, value] { refer(owner, type, *static_cast<AnyPtr*>(at), value); });
      case Kind::list:
      case Kind::array: return putList(xml, owner, type, at, value);
      default: break;
    }
    // What remains are whole numbers of different widths. setWhole stores as many low bytes as the
    // type has, so a number that is too large is cut: 300 in one byte becomes 44.
    if (!isWhole(type.kind)) fail(std::string("a template can't set a ") + type.name);
    setWhole(type, at, parseLong(value));
  }

  void putList(const pugi::xml_node& xml, Component& owner, const Type& type, void* at, const std::string& value) {
    // An empty text gives an empty list, not a list with one empty item.
    const auto pieces = value.empty() ? std::vector<std::string>() : split(value, "|");
    // The list is resized before its items are asked for, since resizing can move them. Items are
    // then found by their size: with 4 bytes each, the third begins at byte 8.
    type.handling->resize(at, int(pieces.size()));
    auto* items = static_cast<char*>(type.handling->items(at));
    for (size_t i = 0; i < pieces.size(); ++i)
      put(xml, owner, *type.element, items + i * type.element->size, pieces[i]);
  }

  // Colours have their own notation. Other plain types take numbers for their fields in declared
  // order: "1,2" for three floats sets the first two and leaves the third as it was, while a
  // fourth number fails.
  static void putPlain(const Type& type, void* at, const std::string& value) {
    if (std::string_view(type.of->name) == "Colour") {
      *static_cast<Colour*>(at) = parseColour(value);
      return;
    }
    const auto numbers = readNumbers(value);
    if (int(numbers.size()) > type.of->fields.size()) fail("\"" + value + "\" has too many numbers");
    for (size_t i = 0; i < numbers.size(); ++i) {
      const Field& part = type.of->fields[int(i)];
      if (part.type->kind != Kind::float32) fail(std::string("a template can't set a ") + type.name);
      *static_cast<float*>(part.in(at)) = numbers[i];
    }
  }

  // Finds what a path names, starting from the component's node: a node or, if the field asks for one, the node's
  // component. A field for nodes may also name a template.
  static void refer(Component& owner, const Type& type, AnyPtr& pointer, const std::string& path) {
    const bool wantsNode = type.of && std::string_view(type.of->name) == "Node";
    // "." means the component's own node, which find() gets as an empty path.
    Node* found = owner.node->find(path == "." ? "" : path).get();
    // A node below comes first; a template is tried only when none is found. The pointer then
    // refers to the cached tree itself, not to a copy.
    if (!found && wantsNode) found = templateNode(path);
    if (!found) fail("there is no \"" + path + "\" below " + owner.node->name);
    if (wantsNode) {
      pointer = AnyPtr(found);
      return;
    }
    // For a component field the path still names a node, and the component is taken from it by the
    // field's class.
    Component* component = type.of ? found->get(*type.of) : nullptr;
    if (!component) fail(path + " is a " + found->describe() + ", not a " + (type.of ? type.of->name : type.name));
    pointer = AnyPtr(component);
  }

  // ---- messages about unknown attributes

  static int distance(const std::string& a, const std::string& b) {
    std::vector<int> row(b.size() + 1);
    for (size_t j = 0; j <= b.size(); ++j) row[j] = int(j);
    for (size_t i = 1; i <= a.size(); ++i) {
      int before = std::exchange(row[0], int(i));
      for (size_t j = 1; j <= b.size(); ++j)
        before = std::exchange(row[j], std::min({row[j] + 1, row[j - 1] + 1, before + (a[i - 1] != b[j - 1])}));
    }
    return row.back();
  }

  [[noreturn]] static void unknown(const Component* component, const std::string& name) {
    // This list is never empty, so there is always a nearest word. It is extended by the events
    // and, if there is a component, by the fields and registered attributes of its class and base
    // classes.
    std::vector<std::string> known = {"name", "active", "at", "turn", "scale", "tag", "layer", "touch"};
    for (const auto& [event, listen] : words().events) known.push_back(event);
    const Class* ofComponent = component ? &classOf(*component) : nullptr;
    for (const Class* type = ofComponent; type; type = type->base) {
      for (const Field& field : type->fields) known.push_back(field.name);
      for (const auto& [key, set] : words().attributes)
        if (type->info && key.first == *type->info) known.push_back(key.second);
    }
    const auto nearest = std::min_element(known.begin(), known.end(), [&](const auto& a, const auto& b) {
      return distance(a, name) < distance(b, name);
    });
    // Beyond three changes the nearest word is hardly what was meant, so no hint is given. "actve"
    // is one change from "active" and gets one.
    const std::string hint = distance(*nearest, name) <= 3 ? " (did you mean \"" + *nearest + "\"?)" : "";
    fail((component ? classOf(*component).name : std::string("a node")) + " has no \"" + name + "\"" + hint);
  }

 public:
  // Tries the path as given, then below "NUIPrefab/", and returns the one that exists, still
  // without ".xml". Empty if there is neither.
  static std::string templatePath(const std::string& path) {
    for (const std::string& root : {std::string(), std::string("NUIPrefab/")})
      if (Files::exists(Files::packaged + "ui/" + root + path + ".xml")) return root + path;
    return "";
  }

 private:
  std::vector<std::function<void()>>& later_;
  Source source_;
};

std::map<std::string, Ptr<Node>>& templateCache() {
  static auto* cache = new std::map<std::string, Ptr<Node>>;
  return *cache;
}

Node* readTemplate(const std::string& path) {
  std::vector<std::function<void()>> later;
  Node* root = Reader(later).read(path);
  // Steps run in the order of the file. If one throws, the rest is skipped and no root is
  // returned.
  for (size_t i = 0; i < later.size(); ++i) later[i]();
  return root;
}

}  // namespace

// ---- finding

Node* templateNode(const std::string& path) {
  const auto known = templateCache().find(path);
  if (known != templateCache().end()) return known->second.get();
  const std::string found = Reader::templatePath(path);
  Node* made = found.empty() ? nullptr : readTemplate(found);
  // A missing template is remembered as null, so its file isn't looked for again. If reading
  // throws, nothing is stored, and the next request reads the file again. The key is the path as
  // asked for, so two spellings of one file give two trees.
  templateCache()[path] = made;
  return made;
}

// Needs the same spelling as the request that loaded the template. The entry leaves the cache
// before its tree is destroyed, and the next request reads the file anew.
void forgetTemplate(const std::string& path) {
  if (const auto known = templateCache().extract(path)) destroy(known.mapped().get());
}

// For callers that can't go on without the template: fails where templateNode returns null.
Node* neededTemplate(const std::string& path) {
  Node* found = templateNode(path);
  if (!found) fail("there is no template " + path);
  return found;
}

}  // namespace game

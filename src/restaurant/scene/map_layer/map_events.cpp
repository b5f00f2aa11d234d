// The list of running events. Events are told when a person or a piece of furniture is taken away.
#include "api/main_screen.h"
#include "engine/core/log.h"
#include "restaurant/events/event_helpers.h"
#include "restaurant/scene/map_layer.h"

namespace game {

Ref<CTEvent> MapLayer::addEvent(int id, Ptr<People> person, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId, int,
                                Ptr<People> other) {
  auto event = make<CTEvent>(this);
  event->iinit(id, person, from, to, dishId, 0, other);
  eventlist.add(event);
  return event;
}

void MapLayer::addEvent1(int id, Ptr<People> person, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId, int,
                         Ptr<People> other) {
  auto event = make<CTEvent>(this);
  event->iinit(id, person, from, to, dishId, 0, other);
  eventtemplist.add(event);
}

void MapLayer::storeEvent() {
  eventlist.addAll(eventtemplist);
  eventtemplist.clear();
}

static std::string placeOf(const CTEvent& event) {
  return "event " + std::to_string(event.eid) + " at step " + std::to_string(event.runsta);
}

// Calls an event. If that fails, the other events still go on.
template <class Call>
static void callEvent(const Ref<CTEvent>& event, Call call) {
  guarded([&] { return placeOf(*event); }, [&] { call(*event); });
}

// Logs a warning if an event stays at one step for too long. Whatever the player leaves undone, nobody may have to wait
// longer than this.
static void warnIfStuck(CTEvent& event) {
  static constexpr int longest = 5400;  // ticks, i.e. three minutes
  const bool stays = std::exchange(event.lastStep, event.runsta) == event.runsta;
  event.ticksThere = stays && !event.lastsByItself() ? event.ticksThere + 1 : 0;
  if (event.ticksThere == longest) Log::write(Log::warning, "somebody is held up in the restaurant: " + placeOf(event));
}

// These loops use an index, so that events that are added meanwhile are called, too.
void MapLayer::stepEvents() {
  updateTicksToWait();
  for (const Ptr<People>& person : pplist) person->wasJustFreed = false;
  for (int i = 0; i < eventlist.size(); ++i) {
    const Ref<CTEvent> event = eventlist[i];
    callEvent(event, [](CTEvent& running) { running.logic(); });
    warnIfStuck(*event);
    if (event->sta == CTEvent::STA_END) eventlist.removeAt(i--);
  }
}

template <class Call>
static void callEvents(const List<Ref<CTEvent>>& events, Call call) {
  for (int i = 0; i < events.size(); ++i) callEvent(Ref<CTEvent>(events[i]), call);
}

void MapLayer::clearEventByPP(Ptr<People> person, bool delflag) {
  callEvents(eventlist, [&](CTEvent& event) { event.ppmovetest(person, delflag); });
}

void MapLayer::clearEventByJJ(Ptr<JiaJu> piece, bool delflag) {
  callEvents(eventlist, [&](CTEvent& event) { event.jjmovetest(piece, delflag); });
}

void MapLayer::clearEventByJJcf(Ptr<JiaJu> piece, bool delflag) {
  callEvents(eventlist, [&](CTEvent& event) { event.jjmovetestcf(piece, delflag); });
}

void MapLayer::clearmenu(Ptr<JiaJu> piece) {
  if (nowchuguiorchufang == piece) MainScreen::doShowNormal();
}

}  // namespace game

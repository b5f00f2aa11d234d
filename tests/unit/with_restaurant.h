/*
 * Gives tests a restaurant that is built from a record instead of a server's answer. plan() clears
 * the scene and starts an empty record, put() and hire() fill it with furniture and staff, and
 * build() makes the map from it, so the record should be filled before building. While a test
 * runs, log messages other than normal ones collect in a shared list, and any left at the end make
 * the test fail.
 */
#pragma once
#include <gtest/gtest.h>

#include <mutex>

#include "anim/skeleton/action_group.h"
#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"
#include "engine/touch/dispatch.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/records.h"
#include "player/user_bean.h"
#include "requests/net_sender.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/pass.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/ui_untils.h"

namespace game {

// A restaurant without the loading screen and the main screen.
struct RestaurantTest : WithShippedTables {
  static constexpr byte downstairs = StorageFurniture::USE_IN_CAFE, upstairs = StorageFurniture::USE_IN_STAFFROOM;
  static constexpr int plant = 0, longCounter = 7;  // ids of decorations; the second covers 1 x 2 cells
  static inline std::vector<std::string> complaints;

  static void SetUpTestSuite() {
    WithShippedTables::SetUpTestSuite();
    Clock::runWithFrames(1'000'000);
    static std::once_flag started;
    // The suites derived from this fixture each run this function, but these starts must happen
    // once per process; a second listen() would be a second registration of the same listener.
    std::call_once(started, [] {
      startTemplates();
      startInterface();
      TouchDispatch::start();
      listen();
    });
  }
  static void TearDownTestSuite() {
    SActionGroup::delAGFromBuffer("Vezerid");
    SPaintNode::zhengag = SPaintNode::beiag = nullptr;
    Playerr::clearAll();
    Clock::runWithFrames(0);
    WithShippedTables::TearDownTestSuite();
  }
  static void listen() {
    Log::listen([](const std::string& text, const std::string&, Log::Kind kind) {
      if (kind != Log::normal && isListening) complaints.push_back(text);
    });
  }
  static inline std::atomic<bool> isListening = false;

  void SetUp() override {
    Random::seed(1);
    isListening = true;
    plan(7, 7);
  }
  // Listening goes on during the demolition, so complaints from taking the scene apart count as
  // well. The exchange empties the list even if the check fails, which keeps one test's complaints
  // out of the next.
  void TearDown() override {
    demolish();
    NotifyMessage::clearNotifyMessage();
    BeanInstance::getInstance()->setUserBean(nullptr);
    isListening = false;
    EXPECT_EQ(std::exchange(complaints, {}), std::vector<std::string>());
  }
  void demolish() {
    if (map) map->returejjbuffer();
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    pass(1);
  }

  // The staff room is 4 cells smaller each way, so plan(7, 7) makes one of 3 x 3. Anything put or
  // hired before is lost with the old record.
  void plan(int width, int depth) {
    demolish();
    record = make<GameData>();
    record->finishedTutor.add(make<PomTutorBean>());
    record->finishedTutor[0]->tutor_name = "tut_start";
    record->finishedTutor[0]->step = 100;
    record->restaurantXTileSum = width;
    record->restaurantYTileSum = depth;
    record->staffRoomXTileSum = width - 4;
    record->staffRoomYTileSum = depth - 4;
  }
  // The returned uid identifies the piece, for instance as the stove given to hire().
  int64_t put(int type, int id, int x, int y, int facing = 0, byte floor = downstairs) {
    record->storageFurnitureList.add(make<StorageFurniture>(id, ++record->uid, type, floor, x, y, facing));
    return record->uid;
  }
  void hire(int work, int64_t stove = -1) {
    auto girl = make<UserStaff>();
    // Read before the girl is added, so the first one gets 0. Her uid comes from the counter that
    // furniture uses too, so the two can't collide.
    girl->id = record->staffList.size();
    girl->uid = ++record->uid;
    girl->energy = 100;
    girl->workType = work;
    girl->furnitureUid = stove;
    record->staffList.add(girl);
  }
  void build(int until = 100) {
    Node* manager = addChild(sceneRoot());
    manager->setActive(false);  // an active one would request the player's own restaurant
    map = newPrefab<MapLayer>("vmaplayer");
    BeanInstance::getInstance()->setUserBean(make<UserBean>(record));
    NetSender::user = UserBean::own();
    auto* scene = manager->add<MapManager>();
    scene->mload = MapManager::poolHolder();
    scene->bean = UserBean::own();
    map->iinityibu(scene, scene->bean, 0);
    map->node->setParent(sceneRoot());
    static constexpr int afterMainScreen = 12, warmUp = 80;
    // Steps 12 to `until` run in order, without 80: build(20) runs nine of them, and anything
    // below 12 runs none.
    for (int progress = afterMainScreen; progress <= until; ++progress)
      if (progress != warmUp) map->init2(progress);
    map->guests.creatgkdelay = INT32_MIN;  // so that no guests come
  }
  People& girl(int index) { return *map->pplist[index]; }

  Ref<GameData> record;
  Ptr<MapLayer> map;
};

}  // namespace game

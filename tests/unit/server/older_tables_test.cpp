// The operator may go back to tables that lack the newest rows.
#include "defs/rows/global.h"
#include "engine/core/log.h"
#include "player/bean_instance.h"
#include "player/user_bean.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {

static std::unique_ptr<ByteSource> fileOf(const DesignTable& table, int lackingRows) {
  std::string bytes = *Files::read(Files::packaged + table.path());
  char* columns = bytes.data();  // the file begins with the count and kinds of the columns, then the count of rows
  char* rows = columns + sizeof(int) + fromBigEndian<int>(columns);
  toBigEndian(rows, fromBigEndian<int>(rows) - lackingRows);
  return std::make_unique<ByteSource>(bytes);
}

class OlderTables : public WithServer {
 protected:
  void TearDown() override {
    BeanInstance::getInstance()->setUserBean(nullptr);
    WithServer::TearDown();
  }

  // The server reads the player's record again, and the game builds its model from that. Returns whether both succeed.
  bool canPlay(const std::string& kind, int id) {
    server->store.forget(id);
    Peer peer(*server);
    peer.send(Peer::login(kind + ".player"));
    const auto reply = peer.receive().first().as<X10102Response>();
    BeanInstance::getInstance()->setUserBean(nullptr);
    const bool plays = reply->code == Response::SUCCESS && guarded("the player's game", [&] {
                         BeanInstance::getInstance()->setUserBean(make<UserBean>(reply->bean));
                       });
    server->connections.dropEveryone();
    return plays;
  }
};

TEST_F(OlderTables, DontPreventALogin) {
  const int settled = prepared("settled"), rich = prepared("rich");
  for (const DesignTable& table : allTables()) {
    if (table.count() < 2) continue;
    table.load(table, fileOf(table, 1));
    EXPECT_TRUE(canPlay("settled", settled)) << "without the last row of " << table.file;
    EXPECT_TRUE(canPlay("rich", rich)) << "without the last row of " << table.file;
    table.load(table, fileOf(table, 0));
  }
}

TEST_F(OlderTables, LeaveNewValuesToTheProgram) {
  const std::string path = allTables().front().path();
  const Ref<GlobalBean> newest = GlobalDef::datas.last();
  std::string older = *Files::read(Files::packaged + path);
  older.replace(older.find(newest->Key), 1, "-");
  Files::write(server->published.folder + path, older);
  server->published.loadTables();
  EXPECT_EQ(GlobalDef::getValueString(newest->Key), newest->Value);
}

}  // namespace game::server

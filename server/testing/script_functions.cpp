#include "server/testing/script_functions.h"

#include "server/core/account.h"
#include "server/core/ledger.h"
#include "server/core/new_accounts.h"
#include "server/core/pushes.h"
#include "server/server.h"
#include "server/testing/possessions.h"
#include "server/testing/whole_record.h"
#include "server/town/town.h"

namespace game::server {

static int wholeNumber(const ScriptValues& given, size_t place) { return int(given.at(place).number()); }

template <auto compare>
static ScriptValues linesOf(const ScriptValues& given) {
  std::string lines;
  for (const std::string& line : compare(*given.at(0).record<GameData>(), *given.at(1).record<GameData>()))
    lines += line + "\n";
  return {lines};
}

void defineComparing(ScriptState& script) {
  script.define("differencesOf", linesOf<differences>);
  script.define("unlikeFieldsOf", linesOf<unlikeFields>);
}

static void changeAccount(const ScriptValues& given) {
  Server::running()->change(wholeNumber(given, 0), [&](Account& account) {
    const ScriptResult result = (*given.at(1).function())({AnyRef(account.data)});
    if (!result.ok) fail(result.error);
  });
}

static int prepareAnotherPlayer(Server& server, const std::string& kind) {
  const std::string name = preparePlayer(server, kind, "secret");
  int id = 0;
  server.transact([&] { id = playerNamed(name)->id; });
  return id;
}

void defineServerFunctions(ScriptState& script) {
  Server* server = Server::running();
  const auto defineAction = [&](const char* name, std::function<void(const ScriptValues&)> work) {
    script.define(name, [work](const ScriptValues& given) { return work(given), ScriptValues{}; });
  };
  script.define("serverDataOf",
                [=](auto& given) { return ScriptValues{AnyRef(server->dataOf(wholeNumber(given, 0)))}; });
  script.define("serverAnswerAs", [=](const ScriptValues& given) {
    return ScriptValues{AnyRef(server->answerAs(wholeNumber(given, 0), given.at(1).record<Request>()))};
  });
  defineAction("serverChange", changeAccount);
  script.define("serverPreparePlayer", [=](const ScriptValues& given) {
    return ScriptValues{prepareAnotherPlayer(*server, given.at(0).text())};
  });
  defineAction("serverGive", [=](const ScriptValues& given) {
    const Item item{wholeNumber(given, 1), wholeNumber(given, 2), wholeNumber(given, 3)};
    server->change(wholeNumber(given, 0), [&](Account& account) { grant(account, item); });
  });
  defineAction("serverNoteGuest", [=](auto& given) { server->change(wholeNumber(given, 0), noteGuest); });
  defineAction("serverRefuseNext",
               [=](auto& given) { server->refuseNext(wholeNumber(given, 0), wholeNumber(given, 1)); });
  defineAction("serverCutAt", [=](auto& given) { server->connections.cutAt = wholeNumber(given, 0); });
  defineAction("serverCutLink", [=](auto& given) { server->connections.cutLink(wholeNumber(given, 0)); });
  defineAction("serverLoseLink", [](auto&) { faultsOfNewestLink()->loseAll = true; });
  defineAction("serverDelay", [=](auto& given) { server->connections.delay = int(given.at(0).number() * 1000); });
  defineAction("serverSameLuck", [=](auto&) { server->sameLuck = true; });
  defineAction("serverTell", [=](const ScriptValues& given) {
    server->transact([&] { sendPush(wholeNumber(given, 0), given.at(1).record<Response>()); });
  });
  defineComparing(script);
}

}  // namespace game::server

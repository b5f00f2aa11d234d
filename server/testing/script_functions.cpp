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

static const char* const kServerFunctions = R"(
local function own() return NetSender.user:getUserId() end
server = {
  dataOf = function(userId) return serverDataOf(userId or own()) end,
  change = serverChange,
  answerAs = serverAnswerAs,
  give = serverGive,
  refuseNext = function(class, code) serverRefuseNext(class().msgType, code) end,
  cutAt = function(class) serverCutAt(class().msgType) end,
  cutLink = function() serverCutLink(NetSender.isOnlogin and own() or 0) end,
  loseLink = serverLoseLink,
  delay = serverDelay,
  sameLuck = serverSameLuck,
  tell = function(push) serverTell(own(), push) end,
  preparePlayer = serverPreparePlayer,
  serveGuests = function(minutes, userId)
    for _ = 1, minutes do
      jump(1 / 60)
      serverNoteGuest(userId or own())
    end
  end,
}
)";

static const char* const kFunctionsOfJoinedServer = R"(
server = {
  -- The player's own, as it is given to a game that mends its link.
  dataOf = function()
    local record
    function ScriptManager.responsecome(reply)
      if reply.msgType == X10102Request().msgType then record = reply.bean end
      return ScriptManager.original.responsecome(reply)
    end
    NetSender.sendLoginAgain(true, nil)
    waitFor(function() return record end, 30)
    ScriptManager.responsecome = nil
    return record
  end,
}
)";

static const char* const kComparingFunctions = R"(
local function compared(data, compare)
  local theirs, lines = server.dataOf(data:getUserId())
  Served.changeStock(NetSender.user.gameData, function() lines = compare(data, theirs) end) -- the server has what is being served
  return lines
end
function unlikeFields(data) return compared(data, unlikeFieldsOf) end
function differences(data) return compared(data, differencesOf) end

-- The restaurant reports a little later than it books, so the two sides get some time to meet.
function agree()
  for _ = 1, 120 do
    if not NetSender.isOnlogin or differences(NetSender.user.gameData) == "" then return end
    wait(0.5)
  end
  for line in differences(NetSender.user.gameData):gmatch("[^\n]+") do complain("the sides differ in " .. line) end
end
)";

static int wholeNumber(const ScriptValues& given, size_t place) { return int(given.at(place).number()); }

template <auto compare>
static ScriptValues linesOf(const ScriptValues& given) {
  std::string lines;
  for (const std::string& line : compare(*given.at(0).record<GameData>(), *given.at(1).record<GameData>()))
    lines += line + "\n";
  return {lines};
}

static void defineComparing(ScriptState& script) {
  script.define("differencesOf", linesOf<differences>);
  script.define("unlikeFieldsOf", linesOf<unlikeFields>);
  script.run(kComparingFunctions, "comparing words");
}

void defineFunctionsOfJoinedServer(ScriptState& script) {
  script.run(kFunctionsOfJoinedServer, "words elsewhere");
  defineComparing(script);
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
  script.run(kServerFunctions, "server words");
  defineComparing(script);
}

}  // namespace game::server

-- The functions for the server's side, which scripts have without `require`; tests/play/README.md lists them.
-- `server/testing/script_functions.cpp` defines those that aren't written in Lua.
local function own() return NetSender.user:getUserId() end

if serverDataOf then -- the server is inside the game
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
else
  server = {
    -- Returns the player's own record. The server sends it whenever a game reconnects.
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
end

local function compared(data, compare)
  local theirs, lines = server.dataOf(data:getUserId())
  -- Until a guest has paid, the server still counts the portion that she eats.
  Served.changeStock(NetSender.user.gameData, function() lines = compare(data, theirs) end)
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

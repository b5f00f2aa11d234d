-- Logs in one of the two players of this test, and has the way to each place where they chat.
local steps, chat = require("steps"), require("chat")
steps.keepGuestsAway()
local user = steps.logInPreparedPlayer()
local other
waitFor(function()
  for _, friend in ipairs(user:getFriendList()) do if friend:getUserId() > 1000 then other = friend end end
  return other
end, 20)
chat.open()

-- Whether the list shows both lines that this player writes there.
local function said(writer, place)
  local lines = chat.lines(writer):gsub("^进入了该频道|?", "")
  return lines == place .. "一|" .. place .. "二@ha"
end

return {
  places = {
    { "公共", function() chat.showTab(0) end },
    { "频道", function() tap("Channel/Extend") tap("Grid/10004") tap("Channel/Extend") end },
    { "家族", function() chat.showTab(2) end },
    { "私聊", function() Chat.openPrivateChat(other) waitFor("privateChannel/userName2", 20) wait(1) end },
  },
  haveSaid = function(place) return said(user:getUserId(), place) and said(other:getUserId(), place) end,
}

-- Played by both games at the same time, in real time.
local chat, players = require("chat"), require("players")

local function isInOrder()
  local last = 0
  for _, row in ipairs(chat.list():getTranData()) do
    if row.bean.id < last then return false end
    last = row.bean.id
  end
  return true
end

for _, place in ipairs(players.places) do
  local name, goThere = table.unpack(place)
  goThere()
  chat.say(name .. "一")
  chat.say(name .. "二@ha")
  waitFor(function() return players.haveSaid(name) end, 60)
  expect(isInOrder(), "both players read the lines in the server's order")
end
wait(4)
expect(players.haveSaid("私聊"), "further polls don't add the private lines again")
chat.close()

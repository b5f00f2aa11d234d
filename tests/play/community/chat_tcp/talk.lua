-- Played by both games at the same time, in real time.
local chat, two = require("chat"), require("two_talkers")

local function isInOrder()
  local last = 0
  for _, row in ipairs(chat.list():getTranData()) do
    if row.bean.id < last then return false end
    last = row.bean.id
  end
  return true
end

for _, place in ipairs(two.places) do
  local name, goThere = table.unpack(place)
  goThere()
  chat.say(name .. "一")
  chat.say(name .. "二@ha")
  waitFor(function() return two.said(two.other, name) and two.said(two.me, name) end, 60)
  expect(isInOrder(), "both players read the lines in the server's order")
end
wait(4)
expect(two.said(two.other, "私聊") and two.said(two.me, "私聊"), "further polls don't add the private lines again")
chat.close()

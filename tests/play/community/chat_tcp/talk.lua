-- Played by both games at the same time, in real time.
local chat, two = require("chat"), require("two_talkers")
for _, place in ipairs(two.places) do
  local name, goThere = table.unpack(place)
  goThere()
  chat.say(name .. "一")
  chat.say(name .. "二@ha")
  waitFor(function() return two.said(two.other, name) and two.said(two.me, name) end, 60)
end
wait(4)
expect(two.said(two.other, "私聊") and two.said(two.me, "私聊"), "further polls don't add the private lines again")
chat.close()

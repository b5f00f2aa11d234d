-- options: --player rich
-- Played by figures.py. Measures opening the mailbox, its longest list and the chat, each with its first frame.
require("steps").waitForRoom()
wait(5)
local function measure(name, deed)
  local began = Clock.sinceStart()
  deed()
  wait()
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000)
  wait(1)
end

measure("open_mail", UIHelp.showMail)
measure("open_mail_list", function() MailInteface.instance:switchTab(1) end)
UIHelp.removeAllNotification(true)
wait(1)
measure("open_chat", UIHelp.showChatDialog)

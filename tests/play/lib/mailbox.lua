-- Steps in the mailbox.
local steps = require("steps")
local mailbox = {}

function mailbox.open()
  tap("Normal/mail")
  waitFor("Mail/Container")
  wait(0.6)
end

-- Tabs: 0 notices, 1 system, 2 friends, 3 storage.
function mailbox.showTab(index)
  local tab = MailInteface.instance.topTable:GetChildList()[index + 1].node
  tab.name = "Tab" .. index
  tap("TopTable/Tabs/" .. tab.name)
  wait(0.3)
  expect(MailInteface.instance.tabIndex == index, "the mailbox shows tab " .. index)
end

-- The list on the open tab.
function mailbox.list()
  local dialog = MailInteface.instance
  return ({ dialog.systemGrid, dialog.userGrid, dialog.storageGrid })[dialog.tabIndex]
end

-- The types of the mails on the tab, from the top.
function mailbox.types()
  local types = {}
  for _, entry in ipairs(mailbox.list():getDataList()) do types[#types + 1] = entry.bean.mail.type end
  return table.concat(types, " ")
end

-- Scrolls to the first row of this type and returns its path.
function mailbox.row(mailType)
  if find("Chosen") then find("Chosen").name = "MailItem" end
  local row = steps.row(mailbox.list(), function(entry) return entry.bean.mail.type == mailType end)
  if not row then error("no mail of type " .. mailType .. " among " .. mailbox.types()) end
  row.name = "Chosen"
  return "Chosen/" .. row:get(MailItem).obj_Item.name
end

function mailbox.press(mailType, button)
  tap(mailbox.row(mailType) .. "/button" .. button)
  wait(0.3)
end

-- Accepts a neighbour's girl for work at the player's counter.
function mailbox.agreeToWork()
  mailbox.open()
  mailbox.showTab(2)
  mailbox.press(Mail.TYPE_SYSTEM_REQUEST_WORK, 1)
  wait(1)
  UIHelp.removeAllNotification(true)
end

function mailbox.closeReward()
  waitFor("Reward")
  wait(1.5)
  back()
  waitFor(function() return not find("Reward") end)
end

return mailbox

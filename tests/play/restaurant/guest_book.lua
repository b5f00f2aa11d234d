-- options: --player settled
-- The book of special guests: three are friends of the player, the others aren't yet.
local steps = require("steps")
steps.keepGuestsAway()
local block = steps.waitForRoom().gameData.baseBlock

local function tapRow(book, index)
  tapOn(book.grid:getTransList()[index].node)
  wait(0.3)
end

block:getpomcustom(0, true).unlock = false
tap("Normal/management")
wait(0.8)
tap("Manager/Customer")
wait(1)
local book = CustomInterface.instance
expect(textOf("Show/Name") == "阿橙", "guests who are friends come first")
expect(#book.customshow.grid.node:children() == 2, "the guest likes two themes")
shot("book.png")
tapRow(book, 2)
expect(textOf("Show/Name") == "纸鸢", "the tapped guest's page is shown")
tapRow(book, 3)
expect(textOf("Show/Name") == "纸鸢", "a tap on an unknown guest shows no other page")
hold("Show/Dish/" .. book.customshow.cai.node.name:gsub("%(Clone%)", ""), 0.5, function()
  expect(find("PlayerPushShow"), "the guest's favourite dish has a bubble with its name")
  shot("favourite.png")
end)
tap("Show/Story")
waitFor(function() return Teaching.scriptrunflag end)
expect(not Teaching.taskscriptflag, "the story doesn't open the book again")
require("stories").readToTheEnd()
wait(1)
UIHelp.removeSceneAllNotification()

for _, guest in ipairs(block.customerList) do guest.unlock = false end
UIHelp.showCustomInterface(-1)
wait(1)
expect(textOf("Show/Name") == "???" and not find("Show/Story"), "without friends among the guests the page is empty")
shot("strangers.png")
tapAt(625, 323)
waitFor(function() return not find("CustomInterface") end)

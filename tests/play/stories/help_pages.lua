-- options: --player settled
-- The help's pages and links, and every jump while a screen is open.
local steps = require("steps")
steps.keepGuestsAway()
steps.waitForRoom()

local function paragraphs() return HelpInteface.getInstance().contentGrid.itemList end
for group, row in ipairs(HelpGroupDef.datas) do
  for place, id in ipairs(row.ids) do
    HelpJumper.showHelper(group - 1, place - 1)
    wait(0.4)
    expect(paragraphs()[1].label_Content:text() == "[993333]" .. HelpDef.getHelpBean(id).Desc[1], row.Name .. " has its page " .. id)
    expect(reach("ScrollViewLeft/TopTable/item" .. place - 1), "the tab of the open page can be seen")
    if place == 1 and group <= 2 then shot("help_" .. group .. ".png") end
    MonitorJumper.jump_ToID(40)
    waitFor(function() return not find("Help/ScrollView") end)
  end
end

-- Buttons name their page by its group and place, e.g. the one beside the wish tree.
for word, at in pairs({ ["工作台"] = { 0, 1 }, ["厨艺曜石"] = { 0, 4 }, ["时间加速器"] = { 1, 3 }, ["许愿树"] = { 1, 5 }, ["契约"] = { 4, 9 } }) do
  local page = HelpDef.getHelpBean(HelpGroupDef.datas[at[1] + 1].ids[at[2] + 1])
  expect(table.concat(page.Desc, " "):find(word), "the page at " .. at[1] .. ", " .. at[2] .. " explains " .. word)
end

HelpJumper.jumpTo(9999)
expect(HelpInteface.getInstance(), "the help opens even if the given row doesn't exist")
MonitorJumper.jump_ToID(40)
waitFor(function() return not find("Help/ScrollView") end)
HelpDef.getHelpBean(4).Desc = { "[url=240]去食材商店看看[/url]", "[url=oh]这里哪儿也不去[/url]" }
HelpJumper.jumpTo(1)
wait(0.6)
local function tapParagraph(place)
  local corner = paragraphs()[place].label_Content.node:worldPosition()
  tapAt(corner.x + 40, corner.y - 16)
  wait(0.6)
end
tapParagraph(2)
expect(not MaterialShopInteface.getInstance(), "a link without a number does nothing")
tapParagraph(1)
expect(MaterialShopInteface.getInstance(), "a link with a number leads to its screen")

local function closeAll()
  UIHelp.removeAllNotification(true)
  StaffRoom.clear()
  wait(0.3)
end
local function shopAt(tab, list) return function(shop) return shop.tabIndex == tab and shop.gridIndex == list end end
local function onTab(tab) return function(screen) return screen.topTable.nowindex == tab end end

-- A link to the training screen selects the first girl; from the help that was opened beside a girl, it leads back to
-- her.
closeAll()
HelpJumper.showHelper(3, 1)
wait(0.6)
tapParagraph(#paragraphs())
local girls = UserBean.own():getStaffListExtraRare(StaffRareDef.STAFF_RARE_N)
local screen = TrainInstance.getInstance()
expect(onTab(1)(screen) and screen.staffBean == girls[1],
  "from the main screen the link leads to the first girl's training")
screen:setTrainStaffBean(girls[3])
for tab = 1, 4 do
  tap("ContentGroup/TopTable/item" .. tab)
  tap("HelpIcon")
  wait(0.6)
  tapParagraph(#paragraphs())
  expect(not find("Help/ScrollView") and onTab(tab)(screen) and screen.staffBean == girls[3],
    "the help opened beside a girl leads back to her on the tab " .. tab)
end
closeAll()

local girl = UserBean.own():getStaffList()[1]
for _, case in ipairs({
  { 33, MenuTakeInteface, onTab(2) }, { 38, MenuStudyInteface }, { 52, StaffInteface, onTab(2) },
  { 91, ShopInteface, shopAt(5, 0) }, { 97, ShopInteface, shopAt(3, 2) }, { 134, WuLayer }, { 136, WuLayer },
  { 210, TrainInstance }, { 213, TrainInstance, onTab(2) }, { 270, GoodShelfInteface }, { 320, MagicDialogInteface },
  { 183, RankInteface }, { 291, TaskInteface }, { 302, MailInteface, onTab(2) },
}) do
  local id, class, isRight = table.unpack(case)
  closeAll()
  MonitorJumper.jumpByMonitor(id, true, girl)
  wait(1.5)
  local screen = class.instance
  expect(screen and screen.node:activeInScene() and (not isRight or isRight(screen)),
    "jump " .. id .. " leads to its screen")
  expect(not MonitorJumper.staffBean, "the girl is forgotten after jump " .. id)
end
closeAll()

MonitorJumper.jumpByMonitor(230, true, girl)
wait(1.5)
HelpJumper.showHelper(0, 0)
wait(0.6)
MonitorJumper.jumpByMonitor(230, true, girl)
wait(1)
expect(find("TakeOut/Container") and not find("Help/ScrollView"),
  "the link in a screen's help leads back to the screen")
closeAll()

require("visits").go(12)
MonitorJumper.jumpByMonitor(240, true, girl)
steps.answer(false)
expect(not MaterialShopInteface.getInstance() and not MonitorJumper.staffBean,
  "during a visit the jump only offers the way home, and the girl of the jump is forgotten")

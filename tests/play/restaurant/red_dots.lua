-- What the numbers in the red dots count, and what they leave out.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local hud, data, now = GameUIInteface.getInstance(), user.gameData, UserBean.getCurrTimeMM()
local MINUTE = 60000

local function fill(list, class, rows)
  list:clear()
  for _, fields in ipairs(rows) do
    local record = class()
    for name, value in pairs(fields) do record[name] = value end
    list:add(record)
  end
end
local function counts(dot, number, why)
  wait(0.1)
  local count = hud["tipPoint_" .. dot]:getCount()
  expect(count == number, why .. ": " .. dot .. " counts " .. count .. " instead of " .. number)
end

local orderLife = GlobalDef.getValue("MARKET_BUY_TIMELENGTH_VALUE") * MINUTE
fill(data.goods, PomMarketItem, { { isSold = true }, { isSold = false } })
fill(data.buyList, PomMarketBuy, {
  { itemSum = 5, purchasingSum = 5, createTime = now },
  { itemSum = 5, purchasingSum = 4, createTime = now - orderLife - 1 },
  { itemSum = 5, purchasingSum = 4, createTime = now - orderLife + MINUTE },
})
counts("Market", 3, "sold goods, and orders that are complete or have expired")
expect(MainScreen.soldGoods() == 1 and MainScreen.endedOrders() == 2, "one offer is sold and two orders have ended")
data.goods:clear()
data.buyList:clear()

fill(data.matshopBlock.items, PomMatshopItemBean, { { isLock = false }, { isLock = false, cooldownTime = now + MINUTE }, { isLock = true } })
for isOn, number in pairs { [true] = 1, [false] = 0 } do
  UIUntils.isMaterialNotice = isOn
  counts("matShop", number, "ingredients on sale, if the player wants to know")
end

function UserBean:isCouldFreeRoll() return true end
for ago, number in pairs { [22 * 60 - 1] = 1, [22 * 60 + 1] = 2 } do
  data.lastFreeCrystalsRollTime = now - ago * MINUTE
  counts("staffCall", number, "free draws")
  counts("staff", number + hud.tipPoint_staffRoom:getCount() + hud.tipPoint_staffSetting:getCount(),
    "sum of the buttons in the row")
end

-- A dot is on the button that leads to the girl. A common girl has no room, so she counts only on the other button.
local COMMON, TARO = 0, 1
for _, story in ipairs(user.staffstoryList) do story.lookoverflag = story.def.StaffId > TARO end
counts("staffSetting", 1, "a common girl with a new story")
counts("staffRoom", 1, "a girl who tells her story in her room")
fill(data.taskBlock.staffTaskPool, PomTaskStaff, { { staffId = COMMON, isShow = true }, { staffId = TARO, isShow = true } })
counts("staffRoom", 2, "a girl with a story who also offers a commission")
local uid = data:getStaffById(COMMON).uid
user:removeStaff(uid)
server.change(user:getUserId(), function(record) record:removeStaff(uid) end)
counts("staffSetting", 0, "a common girl who was given away")
data.taskBlock.staffTaskPool[1].isShow = false
expect(not MapLayer.own():getnewstafftaskfrompool(), "a girl who was given away offers no commission")

function Warehouse.getFurnitureTipCount() return 1 end
function Tasks.getTipCount() return 4 end
UserBean.achieveFinishFlag = 2
counts("manager", 14 + 2, "new things of every kind in the warehouse, and achievements")
counts("task", 4, "tasks")
Teaching.teachflag = true
for _, dot in ipairs { "staff", "task", "achieve" } do counts(dot, 0, "dots are hidden during the tutorial") end
Teaching.teachflag = false

hud.refresh_Tip_LeaveWord(true, 3)
counts("Forum", 3, "new messages")
hud.refresh_Tip_LeaveWord(false, -1)
counts("Forum", 0, "messages after the board was opened")

-- options: --player settled --now "2027-03-20 10:00"
-- Follows, groups and blocks other players, visits them, helps and gives there, and writes on message boards. Meanwhile
-- two of them (lib/companions.lua) do the same.
local expert, steps, friends, visits = require("expert"), require("steps"), require("friends"), require("visits")
local companions = require("companions")
local any, press, pressPart, goOut = expert.any, companions.press, companions.pressPart, companions.goOut
local PACKET = 130

local function need(condition) return condition or any({}) end

-- ---- on a visit

local function pressOnVisit(...)
  local paths = { ... }
  return function()
    goOut()
    press("GameUI_Friend/" .. any(paths))
  end
end

local function goOn()
  goOut()
  need(visits.screen():getNextUserID() ~= visits.host():getUserId())
  press("GameUI_Friend/Bot_Faction/Visit")
  visits.waitForDoors()
end

local function help()
  goOut()
  local actors = { table.unpack(MapLayer.getInstance().pplist) }
  for _, stove in ipairs(MapLayer.getInstance():getChuFangList()) do table.insert(actors, stove) end
  visits.tapBubbleOf(any(actors, function(one) return one.shejiaopaovisible end))
end

local function write()
  goOut()
  if math.random(3) == 1 then press("Bot_Barrage/but_Private") end
  tap("Bullet/BulletInput")
  steps.answerKeyboard(any({ "好香啊", "我来过啦" }))
  press("Bot_Barrage/but_send")
end

-- ---- presents

local boughtCrystals = {
  count = function(data) return data.userData.bought_crystals end,
  set = function(data, count) data.userData.bought_crystals = count end,
}

local function openFlowers()
  goOut()
  press("Right_Faction/flower")
  return visits.dialog(GiveFlowerInterface).grid
end

local function giveFlowers()
  local kind = any(P_Article.datas_flower, function(row)
    local isFree = row.ID == PellixStatic.FREE_FLOWER_ID or UserBean.own():getItemSum(row.Type, row.ID) > 0
    return not isFree and (row.CurrencyType == Statics.TYPE_COINS or UserBean.own():getVipLevel() > 0)
  end)
  expert.pay(kind.CurrencyType == Statics.TYPE_COINS and expert.coins or boughtCrystals, function()
    pressPart(steps.row(openFlowers(), function(entry) return entry.def.ID == kind.ID end):get(GridItem), "but_yellow")
    return kind.Price
  end)
end

local function givePacket()
  goOut()
  press("HongBao/bao" .. math.random(0, 2))
end

local function returnGift()
  local row = expert.anyRow(companions.openMail(), function(entry)
    return entry.bean.mail.type == Mail.TYPE_SYSTEM_SEND_GIFT_TO_FRIEND
  end)
  pressPart(row, any({ "button1", "button2" }))
  if not find("GiveGift") then return end
  tap("Grid/Item/but_Add")
  tap("GiveGiftPickDialog/Scroll View/Grid/Item/Add")
  steps.close("GiveGiftPickDialog")
  press("GiveGift/BottomWord/Give")
end

-- ---- at home

local function answerMessage()
  companions.goHome()
  UIHelp.showLevelWord(UserBean.own():getMessageList(), true)
  wait(0.8)
  local board = LeaveDialogInterface.getInstance().grid
  local row = expert.anyRow(board, function(entry) return entry.message.reply == "" end)
  local button = any({ "but_Reply", "but_Handle" })
  pressPart(row, button)
  if button == "but_Handle" then return press("Normal/" .. any({ "Del", "Block" })) end
  steps.answerKeyboard("谢谢")
end

-- ---- the friends' screen

local function pressBeside(button)
  return function()
    UIHelp.showFriend()
    wait(0.8)
    friends.turnTo(any({ "follows", "follows", "fans", "visitors", "blocked" }))
    if find("FansTipDialog") then UIHelp.dismissTopDialog() end  -- tells of new fans
    wait(0.5)
    local card = any(friends.grid():getDataList(), function(entry)
      local id = entry.userInfoBean and entry.userInfoBean:getUserId()
      return id == expert.otherPlayer() or id == companions.ids[1] or id == companions.ids[2]
    end)
    friends.tapCard(card.userInfoBean:getUserId())
    press("FriendHandleDialog/" .. button)
  end
end

local function changeGroup()
  pressBeside("FansGroup")()
  steps.tapNode(any(need(FriendGroupDialog.instance).groupbuts))
end

companions.play(function(data)
  companions.prepare(data)
  for packet = PACKET, PACKET + 2 do expert.item(Statics.TYPE_MIC, packet).set(data, 3) end
end, {
  { "visits", companions.visit },
  { "goes on to the next restaurant", goOn },
  { "helps", help },
  { "likes or dislikes the restaurant", pressOnVisit("TopPk/Za", "TopPk/Cai") },
  { "fights a duel", pressOnVisit("TopPk/PK") },
  { "writes a comment", write },
  { "gives flowers", giveFlowers },
  { "gives a free flower", function() pressPart(openFlowers():getTransList()[1], "but_yellow") end },
  { "gives a red packet", givePacket },
  { "returns or takes a gift", returnGift },
  { "follows the host", pressOnVisit("HeadIcon/addFollow") },
  { "blocks the host", pressOnVisit("HeadIcon/Label_Block") },
  { "answers or deletes a message", answerMessage },
  { "visits from the friends' screen", pressBeside("Visit") },
  { "follows or unfollows", pressBeside("CancelFans") },
  { "blocks or unblocks", pressBeside("TakeBlockList") },
  { "changes a friend's group", changeGroup },
  { "comes back later", function() jump(any({ 0.02, 0.5, 2, 23 })) end },
}, companions.friendly)

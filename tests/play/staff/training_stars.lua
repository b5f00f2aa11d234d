-- options: --player settled --size 1200x900
-- On a tablet. Girls are made from pieces and used up for a star, but one of each kind stays.
local steps, stock, training = require("steps"), require("stock"), require("training")
local inRoom = require("room")
local same = training.expectSame
steps.keepGuestsAway()
local user = steps.waitForRoom()
stock.buyIngredient()
local PIECE, SWEET, MINT, GOSSIP = 37, 177, 2, 10
local HAS_GIRLS = 118

local pieces = StaffDef.datas[GOSSIP + 1].ComposePiece
steps.onBothSides(function(data)
  local stack = StorageItem()
  stack.type, stack.id, stack.sum = PIECE, GOSSIP, 2 * pieces + 1
  data.storageBlock:addItem(stack)
end)
local left = user:getItemSum(PIECE, GOSSIP) - 2 * pieces
steps.onBothSides(function(data)
  local goal = PomTaskAchievement()
  goal.templateId, goal.monitorType, goal.monitorValue = 0, HAS_GIRLS, #data.staffList + 2
  data.taskBlock.achievementTasks:add(goal)
end)
NetSender.sendChipSwitchStaff(GOSSIP, pieces, 2, nil)
waitFor("StaffRecruitStaffAnimation")
waitFor(function()
  tapAt(300, 0)
  wait(0.5)
  return not find("StaffRecruitStaffAnimation")
end, 20)
local gossips = training.girls(GOSSIP)
expect(#gossips == 3 and user:getItemSum(PIECE, GOSSIP) == left, "the pieces have made two more girls of the same kind")
for side, data in pairs({ here = user.gameData, server = server.dataOf() }) do
  local goals = data.taskBlock.achievementTasks
  same(goals[#goals].nowValue, #data.staffList, "girls counted by the goal, on the side: " .. side)
end

local bed = StorageStaffRoomItem()
bed.type, bed.id, bed.sum, bed.ownerStaffId = Statics.TYPE_STAFF_ROOM_ITEM, 3, 1, GOSSIP
NetSender.sendBuyRoomItems({ bed }, gossips[1]:getUid(), nil)
waitFor(function() return user:getRoomItem(bed.id, GOSSIP) end)
steps.onBothSides(function(data)
  local owned = data.storageBlock.storageStaffRoomItemList
  owned[#owned].staffUid = gossips[1]:getUid()
end)

-- ---- a girl with five stars needs two others with five stars. Of these, the one who wears a dress is used up first
local girl = training.girls(MINT)[1]
training.change(gossips[1], { workType = 0, lastGetStaffRoomFavorabilityTime = UserBean.getCurrTimeMM() - 24 * 3600 * 1000 })
local fondness, ADAY = gossips[3]:getFavorablityPoint(), C_RoomDef.datas[bed.id + 1].Favor
for _, one in ipairs({ girl, table.unpack(gossips) }) do training.change(one, { star = 5, exp = 300 }) end
training.change(gossips[3], { exp = 5000 })
training.setItemCount(63, SWEET, 0)
local screen = training.open(girl, training.STAR)
local page = screen.train_StarUp
expect(screen.staffBaseInfo or AdaptiveScreen.isFixHeight(), "on a tablet the screen has room for the girl's stories")
same(textOf("Center/Label_Limit"), "请添加5星R或五星糖作为升星材料", "text about the needed material")
tap("ExpAdds/Add0/Add")
wait(0.5)
same(#ExpBookSelector.getInstance().grid_NStaff:getDataList(), 3, "girls of whom the player has more than one")
training.shot("selector_star.png")
tap("ExpBookSelector/Confirm")
wait(0.5)

training.change(gossips[2], { lockFlag = true })
training.change(gossips[3], { lockFlag = true })
tap("Bot/AutoAdd")
same(training.slots(page), "36_10 - - - -", "slots without the locked girls")
training.change(gossips[2], { lockFlag = false })
training.change(gossips[3], { lockFlag = false })
tap("ExpAdds/Add0/player")
tap("Bot/AutoAdd")
same(training.slots(page), "36_10 36_10 - - -", "slots with two of the three girls")
training.shot("star_girls.png")
tap("Bot/Confirm")
steps.answerQuestion("5星及以上", "否")
same(girl:getStar(), 5, "stars after the player has declined")
tap("Bot/Confirm")
steps.answerQuestion("5星及以上", "是")
training.watch(3, "show_sixth_star.png")
expect(girl:getStar() == 6 and #training.girls(GOSSIP) == 1,
  "the girl has her sixth star, and two girls are used up for it")
same(user.gameData:getCollection(MINT).star, 6, "stars in the collection")
expect(training.girls(GOSSIP)[1] == gossips[3], "the girl with the most experience isn't used up")
same(gossips[3]:getFavorablityPoint(), fondness + ADAY, "favour with the hearts from the room of the used up girl")
same(server.dataOf():getStaff(gossips[3]:getUid()).favorability, fondness + ADAY, "the same favour on the server")
agree()

-- ---- the last girl of a kind isn't offered
screen:setTrainStaffBean(training.girls(1)[1])
training.change(screen.staffBean, { star = 5 })
training.tab(training.STAR)
tap("ExpAdds/Add0/Add")
waitFor("ExpBookSelector/NULL")
wait(0.5)
training.shot("selector_empty.png")
tap("ExpBookSelector/CloseButton")
wait(0.5)
screen:showTabView(training.REBIRTH)
wait(0.2)
training.shot("rebirth_tablet.png")
tap("StaffTrain/TopTitle/TitleBack")
wait(0.6)

-- ---- furniture from the room of a girl who was used up belongs to the remaining girl of her kind
inRoom.enter(gossips[3], 0)
expect(not find("wumenunode/TopTitle1/Switch"),
  "the girl is the last of her kind, so there is no other room to switch to")
tap("wumenunode/Pages/Furnishings")
wait(0.5)
tap("wuroomshopnode/Left/Other")
wait(0.2)
expect(inRoom.cardOf(WuRoomNode.getInstance().shopGrid, bed.id), "the bed of the used up girl can be placed")
shot("left_behind.png", "otherroot")

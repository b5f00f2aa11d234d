-- options: --player settled
-- Gives and gets crystals and girls' pieces in the chat: by red packets, and by requests to the family.
local expert, stock, chatDeeds = require("expert"), require("stock"), require("chat_deeds")
local any, press = expert.any, chatDeeds.press
local Line = ChatRecordBean

-- ---- red packets

local bought = {
  count = function(data) return data:getBoughtCrystals() end,
  set = function(data, count) data.userData.bought_crystals = count end,
}

local function sendPacket()
  local channel, isForFamily = any({ 0, 1, 3 }), math.random(2) == 1
  expert.pay(bought, function()
    chatDeeds.show(isForFamily and chatDeeds.inFamily(0) or chatDeeds.inPublic(channel))
    press("SendBar/but_HB")
    local packet = UIHelp.getNofityContainsType(HongBaoDialog)
    packet.input_Count:setText("5")
    packet.input_Price:setText("3")
    wait(0.5)
    local price = expert.priceOn(packet.butPrice)
    expert.tapInHurry(find("HongBaoDialog/Send"))
    return price
  end)
end

local function getPacket()
  chatDeeds.show(chatDeeds.inPublic(0), chatDeeds.inFamily(0))
  local sender = chatDeeds.neighbour()
  server.change(sender, function(data) bought.set(data, 100) end)
  local packet = { type = Line.TYPE_USER_HONGBAO, content = "大家好", hbSum = 5, hbTC = 20 }
  packet.hbType = math.random(0, 1)
  chatDeeds.write(sender, packet)
end

-- Others may open the packet before the player does, or all of it.
local function openPacket()
  chatDeeds.show(chatDeeds.inPublic(0), chatDeeds.inPublic(Line.CHANNEL_PLAY), chatDeeds.inFamily(0))
  local row, line = chatDeeds.anyRow(Line.TYPE_USER_HONGBAO)
  for _ = 1, math.random(0, 6) do expert.askAs(chatDeeds.neighbour(), QiangHongbaoRequest, { id = line.id }) end
  press(row .. "/T_HB")
end

-- ---- pieces

local function askForPieces()
  chatDeeds.show(chatDeeds.inFamily(Line.FAMILY_HELP))
  press("SendBar/but_At")
  press("ChatRequestPieceDialog/But_Big237")
end

local function getRequest()
  chatDeeds.show(chatDeeds.inFamily(Line.FAMILY_HELP))
  local asker = chatDeeds.neighbour()
  local girl = any(server.dataOf(asker).staffList, function(one) return P_Chip.getChip(one.id) end)
  chatDeeds.write(asker, { type = Line.TYPE_FAMILY_STAFF_CHIP, content = "求助", staffChipId = girl.id })
end

local function givePiece()
  if math.random(2) == 1 then getRequest() else chatDeeds.show(chatDeeds.inFamily(Line.FAMILY_HELP)) end
  local row, line = chatDeeds.anyRow(Line.TYPE_FAMILY_STAFF_CHIP)
  if math.random(2) == 1 then expert.askAs(chatDeeds.neighbour(), X12144Request, { chatId = line.id }) end
  press(row .. "/T_Request/Button")
  expert.answerIfAsked()
end

table.insert(expert.sameFields, "familyBlock.rare")  -- how many pieces the player has given today

chatDeeds.play(function(data)
  bought.set(data, 5000)
  for _, piece in ipairs(P_Chip.datas) do stock.set(data, Statics.TYPE_STAFF_PIECE, piece.StaffID, 20) end
  data.familyBlock.lastStaffChipSeekHelpTime = 0
end, {
  { "sends a red packet", sendPacket },
  { "gets a red packet", getPacket },
  { "opens a red packet", openPacket },
  { "asks for pieces", askForPieces },
  { "gets a request for pieces", getRequest },
  { "gives a piece", givePiece },
})

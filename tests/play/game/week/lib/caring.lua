-- Gives presents to girls and pats them, if a task asks for it, and uses training books for those with a talent for
-- cooking.
local steps, hand, lists, wants, staffing = require("steps"), require("hand"), require("lists"), require("wants"), require("staffing")
local caring = {}

local function bestCook() return lists.best(staffing.girlsAtHome(), function(girl) return girl:getCook(false) end) end

function caring.givePresent()
  local presents = lists.where(UserBean.own().gameData.gifts, function(gift) return gift.sum > 0 end)
  local girl = wants.girl(wants.PRESENT) or wants.any(wants.PRESENT) and bestCook()
  if not girl or #presents == 0 then return end
  staffing.choose(girl)
  hand.press("StaffFaction/Gift")
  steps.tapNode(hand.dialog(GiftListInteface).uiGrid:getTransList()[1].node)
  hand.agreeIfAsked()
end

function caring.pat()
  local friend = wants.girl(wants.PAT)
  local girl = friend and MapLayer.getInstance():getFuWuYuanById(friend:getId())
    or wants.any(wants.PAT) and require("fingers").girl(People.PPK_CHUANDANYUAN)
  if not girl then return end
  require("fingers").tap(girl.node, 90)
  wait(1)
  if find("StaffInfo/MT") then hand.press("StaffInfo/MT") end
end

-- Whether a task asks for a dish for which no girl cooks well enough yet.
local function lacksCook(user)
  local task = wants.any(wants.COOKING)
  local dish = task and task.itemId >= 0 and user:getDish(task.itemId)
  return dish and bestCook():getCook(true) < dish:getTakeNeedCook()
end

function caring.train()
  local user = UserBean.own()
  local isAskedFor = wants.any(wants.GIRL_LEVEL) or lacksCook(user)
  local trainee = lists.best(staffing.girlsAtHome(), function(girl)
    return girl:getLevel() < girl:getLevelLimit() and (isAskedFor and girl:getCook(false) or girl.def.Knife - 2 * girl:getLevel())
  end)
  local books = lists.where(user:getItems(Statics.TYPE_EXP_BOOK), function(book) return book.sum > 0 end)
  if not trainee or #books == 0 then return end
  hand.press(staffing.choose(trainee).trainBut)
  hand.press("Bot/AutoAdd")
  -- The button also chooses girls without work, who must not be used up.
  for _, slot in ipairs(steps.topDialog().train_LevelUp.listItem) do
    if slot:getPomItem() and slot:getPomItem().type == Statics.TYPE_STAFF then steps.tapNode(slot.node) end
  end
  if steps.topDialog().train_LevelUp.needCoins > user:getCoins() then return end
  hand.press("Bot/Confirm")
  require("training").watch(1)
end

return caring

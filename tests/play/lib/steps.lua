-- Steps that many tests need: into the restaurant, on dialogs and lists, and changes of the player's record.
local steps = {}

-- Answers the two dialogs of the very first start.
function steps.acceptFirstDialogs()
  tap("YinSiDialog/Confirm", 15)
  tap("QuanXianDialog/Confirm")
end

function steps.openLogin()
  waitFor("Cover/Start", 15)
  tap("Cover/bg")
end

local function coverWaitsForTap()
  return find("Cover/Start") and #UIHelp.getNotifyArray() == 0 and not UILoading.getInstance() and not NetSender.isOnlogin
end

-- Waits for the restaurant and the first window after the login: the receptionist, if something was sold during an
-- absence. For a player who has played before, this taps the cover and uses the saved login.
function steps.waitForWelcome()
  waitFor(function() return find("LoadingScene") or coverWaitsForTap() end, 15)
  wait(0)
  if coverWaitsForTap() then
    tap("Cover/bg")
    if not UILoading.getInstance() then tap("Login/but_Login") end
  end
  waitFor("LoadingScene", 15)
  waitFor(function() return not find("LoadingScene") end, 30)
  wait(0.5)
  if find("TeachTip") then tap("TeachTip/Close") end -- the picture of an unfinished tutorial
  waitFor(function() return find("OffLineIncome") or not NetSender.isByLogin end)
end

function steps.confirmWelcome()
  if not find("OffLineIncome") then return end
  tap("OffLineIncome/Confirm")
  waitFor(function() return not find("OffLineIncome") end)
end

-- Waits for the restaurant, without the check-in, the wheel and the activities, which would open next.
function steps.waitForRoom()
  function NetSender.showCheckinDialog() NetSender.isByLogin = false end
  steps.waitForWelcome()
  steps.confirmWelcome()
  NetSender.showCheckinDialog = nil
  waitFor("GameUI/Bottom/Normal")
  wait(0.5)
  return UserBean.own()
end

-- Leads from the very first start into the restaurant, as a visitor. Returns the player when the main screen is there.
function steps.enterRestaurant()
  steps.acceptFirstDialogs()
  steps.openLogin()
  tap("Login/Label_VisitLogin")
  return steps.waitForRoom()
end

local function question()
  local top
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do top = dialog.node:get(Tip) or top end
  return top
end

-- Waits for a question and answers it. `choice` is true for yes, false for no, or the caption of a button.
function steps.answer(choice)
  waitFor(question)
  wait(0.5)
  local buttons = { [true] = question().confirmObject, [false] = question().centleObject }
  if buttons[choice] then tapOn(buttons[choice].node) else steps.press(choice) end
  wait(0.5)
end

-- The same for a question that must contain these words.
function steps.answerQuestion(words, choice)
  waitFor(question)
  local asked = Label.plain(question().tipLoop.text)
  expect(asked:find(words, 1, true), "the question on the screen contains " .. words .. ", but it is " .. asked)
  steps.answer(choice)
end

-- Closes a dialog by its button.
function steps.close(dialog)
  wait(0.4)
  tap(dialog .. "/CloseButton")
  waitFor(function() return not find(dialog) end)
end

-- Logs in a prepared player whose records the real server has taken over.
function steps.logInPreparedPlayer()
  logInAtStart(Files.data:match("(%a+)/$") .. ".player", Credentials.own("prepared player"):sub(1, 16))
  steps.answerQuestion("只是换了地址", true) -- the player has only been at the server inside the game
  waitFor("LoadingScene", 60)
  return steps.waitForRoom()
end

-- Opens the list of dishes by a tap on a cabinet, even if somebody stands in front of it.
function steps.openDishes()
  local fingers = require("fingers")
  local tests = { "containspoint", "containspoint2" }
  for _, name in ipairs(tests) do
    Role[name] = function(self, point) return not self.node:get(People) and Role.original[name](self, point) end
  end
  fingers.tap(fingers.piece(JiaJu.JJK_HUOJIA).node, 100)
  wait(0)
  for _, name in ipairs(tests) do Role[name] = nil end
end

-- Lets no guests come, for tests that count coins and portions. Must be called before the room is built.
function steps.keepGuestsAway()
  function MapLayer:addGK() end
  function MapLayer:addGKLoading() end
end

-- Each case is { path, class, function, argument }. A tap on the path must call that function; if an argument is given,
-- it must be among those of the call. From then on the function does nothing.
function steps.expectCalls(cases)
  for _, case in ipairs(cases) do
    local path, class, name, argument = table.unpack(case, 1, 4)
    local called = false
    class[name] = function(...)
      local given = table.pack(...)
      for place = 0, given.n do called = called or argument == nil or given[place] == argument end
    end
    tap(path)
    wait(0.1)
    expect(called, path .. " calls " .. name .. " with " .. tostring(argument))
  end
end

-- Closes all windows, and drops those that wait to be shown.
function steps.closeAll()
  DialogPool.clearAll()
  UIHelp.removeAllNotification(true)
end

-- Sends a request with these fields as another player. The server must grant it.
function steps.requestAs(userId, class, fields)
  local request = class()
  for name, value in pairs(fields or {}) do request[name] = value end
  local reply = server.answerAs(userId, request)
  expect(reply.code == 1000, "the server grants the request of player " .. userId .. ", but its code is " .. reply.code)
  return reply
end

-- Waits until there is another player at the server, and returns the id. All new and prepared players have this word in
-- their names.
function steps.otherPlayer(name)
  local id
  waitFor(function()
    NetSender.sendGetUserByName(name or "店长", function(users) id = users[1].userId end)
    wait(3.5)  -- the game refuses quicker searches
    return id
  end, 600)
  return id
end

-- Confirms the dialog with rewards.
function steps.takeReward()
  local button = waitFor("Reward/But_Big237")
  wait(0.5)
  tap("Reward/But_Big237")
  waitFor(function() return not alive(button) or not button:activeInScene() end)
  wait(0.1)
end

-- Changes the player's record in the game and on the server, without a new login.
function steps.onBothSides(change)
  local user = UserBean.own()
  change(user.gameData)
  server.change(user:getUserId(), change)
end

-- Changes a record to what it would be after reaching this level and getting its rewards.
function steps.setLevel(data, level)
  data.userData.exp2, data.lastRewardLevel = Restaurant.datas[level].Exp2, level
end

-- Gives the player enough experience for the next level, on the server only; returns that level. The game learns of it
-- by the next reply.
function steps.addLevelOnServer()
  local user = UserBean.own()
  local level = user:getRestaurantLevel() + 1
  server.change(user:getUserId(), function(data) data.userData.exp2 = Restaurant.datas[level].Exp2 end)
  return level
end

function steps.tapNode(node)
  wait(0.6)
  tapOn(node)
  wait(0.2)
end

-- A double tap. Its second tap must do nothing to what the first one has opened or brought to this place.
function steps.tapTwice(path, pause)
  waitFor(function() return reach(path) end)
  local x, y = reach(path)
  for _ = 1, 2 do
    tapAt(x, y)
    wait(pause or 0.25)
  end
  wait(1)
end

function steps.topDialog()
  local top
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if not dialog.isPassing and dialog.node:activeInScene() then top = dialog end
  end
  return top
end

-- Returns the standard button with this caption in the topmost dialog; nil if there is none.
function steps.button(caption)
  local top = steps.topDialog()
  for _, child in ipairs(top and top.node:children() or {}) do
    local button = child:get(PellixButton) or child:get(PellixButtonCurrency)
    if button and child:active() and button.label:text() == caption then return child end
  end
end

-- An expert's deed is only interrupted if there is no such button.
function steps.press(caption)
  wait(0.5)
  steps.tapNode(steps.button(caption) or error("the topmost dialog has no button " .. caption))
end

-- Scrolls to the first entry of a list that `suits` accepts, and returns its row.
function steps.row(list, suits)
  for _, entry in ipairs(list:getDataList()) do
    if suits(entry) then
      PlatformTools.correctScrollItem_GridItem(list, entry)
      wait(0.3)
      return entry.data_Object
    end
  end
end

-- Types into the input field with the focus, replacing its text.
function steps.overtype(text)
  Input.key(Key.all, true)
  Input.key(Key.all, false)
  wait(0)
  type(text)
end

function steps.fill(path, text)
  tap(path)
  steps.overtype(text)
end

-- Waits for the phone's keyboard and types on it.
function steps.answerKeyboard(text)
  local input = PellixVexaInput.Instance
  waitFor(function() return input.keyboard end)
  input.keyboard:setText(text)
  tap("Keyboard/Done")
  wait(0.1)
end

function steps.waitForToast(words, seconds)
  waitFor(function()
    local layer = ScriptManager.current
    for _, root in ipairs({ UIHelp.getTopRoot(), layer and layer.otherroot }) do
      for _, toast in ipairs(root:children()) do
        if toast.name == "Toast(Clone)" and toast:child("Sprite/Label"):get(Label):text() == words then return true end
      end
    end
  end, seconds or 5)
end

-- Lets the clock jump over at least one midnight and waits until the game has processed that. The game notices a new
-- day only if it had a heartbeat in the restaurant on the old one, and a new month one tick after the new day.
function steps.jumpDays(hours)
  wait(31)
  jump(hours)
  wait(31)
end

-- Returns the seconds until midnight in the game's town.
function steps.secondsToMidnight()
  local day, town = 24 * 3600, 8 * 3600
  return day - (UserBean.getCurrTimeMM() // 1000 + town) % day
end

-- Covers the screen with a plain sheet, on which a test shows pictures for people to look at.
function steps.newSheet(colour)
  local sheet = addChild(UIHelp.getTopRoot(), "Sheet")
  sheet:add(Panel):setDepth(9000000)
  local paper = addChild(sheet, "Paper"):add(Sprite)
  paper:setSprite("white")
  paper:setSize(2200, 1300) -- large enough for any shape of the screen
  paper:setColour(colour)
  return sheet
end

-- Describes in one line who the player is and what the player has.
function steps.describe(user)
  local words = { user:getUserId(), user:getNickName(), user:getCoins(), user:getCrystals(), user:getFriendshipValue() }
  local data = user.gameData
  for _, girl in ipairs(data.staffList) do words[#words + 1] = girl:getUid() .. ":" .. girl:getWorkType() end
  for _, piece in ipairs(data.storageFurnitureList) do words[#words + 1] = piece.uid .. "@" .. piece.tileX .. "," .. piece.tileY end
  for _, dish in ipairs(data.storageBlock.container) do words[#words + 1] = dish.id .. "x" .. dish.sum end
  return table.concat(words, " ")
end

-- Runs `action` while the link is broken. The action must take less than six seconds, as then the server replies to the
-- new login.
function steps.whileLinkIsBroken(action)
  expectError("the link was cut")
  server.delay(6)
  server.cutLink()
  waitFor(function() return NetSender.isReLogining end)
  action()
  server.delay(0)
  waitFor(function() return not NetSender.isReLogining end, 30)
end

-- The microphone records a tune of the game.
function steps.plugInMicrophone()
  overrideSetting("microphone_file", Files.packaged .. "Audio/scriptuse/morning.ogg")
end

return steps

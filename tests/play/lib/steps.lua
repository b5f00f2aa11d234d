local steps = {}

-- From the very first start, as a visitor, until the main screen stands. Gives the player.
function steps.enterRestaurant()
  tap("YinSiDialog/Confirm", 15)
  tap("QuanXianDialog/Confirm")
  waitFor("Cover/Start")
  wait(0.5)
  tapAt(0, 0)
  tap("Label_VisitLogin")
  waitFor("GameUI/Bottom/Normal", 30)
  wait(0.5)
  return UserBean.own()
end

return steps

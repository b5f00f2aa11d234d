-- Take-out orders.
mission:executeScript(script)
backToRoom()
girl(CHESTNUT, SURPRISED, '店长，电话响个不停！大家问，甜品能不能送到家里去。')
point('订单', '看看都有谁下了单。')
show('第一个订单', '每张订单都写着要什么，会给什么。')
if mission:isTrue('没有正在进行中的订单') then
  show('订单添加员工', '备齐甜品，再选一位店员去送。')
  show('交通工具', '租来的车，会多带些金币和经验回来。')
end
girl(CHESTNUT, SHY, '路上我会看好蛋糕的。真的，一口都不会少。')
finish()

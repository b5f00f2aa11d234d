require("steps").enterRestaurant()

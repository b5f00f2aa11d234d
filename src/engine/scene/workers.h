// Work for other threads. Scripts can't reach it, because their functions and objects must stay on the main thread.
#pragma once
#include <functional>

namespace game {

void work(std::function<void()> call);  // runs the call on a worker thread; it may use only bytes and files

}  // namespace game

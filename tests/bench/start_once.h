// For benchmarks that show screens.
#pragma once
#include <mutex>

#include "defs/tables.h"
#include "engine/host/files.h"
#include "engine/template/template.h"
#include "ui/core/ui_untils.h"

namespace game {

// Loads the tables, then starts templates and interface, once per process, however often
// benchmarks call it.
inline void startOnce() {
  static std::once_flag started;
  std::call_once(started, [] {
    loadAllTables(Files::packaged);
    startTemplates();
    startInterface();
  });
}

}  // namespace game

// A design table: its name in the first line, then its file.
#include "defs/tables.h"

#include "tests/fuzz/fuzzing.h"

void game::decode(std::string_view bytes) {
  const size_t end = bytes.find('\n');
  for (const DesignTable& table : allTables())
    if (bytes.substr(0, end) == table.file) table.load(table, ByteSource::over(bytes.substr(end + 1)));
}

std::map<std::string, std::string> game::samples() {
  auto files = filesIn("def", ".bin");
  for (auto& [name, bytes] : files) bytes = name + "\n" + bytes;
  return files;
}

// Which columns of a table's file belong to which fields of its rows. Scripts can't reach this: with the columns of one
// class they could write into a row of another, and so into any memory.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/tables/class.h"
#include "wire/java_reader.h"

namespace game {

// How a file stores a value. Each file has these numbers in its head.
enum class StoredKind : byte { byte, int16, int32, text, animation, float32, int64, boolean, reward, rewards };

// One column. `path` leads from the row to its value, through fields and elements.
struct TableColumn {
  struct Step {
    const Field* field = nullptr;
    int element = -1;  // index in a list or array; -1 = the field itself
  };

  std::string name;
  StoredKind stored = StoredKind::int32;
  std::vector<Step> path;  // empty if the column isn't used

  bool isRead() const { return !path.empty(); }
  int element() const { return isRead() ? path.back().element : -1; }
  const Type& type() const;     // of the value in the row
  void* in(Record& row) const;  // address of the value; lists grow if needed

  void read(JavaReader& file, Record& row) const;
  void write(JavaReader& file, Record& row) const;
};

// Written as words: "Id Name EXP[0-4] - Exp2:text updateData.Time".
//   EXP[0-4]       five columns, the elements 0 to 4
//   -              an int that nobody reads
//   Exp2:text      a number that the file keeps as text
//   updateData.x   field x of the record in `updateData`
class TableColumns {
 public:
  TableColumns(const Class& row, std::string_view words);

  const std::vector<TableColumn>& all() const { return columns_; }
  int size() const { return int(columns_.size()); }

  // A file may have newer columns after those we know. Throws if it has fewer or others.
  void check(const Array<int>& head) const;
  void read(JavaReader& file, Record& row, const Array<int>& head) const;

 private:
  void add(const Class& row, std::string_view word);

  std::vector<TableColumn> columns_;
};

}  // namespace game

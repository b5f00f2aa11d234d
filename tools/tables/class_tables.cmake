# The tables of all classes, which tools/tables writes from the headers. They are long, so they are compiled quickly.
set(TABLE_OPTIONS -O1 -w)
if(QUICK)
  set(TABLE_OPTIONS -O0 -w)
endif()
if(SANITIZED)
  list(APPEND TABLE_OPTIONS -fno-sanitize=undefined -fno-sanitize-coverage=inline-8bit-counters,pc-table)
endif()

# No script may reach these: the first guards the player's files, and with the others a script could damage memory.
set(CLOSED engine/closed/ engine/tables/ engine/script/bridge engine/scene/tree engine/scene/workers engine/draw/batch
  engine/draw/sheet engine/draw/texture_memory engine/draw/transparent_figures wire/byte_stream defs/reading/columns)
list(JOIN CLOSED "|" CLOSED)
set(CLOSED "/src/(${CLOSED})")

# class_tables(TARGET ROOT HEADER...): adds the tables of the classes in these headers, one file for each folder. The
# headers are included from ROOT.
function(class_tables target root)
  set(standard ${CMAKE_BINARY_DIR}/CMakeFiles/standard.dir/cmake_pch.hxx.pch)
  set(folders)
  list(FILTER ARGN EXCLUDE REGEX ${CLOSED})
  foreach(header ${ARGN})
    cmake_path(GET header PARENT_PATH folder)
    list(APPEND folders ${folder})
  endforeach()
  list(REMOVE_DUPLICATES folders)
  foreach(folder ${folders})
    file(RELATIVE_PATH name ${CMAKE_SOURCE_DIR} ${folder})
    string(REPLACE "/" "." name ${name})
    set(out ${CMAKE_BINARY_DIR}/tables/${name}.cpp)
    file(GLOB own CONFIGURE_DEPENDS ${folder}/*.h)
    list(FILTER own EXCLUDE REGEX ${CLOSED})
    add_custom_command(OUTPUT ${out} DEPENDS ${standard} DEPFILE ${out}.d
      COMMENT "Reading the classes of ${name}"
      COMMAND /usr/bin/python3 -B ${CMAKE_SOURCE_DIR}/tools/tables/make_tables.py ${folder} ${root} ${standard} ${out}
        ${own} -- -std=c++20 "-I$<JOIN:$<TARGET_PROPERTY:standard,INCLUDE_DIRECTORIES>,;-I>"
      COMMAND_EXPAND_LISTS VERBATIM)
    target_sources(${target} PRIVATE ${out})
    set_source_files_properties(${out} PROPERTIES COMPILE_OPTIONS "${TABLE_OPTIONS}")
  endforeach()
endfunction()

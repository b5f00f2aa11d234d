"""Writes the classes that headers.py has read as C++: the rows of engine/tables/class.h."""

import re

KEYWORD = re.compile("(delete|friend|template)_")  # names that are keywords in C++, and so have a "_" at the end there


def known_as(name):
    """Returns the name that scripts, templates and records use."""
    return name[:-1] if KEYWORD.fullmatch(name) else name


class Writer:
    def __init__(self, folder, includes, headers):
        self.headers = headers
        has_parts = any(method.part for made in headers.classes.values() for method in made.methods)
        self.lines = [f"// The classes of {folder}, written by tools/tables.", *includes,
                      f'#include "engine/tables/{"part_shape" if has_parts else "table"}.h"', "", "namespace game {"]
        self.symbols = {}
        self.type_names = {}
        self.type_rows = {}
        self.signatures = {}
        self.method_count = 0
        self.classes = headers.classes

    def write(self):
        rows = [self.class_row(made) for made in self.classes.values() if self.worth_a_row(made)]
        self.lines += rows
        names = ", ".join("&" + self.symbol(made.name) for made in self.classes.values() if self.worth_a_row(made))
        if names:
            self.lines.append(f"static const Class* const all[] = {{{names}}};")
            self.lines.append("[[gnu::used]] static const bool added = addClasses({all, std::size(all)});")
        self.lines.append("}  // namespace game")
        return "\n".join(self.lines) + "\n"

    def worth_a_row(self, made):
        return bool(made.spelled or made.statics or made.methods)

    def symbol(self, name):
        """Returns the variable of a class. A class of another folder may have no table; then the variable's address is
        null."""
        if name is None:
            return None
        if name not in self.symbols:
            self.symbols[name] = f"c{len(self.symbols)}"
            if name not in self.classes or self.classes[name].spelled:
                weak = "" if name in self.classes else "[[gnu::weak]] "
                self.lines.append(f'{weak}extern const Class {self.symbols[name]} asm("class.{name}");')
        return self.symbols[name]

    def address(self, name):
        return f"&{self.symbol(name)}" if name else "nullptr"

    def type(self, type):
        if type is None:
            return "nullptr"
        if type not in self.type_names:
            element, of, key = self.type(type.element), self.address(type.of), self.type(type.key)
            handling = f"&handling<{type.text}>" if type.text and type.kind not in ("object", "reference") else "nullptr"
            signature = self.signature(type.signature)
            name = f"t{len(self.type_names)}"
            self.type_names[type] = name
            size = f"sizeof({type.text})" if type.text else 0
            self.lines.append(f'static const Type {name} = {{Kind::{type.kind}, {size}, "{type.name}", '
                              f"{element}, {of}, {handling}, {signature}, {key}}};")
        return f"&{self.type_names[type]}"

    def types(self, types):
        """Returns a row of types, which all methods with the same types share."""
        rows = tuple(self.type(type) for type in types)
        if not rows:
            return "{}"
        if rows not in self.type_rows:
            self.type_rows[rows] = f"a{len(self.type_rows)}"
            self.lines.append(f"static const Type* const {self.type_rows[rows]}[] = {{{', '.join(rows)}}};")
        return f"{{{self.type_rows[rows]}, {len(rows)}}}"

    def signature(self, signature):
        if not signature:
            return "nullptr"
        spelled, result, arguments = signature
        if spelled not in self.signatures:
            result, arguments = self.type(result), self.types(arguments)
            name = self.signatures[spelled] = f"g{len(self.signatures)}"
            self.lines.append(f"static const Signature {name} = {{{result}, {arguments}, &Binding<{spelled}>::bind, "
                              f"&Binding<{spelled}>::call}};")
        return f"&{self.signatures[spelled]}"

    def weak(self, symbol):
        """A program may lack what its tables name: a server has no methods that ask for a running game."""
        self.lines.append(f'asm(".weak {symbol}");')

    def method_row(self, method):
        """Returns the row of a method. Code and patch point are found by their symbols, so overloads, private methods
        and unusual types make no difference."""
        number = self.method_count = self.method_count + 1
        self.lines.append(f'extern "C" __attribute__((weak, visibility("hidden"))) Patch* p{number} '
                          f'asm("patch.{method.symbol}");')
        self.lines.append(f'extern "C" __attribute__((weak)) void b{number}() asm("{method.symbol}");')
        self.weak(method.symbol)
        if method.kept:
            self.lines.append(f"template struct Kept<{method.kept}>;")
        shape = self.shape(method, method.shape) if method.shape else "nullptr"
        return (f'{{"{known_as(method.name)}", b{number}, {shape}, &p{number}, {self.type(method.result)}, '
                f"{self.types(method.arguments)}, {int(method.static)}, {int(method.public)}, "
                f"{int(method.constant)}}}")

    def shape(self, method, types):
        if not method.part or method.static:
            return f"&shape<{', '.join(types)}>"
        result, _, *arguments = types
        return f"&partShape<{', '.join([str(method.part_offset), result, *arguments])}>"

    def span(self, kind, rows, name):
        if not rows:
            return "{}"
        self.lines.append(f"static const {kind} {name}[] = {{{', '.join(rows)}}};")
        return f"{{{name}, {len(rows)}}}"

    def field_row(self, field):
        address = f"(void*){field.address}" if field.address else "nullptr"
        return (f'{{"{known_as(field.name)}", {self.type(field.type)}, {field.offset}, {address}, '
                f'{"true" if field.constant else "false"}}}')

    def class_row(self, made):
        name = self.symbol(made.name)
        base = self.address(made.base)
        fields, hidden, statics = (
            self.span("Field", [self.field_row(field) for field in fields], f"{name}{letter}")
            for fields, letter in ((made.fields, "f"), (made.hidden, "h"), (made.statics, "s")))
        values = self.span("NamedValue", [f'{{"{value}", {number}}}' for value, number in made.values], f"{name}v")
        for symbol in made.elsewhere:
            for each in sorted({symbol, re.sub("C1E", "C2E", symbol)}):  # constructors have one for derived classes, too
                self.weak(each)
        methods = [self.method_row(method) for method in made.methods]
        methods += [row for method in made.methods for row in self.passing_rows(method, made, whole=False)]
        methods += [row for method in made.borrowed + made.makers for row in self.passing_rows(method, made, whole=True)]
        methods = self.span("Method", methods, f"{name}m")
        # Static, because every folder has its own part of a namespace.
        known, storage = "nullptr, 0, nullptr, nullptr, nullptr", "static "
        if made.spelled:
            storage = ""
            struct_maker = "nullptr" if made.is_closed else f"structMaker<{made.spelled}>()"
            known = f"&typeid({made.spelled}), sizeof({made.spelled}), recordMaker<{made.spelled}>(), " \
                    f"thingMaker<{made.spelled}>(), {struct_maker}"
        return f'{storage}const Class {name} = {{"{made.name}", {base}, {known}, {fields}, {hidden}, {statics}, {values}, {methods}}};'

    def passing_rows(self, method, owner, whole):
        """Returns rows for small functions that pass a call on. They are needed for each shorter form of a method with
        default arguments, whose values tables can't have. With `whole`, also for the full form: for a method of a
        further base class, whose object is at another address, and for a constructor."""
        if not method.spelled or not method.shape:
            return
        owner = method.part or owner
        for count in range(method.needed, len(method.arguments) + whole):
            name = f"d{self.method_count}_{count}"
            self.method_count += 1
            types = [f"{type} a{i}" for i, type in enumerate(method.spelled[1:count + 1])]
            given = ", ".join(f"static_cast<decltype(a{i})&&>(a{i})" for i in range(count))
            space = owner.spelled or (f"game::{owner.name}" if owner.name != "game" else "game")
            call = f"{space}::{method.name}" if method.static else f"self->{method.name}"
            if method.name == "new":
                call = f"make<{space}>" if method.static else f"(void)new (self) {space}"
            if not method.static:
                types.insert(0, f"{owner.spelled}* self")
            self.lines.append(f"static {method.spelled[0]} {name}({', '.join(types)}) {{ return {call}({given}); }}")
            shape = self.shape(method, method.shape[:1 + (not method.static) + count])
            yield (f'{{"{known_as(method.name)}", (Code){name}, {shape}, nullptr, {self.type(method.result)}, '
                   f"{self.types(method.arguments[:count])}, {int(method.static)}, 1, {int(method.constant)}}}")

"""Reads the headers of one folder with libclang and describes the classes in them."""

import os
import re

from clang import cindex
from clang.cindex import AccessSpecifier, CursorKind, StorageClass, TypeKind

GAME = "game"
CLASSES = (CursorKind.CLASS_DECL, CursorKind.STRUCT_DECL)
NUMBERS = {
    TypeKind.BOOL: "boolean", TypeKind.UCHAR: "byte", TypeKind.SCHAR: "byte", TypeKind.CHAR_S: "byte",
    TypeKind.SHORT: "int16", TypeKind.USHORT: "int16", TypeKind.INT: "int32", TypeKind.UINT: "int32",
    TypeKind.LONG: "int64", TypeKind.ULONG: "int64", TypeKind.LONGLONG: "int64", TypeKind.ULONGLONG: "int64",
    TypeKind.FLOAT: "float32", TypeKind.DOUBLE: "float64",
}
ARRAY = re.compile(r"std::array<.*, (\d+)U?L*>")
MARKED = {33: "num", 34: "numf", 35: "numl"}


def is_constant(type):
    type = type.get_canonical()
    return type.is_const_qualified() or type.kind == TypeKind.CONSTANTARRAY and is_constant(type.element_type)


def has_a_row(function):
    is_operator = function.spelling.startswith("operator") and function.spelling != "operator()"
    is_local = function.kind == CursorKind.FUNCTION_DECL and function.storage_class == StorageClass.STATIC
    return not (is_operator or is_local or function.is_deleted_method())


class Field:
    def __init__(self, name, type, offset=0, address=None, constant=False):
        self.name, self.type, self.offset, self.address, self.constant = name, type, offset, address, constant


class Method:
    """`shape` lists result and arguments as the processor passes them. `kept` is an expression that makes the compiler
    generate code for a method that is defined in a header. `spelled` has the C++ types, result first, of methods that
    can be called with only `needed` arguments. `part` is the part of the class that has this method, if any, and
    `part_offset` says where it lies in an object."""

    def __init__(self, name, symbol, result, arguments, shape, static, public, needed, spelled, constant=False):
        self.name, self.symbol, self.result, self.arguments, self.shape = name, symbol, result, arguments, shape
        self.static, self.public, self.kept, self.needed, self.spelled = static, public, None, needed, spelled
        self.constant = constant  # whether it doesn't change its object
        self.part, self.part_offset = None, 0


class Class:
    """A class, plain struct, enumeration or namespace."""

    def __init__(self, name, spelled=None, base=None):
        self.name = name  # without the namespace "game"
        self.spelled = spelled  # its name in C++; None for a namespace
        self.base = base
        self.is_enum = False
        self.is_closed = False  # whether scripts can't make such an object
        self.fields, self.hidden, self.statics, self.values, self.methods = [], [], [], [], []
        self.borrowed = []  # methods from its second and further base classes
        self.parts = []
        self.makers = []  # constructors with arguments
        self.elsewhere = []  # symbols of constructors and static members whose bodies no header has


class Type:
    """`text` is a type of the same layout that any file can name: all Refs have the same layout, and so have all
    Ptrs."""

    def __init__(self, kind, name="", text=None, element=None, of=None, signature=None, key=None):
        self.kind, self.name, self.text, self.element, self.of = kind, name, text, element, of
        self.signature = signature  # for functions and handlers: C++ type, result, arguments
        self.key = key  # for maps


class Headers:
    def __init__(self, folder, text, arguments, headers):
        self.headers = headers
        self.complaints = []
        self.classes = {}
        self.types = {}
        self.names, self.lines = {}, {}  # the names and lines of declarations, by their hash
        options = (cindex.TranslationUnit.PARSE_SKIP_FUNCTION_BODIES | cindex.TranslationUnit.PARSE_INCOMPLETE)
        source = f"{folder}/all headers.cpp"
        index = cindex.Index.create(excludeDecls=True)  # leaves out declarations from the precompiled header
        self.unit = index.parse(source, args=arguments, unsaved_files=[(source, text)], options=options)
        # After an error the result is unreliable, e.g. unknown types become int.
        self.errors = [d for d in self.unit.diagnostics if d.severity >= 3]
        if not self.errors:
            for cursor in self.unit.cursor.get_children():
                if cursor.kind == CursorKind.NAMESPACE and cursor.spelling == GAME and self.is_ours(cursor):
                    self.read_scope(cursor, "")

    def is_ours(self, cursor):
        file = cursor.location.file
        return file is not None and os.path.normpath(file.name) in self.headers

    def complain(self, cursor, text):
        self.complaints.append(f"{cursor.location.file.name}:{cursor.location.line}: {text}")

    # ---- classes

    def read_scope(self, scope, name):
        """Reads a namespace. Its own functions and variables become static members of a class of that name."""
        group = self.classes.setdefault(name or GAME, Class(name or GAME))
        for cursor in scope.get_children():
            inner = f"{name}::{cursor.spelling}" if name else cursor.spelling
            if cursor.kind == CursorKind.NAMESPACE:
                if cursor.spelling:
                    self.read_scope(cursor, inner)
            elif cursor.kind in CLASSES and cursor.is_definition():
                self.read_class(cursor, inner)
            elif cursor.kind == CursorKind.ENUM_DECL and cursor.is_definition():
                self.read_enum(cursor, inner, group)
            elif cursor.kind == CursorKind.VAR_DECL:
                self.read_static(cursor, group)
            elif cursor.kind == CursorKind.FUNCTION_DECL:
                self.read_method(cursor, group, True)

    def read_class(self, cursor, name):
        if cursor.is_anonymous() or "<" in cursor.displayname or cursor.spelling.startswith("("):
            return
        if cursor.spelling == "promise_type":
            return  # only the compiler can make one
        if self.is_part(cursor):
            return  # the class that holds it has its members
        made = self.classes[name] = Class(name, f"{GAME}::{name}", self.base_of(cursor))
        for field in self.fields_from_template(cursor):
            self.read_field(field, made, field.access_specifier == AccessSpecifier.PUBLIC)
        self.read_members(cursor, made)
        if not self.is_object(cursor):
            self.protect(cursor, made)
        self.check_parts(cursor, made)
        for base in self.public_bases(cursor):
            if base != self.first_base(cursor):
                self.read_further_base(base.get_declaration(), made)

    def protect(self, cursor, made):
        """Keeps scripts from what a plain struct can't stand."""
        for member in cursor.get_children():  # an object that can't be copied belongs to a place in the code
            if member.kind == CursorKind.CONSTRUCTOR and member.is_copy_constructor() and member.is_deleted_method():
                made.is_closed = True
            if member.kind == CursorKind.FIELD_DECL and self.is_lent(self.type_of(member.type)):
                made.is_closed = True  # its methods would go on using what a script has destroyed
        if made.is_closed:
            made.makers = []
        # The class sees to it that its private members fit together, and a constructor does so for the public ones.
        fits_them = made.makers and any(field.type.kind != "float32" for field in made.fields)
        for field in made.hidden + (made.fields if fits_them else []):
            field.constant = True

    def read_members(self, cursor, made):
        for member in cursor.get_children():
            public = member.access_specifier == AccessSpecifier.PUBLIC
            inner = f"{made.name}::{member.spelling}"
            if member.kind in (CursorKind.CONSTRUCTOR, CursorKind.VAR_DECL) and member.get_definition() is None:
                made.elsewhere.append(member.mangled_name)
            if member.kind == CursorKind.FIELD_DECL:
                self.read_field(member, made, public)
            elif member.kind == CursorKind.CXX_METHOD:
                self.read_method(member, made, public)
            elif not public:
                continue
            elif member.kind == CursorKind.CONSTRUCTOR:
                self.read_maker(member, made)
            elif member.kind == CursorKind.VAR_DECL:
                self.read_static(member, made)
            elif member.kind in CLASSES and member.is_definition():
                self.read_class(member, inner)
            elif member.kind == CursorKind.ENUM_DECL and member.is_definition():
                self.read_enum(member, inner, made)

    def is_part(self, declared):
        return self.derives_from(declared, "Part")

    def read_part(self, field, owner):
        """Adds the members of a part (engine/core/part.h) to the class that holds it."""
        cursor = field.type.get_canonical().get_declaration()
        name, offset = self.name_of(cursor), field.get_field_offsetof() // 8
        part = Class(name, f"{GAME}::{name}")
        self.read_members(cursor, part)
        # Through a reference, the part reaches the rest of the object.
        part.hidden = [field for field in part.fields + part.hidden if field.type.kind != "reference"]
        for field in part.hidden:
            field.offset += offset
        for method in part.methods:
            method.part, method.part_offset = part, offset
        owner.hidden += part.hidden
        owner.statics += part.statics
        owner.methods += part.methods
        owner.elsewhere += part.elsewhere
        owner.parts.append(part)

    def check_parts(self, cursor, owner):
        """Scripts couldn't tell members of the same name apart."""
        known = {member.spelling for member in cursor.get_children() if member.kind != CursorKind.CONSTRUCTOR}
        for part in owner.parts:
            names = {member.name for member in part.hidden + part.statics + part.methods}
            for name in sorted(names & known):
                self.complain(cursor, f"{part.name}::{name} needs another name: {owner.name} has one, too")
            known |= names

    def read_maker(self, cursor, owner):
        around, arguments = cursor.semantic_parent, list(cursor.get_arguments())
        copies = cursor.is_copy_constructor() or cursor.is_move_constructor() or cursor.is_deleted_method()
        counted = self.derives_from(around, "Record")
        abstract = self.lacks_a_body(around) if counted else around.is_abstract_record()
        if copies or not arguments or abstract or self.derives_from(around, "Thing"):
            return
        if counted:
            result, way, made = f"{GAME}::Ref<{owner.spelled}>", ["Built"], self.shared(
                Type("record", f"Ref<{owner.name}>", f"{GAME}::Ref<{GAME}::Record>", of=owner.name))
        else:  # a constructor that works in existing memory
            result, way, made = "void", ["void", "void*"], self.shared(Type("nothing", "void"))
        types = [self.type_of(argument.type) for argument in arguments]
        shape = [*way, *(self.travels(a.type, type, "Passed") for a, type in zip(arguments, types))]
        spelled = [result, *(self.spelled(argument.type) for argument in arguments)]
        if None not in shape + spelled:
            needed = self.needed(arguments)
            owner.makers.append(Method("new", None, made, types, shape, counted, True, needed, spelled))

    def lacks_a_body(self, record):
        """Whether a method of this record isn't implemented yet. For C++ all records are abstract until make<T>() makes
        one."""
        written = set()
        while self.name_of(record) != "Record":
            for method in record.get_children():
                if method.kind == CursorKind.CXX_METHOD and method.spelling not in written:
                    if method.is_pure_virtual_method():
                        return True
                    written.add(method.spelling)
            record = self.first_base(record).get_declaration()
        return False

    def read_further_base(self, cursor, owner):
        """Tables have only first base classes. Members of the others count as the class's own, but are never sent in
        messages."""
        base = self.name_of(cursor)
        if not base or "<" in cursor.displayname:
            return
        overridden = {member.name for member in owner.methods + owner.borrowed + owner.fields + owner.hidden}
        for member in cursor.get_children():
            name = member.spelling
            if member.access_specifier != AccessSpecifier.PUBLIC or name in overridden:
                continue
            if member.kind == CursorKind.VAR_DECL:
                self.read_static(member, owner)
            elif member.kind == CursorKind.CXX_METHOD and member.is_static_method():
                self.read_method(member, owner, True)
            elif member.kind == CursorKind.FIELD_DECL and not member.is_bitfield() and name:
                # libclang doesn't tell the offset of a base class. The compiler calculates it, from any address except
                # null.
                offset = f"(size_t)&(({owner.spelled}*)4096)->{GAME}::{base}::{name} - 4096"
                owner.hidden.append(Field(name, self.type_of(member.type), offset, constant=is_constant(member.type)))
            elif member.kind == CursorKind.CXX_METHOD and has_a_row(member):
                owner.borrowed.append(self.method_of(member, public=True, borrowed=True))
        for above in self.public_bases(cursor):
            self.read_further_base(above.get_declaration(), owner)

    def public_bases(self, cursor):
        return [child.type.get_canonical() for child in cursor.get_children()
                if child.kind == CursorKind.CXX_BASE_SPECIFIER and child.access_specifier == AccessSpecifier.PUBLIC]

    def read_enum(self, cursor, name, around):
        made = None
        if not cursor.is_anonymous() and cursor.spelling and not cursor.spelling.startswith("("):
            made = self.classes[name] = Class(name, f"{GAME}::{name}")
            made.is_enum = True
        for value in cursor.get_children():
            if value.kind != CursorKind.ENUM_CONSTANT_DECL:
                continue
            if made:
                made.values.append((value.spelling, value.enum_value))
            if not cursor.is_scoped_enum():
                spelled = self.spelled_scope(around) + value.spelling
                number = Type("int32", "int", "int")
                around.statics.append(Field(value.spelling, self.shared(number), address=f"&constant<int({spelled})>",
                                            constant=True))

    def spelled_scope(self, around):
        return f"{GAME}::" if around.name == GAME else f"{GAME}::{around.name}::"

    def base_of(self, cursor):
        """Returns the first base class that has a name of its own; skips templates in between."""
        base = self.first_base(cursor)
        if base is None:
            return None
        name = self.name_of(base.get_declaration())
        return name if name and "<" not in base.spelling else self.base_of(base.get_declaration())

    def first_base(self, cursor):
        """Returns the type of the first base class. An instance of a template has no children, so its template is
        read."""
        written = cindex.conf.lib.clang_getSpecializedCursorTemplate(cursor) or cursor
        bases = (child.type for child in written.get_children() if child.kind == CursorKind.CXX_BASE_SPECIFIER)
        return next((base.get_canonical() for base in bases), None)

    def fields_from_template(self, cursor):
        """Adds the fields of a base class that is a template of the game. It has no table, so they count as the class's
        own."""
        base = self.first_base(cursor)
        is_template = base is not None and "<" in base.spelling and self.name_of(base.get_declaration())
        return base.get_fields() if is_template else ()

    def derives_from(self, declared, wanted):
        return wanted in self.line_of(declared)

    def line_of(self, declared):
        """Returns the names of a class, of its first base, and so on."""
        if declared.hash not in self.lines:
            bases = [c for c in declared.get_children() if c.kind == CursorKind.CXX_BASE_SPECIFIER]
            above = self.line_of(bases[0].type.get_canonical().get_declaration()) if bases else ()
            self.lines[declared.hash] = (self.name_of(declared), *above)
        return self.lines[declared.hash]

    def name_of(self, declared):
        """Returns the name inside the game's namespace; None if the type is outside of it or can't be used
        elsewhere."""
        key = declared.hash
        if key not in self.names:
            parts, cursor = [], declared
            while cursor is not None and cursor.kind != CursorKind.TRANSLATION_UNIT:
                if cursor.access_specifier in (AccessSpecifier.PRIVATE, AccessSpecifier.PROTECTED) or not cursor.spelling:
                    parts = []
                    break
                parts.append(cursor.spelling)
                cursor = cursor.semantic_parent
            self.names[key] = "::".join(reversed(parts[:-1])) if len(parts) > 1 and parts[-1] == GAME else None
        return self.names[key]

    # ---- members

    def is_engines_own(self, member, public):
        """Whether nobody else may touch this member: a wrong value in the engine damages memory."""
        return not public and "/src/engine/" in os.path.normpath(member.location.file.name)

    def read_field(self, cursor, owner, public):
        if cursor.is_bitfield() or not cursor.spelling or self.is_engines_own(cursor, public):
            return
        canonical = cursor.type.get_canonical()
        if canonical.kind == TypeKind.RECORD and self.is_part(canonical.get_declaration()):
            return self.read_part(cursor, owner)
        type = self.type_of(cursor.type)
        if self.is_object(cursor.semantic_parent):
            if self.starts_random(cursor):
                self.complain(cursor, f"{owner.name}::{cursor.spelling} needs a value, else it starts with any: "
                              "write = 0")
            if canonical.kind == TypeKind.RECORD and self.derives_from(canonical.get_declaration(), "Record"):
                self.complain(cursor, f"{owner.name}::{cursor.spelling} holds a record itself: write "
                              f"Ref<{cursor.type.spelling}> and make it with make<>()")
        if self.is_lent(type):
            return
        field = Field(cursor.spelling, type, offset=cursor.get_field_offsetof() // 8, constant=is_constant(cursor.type))
        (owner.fields if public else owner.hidden).append(field)

    def is_lent(self, type):
        """Whether the type only points to a value, or is a list of such. The value's owner doesn't know who points
        there."""
        return type.text in ("void*", "const char*", "std::string_view") or bool(type.element) and self.is_lent(
            type.element)

    def is_object(self, declared):
        return any(self.derives_from(declared, kind) for kind in ("Record", "Thing", "Part"))

    def starts_random(self, field):
        """Whether a number has no initial value, also one inside a plain struct."""
        type = field.type.get_canonical()
        if any(part.kind.is_expression() for part in field.get_children()):
            return False
        if type.kind in NUMBERS or type.kind in (TypeKind.ENUM, TypeKind.POINTER):
            return True
        declared = type.get_declaration()
        if type.kind != TypeKind.RECORD or self.name_of(declared) is None or type.get_num_template_arguments() > 0:
            return False
        members = list(declared.get_children())
        made_by_itself = any(member.kind == CursorKind.CONSTRUCTOR for member in members)
        return not made_by_itself and any(self.starts_random(member) for member in members
                                          if member.kind == CursorKind.FIELD_DECL)

    def read_static(self, cursor, owner):
        written = cursor.type.get_canonical()
        if written.kind == TypeKind.MEMBERPOINTER:
            return self.read_second_name(cursor, owner)
        if written.kind == TypeKind.LVALUEREFERENCE:
            written = written.get_pointee()
            if written.kind == TypeKind.FUNCTIONPROTO:
                return self.read_second_name(cursor, owner)
        else:
            written = cursor.type
        type = self.type_of(written)
        if type.kind in ("other", "object") or not cursor.spelling or cursor.tls_kind != cindex.TLSKind.NONE:
            return
        constant = is_constant(written) or self.is_lent(type)
        in_class = cursor.semantic_parent.kind in CLASSES
        valued = any(part.kind.is_expression() for part in cursor.get_children())
        spelled = self.spelled_scope(owner) + cursor.spelling
        if constant and in_class and valued and type.kind in ("boolean", "byte", "int16", "int32", "int64"):
            address = f"&constant<{spelled}>"  # a constant whose value is written in the class may have no address
        else:
            address = f"&{spelled}"
        if cursor.spelling not in [field.name for field in owner.statics]:
            owner.statics.append(Field(cursor.spelling, type, address=address, constant=constant))

    def read_second_name(self, cursor, owner):
        """Reads a second name: static constexpr auto& name = function; or = &Class::member. Both names share code and
        patch point."""
        named = [part.referenced for part in cursor.walk_preorder() if part.kind == CursorKind.DECL_REF_EXPR]
        if not named:
            return
        if named[0].kind == CursorKind.FIELD_DECL:
            field = next(known for known in owner.fields + owner.hidden if known.name == named[0].spelling)
            owner.hidden.append(Field(cursor.spelling, field.type, field.offset, constant=field.constant))
            return
        method = self.method_of(named[0], public=True)
        method.name, method.spelled = cursor.spelling, None  # a function reference has no default arguments
        self.add_method(method, named[0], owner)
        if not method.static:
            method.kept = None  # the method is already kept by its first name

    def read_method(self, cursor, owner, public):
        if has_a_row(cursor) and not self.is_engines_own(cursor, public):
            self.add_method(self.method_of(cursor, public), cursor, owner)

    def add_method(self, method, cursor, owner):
        if any((known.name, known.symbol) == (method.name, method.symbol) for known in owner.methods):
            return  # a function may be declared in several headers
        if method.result.name == "Routine" and any(argument.kind == "reference" for argument in method.arguments):
            self.complain(cursor, f"{owner.name}::{method.name} is a routine and takes a reference, which is dead "
                          "before the first line runs: take it by value")
        if cursor.get_definition() is not None and not cursor.is_virtual_method():
            method.kept = f"({self.pointer_to(cursor, method.static)})&{self.spelled_scope(owner)}{method.name}"
        owner.methods.append(method)

    def method_of(self, cursor, public, borrowed=False):
        result = self.type_of(cursor.result_type)
        arguments = [self.type_of(argument.type) for argument in cursor.get_arguments()]
        static = cursor.kind == CursorKind.FUNCTION_DECL or cursor.is_static_method()
        shape = [self.travels(cursor.result_type, result, "Returned"), *([] if static else ["void*"]),
                 *(self.travels(a.type, type, "Passed") for a, type in zip(cursor.get_arguments(), arguments))]
        needed = self.needed(cursor.get_arguments()) if public else len(arguments)
        spelled = None
        if borrowed or needed < len(arguments):
            spelled = [self.spelled(type) for type in (cursor.result_type, *(a.type for a in cursor.get_arguments()))]
        return Method(cursor.spelling, cursor.mangled_name, result, arguments, None if None in shape else shape, static,
                      public, needed, None if spelled and None in spelled else spelled, cursor.is_const_method())

    def needed(self, arguments):
        """Returns how many arguments there are before the first with a default."""
        defaults = [any(part.kind.is_expression() for part in argument.get_children()) for argument in arguments]
        return defaults.index(True) if True in defaults else len(defaults)

    def pointer_to(self, cursor, static):
        """Returns the type of a pointer to a method, which selects one of its overloads."""
        arguments = ", ".join(argument.get_canonical().spelling for argument in cursor.type.argument_types())
        around = "" if static else f"{GAME}::{self.name_of(cursor.semantic_parent)}::"
        return f"{cursor.result_type.get_canonical().spelling} ({around}*)({arguments})" + (
            " const" if cursor.is_const_method() else "")

    def travels(self, written, type, way):
        """Returns how an argument or result is passed in a call; None if that can't be found out."""
        if type.kind == "nothing":
            return "void"
        if type.kind in ("pointer", "chars", "reference"):
            return "void*"
        if type.kind in ("num", "numf", "numl"):
            return {"num": "int", "numf": "float", "numl": "int64_t"}[type.kind]
        if type.kind == "thing":
            return f"{GAME}::AnyPtr"
        if type.kind in ("text", "record", "list", "array", "vector", "function"):
            return "void*" if way == "Passed" else "Built"
        if type.text and type.kind not in ("plain", "fixed", "other", "handlers", "map"):
            return type.text
        spelled = self.spelled(written) if written.get_size() > 0 else None
        return spelled and f"{way}<{spelled}>"

    # ---- types

    def spelled(self, type):
        """Returns the type's name for use in any file; None if a part of it is private."""
        type = type.get_canonical()
        if type.kind in (TypeKind.POINTER, TypeKind.LVALUEREFERENCE, TypeKind.RVALUEREFERENCE):
            parts = [type.get_pointee()]
        elif type.kind == TypeKind.FUNCTIONPROTO:
            parts = [type.get_result(), *type.argument_types()]
        else:
            parts = [type.get_template_argument_type(i) for i in range(max(type.get_num_template_arguments(), 0))]
            if type.kind in (TypeKind.RECORD, TypeKind.ENUM):
                cursor = type.get_declaration()
                while cursor is not None and cursor.kind != CursorKind.TRANSLATION_UNIT:
                    if cursor.access_specifier in (AccessSpecifier.PRIVATE, AccessSpecifier.PROTECTED) or (
                            cursor.is_anonymous() or not cursor.spelling):
                        return None
                    cursor = cursor.semantic_parent
        return type.spelling if all(self.spelled(part) for part in parts if part.kind != TypeKind.INVALID) else None

    def shared(self, type):
        key = (type.kind, type.name, type.text, type.of, id(type.element), id(type.key),
               type.signature and type.signature[0])
        return self.types.setdefault(key, type)

    def type_of(self, written):
        return self.shared(self.describe(written, written.get_canonical()))

    def describe(self, written, type):
        name = written.spelling.replace(f"{GAME}::", "").replace(" *", "*")
        if written.is_const_qualified():
            name = name.removeprefix("const ").removesuffix("const")
        if type.kind in NUMBERS:
            kind = NUMBERS[type.kind]
            return Type(kind, name, self.number(type))
        if type.kind == TypeKind.ENUM:
            return Type("enumeration", name, self.number(type.get_declaration().enum_type.get_canonical()),
                        of=self.name_of(type.get_declaration()))
        if type.kind == TypeKind.VOID:
            return Type("nothing", name)
        if type.kind in (TypeKind.LVALUEREFERENCE, TypeKind.RVALUEREFERENCE):
            return Type("reference", name, "void*", self.type_of(type.get_pointee()))
        if type.kind == TypeKind.POINTER:
            target = type.get_pointee()
            if target.kind in (TypeKind.CHAR_S, TypeKind.SCHAR) and target.is_const_qualified():
                return Type("chars", name, "const char*")
            of = self.name_of(target.get_declaration()) if target.kind == TypeKind.RECORD else None
            if of == "Class":
                return Type("type", name, f"const {GAME}::Class*")
            return Type("pointer" if of and ">" not in target.spelling else "other", name, "void*", of=of)
        if type.kind == TypeKind.RECORD:
            return self.describe_class(type, name)
        if type.kind == TypeKind.CONSTANTARRAY:
            return self.fixed(name, type.element_type, type.element_count) or Type("other", name)
        return Type("other", name)

    def fixed(self, name, written, count):
        element = self.type_of(written)
        known = element.text and element.kind != "other" and count > 0
        return known and Type("fixed", name, f"std::array<{element.text}, {count}>", element)

    def number(self, type):
        if type.kind == TypeKind.BOOL:
            return "bool"
        if type.kind in (TypeKind.FLOAT, TypeKind.DOUBLE):
            return type.spelling
        signed = type.kind in (TypeKind.SCHAR, TypeKind.CHAR_S, TypeKind.SHORT, TypeKind.INT, TypeKind.LONG,
                               TypeKind.LONGLONG)
        return f"{'' if signed else 'u'}int{type.get_size() * 8}_t"

    def describe_class(self, type, name):
        declared = type.get_declaration()
        template = declared.spelling
        inside = self.name_of(declared)
        if ">" in type.spelling:
            if inside in ("Ref", "Ptr"):
                of = self.name_of(type.get_template_argument_type(0).get_declaration())
                kind, text = ("record", f"{GAME}::Ref<{GAME}::Record>") if inside == "Ref" else (
                    "thing", f"{GAME}::Ptr<{GAME}::Thing>")
                return Type(kind, name, text, of=of)
            if inside in ("List", "Array"):
                element = self.type_of(type.get_template_argument_type(0))
                if element.text:
                    return Type(inside.lower(), name, f"{GAME}::{inside}<{element.text}>", element)
            if inside == "Marked":
                kind = MARKED[int(type.spelling.rstrip("> ").rsplit(",", 1)[1])]
                return Type(kind, kind, f"{GAME}::{kind}")
            spelling = type.spelling.removeprefix("const ")
            if count := ARRAY.fullmatch(spelling):  # a type that is only declared has no size yet
                if fixed := self.fixed(name, type.get_template_argument_type(0), int(count[1])):
                    return fixed
            if spelling.startswith("std::vector<"):
                element = self.type_of(type.get_template_argument_type(0))
                if element.text and element.kind != "boolean":
                    return Type("vector", name, f"std::vector<{element.text}>", element)
            if spelling.startswith("std::map<"):
                key, element = (self.type_of(type.get_template_argument_type(i)) for i in (0, 1))
                if all(part.text and part.kind != "other" for part in (key, element)):
                    return Type("map", name, f"std::map<{key.text}, {element.text}>", element, key=key)
            if spelling.startswith("std::function<"):
                call = type.get_template_argument_type(0)
                signature = self.signature(type, call.get_result(), list(call.argument_types()))
                return Type("function", name, "std::function<void()>", signature=signature)
            if inside == "Handlers":
                heard = [type.get_template_argument_type(i) for i in range(type.get_num_template_arguments())]
                return Type("handlers", name, self.spelled(type), signature=self.signature(type, None, heard))
            if template == "basic_string" and "char" in type.spelling:
                return Type("text", name if name == "TextOrNone" else "std::string", "std::string")
            if template == "basic_string_view":
                return Type("view", "std::string_view", "std::string_view")
        elif inside and "<" not in type.spelling:
            if type.get_size() < 0 or self.is_object(declared):  # the type is only declared
                return Type("object", name, of=inside)
            return Type("plain", name, f"{GAME}::{inside}", of=inside)
        return Type("other", name, self.spelled(type) if type.get_size() > 0 else None)

    def signature(self, type, result, arguments):
        spelled = (self.spelled(type) or "").removeprefix("const ")
        result = self.type_of(result) if result else self.shared(Type("nothing", "void"))
        return (spelled, result, tuple(self.type_of(argument) for argument in arguments)) if spelled else None

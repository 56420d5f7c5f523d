namespace Quorrel.Generator;

/// <summary>
/// The two statements that write and read one field. They stand in the methods of a type (see <see cref="TypeMethodsWriter"/>), where the
/// object is called "value". What <see cref="Write"/> writes for a form of field, <see cref="Read"/> has to read.
/// </summary>
/// <param name="type">The type whose methods contain the statements. The field may come from one of its base classes.</param>
internal sealed class FieldCode(SavedField savedField, SavedType type, SavedTypeSet savedTypes)
{
    private const string LOAD_FLAGS = "DeserializeLoadFlags.DependencyLoad";

    private readonly FieldForm _form = savedField.Type.Form;
    private readonly TypeName _element = savedField.Type.Element;

    public string Write => _form.ElementKind switch
    {
        // writer.WriteIntField(5678, (int)value.@mood);
        ElementKind.Enumeration when _form.Container == Container.None => $"writer.WriteIntField({savedField.Id}, (int){Member});",

        // writer.WriteFloatArrayField(5678, value.@heights);
        ElementKind.Enumeration or ElementKind.Value => $"writer.Write{ValueName}{ContainerName}Field({savedField.Id}, {Member});",

        // if (value.@reel is not null) tree.SerializeObject(5678, value.@reel, null);
        // A destroyed object is not null here. Such a reference is written as an empty one, so that loading clears the field.
        ElementKind.Reference =>
            $"if ({Member} is not null) tree.Serialize{ContainerName}Object({savedField.Id}, {Member}, {CacheEntry});",

        // ClassSerialization<global::Bow>.SerializeList(5678, value.@bows, tree, WriterOf_Bow);
        _ => $"{Helper}.Serialize{ContainerName}({savedField.Id}, {Member}, tree, {PropertyOf(GeneratedNames.WRITER_PROPERTY)});",
    };

    public string Read => $"{Member} = " + _form.ElementKind switch
    {
        // (global::Mood)reader.ReadIntField();
        ElementKind.Enumeration when _form.Container == Container.None => $"({_element.Code})reader.ReadIntField();",
        ElementKind.Enumeration => $"reader.ReadEnumArrayField<{_element.Code}>();", // lists of enumerations are never saved

        // reader.ReadFloatArrayField();
        ElementKind.Value => $"reader.Read{ValueName}{ContainerName}Field();",

        // tree.DeserializeObject<global::Reel>(DeserializeLoadFlags.DependencyLoad);
        ElementKind.Reference => $"tree.Deserialize{ContainerName}Object<{_element.Code}>({LOAD_FLAGS});",

        // ClassSerialization<global::Bow>.DeserializeList(tree, ReaderOf_Bow);
        _ => $"{Helper}.Deserialize{ContainerName}(tree, {PropertyOf(GeneratedNames.READER_PROPERTY)});",
    };

    /// <summary>The expression for the field itself.</summary>
    private string Member
    {
        get
        {
            // The accessor of a private field gets a struct by reference, because it would otherwise change a copy.
            var value = type.Kind == SavedKind.ValueRecord ? "ref value" : "value";
            if (savedField.Owner.Accessor is { } accessor) return $"{accessor.Call}({value})";

            // The cast to the base class is needed if a derived class has a field of the same name.
            bool isInherited = savedField.Owner.Code != type.Name.Code;
            return isInherited ? $"(({savedField.Owner.Code})value).@{savedField.Name}" : $"value.@{savedField.Name}";
        }
    }

    // The next two are parts of the names of the library's methods, such as WriteIntArrayField. Types that aren't listed here have the same
    // name there, such as Vector2.
    private string ValueName => _form.ElementKind == ElementKind.Enumeration ? "Enum" : TypeName.SimpleName(_element.Full) switch
    {
        "Boolean" => "Bool",
        "Int32" => "Int",
        "UInt32" => "UInt",
        "Int64" => "Long",
        "Single" => "Float",
        var other => other,
    };

    private string ContainerName => _form.Container == Container.None ? "" : _form.Container.ToString();

    private string CacheEntry => savedTypes.SlotOf(_element) is { } slot ? $"{GeneratedNames.CACHE_FIELD}[{slot}]" : "null";

    private string Helper => GeneratedNames.HelperFor(_element, isStruct: _form.ElementKind == ElementKind.Struct);

    /// <summary>Returns the property with the method that writes or reads the field's class or struct, here or in the game.</summary>
    private string PropertyOf(string prefix)
    {
        var holder = savedTypes.HasSaveCodeFor(_element.Full) ? "" : $"{GeneratedNames.GAME_CLASS}.";
        return holder + prefix + _element.AsIdentifier;
    }
}

namespace Quorrel.Generator;

/// <summary>
/// The two statements that write and read one field. They stand in the methods of a type (see <see cref="TypeMethodsWriter"/>), where the
/// object is called "value".
/// </summary>
/// <param name="type">The type whose methods contain the statements. The field may come from one of its base classes.</param>
internal sealed class FieldCode(SavedField savedField, SavedType type, SavedTypeSet savedTypes)
{
    private const string LOAD_FLAGS = "DeserializeLoadFlags.DependencyLoad";

    private readonly FieldForm _form = savedField.Type.Form;
    private readonly TypeName _element = savedField.Type.Element;

    public string Write => _form.ElementKind switch
    {
        ElementKind.Enumeration when _form.Container == Container.None => $"writer.WriteIntField({savedField.Id}, (int){Member});",
        ElementKind.Enumeration or ElementKind.Value => $"writer.Write{ValueName}{ContainerName}Field({savedField.Id}, {Member});",

        // "is not null" is true for a destroyed object. Such a reference is written, as null, so that loading clears the field.
        ElementKind.Reference =>
            $"if ({Member} is not null) tree.Serialize{ContainerName}Object({savedField.Id}, {Member}, {CacheEntry});",
        _ => $"{Helper}.Serialize{ContainerName}({savedField.Id}, {Member}, tree, {PropertyOf(GeneratedNames.WRITER_PROPERTY)});",
    };

    public string Read => $"{Member} = " + _form.ElementKind switch
    {
        ElementKind.Enumeration when _form.Container == Container.None => $"({_element.Code})reader.ReadIntField();",
        ElementKind.Enumeration => $"reader.ReadEnumArrayField<{_element.Code}>();",
        ElementKind.Value => $"reader.Read{ValueName}{ContainerName}Field();",
        ElementKind.Reference => $"tree.Deserialize{ContainerName}Object<{_element.Code}>({LOAD_FLAGS});",
        _ => $"{Helper}.Deserialize{ContainerName}(tree, {PropertyOf(GeneratedNames.READER_PROPERTY)});",
    };

    /// <summary>The expression for the field itself.</summary>
    private string Member
    {
        get
        {
            var value = type.Kind == SavedKind.ValueRecord ? "ref value" : "value";
            if (savedField.Owner.Accessor is { } accessor) return $"{accessor.Call}({value})";

            // The cast to the base class is needed if a derived class has a field of the same name.
            bool isInherited = savedField.Owner.Code != type.Name.Code;
            return isInherited ? $"(({savedField.Owner.Code})value).@{savedField.Name}" : $"value.@{savedField.Name}";
        }
    }

    // The next two are parts of the names of the library's methods, such as WriteIntArrayField.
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

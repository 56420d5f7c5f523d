namespace Quorrel.Generator;

/// <summary>The statements that write and read one field of <c>value</c>.</summary>
internal sealed class FieldCode(SavedField saved, SavedType owner, SavedTypeSet family)
{
    private const string LOAD = "DeserializeLoadFlags.DependencyLoad";

    private readonly FieldForm _form = saved.Type.Form;
    private readonly TypeName _element = saved.Type.Element;

    public string Write => _form.Holds switch
    {
        ElementKind.Enumeration when _form.Amount == Amount.One => $"writer.WriteIntField({saved.Id}, (int){Member});",
        ElementKind.Enumeration or ElementKind.Value => $"writer.Write{Operation}{Several}Field({saved.Id}, {Member});",

        // The bare reference is tested: a destroyed object is written, as none, and so clears the field on loading.
        ElementKind.Reference => $"if ({Member} is not null) tree.Serialize{Several}Object({saved.Id}, {Member}, {CachedEntry});",
        _ => $"{Helper}.Serialize{Several}({saved.Id}, {Member}, tree, {MethodOf(GeneratedNames.WRITER_PROPERTY)});",
    };

    public string Read => $"{Member} = " + _form.Holds switch
    {
        ElementKind.Enumeration when _form.Amount == Amount.One => $"({_element.Code})reader.ReadIntField();",
        ElementKind.Enumeration => $"reader.ReadEnumArrayField<{_element.Code}>();",
        ElementKind.Value => $"reader.Read{Operation}{Several}Field();",
        ElementKind.Reference => $"tree.Deserialize{Several}Object<{_element.Code}>({LOAD});",
        _ => $"{Helper}.Deserialize{Several}(tree, {MethodOf(GeneratedNames.READER_PROPERTY)});",
    };

    // An inherited field is named through its class, since a nearer one of the same name would hide it.
    private string Member => saved.Owner switch
    {
        { Accessor: { } accessor } => $"{accessor.Call}({(owner.Kind == SavedKind.ValueRecord ? "ref " : "")}value)",
        { Code: var declaring } when declaring != owner.Name.Code => $"(({declaring})value).@{saved.Name}",
        _ => $"value.@{saved.Name}",
    };

    private string Operation => _form.Holds == ElementKind.Enumeration ? "Enum" : TypeName.SimpleName(_element.Full) switch
    {
        "Boolean" => "Bool",
        "Int32" => "Int",
        "UInt32" => "UInt",
        "Int64" => "Long",
        "Single" => "Float",
        var same => same,
    };

    private string Several => _form.Amount == Amount.One ? "" : _form.Amount.ToString();

    private string CachedEntry => family.SlotOf(_element) is { } slot ? $"{GeneratedNames.CACHE_FIELD}[{slot}]" : "null";

    private string Helper => GeneratedNames.HelperFor(_element, _form.Holds == ElementKind.Struct);

    private string MethodOf(string prefix) =>
        (family.HasSaveCodeFor(_element.Full) ? "" : $"{GeneratedNames.GAME_CLASS}.") + prefix + _element.AsIdentifier;
}

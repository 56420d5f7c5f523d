namespace Quorrel.Generator;

/// <summary>The statements that write and read one field of <c>value</c>.</summary>
internal sealed class FieldCode(SavedField saved, SavedType owner, Family family)
{
    private const string LOAD = "DeserializeLoadFlags.DependencyLoad";

    private readonly Form _form = saved.Type.Form;
    private readonly TypeName _element = saved.Type.Element;

    public string Write => _form.Holds switch
    {
        Holds.Enumeration when _form.Amount == Amount.One => $"writer.WriteIntField({saved.Id}, (int){Member});",
        Holds.Enumeration or Holds.Value => $"writer.Write{Operation}{Several}Field({saved.Id}, {Member});",

        // The bare reference is tested: a destroyed object is written, as none, and so clears the field on loading.
        Holds.Reference => $"if ({Member} is not null) tree.Serialize{Several}Object({saved.Id}, {Member}, {CachedEntry});",
        _ => $"{Helper}.Serialize{Several}({saved.Id}, {Member}, tree, {MethodOf(Names.WRITER_OF)});",
    };

    public string Read => $"{Member} = " + _form.Holds switch
    {
        Holds.Enumeration when _form.Amount == Amount.One => $"({_element.Code})reader.ReadIntField();",
        Holds.Enumeration => $"reader.ReadEnumArrayField<{_element.Code}>();",
        Holds.Value => $"reader.Read{Operation}{Several}Field();",
        Holds.Reference => $"tree.Deserialize{Several}Object<{_element.Code}>({LOAD});",
        _ => $"{Helper}.Deserialize{Several}(tree, {MethodOf(Names.READER_OF)});",
    };

    // An inherited field is named through its class, since a nearer one of the same name would hide it.
    private string Member => saved.Owner switch
    {
        { Accessor: { } accessor } => $"{accessor.Call}({(owner.Kind == Kind.ValueRecord ? "ref " : "")}value)",
        { Code: var declaring } when declaring != owner.Name.Code => $"(({declaring})value).@{saved.Name}",
        _ => $"value.@{saved.Name}",
    };

    private string Operation => _form.Holds == Holds.Enumeration ? "Enum" : TypeName.Innermost(_element.Full) switch
    {
        "Boolean" => "Bool",
        "Int32" => "Int",
        "UInt32" => "UInt",
        "Int64" => "Long",
        "Single" => "Float",
        var same => same,
    };

    private string Several => _form.Amount == Amount.One ? "" : _form.Amount.ToString();

    private string CachedEntry => family.SlotOf(_element) is { } slot ? $"{Names.CACHE}[{slot}]" : "null";

    private string Helper => Names.HelperFor(_element, _form.Holds == Holds.Struct);

    private string MethodOf(string prefix) =>
        (family.Serves(_element.Full) ? "" : $"{Names.GAME_CLASS}.") + prefix + _element.Flat;
}

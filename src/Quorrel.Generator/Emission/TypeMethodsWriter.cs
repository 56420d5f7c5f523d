namespace Quorrel.Generator;

/// <summary>Writes the writer and the reader of one type.</summary>
internal sealed class TypeMethodsWriter(SavedType type, SavedTypeSet family, CodeWriter code)
{
    private const string ENGINE_OBJECT = "global::" + Symbols.OBJECT;

    private readonly string _name = type.Name.Code;

    public void EmitWriter()
    {
        var subject = type.IsRecord ? $"{_name} value" : $"{ENGINE_OBJECT} instance";
        using var method = code.Open($"private static void {GeneratedNames.WRITER_METHOD}{type.Name.AsIdentifier}({subject}, SerializationTree tree)");
        if (!type.IsRecord) code.Line($"var value = ({_name})instance;");
        code.Line("var writer = tree.writer;");
        if (type.HasCallbacks) code.Line("BeforeSave(ref value);");
        if (type.Kind == SavedKind.Component) code.Line($"if (!{Switch}) writer.WriteEmptyField({FieldId.SwitchedOff});");
        foreach (SavedField saved in family.FieldsOf(type)) code.Line(new FieldCode(saved, type, family).Write);
    }

    public void EmitReader()
    {
        var (result, subject) = type.IsRecord ? (_name, "") : ("void", $"{ENGINE_OBJECT} instance, ");
        var name = GeneratedNames.READER_METHOD + type.Name.AsIdentifier;
        using var method = code.Open($"private static {result} {name}({subject}DeserializationTree tree, int end)");
        code.Line($"var value = {StartingValue};");
        code.Line("var reader = tree.reader;");
        using (code.Open("while (reader.InObject(end))"))
        using (code.Open("switch (reader.ReadInt())"))
        {
            if (type.Kind == SavedKind.Component)
                code.Line($"case {FieldId.SwitchedOff}: {Switch} = false; reader.OfsetPosition(sizeof(int)); break;");
            foreach (SavedField saved in family.FieldsOf(type))
                code.Line($"case {saved.Id}: {new FieldCode(saved, type, family).Read} break;");
            code.Line("default: reader.IgnoreField(); break;");
        }
        if (type.HasCallbacks) code.Line("AfterLoad(ref value);");
        if (type.IsRecord) code.Line("return value;");
    }

    private static string Switch => $"((global::{Symbols.BEHAVIOUR})value).IsEnabled";

    private string StartingValue => type switch
    {
        { Kind: SavedKind.ValueRecord } => $"default({_name})",
        { IsUninitialised: true } => $"({_name})RuntimeHelpers.GetUninitializedObject(typeof({_name}))",
        { Kind: SavedKind.NestedRecord } => $"new {_name}()",
        _ => $"({_name})instance",
    };
}

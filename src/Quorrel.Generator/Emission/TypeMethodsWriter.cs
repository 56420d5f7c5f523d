namespace Quorrel.Generator;

/// <summary>Writes the two methods that save and load the objects of one type.</summary>
/// <example>
/// The result for a component with one field looks like this. The numbers stand for the ids of the fields: see <see cref="FieldId"/>.
/// <code>
/// private static void SerializerFor_Kite(global::Engine.Object instance, SerializationTree tree)
/// {
///     var value = (global::Kite)instance;
///     var writer = tree.writer;
///     if (!((global::Engine.Behaviour)value).IsEnabled) writer.WriteEmptyField(-1234);
///     writer.WriteFloatField(5678, value.@height);
/// }
///
/// private static void DeserializerFor_Kite(global::Engine.Object instance, DeserializationTree tree, int end)
/// {
///     var value = (global::Kite)instance;
///     var reader = tree.reader;
///     while (reader.InObject(end))
///     {
///         switch (reader.ReadInt())
///         {
///             case -1234: ((global::Engine.Behaviour)value).IsEnabled = false; reader.OfsetPosition(sizeof(int)); break;
///             case 5678: value.@height = reader.ReadFloatField(); break;
///             default: reader.IgnoreField(); break;
///         }
///     }
/// }
/// </code>
/// The methods of a record, which is saved inside a field, get or return the value itself.
/// </example>
internal sealed class TypeMethodsWriter(SavedType type, SavedTypeSet savedTypes, CodeWriter code)
{
    private const string ENGINE_OBJECT = "global::" + Symbols.OBJECT;
    private const string IS_ENABLED = $"((global::{Symbols.BEHAVIOUR})value).IsEnabled";

    private readonly string _typeName = type.Name.Code;

    public void WriteSaveMethod()
    {
        var name = GeneratedNames.WRITER_METHOD + type.Name.AsIdentifier;
        var parameter = type.IsRecord ? $"{_typeName} value" : $"{ENGINE_OBJECT} instance";
        using var method = code.Open($"private static void {name}({parameter}, SerializationTree tree)");
        if (!type.IsRecord) code.Line($"var value = ({_typeName})instance;");
        code.Line("var writer = tree.writer;");
        if (type.HasCallbacks) code.Line("BeforeSave(ref value);");
        if (type.Kind == SavedKind.Component) code.Line($"if (!{IS_ENABLED}) writer.WriteEmptyField({FieldId.SwitchedOff});");
        foreach (SavedField field in savedTypes.FieldsOf(type)) code.Line(new FieldCode(field, type, savedTypes).Write);
    }

    public void WriteLoadMethod()
    {
        // A record is created here and returned. Any other object exists already.
        var name = GeneratedNames.READER_METHOD + type.Name.AsIdentifier;
        var result = type.IsRecord ? _typeName : "void";
        var parameter = type.IsRecord ? "" : $"{ENGINE_OBJECT} instance, ";
        using var method = code.Open($"private static {result} {name}({parameter}DeserializationTree tree, int end)");
        code.Line($"var value = {StartingValue()};");
        code.Line("var reader = tree.reader;");
        using (code.Open("while (reader.InObject(end))"))
        using (code.Open("switch (reader.ReadInt())"))
        {
            if (type.Kind == SavedKind.Component) // the field has no content, but its length of 0 has to be skipped
                code.Line($"case {FieldId.SwitchedOff}: {IS_ENABLED} = false; reader.OfsetPosition(sizeof(int)); break;");
            foreach (SavedField field in savedTypes.FieldsOf(type))
                code.Line($"case {field.Id}: {new FieldCode(field, type, savedTypes).Read} break;");
            code.Line("default: reader.IgnoreField(); break;");
        }
        if (type.HasCallbacks) code.Line("AfterLoad(ref value);");
        if (type.IsRecord) code.Line("return value;");
    }

    /// <summary>Returns the expression for the object whose fields are then read.</summary>
    private string StartingValue() => type.Kind switch
    {
        SavedKind.ValueRecord => $"default({_typeName})",
        SavedKind.NestedRecord when type.IsUninitialised => $"({_typeName})RuntimeHelpers.GetUninitializedObject(typeof({_typeName}))",
        SavedKind.NestedRecord => $"new {_typeName}()",
        _ => $"({_typeName})instance",
    };
}

namespace Quorrel;

/// <summary>
/// Marks a class or struct whose save code is written by hand and not generated. The type <paramref name="author"/> has this code, as two
/// static methods: <c>void (T, SerializationTree)</c> writes a value, and <c>T (DeserializationTree, int end)</c> reads one.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedByAttribute(Type author) : Attribute
{
    public Type Author { get; } = author;
}

namespace Quorrel;

/// <summary>
/// Marks a saved record whose writer and reader are written by hand: two static methods of <paramref name="author"/>,
/// <c>void (T, SerializationTree)</c> and <c>T (DeserializationTree, int end)</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedByAttribute(Type author) : Attribute
{
    public Type Author { get; } = author;
}

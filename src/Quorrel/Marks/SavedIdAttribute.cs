namespace Quorrel;

/// <summary>Stores a field under this id, and not under the hash of its name and type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedIdAttribute(uint id) : Attribute
{
    public uint Id { get; } = id;
}

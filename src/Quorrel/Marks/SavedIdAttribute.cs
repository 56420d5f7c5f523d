namespace Quorrel;

/// <summary>Gives a saved field a fixed id in save files. Without this mark, the id is a hash of the field's name and type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedIdAttribute(uint id) : Attribute
{
    public uint Id { get; } = id;
}

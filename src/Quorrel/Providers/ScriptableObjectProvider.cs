namespace Quorrel;

/// <summary>
/// Finds a saved data asset again among the game's own, and leaves it as the game has it: the base class does that. A data asset that the
/// game doesn't have is created anew from its record.
/// </summary>
public sealed class ScriptableObjectProvider : DefaultInstanceProvider
{
    public override int Order => 20;

    public override bool CanProvide(Type type) => type.IsAssignableTo(typeof(DataAsset));

    /// <summary>Writes the name of the asset, which <see cref="Create"/> reads.</summary>
    /// <returns>True, because the fields of the asset are always written.</returns>
    public override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot)
    {
        tree.writer.WriteString(obj.Name);
        return true;
    }

    protected override Object Create(DeserializationTree tree, Type type)
    {
        string name = tree.reader.ReadStringField() ?? "";
        DataAsset asset = DataAsset.Create(type);
        asset.Name = name;
        return asset;
    }
}

namespace Quorrel;

/// <summary>
/// Serves all types that no other provider serves. On a load, it returns the game's own asset if there is one, and leaves that as it is.
/// Otherwise, it creates an object, whose fields are then read from the record.
/// </summary>
public class DefaultInstanceProvider : InstanceProvider
{
    public override int Order => 999; // after all others

    public override bool CanProvide(Type type) => true;

    /// <summary>Writes no header.</summary>
    /// <returns>True, because the fields of the object are always written.</returns>
    public override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot) => true;

    public sealed override Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize)
    {
        Object? ownAsset = tree.AssetDatabase.GetLocalAsset(runtimeIdentifier);
        shouldDeserialize = ownAsset == null;
        return shouldDeserialize ? Create(tree, type) : ownAsset;
    }

    /// <summary>Creates the object. Fails, and so throws, if that can't be done.</summary>
    protected virtual Object? Create(DeserializationTree tree, Type type)
    {
        if (type.IsAbstract || !type.HaveDefaultConstructor()) tree.reader.Fail($"no {type.Name} can be made of a record");
        return Activator.CreateInstance(type) as Object;
    }
}

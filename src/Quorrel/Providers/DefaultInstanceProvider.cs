namespace Quorrel;

/// <summary>Serves what no other provider does: the app's own asset if there is one, else a new object.</summary>
public class DefaultInstanceProvider : InstanceProvider
{
    public override int Order => 999;

    public override bool CanProvide(Type type) => true;

    public override bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot) => true;

    public sealed override Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize)
    {
        Object? local = tree.AssetDatabase.GetLocalAsset(runtimeIdentifier);
        shouldDeserialize = local == null;
        return shouldDeserialize ? Create(tree, type) : local;
    }

    protected virtual Object? Create(DeserializationTree tree, Type type)
    {
        if (type.IsAbstract || !type.HaveDefaultConstructor()) tree.reader.Fail($"no {type.Name} can be made of a record");
        return Activator.CreateInstance(type) as Object;
    }
}

namespace Quorrel;

/// <summary>Gives a record the first component of its owner that no other record has claimed, or adds one.</summary>
public sealed class ComponentProvider : HierarchyProvider
{
    private readonly List<Component> _components = new(32);

    public override int Order => 50;

    public override bool CanProvide(Type type) => type.IsAssignableTo(typeof(Component));

    protected override void WriteHeader(Object obj, SerializationTree tree) =>
        tree.writer.WriteInt(tree.GetAssetDatabase().GetIdentifier(((Component)obj).GameObject.InstanceId));

    protected override Object? Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags)
    {
        DeserializeLoadFlags ownerFlags = (flags & DeserializeLoadFlags.ForceLoad) != 0
            ? DeserializeLoadFlags.ForceLoad
            : DeserializeLoadFlags.DoNotLoad;
        if (tree.GetObjectDependency(tree.reader.ReadInt(), ownerFlags) is not GameObject owner || owner == null) return null;
        if (!owner.Scene.IsValid) tree.reader.Fail("a component belongs to a template");

        if (FindUnclaimed(owner, type, tree.AssetDatabase) is { } adopted) return adopted;
        if (type.IsAbstract || type == typeof(Transform)) tree.reader.Fail($"no object can be given a further {type.Name}");
        return owner.AddComponent(type);
    }

    private Component? FindUnclaimed(GameObject owner, Type type, RuntimeAssetDatabase database)
    {
        owner.GetComponents(_components);
        Component? found = null;
        foreach (Component component in _components)
        {
            if (component == null || !type.IsInstanceOfType(component) || database.ContainsObject(component.InstanceId)) continue;
            found = component;
            break;
        }
        _components.Clear();
        return found;
    }
}

namespace Quorrel;

/// <summary>Adds the components of a load to their GameObjects.</summary>
/// <remarks>
/// Some components exist before their records are read: the transform of each object, and those that other components have added for
/// themselves. The record then fills the existing component, and no further one is added.
/// </remarks>
public sealed class ComponentProvider : HierarchyProvider
{
    private readonly List<Component> _componentsOfOwner = new(32); // used again for each record, so that nothing is allocated

    public override int Order => 50;

    public override bool CanProvide(Type type) => type.IsAssignableTo(typeof(Component));

    protected override void WriteHeader(Object obj, SerializationTree tree)
    {
        GameObject owner = ((Component)obj).GameObject;
        tree.writer.WriteInt(tree.GetAssetDatabase().GetIdentifier(owner.InstanceId));
    }

    /// <returns>Null if the GameObject of the component is not loaded yet, and the flags don't say that it must be.</returns>
    protected override Object? Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags)
    {
        bool mayLoadOwner = (flags & DeserializeLoadFlags.ForceLoad) != 0;
        DeserializeLoadFlags ownerFlags = mayLoadOwner ? DeserializeLoadFlags.ForceLoad : DeserializeLoadFlags.DoNotLoad;
        int ownerIdentifier = tree.reader.ReadInt();
        Object? found = tree.GetObjectDependency(ownerIdentifier, ownerFlags);
        if (found is not GameObject owner || owner == null) return null; // the second question is true for a destroyed object
        if (!owner.Scene.IsValid) tree.reader.Fail("a component belongs to a template");

        if (FindExisting(owner, type, tree.AssetDatabase) is { } existing) return existing;
        if (type.IsAbstract || type == typeof(Transform)) tree.reader.Fail($"no object can be given a further {type.Name}");
        return owner.AddComponent(type);
    }

    /// <summary>Finds a component of this type that belongs to no record yet.</summary>
    private Component? FindExisting(GameObject owner, Type type, RuntimeAssetDatabase database)
    {
        owner.GetComponents(_componentsOfOwner);
        Component? found = null;
        foreach (Component component in _componentsOfOwner)
        {
            bool fits = component != null && type.IsInstanceOfType(component);
            if (!fits) continue;
            bool belongsToRecord = database.ContainsObject(component!.InstanceId);
            if (belongsToRecord) continue;
            found = component;
            break;
        }
        _componentsOfOwner.Clear();
        return found;
    }
}

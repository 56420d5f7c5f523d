namespace Quorrel;

/// <summary>
/// Saves and loads transforms. A record is [number of children][identifiers of their transforms][position][scale][rotation]. These values
/// have no field ids, so both methods need the same order.
/// </summary>
[SerializerClass(nameof(RegisterTransformSerialization))]
public static class TransformSerialization
{
    /// <summary>Loads a transform, and before it the GameObject that it belongs to.</summary>
    internal const DeserializeLoadFlags DEPENDENCY_WITH_OWNER = DeserializeLoadFlags.DependencyLoad | DeserializeLoadFlags.ForceLoad;

    public static void RegisterTransformSerialization() =>
        EngineRecord.Register<Transform>(SerializeTransform, DeserializeTransform);

    public static void SerializeTransform(Object instance, SerializationTree tree)
    {
        var transform = (Transform)instance;
        SerializationWriter writer = tree.writer;
        writer.WriteInt(transform.ChildCount);
        for (int i = 0; i < transform.ChildCount; i++)
        {
            int identifier = tree.GetAssetDatabase().GetIdentifier(transform.GetChild(i).InstanceId);
            writer.WriteInt(identifier);
        }
        writer.WriteVector3(transform.LocalPosition);
        writer.WriteVector3(transform.LocalScale);
        writer.WriteQuaternion(transform.LocalRotation);
    }

    public static void DeserializeTransform(Object instance, DeserializationTree tree, int end)
    {
        var transform = (Transform)instance;
        SerializationReader reader = tree.reader;
        int childCount = reader.ReadCount(sizeof(int));
        for (int i = 0; i < childCount; i++)
        {
            Object? child = tree.GetObjectDependency(reader.ReadInt(), DEPENDENCY_WITH_OWNER);
            AddChild(transform, child as Transform);
        }
        transform.LocalPosition = reader.ReadVector3();
        transform.LocalScale = reader.ReadVector3();
        transform.LocalRotation = reader.ReadQuaternion();
    }

    /// <summary>Puts a loaded child under its parent. Its position relative to the parent stays as it was saved.</summary>
    /// <exception cref="DamagedDataException">The parent lies below the child.</exception>
    internal static void AddChild(Transform parent, Transform? child)
    {
        if (child == null) return;
        bool isPartOfTemplate = !child.GameObject.Scene.IsValid;
        if (isPartOfTemplate) return; // only a damaged file names it as a child, and templates must not change

        if (parent.IsChildOf(child)) throw new DamagedDataException($"Saved data is damaged: '{child.Name}' lies below itself.");
        child.SetParent(parent, keepWorld: false);
    }
}

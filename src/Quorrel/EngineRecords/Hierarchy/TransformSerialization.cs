namespace Quorrel;

/// <summary>The record of a transform, without field ids: [count][children][position][scale][rotation].</summary>
[SerializerClass(nameof(RegisterTransformSerialization))]
public static class TransformSerialization
{
    /// <summary>Loads a transform even if its object has yet to be made.</summary>
    internal const DeserializeLoadFlags FORCED = DeserializeLoadFlags.DependencyLoad | DeserializeLoadFlags.ForceLoad;

    public static void RegisterTransformSerialization() =>
        EngineRecord.Register<Transform>(SerializeTransform, DeserializeTransform);

    public static void SerializeTransform(Object instance, SerializationTree tree)
    {
        var transform = (Transform)instance;
        SerializationWriter writer = tree.writer;
        writer.WriteInt(transform.ChildCount);
        for (int i = 0; i < transform.ChildCount; i++)
            writer.WriteInt(tree.GetAssetDatabase().GetIdentifier(transform.GetChild(i).InstanceId));
        writer.WriteVector3(transform.LocalPosition);
        writer.WriteVector3(transform.LocalScale);
        writer.WriteQuaternion(transform.LocalRotation);
    }

    public static void DeserializeTransform(Object instance, DeserializationTree tree, int end)
    {
        var transform = (Transform)instance;
        SerializationReader reader = tree.reader;
        for (int left = reader.ReadCount(sizeof(int)); left > 0; left--)
            Adopt(transform, tree.GetObjectDependency(reader.ReadInt(), FORCED) as Transform);
        transform.LocalPosition = reader.ReadVector3();
        transform.LocalScale = reader.ReadVector3();
        transform.LocalRotation = reader.ReadQuaternion();
    }

    /// <summary>Hangs a loaded child under its parent, with the local pose that it was saved in.</summary>
    internal static void Adopt(Transform parent, Transform? child)
    {
        // A damaged list of children may name a part of a template, which must stay as it is.
        if (child == null || !child.GameObject.Scene.IsValid) return;
        if (parent.IsChildOf(child)) throw new DamagedDataException($"Saved data is damaged: '{child.Name}' lies below itself.");
        child.SetParent(parent, keepWorld: false);
    }
}

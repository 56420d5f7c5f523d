namespace Quorrel;

/// <summary>Saves and loads rectangles of the interface.</summary>
/// <remarks>
/// Never change the order of the lines that write the fields, nor the ids, which saves contain. Some of the properties are calculated from
/// others, so setting one can change another. They come out right because they are read in the order in which they were written.
/// </remarks>
[SerializerClass(nameof(Initialize))]
public static class RectTransformSerializer
{
    public static void Initialize() => EngineRecord.Register<RectTransform>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var rect = (RectTransform)obj;
        SerializationWriter writer = tree.writer;

        // On a load, the first field creates the children, and the second makes them children of this object.
        GameObject[] childObjects = [.. rect.Children.Select(child => child.GameObject)];
        tree.SerializeArrayObject(-1, childObjects, GameObjectSerialization.GetGameObjectSerializeData());
        tree.SerializeArrayObject<Transform>(-2, [.. rect.Children]);
        writer.WriteVector3Field(1, rect.LocalPosition);
        writer.WriteVector3Field(2, rect.LocalScale);
        writer.WriteQuaternionField(3, rect.LocalRotation);
        writer.WriteVector2Field(4, rect.AnchorMax);
        writer.WriteVector2Field(5, rect.AnchorMin);
        writer.WriteVector3Field(6, rect.AnchoredPosition3D);
        writer.WriteVector2Field(7, rect.AnchoredPosition);
        writer.WriteVector2Field(8, rect.SizeDelta);
        writer.WriteVector2Field(9, rect.Pivot);
        writer.WriteVector2Field(10, rect.OffsetMin);
        writer.WriteVector2Field(11, rect.OffsetMax);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var rect = (RectTransform)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case -1: tree.ReadReferences<GameObject>(); break; // loads the objects to which the transforms of field -2 belong
                case -2: AddChildren(rect, tree.ReadReferences<Transform>()); break;
                case 1: rect.LocalPosition = reader.ReadVector3Field(); break;
                case 2: rect.LocalScale = reader.ReadVector3Field(); break;
                case 3: rect.LocalRotation = reader.ReadQuaternionField(); break;
                case 4: rect.AnchorMax = reader.ReadVector2Field(); break;
                case 5: rect.AnchorMin = reader.ReadVector2Field(); break;
                case 6: rect.AnchoredPosition3D = reader.ReadVector3Field(); break;
                case 7: rect.AnchoredPosition = reader.ReadVector2Field(); break;
                case 8: rect.SizeDelta = reader.ReadVector2Field(); break;
                case 9: rect.Pivot = reader.ReadVector2Field(); break;
                case 10: rect.OffsetMin = reader.ReadVector2Field(); break;
                case 11: rect.OffsetMax = reader.ReadVector2Field(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }

    private static void AddChildren(Transform parent, Transform?[] children)
    {
        foreach (Transform? child in children) TransformSerialization.AddChild(parent, child);
    }
}

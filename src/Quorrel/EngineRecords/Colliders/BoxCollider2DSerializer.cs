namespace Quorrel;

/// <summary>Saves and loads box colliders. Most properties are saved only if they differ from those of a new collider.</summary>
/// <remarks>
/// Saves contain the ids of these fields, so they must never change. Which fields are left out for the usual values is a part of the save
/// format, too.
/// </remarks>
[SerializerClass(nameof(Initialize))]
public static class BoxCollider2DSerializer
{
    public static void Initialize() => EngineRecord.Register<BoxCollider2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var box = (BoxCollider2D)obj;
        SerializationWriter writer = tree.writer;
        if (box.SharedMaterial != null) tree.SerializeObject(1, box.SharedMaterial);
        writer.WriteFlag(2, box.IsTrigger);
        writer.WriteFlag(3, box.UsedByEffector);
        writer.WriteFlag(4, box.UsedByComposite);
        writer.WriteFlag(5, box.AutoTiling);
        writer.WriteVector2Field(6, box.Offset);
        writer.WriteVector2Field(7, box.Size);
        if (box.EdgeRadius != 0) writer.WriteFloatField(8, box.EdgeRadius);
        writer.WriteFlag(9, !box.IsEnabled); // only written if the collider is disabled
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var box = (BoxCollider2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: box.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 2: box.IsTrigger = reader.ReadFlag(); break;
                case 3: box.UsedByEffector = reader.ReadFlag(); break;
                case 4: box.UsedByComposite = reader.ReadFlag(); break;
                case 5: box.AutoTiling = reader.ReadFlag(); break;
                case 6: box.Offset = reader.ReadVector2Field(); break;
                case 7: box.Size = reader.ReadVector2Field(); break;
                case 8: box.EdgeRadius = reader.ReadFloatField(); break;
                case 9: box.IsEnabled = !reader.ReadFlag(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

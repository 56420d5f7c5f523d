namespace Quorrel;

/// <summary>The record of a box collider: only what differs from a new one, and its offset and size.</summary>
[SerializerClass(nameof(Initialize))]
public static class BoxCollider2DSerializer
{
    public static void Initialize() => EngineRecord.Register<BoxCollider2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var box = (BoxCollider2D)obj;
        SerializationWriter writer = tree.writer;
        if (box.SharedMaterial != null) tree.SerializeObject(1, box.SharedMaterial);
        if (box.IsTrigger) writer.WriteEmptyField(2);
        if (box.UsedByEffector) writer.WriteEmptyField(3);
        if (box.UsedByComposite) writer.WriteEmptyField(4);
        if (box.AutoTiling) writer.WriteEmptyField(5);
        writer.WriteVector2Field(6, box.Offset);
        writer.WriteVector2Field(7, box.Size);
        if (box.EdgeRadius != 0) writer.WriteFloatField(8, box.EdgeRadius);
        if (!box.IsEnabled) writer.WriteEmptyField(9);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var box = (BoxCollider2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadInt())
            {
                case 1: box.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 2: box.IsTrigger = true; reader.SkipFlag(); break;
                case 3: box.UsedByEffector = true; reader.SkipFlag(); break;
                case 4: box.UsedByComposite = true; reader.SkipFlag(); break;
                case 5: box.AutoTiling = true; reader.SkipFlag(); break;
                case 6: box.Offset = reader.ReadVector2Field(); break;
                case 7: box.Size = reader.ReadVector2Field(); break;
                case 8: box.EdgeRadius = reader.ReadFloatField(); break;
                case 9: box.IsEnabled = false; reader.SkipFlag(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

namespace Quorrel;

/// <summary>Saves and loads polygon colliders. Some properties are saved only if they differ from those of a new collider.</summary>
/// <remarks>
/// Saves contain the ids of these fields, so they must never change. Which fields are left out for the usual values is a part of the save
/// format, too.
/// </remarks>
[SerializerClass(nameof(Initialize))]
public static class PolygonCollider2DSerializer
{
    public static void Initialize() => EngineRecord.Register<PolygonCollider2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var polygon = (PolygonCollider2D)obj;
        SerializationWriter writer = tree.writer;
        if (polygon.SharedMaterial != null) tree.SerializeObject(1, polygon.SharedMaterial);
        writer.WriteBoolField(2, polygon.IsTrigger);
        writer.WriteBoolField(3, polygon.UsedByEffector);
        if (polygon.UsedByComposite) writer.WriteBoolField(4, polygon.UsedByComposite);
        if (polygon.AutoTiling) writer.WriteBoolField(5, polygon.AutoTiling);
        writer.WriteVector2Field(6, polygon.Offset);
        writer.WriteVector2ArrayField(7, polygon.Points);
        if (!polygon.IsEnabled) writer.WriteBoolField(8, polygon.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var polygon = (PolygonCollider2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: polygon.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 2: polygon.IsTrigger = reader.ReadBoolField(); break;
                case 3: polygon.UsedByEffector = reader.ReadBoolField(); break;
                case 4: polygon.UsedByComposite = reader.ReadBoolField(); break;
                case 5: polygon.AutoTiling = reader.ReadBoolField(); break;
                case 6: polygon.Offset = reader.ReadVector2Field(); break;
                case 7: polygon.Points = reader.ReadVector2ArrayField() ?? []; break;
                case 8: polygon.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

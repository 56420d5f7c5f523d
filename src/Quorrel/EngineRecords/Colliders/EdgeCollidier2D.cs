namespace Quorrel;

/// <summary>Saves and loads edge colliders. Most properties are saved only if they differ from those of a new collider.</summary>
/// <remarks>
/// <para>Saves contain the ids of these fields, so they must never change. Which fields are left out for the usual values is a part of the
/// save format, too. So is the value of each bool field, although it is always the same.</para>
/// <para>The class would be called EdgeCollider2DSerializer, like the others of its kind, if its name were not kept for
/// compatibility.</para>
/// </remarks>
[SerializerClass(nameof(Initialize))]
public static class EdgeCollidier2D
{
    public static void Initialize() => EngineRecord.Register<EdgeCollider2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var edge = (EdgeCollider2D)obj;
        SerializationWriter writer = tree.writer;
        if (edge.SharedMaterial != null) tree.SerializeObject(1, edge.SharedMaterial);
        if (edge.IsTrigger) writer.WriteBoolField(2, true);
        if (edge.UsedByEffector) writer.WriteBoolField(3, true);
        writer.WriteVector2Field(4, edge.Offset);
        if (edge.EdgeRadius != 0) writer.WriteFloatField(5, edge.EdgeRadius);
        if (!edge.IsEnabled) writer.WriteBoolField(6, false);
        writer.WriteVector2ArrayField(7, edge.Points);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var edge = (EdgeCollider2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: edge.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 2: edge.IsTrigger = reader.ReadBoolField(); break;
                case 3: edge.UsedByEffector = reader.ReadBoolField(); break;
                case 4: edge.Offset = reader.ReadVector2Field(); break;
                case 5: edge.EdgeRadius = reader.ReadFloatField(); break;
                case 6: edge.IsEnabled = reader.ReadBoolField(); break;
                case 7: edge.Points = reader.ReadVector2ArrayField() ?? []; break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

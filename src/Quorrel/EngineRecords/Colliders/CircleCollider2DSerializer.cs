/*
 * Turns a circle collider into six numbered fields and back, with the two methods registered for
 * its type at EngineRecord. The id read in Deserialize selects both the property and the read
 * method, which must fit the write method used for this id in Serialize.
 */
namespace Quorrel;

/// <summary>Saves and loads circle colliders.</summary>
/// <remarks>Saves contain the ids of these fields, so they must never change.</remarks>
[SerializerClass(nameof(Initialize))]
public static class CircleCollider2DSerializer
{
    public static void Initialize() => EngineRecord.Register<CircleCollider2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var circle = (CircleCollider2D)obj;
        SerializationWriter writer = tree.writer;
        // The tree handles the material, as it is a separate object; the other five fields hold
        // their values themselves.
        tree.SerializeObject(1, circle.SharedMaterial);
        writer.WriteBoolField(2, circle.IsTrigger);
        writer.WriteBoolField(3, circle.UsedByEffector);
        writer.WriteVector2Field(4, circle.Offset);
        writer.WriteFloatField(5, circle.Radius);
        writer.WriteBoolField(6, circle.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var circle = (CircleCollider2D)obj;
        SerializationReader reader = tree.reader;
        // The loop is bounded by endPosition and not by a count of fields, so a record with fewer
        // or more fields than Serialize writes is read, too.
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: circle.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 2: circle.IsTrigger = reader.ReadBoolField(); break;
                case 3: circle.UsedByEffector = reader.ReadBoolField(); break;
                case 4: circle.Offset = reader.ReadVector2Field(); break;
                case 5: circle.Radius = reader.ReadFloatField(); break;
                case 6: circle.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

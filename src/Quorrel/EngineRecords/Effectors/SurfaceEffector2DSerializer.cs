/*
 * Stores nine settings of a surface effector as fields with ids, and puts them back into an
 * effector that exists already. Initialize hands both methods to EngineRecord.Register, and the
 * ids 1 to 9 are what ties them together. Reading goes by the id of each field, not by its place
 * in the record.
 */
namespace Quorrel;

/// <summary>Saves and loads surface effectors.</summary>
[SerializerClass(nameof(Initialize))]
public static class SurfaceEffector2DSerializer
{
    public static void Initialize() => EngineRecord.Register<SurfaceEffector2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var surface = (SurfaceEffector2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteBoolField(1, surface.UseColliderMask);
        // The mask is stored as its bare int, not as the record with its own field id that
        // LayerMaskSerializer writes. Deserialize wraps the int in a new LayerMask.
        writer.WriteIntField(2, surface.ColliderMask.Value);
        writer.WriteFloatField(3, surface.Speed);
        writer.WriteFloatField(4, surface.SpeedVariation);
        writer.WriteFloatField(5, surface.ForceScale);
        writer.WriteBoolField(6, surface.UseContactForce);
        writer.WriteBoolField(7, surface.UseFriction);
        writer.WriteBoolField(8, surface.UseBounce);
        writer.WriteBoolField(9, surface.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var surface = (SurfaceEffector2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: surface.UseColliderMask = reader.ReadBoolField(); break;
                case 2: surface.ColliderMask = new LayerMask(reader.ReadIntField()); break;
                case 3: surface.Speed = reader.ReadFloatField(); break;
                case 4: surface.SpeedVariation = reader.ReadFloatField(); break;
                case 5: surface.ForceScale = reader.ReadFloatField(); break;
                case 6: surface.UseContactForce = reader.ReadBoolField(); break;
                case 7: surface.UseFriction = reader.ReadBoolField(); break;
                case 8: surface.UseBounce = reader.ReadBoolField(); break;
                case 9: surface.IsEnabled = reader.ReadBoolField(); break;
                // The id is already read, but the value still lies ahead. Skipping it brings the
                // reader to the next id, so an unknown id such as 10 doesn't disturb the fields
                // after it.
                default: reader.IgnoreField(); break;
            }
        }
    }
}

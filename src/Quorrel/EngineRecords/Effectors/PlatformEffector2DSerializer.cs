/*
 * Saves the one-way, friction, bounce and collider mask settings of a platform effector in nine
 * numbered fields. A load goes through the fields up to endPosition and sets the matching
 * properties, so anything without a field stays as it was on the object that Deserialize got.
 */
namespace Quorrel;

/// <summary>Saves and loads platform effectors, but not whether they are switched on. A loaded one always is.</summary>
/// <remarks>Saves contain the ids of these fields, so they must never change.</remarks>
[SerializerClass(nameof(Initialize))]
public static class PlatformEffector2DSerializer
{
    public static void Initialize() => EngineRecord.Register<PlatformEffector2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var platform = (PlatformEffector2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteBoolField(1, platform.UseColliderMask);
        // The mask is saved as its plain int and wrapped in a new LayerMask on a load: a Value of
        // 9 is written as 9 and comes back as new LayerMask(9). It is written even if
        // UseColliderMask is false, so a mask that is not in use is kept, too.
        writer.WriteIntField(2, platform.ColliderMask.Value);
        writer.WriteFloatField(3, platform.RotationalOffset);
        writer.WriteBoolField(4, platform.UseOneWay);
        writer.WriteBoolField(5, platform.UseOneWayGrouping);
        writer.WriteFloatField(6, platform.SurfaceArc);
        writer.WriteBoolField(7, platform.UseSideFriction);
        writer.WriteBoolField(8, platform.UseSideBounce);
        writer.WriteFloatField(9, platform.SideArc);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var platform = (PlatformEffector2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: platform.UseColliderMask = reader.ReadBoolField(); break;
                case 2: platform.ColliderMask = new LayerMask(reader.ReadIntField()); break;
                case 3: platform.RotationalOffset = reader.ReadFloatField(); break;
                case 4: platform.UseOneWay = reader.ReadBoolField(); break;
                case 5: platform.UseOneWayGrouping = reader.ReadBoolField(); break;
                case 6: platform.SurfaceArc = reader.ReadFloatField(); break;
                case 7: platform.UseSideFriction = reader.ReadBoolField(); break;
                case 8: platform.UseSideBounce = reader.ReadBoolField(); break;
                case 9: platform.SideArc = reader.ReadFloatField(); break;
                // Skipping the field of an unknown id leaves the effector unchanged and lets the
                // fields after it be read.
                default: reader.IgnoreField(); break;
            }
        }
    }
}

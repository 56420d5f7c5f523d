/*
 * Writes a distance joint as ten numbered fields, and sets them again on the joint that
 * Deserialize is given; Initialize registers both methods with EngineRecord. The numbering is its
 * own: field 1 is EnableCollision here but Anchor in AnchoredJoint2DSerializer, so neither class
 * can read the other's records. Properties are set in the order in which the record has their
 * fields.
 */
namespace Quorrel;

/// <summary>Saves and loads distance joints, except for their break torque.</summary>
[SerializerClass(nameof(Initialize))]
public static class DistanceJoint2DSerializer
{
    public static void Initialize() => EngineRecord.Register<DistanceJoint2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var joint = (DistanceJoint2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteBoolField(1, joint.EnableCollision);
        tree.SerializeObject(2, joint.ConnectedBody);
        writer.WriteBoolField(3, joint.AutoConfigureConnectedAnchor);
        writer.WriteVector2Field(4, joint.Anchor);
        writer.WriteVector2Field(5, joint.ConnectedAnchor);
        writer.WriteBoolField(6, joint.AutoConfigureDistance);
        writer.WriteFloatField(7, joint.Distance);
        writer.WriteBoolField(8, joint.MaxDistanceOnly);
        writer.WriteFloatField(9, joint.BreakForce);
        // A further field needs an unused id, such as 11, and a case in Deserialize, or loading
        // skips its value.
        writer.WriteBoolField(10, joint.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var joint = (DistanceJoint2D)obj;
        SerializationReader reader = tree.reader;
        // A property is set only if the record has its field. An absent field, or a record without
        // any, leaves the joint's current value.
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: joint.EnableCollision = reader.ReadBoolField(); break;
                case 2: joint.ConnectedBody = tree.ReadReference<Rigidbody2D>(); break;
                case 3: joint.AutoConfigureConnectedAnchor = reader.ReadBoolField(); break;
                case 4: joint.Anchor = reader.ReadVector2Field(); break;
                case 5: joint.ConnectedAnchor = reader.ReadVector2Field(); break;
                case 6: joint.AutoConfigureDistance = reader.ReadBoolField(); break;
                case 7: joint.Distance = reader.ReadFloatField(); break;
                case 8: joint.MaxDistanceOnly = reader.ReadBoolField(); break;
                case 9: joint.BreakForce = reader.ReadFloatField(); break;
                case 10: joint.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

/*
 * Registers a pair of methods for AnchoredJoint2D with EngineRecord: one writes eight numbered
 * fields into a record, the other reads them back into the joint it is given. The two methods are
 * tied together only by these numbers, so an id has to keep its meaning and its value type in
 * both.
 */
namespace Quorrel;

/// <summary>
/// Saves and loads plain anchored joints. The derived classes, which are hinges and distance joints, have serializers of their own.
/// </summary>
[SerializerClass(nameof(Initialize))]
public static class AnchoredJoint2DSerializer
{
    public static void Initialize() => EngineRecord.Register<AnchoredJoint2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var joint = (AnchoredJoint2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteVector2Field(1, joint.Anchor);
        writer.WriteVector2Field(2, joint.ConnectedAnchor);
        writer.WriteBoolField(3, joint.AutoConfigureConnectedAnchor);
        writer.WriteFloatField(4, joint.BreakForce);
        writer.WriteFloatField(5, joint.BreakTorque);
        // The connected body is an object of its own, so it goes through the tree and not the
        // writer, and ReadReference gets it back.
        tree.SerializeObject(6, joint.ConnectedBody);
        writer.WriteBoolField(7, joint.EnableCollision);
        writer.WriteBoolField(8, joint.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var joint = (AnchoredJoint2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: joint.Anchor = reader.ReadVector2Field(); break;
                case 2: joint.ConnectedAnchor = reader.ReadVector2Field(); break;
                case 3: joint.AutoConfigureConnectedAnchor = reader.ReadBoolField(); break;
                case 4: joint.BreakForce = reader.ReadFloatField(); break;
                case 5: joint.BreakTorque = reader.ReadFloatField(); break;
                case 6: joint.ConnectedBody = tree.ReadReference<Rigidbody2D>(); break;
                case 7: joint.EnableCollision = reader.ReadBoolField(); break;
                case 8: joint.IsEnabled = reader.ReadBoolField(); break;
                // An id without a case, such as 9, has its value skipped, so that the next turn
                // starts at an id again.
                default: reader.IgnoreField(); break;
            }
        }
    }
}

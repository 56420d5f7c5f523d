/*
 * Gives EngineRecord one method that writes a target joint and one that reads it back. Serialize
 * writes a numbered field for each saved property, and Deserialize sets the properties in the
 * order in which the fields come from the save. The numbers tie the two methods together: an id
 * must stand for the same property, with the same type of value, in both.
 */
namespace Quorrel;

/// <summary>Saves and loads target joints, except for their break torque and for whether the connected bodies collide.</summary>
[SerializerClass(nameof(Initialize))]
public static class TargetJoint2DSerializer
{
    public static void Initialize() => EngineRecord.Register<TargetJoint2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var joint = (TargetJoint2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteVector2Field(1, joint.Anchor);
        writer.WriteVector2Field(2, joint.Target);
        writer.WriteBoolField(3, joint.AutoConfigureTarget);
        writer.WriteFloatField(4, joint.MaxForce);
        writer.WriteFloatField(5, joint.DampingRatio);
        writer.WriteFloatField(6, joint.Frequency);
        writer.WriteFloatField(7, joint.BreakForce);
        writer.WriteBoolField(8, joint.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var joint = (TargetJoint2D)obj;
        SerializationReader reader = tree.reader;
        // A property whose field is not in the save keeps the value it had before the call.
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: joint.Anchor = reader.ReadVector2Field(); break;
                case 2: joint.Target = reader.ReadVector2Field(); break;
                case 3: joint.AutoConfigureTarget = reader.ReadBoolField(); break;
                case 4: joint.MaxForce = reader.ReadFloatField(); break;
                case 5: joint.DampingRatio = reader.ReadFloatField(); break;
                case 6: joint.Frequency = reader.ReadFloatField(); break;
                case 7: joint.BreakForce = reader.ReadFloatField(); break;
                case 8: joint.IsEnabled = reader.ReadBoolField(); break;
                // A field with an id unknown here is passed over, so the loop can still reach the
                // end of the record.
                default: reader.IgnoreField(); break;
            }
        }
    }
}

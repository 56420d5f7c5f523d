/*
 * Stores the controller, root pose, switches, timing values and modes of an animator as fields 1
 * to 14, and sets them again on an existing animator. Initialize registers the two methods for the
 * Animator type. Deserialize sets each property as soon as its field is read, so the order in
 * which Serialize writes is also the order in which a load changes the animator.
 */
namespace Quorrel;

/// <summary>Saves and loads animators, except for their states and parameters.</summary>
[SerializerClass(nameof(Initialize))]
public static class AnimatorSerializer
{
    public static void Initialize() => EngineRecord.Register<Animator>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var animator = (Animator)obj;
        SerializationWriter writer = tree.writer;
        // Written first, so a load sets the controller before the other properties.
        // AnimatorController is registered as a provider-only type in NonSerializableSerializer,
        // so the record refers to the controller and holds no copy of its content.
        tree.SerializeObject(1, animator.Controller);
        writer.WriteVector3Field(2, animator.RootPosition);
        writer.WriteQuaternionField(3, animator.RootRotation);
        writer.WriteBoolField(4, animator.AppliesRootMotion);
        writer.WriteBoolField(5, animator.LayersAffectMassCenter);
        writer.WriteBoolField(6, animator.LogsWarnings);
        writer.WriteBoolField(7, animator.FiresEvents);
        writer.WriteBoolField(8, animator.IsEnabled);
        writer.WriteFloatField(9, animator.FeetPivot);
        writer.WriteFloatField(10, animator.Speed);
        writer.WriteFloatField(11, animator.RecorderStartTime);
        writer.WriteFloatField(12, animator.RecorderStopTime);
        // The modes are saved as the numbers of their enum members. If a member gets another
        // number, existing records will load as a different mode.
        writer.WriteIntField(13, (int)animator.UpdateMode);
        writer.WriteIntField(14, (int)animator.CullingMode);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var animator = (Animator)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                // A reference is read through the tree, not the reader, because the object must be
                // found or loaded. The result may be null, and then the animator is left with no
                // controller.
                case 1: animator.Controller = tree.ReadReference<AnimatorController>(); break;
                case 2: animator.RootPosition = reader.ReadVector3Field(); break;
                case 3: animator.RootRotation = reader.ReadQuaternionField(); break;
                case 4: animator.AppliesRootMotion = reader.ReadBoolField(); break;
                case 5: animator.LayersAffectMassCenter = reader.ReadBoolField(); break;
                case 6: animator.LogsWarnings = reader.ReadBoolField(); break;
                case 7: animator.FiresEvents = reader.ReadBoolField(); break;
                case 8: animator.IsEnabled = reader.ReadBoolField(); break;
                case 9: animator.FeetPivot = reader.ReadFloatField(); break;
                case 10: animator.Speed = reader.ReadFloatField(); break;
                case 11: animator.RecorderStartTime = reader.ReadFloatField(); break;
                case 12: animator.RecorderStopTime = reader.ReadFloatField(); break;
                case 13: animator.UpdateMode = (AnimatorUpdateMode)reader.ReadIntField(); break;
                case 14: animator.CullingMode = (AnimatorCullingMode)reader.ReadIntField(); break;
                // Each pass must use up one whole field. If the value stayed unread, the next pass
                // would take its bytes for an id.
                default: reader.IgnoreField(); break;
            }
        }
    }
}

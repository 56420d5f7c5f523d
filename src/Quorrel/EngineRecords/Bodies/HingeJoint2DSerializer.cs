namespace Quorrel;

/// <summary>Saves and loads hinges.</summary>
/// <remarks>Saves contain the ids of these fields, so they must never change.</remarks>
[SerializerClass(nameof(Initialize))]
public static class HingeJoint2DSerializer
{
    public static void Initialize() => EngineRecord.Register<HingeJoint2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var hinge = (HingeJoint2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteFloatField(1, hinge.MotorSpeed);
        writer.WriteFloatField(2, hinge.MaxMotorTorque);
        writer.WriteBoolField(3, hinge.UseMotor);
        writer.WriteFloatField(4, hinge.LowerAngle);
        writer.WriteFloatField(5, hinge.UpperAngle);
        writer.WriteBoolField(6, hinge.UseLimits);
        writer.WriteVector2Field(7, hinge.Anchor);
        writer.WriteVector2Field(8, hinge.ConnectedAnchor);
        writer.WriteBoolField(9, hinge.AutoConfigureConnectedAnchor);
        writer.WriteFloatField(10, hinge.BreakForce);
        writer.WriteFloatField(11, hinge.BreakTorque);
        tree.SerializeObject(12, hinge.ConnectedBody);
        writer.WriteBoolField(13, hinge.EnableCollision);
        writer.WriteBoolField(14, hinge.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var hinge = (HingeJoint2D)obj;
        SerializationReader reader = tree.reader;

        // If a record lacks a field for the motor or the limits, this stands for 0 or false, and not for the value of a new hinge, whose
        // upper angle is 359. But a record without any fields leaves the hinge as it is.
        bool hasFields = reader.InObject(endPosition);
        if (hasFields) ClearMotorAndLimits(hinge);

        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: hinge.MotorSpeed = reader.ReadFloatField(); break;
                case 2: hinge.MaxMotorTorque = reader.ReadFloatField(); break;
                case 3: hinge.UseMotor = reader.ReadBoolField(); break;
                case 4: hinge.LowerAngle = reader.ReadFloatField(); break;
                case 5: hinge.UpperAngle = reader.ReadFloatField(); break;
                case 6: hinge.UseLimits = reader.ReadBoolField(); break;
                case 7: hinge.Anchor = reader.ReadVector2Field(); break;
                case 8: hinge.ConnectedAnchor = reader.ReadVector2Field(); break;
                case 9: hinge.AutoConfigureConnectedAnchor = reader.ReadBoolField(); break;
                case 10: hinge.BreakForce = ReadBreakLimit(reader, current: hinge.BreakForce); break;
                case 11: hinge.BreakTorque = ReadBreakLimit(reader, current: hinge.BreakTorque); break;
                case 12: hinge.ConnectedBody = tree.ReadReference<Rigidbody2D>(); break;
                case 13: hinge.EnableCollision = reader.ReadBoolField(); break;
                case 14: hinge.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }

    private static void ClearMotorAndLimits(HingeJoint2D hinge)
    {
        hinge.MotorSpeed = 0;
        hinge.MaxMotorTorque = 0;
        hinge.UseMotor = false;
        hinge.LowerAngle = 0;
        hinge.UpperAngle = 0;
        hinge.UseLimits = false;
    }

    /// <summary>
    /// Reads how much the hinge can bear. If this is stored as infinite, the hinge keeps its current limit. That is infinite as well,
    /// unless another component has added this hinge before its record is read, and has set a limit (see <see cref="ComponentProvider"/>).
    /// </summary>
    private static float ReadBreakLimit(SerializationReader reader, float current)
    {
        float stored = reader.ReadFloatField();
        return float.IsPositiveInfinity(stored) ? current : stored;
    }
}

namespace Quorrel;

/// <summary>Saves and loads bodies. Their movement is not saved, and a static body is saved as a kinematic one.</summary>
/// <remarks>
/// Saves contain the ids of these fields, so they must never change. Which fields are left out for the usual values is a part of the save
/// format, too.
/// </remarks>
[SerializerClass(nameof(Initialize))]
public static class Rigidbody2DSerializer
{
    public static void Initialize() => EngineRecord.Register<Rigidbody2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var body = (Rigidbody2D)obj;
        SerializationWriter writer = tree.writer;
        BodyType2D savedType = body.BodyType == BodyType2D.Dynamic ? BodyType2D.Dynamic : BodyType2D.Kinematic;
        writer.WriteByteField(1, (byte)savedType);
        if (body.SharedMaterial != null) tree.SerializeObject(2, body.SharedMaterial);
        writer.WriteFlag(3, !body.IsSimulated); // only written if the body is not simulated
        writer.WriteFlag(4, body.UseAutoMass);
        writer.WriteFloatField(5, body.Mass);
        writer.WriteFloatField(6, body.LinearDrag);
        writer.WriteFloatField(7, body.AngularDrag);
        writer.WriteFloatField(8, body.GravityScale);
        writer.WriteByteField(9, (byte)body.CollisionDetection);
        if (body.SleepMode != SleepMode2D.StartAwake) writer.WriteByteField(10, (byte)body.SleepMode);
        if (body.Interpolation != Interpolation2D.None) writer.WriteByteField(11, (byte)body.Interpolation);
        if (body.Constraints != Constraints2D.None) writer.WriteByteField(12, (byte)body.Constraints);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var body = (Rigidbody2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: body.BodyType = (BodyType2D)reader.ReadByteField(); break;
                case 2: body.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 3: body.IsSimulated = !reader.ReadFlag(); break;
                case 4: body.UseAutoMass = reader.ReadFlag(); break;
                case 5: body.Mass = reader.ReadFloatField(); break;
                case 6: body.LinearDrag = reader.ReadFloatField(); break;
                case 7: body.AngularDrag = reader.ReadFloatField(); break;
                case 8: body.GravityScale = reader.ReadFloatField(); break;
                case 9: body.CollisionDetection = (CollisionDetection2D)reader.ReadByteField(); break;
                case 10: body.SleepMode = (SleepMode2D)reader.ReadByteField(); break;
                case 11: body.Interpolation = (Interpolation2D)reader.ReadByteField(); break;
                case 12: body.Constraints = (Constraints2D)reader.ReadByteField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

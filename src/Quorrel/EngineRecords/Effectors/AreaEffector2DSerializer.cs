/*
 * Saves how an area effector pushes and slows down bodies, as nine numbered fields, and restores
 * these settings by their ids. Initialize registers both methods for the type, and they share no
 * state except the ids and value types they agree on. As saves contain the ids, an id can't be
 * given to another property without misreading older saves.
 */
namespace Quorrel;

/// <summary>Saves and loads area effectors, except for their collider masks.</summary>
[SerializerClass(nameof(Initialize))]
public static class AreaEffector2DSerializer
{
    public static void Initialize() => EngineRecord.Register<AreaEffector2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var area = (AreaEffector2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteBoolField(1, area.UseColliderMask);
        writer.WriteBoolField(2, area.UseGlobalAngle);
        writer.WriteFloatField(3, area.ForceAngle);
        writer.WriteFloatField(4, area.ForceMagnitude);
        writer.WriteFloatField(5, area.ForceVariation);
        // The enum is stored as an int and cast back in Deserialize, so the numbers of
        // EffectorTarget2D belong to the save format.
        writer.WriteIntField(6, (int)area.ForceTarget);
        writer.WriteFloatField(7, area.LinearDrag);
        writer.WriteFloatField(8, area.AngularDrag);
        writer.WriteBoolField(9, area.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var area = (AreaEffector2D)obj;
        SerializationReader reader = tree.reader;
        // The fields are found by id, so their order in the save doesn't matter for which property
        // gets which value.
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: area.UseColliderMask = reader.ReadBoolField(); break;
                case 2: area.UseGlobalAngle = reader.ReadBoolField(); break;
                case 3: area.ForceAngle = reader.ReadFloatField(); break;
                case 4: area.ForceMagnitude = reader.ReadFloatField(); break;
                case 5: area.ForceVariation = reader.ReadFloatField(); break;
                case 6: area.ForceTarget = (EffectorTarget2D)reader.ReadIntField(); break;
                case 7: area.LinearDrag = reader.ReadFloatField(); break;
                case 8: area.AngularDrag = reader.ReadFloatField(); break;
                case 9: area.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

/*
 * Writes the two physical values and the name of a material, and sets them again on the object
 * that Deserialize is given. The collider serializers don't store these values themselves: they
 * pass their shared material to the tree and get it back by a reference.
 */
namespace Quorrel;

/// <summary>Saves and loads physics materials. On a load, only those are created that are no assets of the game.</summary>
[SerializerClass(nameof(Initialize))]
public static class PhysicsMaterial2DSerializer
{
    public static void Initialize() => EngineRecord.Register<PhysicsMaterial2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var material = (PhysicsMaterial2D)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteFloatField(1, material.Bounciness);
        writer.WriteFloatField(2, material.Friction);
        writer.WriteStringField(3, material.Name);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var material = (PhysicsMaterial2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: material.Bounciness = reader.ReadFloatField(); break;
                case 2: material.Friction = reader.ReadFloatField(); break;
                // A null string from the save becomes an empty name, so null is not assigned here.
                case 3: material.Name = reader.ReadStringField() ?? ""; break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

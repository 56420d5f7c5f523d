namespace Quorrel;

/// <summary>
/// Registers the margins of layouts, so that they count as a saved type of the engine. Both methods have the form that the registry demands.
/// But margins are no <see cref="Object"/>, so no save ever calls these methods with one.
/// </summary>
[SerializerClass(nameof(Initialize))]
public static class RectOffsetSerializer
{
    public static void Initialize() => EngineRecord.Register<RectOffset>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var offset = (RectOffset)(object)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteIntField(1, offset.Left);
        writer.WriteIntField(2, offset.Right);
        writer.WriteIntField(3, offset.Top);
        writer.WriteIntField(4, offset.Bottom);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var offset = (RectOffset)(object)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: offset.Left = reader.ReadIntField(); break;
                case 2: offset.Right = reader.ReadIntField(); break;
                case 3: offset.Top = reader.ReadIntField(); break;
                case 4: offset.Bottom = reader.ReadIntField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

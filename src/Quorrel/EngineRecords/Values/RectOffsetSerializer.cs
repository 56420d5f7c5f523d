namespace Quorrel;

/// <summary>
/// Makes <see cref="RectOffset"/> one of the engine's saved types. No save contains one so far: records are for objects, and a RectOffset
/// is a mere value.
/// </summary>
[SerializerClass(nameof(Initialize))]
public static class RectOffsetSerializer
{
    // The ids of the fields.
    private const int LEFT = 1;
    private const int RIGHT = 2;
    private const int TOP = 3;
    private const int BOTTOM = 4;

    public static void Initialize() => EngineRecord.Register<RectOffset>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var offset = (RectOffset)(object)obj; // by way of object, as C# allows no direct cast between these types
        SerializationWriter writer = tree.writer;
        writer.WriteIntField(LEFT, offset.Left);
        writer.WriteIntField(RIGHT, offset.Right);
        writer.WriteIntField(TOP, offset.Top);
        writer.WriteIntField(BOTTOM, offset.Bottom);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var offset = (RectOffset)(object)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case LEFT: offset.Left = reader.ReadIntField(); break;
                case RIGHT: offset.Right = reader.ReadIntField(); break;
                case TOP: offset.Top = reader.ReadIntField(); break;
                case BOTTOM: offset.Bottom = reader.ReadIntField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}

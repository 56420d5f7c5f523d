namespace Quorrel;

/// <summary>Writes and reads curves that a saved object has in its fields.</summary>
public static class AnimationCurveSerializer
{
    // The ids of the fields. Save files contain them, so they must never change.
    private const int KEYS = 1; // the number of keys, and then the length and the values of each key
    private const int PRE_WRAP = 2;
    private const int POST_WRAP = 3;

    public static void SerializerForAnimationCurve(AnimationCurve instance, SerializationTree tree)
    {
        SerializationWriter writer = tree.writer;
        int start = writer.BeginObject();
        writer.WriteInt(instance.Keys.Count);
        for (int i = 0; i < instance.Keys.Count; i++)
        {
            writer.WriteInt(KeyframeSerializer.SIZE);
            KeyframeSerializer.Serialize(instance.Keys[i], tree);
        }
        writer.EndObject(KEYS, start);
        writer.WriteIntField(PRE_WRAP, (int)instance.PreWrap);
        writer.WriteIntField(POST_WRAP, (int)instance.PostWrap);
    }

    public static AnimationCurve DeserializerForAnimationCurve(DeserializationTree tree, int endPosition)
    {
        var curve = new AnimationCurve();
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case KEYS: curve.Keys = ReadKeys(tree, endPosition); break;
                case PRE_WRAP: curve.PreWrap = (CurveWrap)reader.ReadIntField(); break;
                case POST_WRAP: curve.PostWrap = (CurveWrap)reader.ReadIntField(); break;
                default: reader.IgnoreField(); break;
            }
        }
        return curve;
    }

    private static Keyframe[] ReadKeys(DeserializationTree tree, int endPosition)
    {
        SerializationReader reader = tree.reader;
        int fieldLength = reader.ReadLengthOrNull();
        if (fieldLength == SerializationReader.NULL_LENGTH) return [];

        int count = reader.ReadCount(sizeof(int) + KeyframeSerializer.SIZE);
        var keys = new Keyframe[count];
        for (int i = 0; i < count; i++)
        {
            reader.OfsetPosition(sizeof(int)); // skips the length of the key, which is always the same
            keys[i] = KeyframeSerializer.Deserialize(tree, endPosition);
        }
        return keys;
    }
}

namespace Quorrel;

/// <summary>Writes and reads curves that a saved object has in its fields.</summary>
public static class AnimationCurveSerializer
{
    public static void SerializerForAnimationCurve(AnimationCurve instance, SerializationTree tree)
    {
        SerializationWriter writer = tree.writer;
        int start = writer.BeginObject(); // of field 1
        writer.WriteInt(instance.Keys.Count);
        for (int i = 0; i < instance.Keys.Count; i++)
        {
            writer.WriteInt(KeyframeSerializer.SIZE);
            KeyframeSerializer.Serialize(instance.Keys[i], tree);
        }
        writer.EndObject(1, start);
        writer.WriteIntField(2, (int)instance.PreWrap);
        writer.WriteIntField(3, (int)instance.PostWrap);
    }

    public static AnimationCurve DeserializerForAnimationCurve(DeserializationTree tree, int end)
    {
        var curve = new AnimationCurve();
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: curve.Keys = ReadKeys(tree, end); break;
                case 2: curve.PreWrap = (CurveWrap)reader.ReadIntField(); break;
                case 3: curve.PostWrap = (CurveWrap)reader.ReadIntField(); break;
                default: reader.IgnoreField(); break;
            }
        }
        return curve;
    }

    private static Keyframe[] ReadKeys(DeserializationTree tree, int end)
    {
        SerializationReader reader = tree.reader;
        if (reader.ReadLengthOrNull() == SerializationReader.NULL_LENGTH) return [];

        int count = reader.ReadCount(sizeof(int) + KeyframeSerializer.SIZE);
        var keys = new Keyframe[count];
        for (int i = 0; i < count; i++)
        {
            reader.OfsetPosition(sizeof(int)); // the length of the key, which is always the same
            keys[i] = KeyframeSerializer.Deserialize(tree, end);
        }
        return keys;
    }
}

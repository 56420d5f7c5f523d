namespace Quorrel;

/// <summary>Writes and reads a curve inside the record of its owner.</summary>
public static class AnimationCurveSerializer
{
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
            switch (reader.ReadInt())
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

        var keys = new Keyframe[reader.ReadCount(sizeof(int) + KeyframeSerializer.SIZE)];
        for (int i = 0; i < keys.Length; i++)
        {
            reader.OfsetPosition(sizeof(int)); // the key's length, which is always the same
            keys[i] = KeyframeSerializer.Deserialize(tree, end);
        }
        return keys;
    }
}

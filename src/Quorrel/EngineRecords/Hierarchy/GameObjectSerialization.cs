namespace Quorrel;

/// <summary>The record of a scene object. Reading it builds the whole tree below the object.</summary>
[SerializerClass(nameof(RegisterGameObjectSerialization))]
public static class GameObjectSerialization
{
    private static SerializationMappings.SerializationData? _gameObjectSerializeData;

    public static void RegisterGameObjectSerialization() =>
        EngineRecord.Register<GameObject>(SerializeGameObject, DeserializeGameObject);

    public static SerializationMappings.SerializationData? GetGameObjectSerializeData() =>
        _gameObjectSerializeData ??= SerializationMappings.GetObjectSerializer(typeof(GameObject));

    public static void SerializeGameObject(Object instance, SerializationTree objectTree)
    {
        var gameObject = (GameObject)instance;
        SerializationWriter writer = objectTree.writer;
        if (gameObject.Tag != GameObject.UNTAGGED) writer.WriteStringField(2, gameObject.Tag);
        if (!gameObject.IsActiveSelf) writer.WriteEmptyField(3);
        if (gameObject.HideFlags != 0) writer.WriteIntField(4, gameObject.HideFlags);
        if (gameObject.Layer != 0) writer.WriteByteField(5, (byte)gameObject.Layer);
        if (gameObject.IsStatic) writer.WriteBoolField(6, true);
        objectTree.SerializeObject(7, gameObject.Transform);
    }

    public static void DeserializeGameObject(Object instance, DeserializationTree objectTree, int end)
    {
        var gameObject = (GameObject)instance;
        SerializationReader reader = objectTree.reader;

        // A root is made switched off, so that no hook runs before everything below it has its values.
        bool switchOnAfterLoad = !gameObject.IsActiveSelf;
        while (reader.InObject(end))
        {
            switch (reader.ReadInt())
            {
                case 2: gameObject.Tag = reader.ReadStringField() ?? GameObject.UNTAGGED; break;
                case 3: gameObject.IsActiveSelf = switchOnAfterLoad = false; reader.SkipFlag(); break;
                case 4: gameObject.HideFlags = reader.ReadIntField(); break;
                case 5: gameObject.Layer = reader.ReadByteField(); break;
                case 6: gameObject.IsStatic = reader.ReadBoolField(); break;
                case 7: objectTree.DeserializeObject(TransformSerialization.FORCED); break;
                default: reader.IgnoreField(); break;
            }
        }
        if (switchOnAfterLoad) objectTree.WhenCompletedDeserialization(new GameObjectEnabler(gameObject));
    }

    /// <summary>Switches a loaded root on, once every record has been applied.</summary>
    public sealed class GameObjectEnabler(GameObject gameObject) : DeserializeComplete
    {
        // The hooks of an earlier root may have destroyed it.
        public override void CompletedDeserialize()
        {
            if (gameObject != null) gameObject.IsActiveSelf = true;
        }
    }
}

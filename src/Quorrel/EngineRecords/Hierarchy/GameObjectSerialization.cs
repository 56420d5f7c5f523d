namespace Quorrel;

/// <summary>
/// Saves and loads GameObjects. Loading one also loads everything below it, because its record refers to its transform, and the record of
/// the transform to the children.
/// </summary>
[SerializerClass(nameof(RegisterGameObjectSerialization))]
public static class GameObjectSerialization
{
    private static SerializationMappings.SerializationData? _gameObjectSerializeData;

    public static void RegisterGameObjectSerialization() =>
        EngineRecord.Register<GameObject>(SerializeGameObject, DeserializeGameObject);

    /// <summary>Returns how GameObjects are saved. With this, writing a reference to one needs no look-up.</summary>
    public static SerializationMappings.SerializationData? GetGameObjectSerializeData() =>
        _gameObjectSerializeData ??= SerializationMappings.GetObjectSerializer(typeof(GameObject));

    // Saves contain the ids of these fields, so they must never change. There is no field with the id 1.
    public static void SerializeGameObject(Object instance, SerializationTree objectTree)
    {
        var gameObject = (GameObject)instance;
        SerializationWriter writer = objectTree.writer;
        if (gameObject.Tag != GameObject.UNTAGGED) writer.WriteStringField(2, gameObject.Tag);
        writer.WriteFlag(3, !gameObject.IsActiveSelf);
        if (gameObject.HideFlags != 0) writer.WriteIntField(4, gameObject.HideFlags);
        if (gameObject.Layer != 0) writer.WriteByteField(5, (byte)gameObject.Layer);
        if (gameObject.IsStatic) writer.WriteBoolField(6, true);
        objectTree.SerializeObject(7, gameObject.Transform);
    }

    public static void DeserializeGameObject(Object instance, DeserializationTree objectTree, int endPosition)
    {
        var gameObject = (GameObject)instance;
        SerializationReader reader = objectTree.reader;

        // GameObjectProvider switches off the objects with which a load begins, so that no component wakes before everything is loaded. At
        // the end, they are switched on again, unless they were saved switched off.
        bool wasSwitchedOffForLoad = !gameObject.IsActiveSelf;
        bool wasSavedSwitchedOff = false;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 2: gameObject.Tag = reader.ReadStringField() ?? GameObject.UNTAGGED; break;
                case 3:
                    wasSavedSwitchedOff = reader.ReadFlag();
                    gameObject.IsActiveSelf = false; // components are loaded later, and must not wake in this object
                    break;
                case 4: gameObject.HideFlags = reader.ReadIntField(); break;
                case 5: gameObject.Layer = reader.ReadByteField(); break;
                case 6: gameObject.IsStatic = reader.ReadBoolField(); break;
                case 7:
                    // Fills the transform that the object has already, and loads its children.
                    objectTree.DeserializeObject(TransformSerialization.DEPENDENCY_WITH_OWNER);
                    break;
                default: reader.IgnoreField(); break;
            }
        }

        if (wasSwitchedOffForLoad && !wasSavedSwitchedOff)
            objectTree.WhenCompletedDeserialization(new GameObjectEnabler(gameObject));
    }

    /// <summary>Switches an object on again at the end of a load.</summary>
    public sealed class GameObjectEnabler(GameObject gameObject) : DeserializeComplete
    {
        public override void CompletedDeserialize()
        {
            // When another object was switched on before, its components may have destroyed this one.
            if (gameObject != null) gameObject.IsActiveSelf = true;
        }
    }
}

using SerializationData = Quorrel.SerializationMappings.SerializationData;

namespace Quorrel;

/// <summary>A record of the file that is being loaded, and the object that was built from it.</summary>
/// <param name="lengthPosition">Where the record's length is in the data. The content follows the length.</param>
/// <param name="isOverflow">See <see cref="IsOverflow"/>.</param>
public sealed class ObjectDeserializeData(int lengthPosition, int runtimeIdentifier, bool isOverflow)
{
    private SerializationData? _deserializeData; // null if the game doesn't know the type
    private Object? _deserialized; // null if the object isn't loaded, or could not be built

    /// <summary>The number by which other records refer to the object.</summary>
    public int Identifier { get; } = runtimeIdentifier;

    /// <summary>
    /// Whether the record was appended to the file later, as for a toy that was sent to the room. Such a record can be loaded only after
    /// <see cref="LoadOverflow"/> was set.
    /// </summary>
    public bool IsOverflow { get; } = isOverflow;

    /// <summary>Whether the record may be loaded although it was appended.</summary>
    public bool LoadOverflow { get; set; }

    /// <summary>Whether the object was ever asked for. It is never loaded a second time, even if it could not be built.</summary>
    public bool WasDeserialized { get; private set; }

    /// <summary>Sets how the object is built. Without this, <see cref="GetObject"/> returns null.</summary>
    public void Setup(SerializationData? deserializeData) => _deserializeData = deserializeData;

    /// <summary>Returns the type of the object, or null if the game doesn't know it.</summary>
    public Type? GetObjectType() => _deserializeData?.Type;

    /// <summary>Returns the object if it is loaded, and loads nothing.</summary>
    public Object? GetDeserialized() => _deserialized;

    /// <summary>Whether the object is loaded, and was not destroyed since.</summary>
    public bool WasSuccessfullyDeserialized() => WasDeserialized && _deserialized != null;

    /// <summary>
    /// Returns the object, and loads it if need be. Objects can refer to each other in a circle, so one that is just being loaded is
    /// returned as far as it is built.
    /// </summary>
    public Object? GetObject(DeserializationTree tree, DeserializeLoadFlags flags)
    {
        bool isLoadWanted = (flags & DeserializeLoadFlags.DoNotLoad) == 0;
        bool isLoadAllowed = !IsOverflow || LoadOverflow;
        if (WasDeserialized || !isLoadWanted || !isLoadAllowed) return _deserialized;

        WasDeserialized = true;
        if (_deserializeData is null) return null;
        try
        {
            Load(tree, _deserializeData, flags);
        }
        catch (ArgumentException refusal)
        {
            // Properties of the engine refuse impossible values in this way.
            string typeName = _deserializeData.Type.Name;
            throw new DamagedDataException(
                $"Saved data is damaged: record {Identifier} holds a value that no {typeName} can have.", refusal);
        }
        return _deserialized;
    }

    private void Load(DeserializationTree tree, SerializationData data, DeserializeLoadFlags flags)
    {
        using SerializationReader.Scope record = tree.reader.BeginRecordAt(lengthPosition);
        Object? obj = data.InstanceProvider.GetInstance(tree, data.Type, Identifier, flags, out bool shouldDeserialize);
        if (obj == null) return;

        _deserialized = obj; // before its fields are read, because these may refer back to it
        tree.AssetDatabase.AddExistingIdentifier(obj.InstanceId, Identifier);
        if (!shouldDeserialize) return;

        if (data.DeserializeDelegate is { } deserialize) deserialize(obj, tree, record.End);
        else Debug.LogError("No deserializer for " + obj + " generate a serializer or set callDeserialize false!");

        if (obj is Transform transform) tree.DepthLimit.Check(transform); // its children are known only now
    }
}

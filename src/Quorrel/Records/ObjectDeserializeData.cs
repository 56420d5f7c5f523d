using static Quorrel.SerializationMappings;

namespace Quorrel;

/// <summary>One record of the data being read, and the object that became of it.</summary>
public sealed class ObjectDeserializeData(int streamPosition, int runtimeIdentifier, bool isOverflow)
{
    private SerializationData? _deserializeData;
    private Object? _deserialized;

    public int Identifier { get; } = runtimeIdentifier;

    /// <summary>The record was appended after the counted ones, and loads only with <see cref="LoadOverflow"/>.</summary>
    public bool IsOverflow { get; } = isOverflow;

    public bool LoadOverflow { get; set; }

    /// <summary>A load was begun, whatever came of it; there is never a second.</summary>
    public bool WasDeserialized { get; private set; }

    public void Setup(SerializationData? deserializeData) => _deserializeData = deserializeData;

    public Type? GetObjectType() => _deserializeData?.Type;

    public Object? GetDeserialized() => _deserialized;

    public bool WasSuccessfullyDeserialized() => WasDeserialized && _deserialized != null;

    /// <summary>The record's object, loaded now if need be; while its load is under way, as far as it is built.</summary>
    public Object? GetObject(DeserializationTree tree, DeserializeLoadFlags flags)
    {
        if (WasDeserialized || (flags & DeserializeLoadFlags.DoNotLoad) != 0 || (IsOverflow && !LoadOverflow))
        {
            return _deserialized;
        }

        WasDeserialized = true;
        if (_deserializeData is null) return null;
        try
        {
            Load(tree, _deserializeData, flags);
        }
        catch (ArgumentException refusal)
        {
            string what = $"record {Identifier} holds a value that no {_deserializeData.Type.Name} can have";
            throw new DamagedDataException($"Saved data is damaged: {what}.", refusal);
        }
        return _deserialized;
    }

    private void Load(DeserializationTree tree, SerializationData data, DeserializeLoadFlags flags)
    {
        using SerializationReader.Scope record = tree.reader.BeginRecordAt(streamPosition);
        Object? obj = data.InstanceProvider.GetInstance(tree, data.Type, Identifier, flags, out bool shouldDeserialize);
        if (obj == null) return;

        _deserialized = obj;
        tree.AssetDatabase.AddExistingIdentifier(obj.InstanceId, Identifier);
        if (!shouldDeserialize) return;

        if (data.DeserializeDelegate is { } deserialize) deserialize(obj, tree, record.End);
        else Debug.LogError("No deserializer for " + obj + " generate a serializer or set callDeserialize false!");

        if (obj is Transform transform) tree.Heights.Check(transform);
    }
}

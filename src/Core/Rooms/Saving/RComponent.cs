namespace Framework.Core;

/// <summary>Remembers a component that may lie in another file, or in a room that is not loaded now.</summary>
[Saved, SavedBy(typeof(RComponent))]
public class RComponent
{
    private const int IDENTIFIER = 1; // the id of its record's one field

    [Saved] private int _runtimeIdentifier;
    [Saved] private Component? _component;

    public RComponent() { }

    public RComponent(Component component) => SetStoredComponent(component);

    public bool HasIdentifier => _component != null || _runtimeIdentifier != 0;

    /// <summary>0 from being set until it is saved.</summary>
    public int RuntimeIdentifier => _runtimeIdentifier;

    /// <summary>None while the component's room is not loaded; a later look may find it.</summary>
    public Component? FindStoredComponent(RuntimeAssetDatabase? assetDatabase)
    {
        if (_component != null) return _component;
        if (_runtimeIdentifier == 0) return null;
        if (assetDatabase is null)
        {
            Debug.LogWarning("You called FindStoredComponent without asset database and the internal id is not 0, " +
                "please pass asset database so we can find you r component!");
            return null;
        }
        return assetDatabase.FindObjectFromRuntimeIdentifier(_runtimeIdentifier, out Object? found)
            ? _component = found as Component
            : null;
    }

    public void SetStoredComponent(Component? component)
    {
        _component = component;
        _runtimeIdentifier = 0;
    }

    public static void SerializeRComponent(RComponent instance, SerializationTree serializationTree)
    {
        if (instance._component != null)
            instance._runtimeIdentifier = serializationTree.GetAssetDatabase().GetIdentifier(instance._component.InstanceId);
        serializationTree.writer.WriteIntField(IDENTIFIER, instance._runtimeIdentifier);
    }

    public static RComponent DeserializeRComponent(DeserializationTree deserializationTree, int end)
    {
        var reference = new RComponent();
        SerializationReader reader = deserializationTree.reader;
        while (reader.InObject(end))
        {
            if (reader.ReadInt() != IDENTIFIER)
            {
                reader.IgnoreField();
                continue;
            }
            int identifier = reference._runtimeIdentifier = reader.ReadIntField();
            if (identifier == 0) continue;
            Object? found = deserializationTree.GetObjectDependency(identifier, DeserializeLoadFlags.DependencyLoad);
            reference._component = found as Component;
        }
        return reference;
    }
}

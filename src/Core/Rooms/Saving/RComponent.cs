namespace Framework.Core;

/// <summary>
/// A reference to a component that may be in a room that is not loaded now. It is saved as the component's identifier, the number by which
/// all files know an object. The component itself is looked up when it is first asked for.
/// </summary>
[Saved, SavedBy(typeof(RComponent))]
public class RComponent
{
    private const int IDENTIFIER_FIELD = 1; // the number of the only field in the saved record

    [Saved] private int _runtimeIdentifier;
    [Saved] private Component? _component;

    public RComponent() { }

    public RComponent(Component component) => SetStoredComponent(component);

    public bool HasIdentifier => _component != null || _runtimeIdentifier != 0;

    /// <summary>The component's identifier; 0 until this reference is saved.</summary>
    public int RuntimeIdentifier => _runtimeIdentifier;

    /// <summary>Finds the component. None while its room is not loaded; a later call may find it.</summary>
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
        if (!assetDatabase.FindObjectFromRuntimeIdentifier(_runtimeIdentifier, out Object? found)) return null;
        _component = found as Component;
        return _component;
    }

    /// <summary>Lets this refer to another component, or to none.</summary>
    public void SetStoredComponent(Component? component)
    {
        _component = component;
        _runtimeIdentifier = 0;
    }

    /// <summary>Writes a reference. The generated save code calls this.</summary>
    public static void SerializeRComponent(RComponent instance, SerializationTree serializationTree)
    {
        if (instance._component != null)
            instance._runtimeIdentifier = serializationTree.GetAssetDatabase().GetIdentifier(instance._component.InstanceId);
        serializationTree.writer.WriteIntField(IDENTIFIER_FIELD, instance._runtimeIdentifier);
    }

    /// <summary>Reads a reference. The generated save code calls this.</summary>
    /// <param name="end">The position in the file at which the record of the reference ends.</param>
    public static RComponent DeserializeRComponent(DeserializationTree deserializationTree, int end)
    {
        var reference = new RComponent();
        SerializationReader reader = deserializationTree.reader;
        while (reader.InObject(end))
        {
            if (reader.ReadInt() != IDENTIFIER_FIELD)
            {
                reader.IgnoreField();
                continue;
            }

            int identifier = reader.ReadIntField();
            reference._runtimeIdentifier = identifier;
            if (identifier == 0) continue;
            Object? found = deserializationTree.GetObjectDependency(identifier, DeserializeLoadFlags.DependencyLoad);
            reference._component = found as Component;
        }
        return reference;
    }
}

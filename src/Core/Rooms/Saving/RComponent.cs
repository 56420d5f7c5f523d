namespace Framework.Core;

/// <summary>
/// A reference to a component that may be in a room that is not loaded now. Files contain the identifier of the component, which is the
/// number by which they all know an object. The component itself is looked up when it is first asked for.
/// </summary>
[Saved, SavedBy(typeof(RComponent))]
public class RComponent
{
    private const int IDENTIFIER_FIELD = 1; // the number of the only field in the saved record

    // Clones get these fields because they are marked as saved. Files contain only the identifier, as written by SerializeRComponent.
    [Saved] private int _runtimeIdentifier; // 0 until the component is saved or loaded
    [Saved] private Component? _component; // null until the component is found

    public RComponent() { }

    public RComponent(Component component) => SetStoredComponent(component);

    /// <summary>Whether this refers to a component, even to one that is not loaded.</summary>
    public bool HasIdentifier => _component != null || _runtimeIdentifier != 0;

    /// <summary>The component's identifier; 0 if this reference was never saved.</summary>
    public int RuntimeIdentifier => _runtimeIdentifier;

    /// <summary>Finds the component.</summary>
    /// <param name="assetDatabase">
    /// Knows the loaded objects by their identifiers. Without it, only a component that was found before is returned.
    /// </param>
    /// <returns>Null while the component's room is not loaded. A later call may find the component.</returns>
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
            int field = reader.ReadInt();
            if (field != IDENTIFIER_FIELD)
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

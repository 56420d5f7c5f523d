namespace Framework.Extensions;

/// <summary>
/// Finds a component in another scene for a wired call, at the moment of the call. A light switch, which is saved with the things of a
/// room, reaches a lamp of the scenery this way.
/// </summary>
[Saved]
public class DynamicGetReference : DynamicEventParameter
{
    public CrossSceneReference crossSceneReference = null!; // the object that has the component
    public SerializableType serializableType = null!; // the type of the component

    /// <summary>Finds the component.</summary>
    /// <returns>The component, or null if the object or the component doesn't exist now.</returns>
    public override object? GetObject()
    {
        if (GetObjectType() is not { } type) return null;
        GameObject? owner = crossSceneReference?.GameObject.OrNone();
        return owner?.GetComponent(type);
    }

    public override Type? GetObjectType() => serializableType;

    /// <summary>Returns whether a type is that of a component, so that <see cref="GetObject"/> can find it.</summary>
    public bool ShouldShow(Type type) => type.IsSubclassOf(typeof(Component));
}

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

    public override object? GetObject() =>
        GetObjectType() is { } type ? crossSceneReference?.GameObject.OrNone()?.GetComponent(type) : null;

    public override Type? GetObjectType() => serializableType;

    /// <summary>Whether this type is that of a component, and so can be found at all.</summary>
    public bool ShouldShow(Type type) => type.IsSubclassOf(typeof(Component));
}

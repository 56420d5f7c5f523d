namespace Framework.Extensions;

/// <summary>Supplies a wired call with a component in another scene: a saved switch reaches a lamp of the fixed room.</summary>
[Saved]
public class DynamicGetReference : DynamicEventParameter
{
    public CrossSceneReference crossSceneReference = null!;
    public SerializableType serializableType = null!;

    public override object? GetObject() =>
        GetObjectType() is { } type ? crossSceneReference?.GameObject.OrNone()?.GetComponent(type) : null;

    public override Type? GetObjectType() => serializableType;

    /// <summary>Whether it makes sense to look for that type.</summary>
    public bool ShouldShow(Type type) => type.IsSubclassOf(typeof(Component));
}

namespace Framework.Utility;

/// <summary>
/// Supplies an object to the methods that events call (see <see cref="FrameworkEventListener"/>). It is for objects that are known only at
/// the moment of the call, such as whatever lies in a socket. The call uses it as its target or as an argument.
/// </summary>
public abstract class DynamicEventParameter : Behaviour
{
    public abstract object? GetObject();

    /// <summary>Returns the type by which methods are looked up. It is known even while there is no object to supply.</summary>
    public abstract Type? GetObjectType();
}

namespace Framework.Utility;

/// <summary>Supplies an object at the moment of a wired call: the one to call, or the value of a parameter.</summary>
public abstract class DynamicEventParameter : Behaviour
{
    public abstract object? GetObject();

    /// <summary>The declared type of what it supplies, whatever it would supply just now.</summary>
    public abstract Type? GetObjectType();
}

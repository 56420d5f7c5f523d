namespace Framework.Extensions;

/// <summary>
/// Passes the result of one wired call to another, at the moment of the call. A toy die draws a number this way and shows the side for it.
/// </summary>
[Saved]
public class DynamicGetObject : DynamicEventParameter
{
    public FrameworkEventListener objectProvider = null!; // the call that returns the result

    public override object? GetObject() => objectProvider?.Invoke();

    public override Type? GetObjectType() => objectProvider?.GetReturnType();
}

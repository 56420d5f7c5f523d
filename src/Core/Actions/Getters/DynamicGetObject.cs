namespace Framework.Extensions;

/// <summary>Supplies a wired call with what another wired call returns at that moment.</summary>
[Saved]
public class DynamicGetObject : DynamicEventParameter
{
    public FrameworkEventListener objectProvider = null!;

    public override object? GetObject() => objectProvider?.Invoke();

    public override Type? GetObjectType() => objectProvider?.GetReturnType();
}

namespace Framework.Utility;

/// <summary>Tells a tool which static method of the declaring class accepts the methods that these listeners may call.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FrameworkEventListenerMethodFilterAttribute(string filterMethodName) : Attribute
{
    public string FilterMethodName { get; } = filterMethodName;
}

/// <summary>Tells a tool the types of the arguments that a field's listeners are called with.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EventParameterTypesAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}

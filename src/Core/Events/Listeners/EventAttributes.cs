namespace Framework.Utility;

/// <summary>
/// Names a static method of the same class, which says whether the listeners in this field may call a given method. Only tools for content
/// read this: they offer the methods that are accepted.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FrameworkEventListenerMethodFilterAttribute(string filterMethodName) : Attribute
{
    public string FilterMethodName { get; } = filterMethodName;
}

/// <summary>Lists the types of the values with which the listeners in this field are called. Only tools for content read this.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EventParameterTypesAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}

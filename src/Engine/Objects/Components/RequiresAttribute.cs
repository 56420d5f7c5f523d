namespace Engine;

/// <summary>
/// Names the components that a component class needs. They are added together with it, unless the object has them already.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresAttribute(params Type[] partners) : Attribute
{
    public Type[] Partners { get; } = partners;
}

namespace Engine;

/// <summary>Components that are added with this one, unless its object has them already.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresAttribute(params Type[] partners) : Attribute
{
    public Type[] Partners { get; } = partners;
}

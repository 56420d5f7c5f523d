namespace Engine;

/// <summary>
/// Decides when the hooks of a component class, such as <c>Update</c>, are called among those of other classes. A lower number comes first;
/// classes without this attribute have the order 0.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

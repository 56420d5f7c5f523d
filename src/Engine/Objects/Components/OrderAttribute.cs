namespace Engine;

/// <summary>Puts a class's hooks before (below 0) or after those of other components in every batch and phase.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

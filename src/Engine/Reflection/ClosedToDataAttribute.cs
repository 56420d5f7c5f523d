namespace Engine;

/// <summary>
/// No file can have objects of this class called or passed on: for those that could lose a child's whole world, or write
/// files elsewhere.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ClosedToDataAttribute : Attribute;

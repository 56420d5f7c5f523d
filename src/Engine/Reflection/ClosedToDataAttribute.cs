namespace Engine;

/// <summary>
/// Keeps files, such as saves, from calling methods of this class or passing its objects to others. It is meant for classes that could
/// delete a child's world or write files outside the save folder. <see cref="Registry"/> checks it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ClosedToDataAttribute : Attribute;

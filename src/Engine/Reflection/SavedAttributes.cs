namespace Engine;

/// <summary>
/// On a field: saves, clones and JSON contain it, though it isn't public. Public fields need no attribute. On a type: the type is part of
/// the save format, and the build generates the code that saves and loads it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedAttribute : Attribute;

/// <summary>
/// On a public field: saves, clones and JSON leave it out. On a type: they leave out every field of that type.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class NotSavedAttribute : Attribute;

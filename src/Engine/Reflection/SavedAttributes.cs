namespace Engine;

/// <summary>
/// On a field that is not public: clones, JSON and saves take it all the same. On a type: it has a record in the save
/// format, whose code is generated.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedAttribute : Attribute;

/// <summary>Takes a public field out of clones, JSON and saves. On a type: every field of that type.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class NotSavedAttribute : Attribute;

namespace Quorrel.CodeGeneration;

// These marks are only kept for compatibility: no method has them, and nothing looks for them. The save code reaches private fields by
// accessors of the runtime instead.

/// <summary>Marks a method through which save code reaches a field that is not public.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class PrivateFieldAttribute(Type targetType, string fieldName) : Attribute
{
    /// <summary>The type that has the field.</summary>
    public Type TargetType { get; } = targetType ?? throw new ArgumentNullException(nameof(targetType));

    public string FieldName { get; } = fieldName ?? throw new ArgumentNullException(nameof(fieldName));
}

/// <summary>Marks a method that returns the value of a field.</summary>
public sealed class PrivateFieldGetAttribute(Type targetType, string fieldName) : PrivateFieldAttribute(targetType, fieldName);

/// <summary>Marks a method that sets a field.</summary>
public sealed class PrivateFieldSetAttribute(Type targetType, string fieldName) : PrivateFieldAttribute(targetType, fieldName);

namespace Quorrel.CodeGeneration;

/// <summary>Marks a generated method through which save code reaches a field that is not public.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class PrivateFieldAttribute(Type targetType, string fieldName) : Attribute
{
    /// <summary>The type that has the field.</summary>
    public Type TargetType { get; } = targetType ?? throw new ArgumentNullException(nameof(targetType));

    public string FieldName { get; } = fieldName ?? throw new ArgumentNullException(nameof(fieldName));
}

/// <summary>Marks a generated method that returns the value of a field.</summary>
public sealed class PrivateFieldGetAttribute(Type targetType, string fieldName) : PrivateFieldAttribute(targetType, fieldName);

/// <summary>Marks a generated method that sets a field.</summary>
public sealed class PrivateFieldSetAttribute(Type targetType, string fieldName) : PrivateFieldAttribute(targetType, fieldName);

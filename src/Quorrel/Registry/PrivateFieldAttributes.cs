namespace Quorrel.CodeGeneration;

/// <summary>Marks a generated accessor of a field that is not public.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class PrivateFieldAttribute(Type targetType, string fieldName) : Attribute
{
    public Type TargetType { get; } = targetType ?? throw new ArgumentNullException(nameof(targetType));

    public string FieldName { get; } = fieldName ?? throw new ArgumentNullException(nameof(fieldName));
}

public sealed class PrivateFieldGetAttribute(Type targetType, string fieldName) : PrivateFieldAttribute(targetType, fieldName);

public sealed class PrivateFieldSetAttribute(Type targetType, string fieldName) : PrivateFieldAttribute(targetType, fieldName);

namespace Framework.Utility;

/// <summary>A remark on a field for tools that show or check content; the running game reads none of them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class FieldMarkerAttribute : Attribute;

public sealed class RequiredFieldAttribute : FieldMarkerAttribute;

public sealed class EnumFlagsAttribute : FieldMarkerAttribute;

public sealed class SchematicErrorAttribute : FieldMarkerAttribute;

public sealed class SchematicWarningAttribute : FieldMarkerAttribute;

public sealed class DefaultFromAssetDatabaseAttribute : FieldMarkerAttribute;

/// <summary>Which assets an <see cref="ObjectPath"/> field may name.</summary>
public sealed class ObjectPathTypeAttribute(Type type, string filterMethod) : FieldMarkerAttribute
{
    public Type Type { get; } = type;

    public string FilterMethod { get; } = filterMethod;
}

/// <summary>Which types a field may name.</summary>
public sealed class SerializableTypeFilterAttribute(string filterMethod, bool hideNullButton) : FieldMarkerAttribute
{
    public string FilterMethod { get; } = filterMethod;

    public bool HideNullButton { get; } = hideNullButton;
}

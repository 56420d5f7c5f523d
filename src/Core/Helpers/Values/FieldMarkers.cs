namespace Framework.Utility;

/// <summary>
/// Marks a field for tools that show or check content. The game itself reads none of these marks: they only tell people what a field needs.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class FieldMarkerAttribute : Attribute;

/// <summary>Content must set this field.</summary>
public sealed class RequiredFieldAttribute : FieldMarkerAttribute;

/// <summary>This field can hold several values of its enumeration at once.</summary>
public sealed class EnumFlagsAttribute : FieldMarkerAttribute;

// No field has one of these three marks now.

public sealed class SchematicErrorAttribute : FieldMarkerAttribute;

public sealed class SchematicWarningAttribute : FieldMarkerAttribute;

public sealed class DefaultFromAssetDatabaseAttribute : FieldMarkerAttribute;

/// <summary>Says which assets a field of the type <see cref="ObjectPath"/> may name.</summary>
/// <param name="filterMethod">The name of a method, on the class of the field, that returns whether an asset is allowed.</param>
public sealed class ObjectPathTypeAttribute(Type type, string filterMethod) : FieldMarkerAttribute
{
    public Type Type { get; } = type;

    public string FilterMethod { get; } = filterMethod;
}

/// <summary>Says which types a field of the type <see cref="SerializableType"/> may name.</summary>
/// <param name="filterMethod">The name of a method, on the class of the field, that returns whether a type is allowed.</param>
/// <param name="hideNullButton">Whether a tool hides its button that empties the field.</param>
public sealed class SerializableTypeFilterAttribute(string filterMethod, bool hideNullButton) : FieldMarkerAttribute
{
    public string FilterMethod { get; } = filterMethod;

    public bool HideNullButton { get; } = hideNullButton;
}

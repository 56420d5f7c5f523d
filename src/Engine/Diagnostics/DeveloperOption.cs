using System.Reflection;

namespace Engine;

/// <summary>One of the <see cref="DeveloperOptions"/>: a property of an object that developers can see, and mostly also change.</summary>
public sealed class DeveloperOption
{
    private readonly object _container;
    private readonly PropertyInfo _property;

    /// <param name="category">The heading below which the option is shown.</param>
    /// <param name="container">The object that has the property.</param>
    internal DeveloperOption(string category, object container, PropertyInfo property)
    {
        Category = category;
        _container = container;
        _property = property;
    }

    public string Category { get; }

    public string Name => _property.Name;

    public object? Value { get => _property.GetValue(_container); set => _property.SetValue(_container, value); }

    /// <summary>The values that the option can have. This is empty if it can't be changed.</summary>
    public Array Choices => _property is { CanWrite: true, PropertyType.IsEnum: true }
        ? Enum.GetValues(_property.PropertyType)
        : Array.Empty<object>();
}

using System.Reflection;

namespace Engine;

/// <summary>One of the <see cref="DeveloperOptions"/>.</summary>
public sealed class DeveloperOption
{
    private readonly object _container;
    private readonly PropertyInfo _property;

    internal DeveloperOption(string category, object container, PropertyInfo property)
    {
        Category = category;
        _container = container;
        _property = property;
    }

    public string Category { get; }

    public string Name => _property.Name;

    public object? Value { get => _property.GetValue(_container); set => _property.SetValue(_container, value); }

    /// <summary>All that it can be set to, in order; none if it can only be read.</summary>
    public Array Choices => _property is { CanWrite: true, PropertyType.IsEnum: true }
        ? Enum.GetValues(_property.PropertyType)
        : Array.Empty<object>();
}

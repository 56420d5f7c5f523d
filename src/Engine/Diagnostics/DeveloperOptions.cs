using System.ComponentModel;
using System.Reflection;

namespace Engine;

/// <summary>
/// What a developer can look up and change while the game runs. Any part of it adds an object with such options; what shows them
/// reads their values only while it does.
/// </summary>
public static class DeveloperOptions
{
    private static readonly List<DeveloperOption> _all = [];

    public static IReadOnlyList<DeveloperOption> All => _all;

    /// <summary>Adds each of the object's public properties that has a <see cref="CategoryAttribute"/>.</summary>
    public static void Add(object container)
    {
        foreach (PropertyInfo property in container.GetType().GetProperties())
        {
            if (property.GetCustomAttribute<CategoryAttribute>() is { } category)
                _all.Add(new DeveloperOption(category.Category, container, property));
        }
    }

    [WhenGameEnds]
    private static void Reset() => _all.Clear();
}

using System.ComponentModel;
using System.Reflection;

namespace Engine;

/// <summary>
/// A list of values that developers can see and change while the game runs. A console on the screen shows them. Any code can add its own.
/// </summary>
public static class DeveloperOptions
{
    private static readonly List<DeveloperOption> _all = [];

    public static IReadOnlyList<DeveloperOption> All => _all;

    /// <summary>Adds an option for each public property of an object that has a <see cref="CategoryAttribute"/>.</summary>
    public static void Add(object container)
    {
        foreach (PropertyInfo property in container.GetType().GetProperties())
        {
            CategoryAttribute? category = property.GetCustomAttribute<CategoryAttribute>();
            if (category is not null) _all.Add(new DeveloperOption(category.Category, container, property));
        }
    }

    [WhenGameEnds]
    private static void Reset() => _all.Clear();
}

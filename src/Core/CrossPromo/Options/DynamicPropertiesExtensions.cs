using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>
/// Reads the options in documents about promoted games, and orders lists of games as those options say. In code, options are called
/// properties.
/// </summary>
public static class DynamicPropertiesExtensions
{
    /// <summary>Finds an option of any kind by its key.</summary>
    public static bool TryGetProperty(
        this IDynamicProperties properties, string? search, [NotNullWhen(true)] out DynamicProperty? result) =>
        properties.TryGetProperty<DynamicProperty>(search, out result);

    /// <summary>Finds an option by its kind and key. Options of other kinds may have the same key.</summary>
    public static bool TryGetProperty<T>(this IDynamicProperties properties, string? search, [NotNullWhen(true)] out T? result)
        where T : DynamicProperty
    {
        result = properties.GetOptions().OfType<T>().FirstOrDefault(option => option.Key == search);
        return result is not null;
    }

    /// <returns>The value of a text option, or null if there is no such option.</returns>
    public static string? TextOf(this IDynamicProperties properties, string key) =>
        properties.TryGetProperty(key, out StringDynamicProperty? option) ? option.Value : null;

    /// <summary>Shuffles the items if an option says so.</summary>
    /// <param name="propertyKey">The key of that option.</param>
    public static void CheckRandomize<T>(this IDynamicProperties properties, IList<T> items, string propertyKey)
    {
        if (properties.IsOn(propertyKey)) items.Randomize();
    }

    /// <summary>Shuffles the items. Each of them changes places with one that is chosen by chance.</summary>
    public static void Randomize<T>(this IList<T> items)
    {
        for (int i = 0; i < items.Count; i++) items.Swap(i, Chance.Range(0, items.Count));
    }

    /// <summary>
    /// Moves some items to the front if an option says so. These items keep their order. That of the others may change.
    /// </summary>
    /// <param name="orderProperty">The key of that option.</param>
    public static void CheckOrder<T>(
        this IDynamicProperties properties, IList<T> items, string orderProperty, Func<T, bool> shouldBeFirst)
    {
        if (!properties.IsOn(orderProperty)) return;
        int itemsInFront = 0;
        for (int i = 0; i < items.Count; i++)
        {
            if (!shouldBeFirst(items[i])) continue;
            items.Swap(i, itemsInFront);
            itemsInFront++;
        }
    }

    private static bool IsOn(this IDynamicProperties properties, string key) =>
        properties.TryGetProperty(key, out BooleanDynamicProperty? option) && option.Value;

    private static void Swap<T>(this IList<T> items, int one, int other) =>
        (items[one], items[other]) = (items[other], items[one]);
}

using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>Finds options by their keys, and orders a group's apps as its options say.</summary>
public static class DynamicPropertiesExtensions
{
    public static bool TryGetProperty(
        this IDynamicProperties properties, string? search, [NotNullWhen(true)] out DynamicProperty? result) =>
        properties.TryGetProperty<DynamicProperty>(search, out result);

    /// <summary>The first of that kind: a plain option is never found as one with several values, nor the other way round.</summary>
    public static bool TryGetProperty<T>(this IDynamicProperties properties, string? search, [NotNullWhen(true)] out T? result)
        where T : DynamicProperty =>
        (result = properties.GetOptions().OfType<T>().FirstOrDefault(option => option.Key == search)) is not null;

    /// <summary>None without that option.</summary>
    public static string? TextOf(this IDynamicProperties properties, string key) =>
        properties.TryGetProperty(key, out StringDynamicProperty? option) ? option.Value : null;

    /// <summary>Shuffles the items if that option says so.</summary>
    public static void CheckRandomize<T>(this IDynamicProperties properties, IList<T> items, string propertyKey)
    {
        if (properties.IsOn(propertyKey)) items.Randomize();
    }

    /// <summary>Every place changes with any other, also with those before it.</summary>
    public static void Randomize<T>(this IList<T> items)
    {
        for (var i = 0; i < items.Count; i++) items.Swap(i, Chance.Range(0, items.Count));
    }

    /// <summary>Moves some items to the front, if that option says so. They keep their order; the others need not.</summary>
    public static void CheckOrder<T>(
        this IDynamicProperties properties, IList<T> items, string orderProperty, Func<T, bool> shouldBeFirst)
    {
        if (!properties.IsOn(orderProperty)) return;
        for (var i = 0; i < items.Count; i++)
        {
            if (shouldBeFirst(items[i])) continue;
            int next = i + 1;
            while (next < items.Count && !shouldBeFirst(items[next])) next++;
            if (next == items.Count) return;
            items.Swap(i, next);
        }
    }

    private static bool IsOn(this IDynamicProperties properties, string key) =>
        properties.TryGetProperty(key, out BooleanDynamicProperty? option) && option.Value;

    private static void Swap<T>(this IList<T> items, int one, int other) =>
        (items[one], items[other]) = (items[other], items[one]);
}

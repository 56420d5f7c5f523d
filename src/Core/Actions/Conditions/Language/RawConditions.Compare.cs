using System.Globalization;

namespace Framework.Actions;

// A comparison that a rule does not know fails. So does "print", after showing developers what was read.
public static partial class RawConditions
{
    private const int CHANNELS = 4;

    /// <summary>A text that is missing is nothing and has nothing.</summary>
    internal static bool CompareString(string? read, string value, string comparison) => comparison switch
    {
        "is" => read == value,
        "is_not" => read != value,
        "has" or "contains" => read?.Contains(value, StringComparison.OrdinalIgnoreCase) == true,
        "has_not" => read?.Contains(value, StringComparison.OrdinalIgnoreCase) != true,
        "print" => Print($"CompareString: {read} {comparison} {value}"),
        _ => false,
    };

    internal static bool CompareInt(int read, string value, string comparison) =>
        ToInt(value) is { } number && comparison switch
        {
            "==" => read == number,
            "!=" => read != number,
            "<" => read < number,
            ">" => read > number,
            "print" => Print($"CompareString: {read} {comparison} {value}"),
            _ => false,
        };

    internal static bool CompareFloat(float read, string value, string comparison) => ToFloat(value) is { } number &&
        (comparison == "print" ? Print($"CompareString: {read} {comparison} {value}") : Compare(read, number, comparison));

    /// <summary>Every channel must pass, so "!=" holds only for a colour that differs in all four.</summary>
    internal static bool CompareColor(Color read, string value, string comparison)
    {
        Color wanted = ToColor(value);
        if (comparison == "print") return Print($"CompareString: {read} {comparison} {wanted}");
        for (int channel = 0; channel < CHANNELS; channel++)
        {
            if (!Compare(read.ToVector()[channel].Simplify(2), wanted.ToVector()[channel], comparison)) return false;
        }
        return true;
    }

    internal static bool CompareBool(bool read, string comparison) => comparison switch
    {
        "is" => read,
        "is_not" => !read,
        "print" => Print($"CompareString: {read} {comparison}"),
        _ => false,
    };

    internal static bool CompareObject(Object? found, string comparison) =>
        comparison == "print" ? Print($"CompareString: {found} {comparison}") : CompareBool(found != null, comparison);

    internal static bool CompareIntWithStringClauses(int read, string value, string comparison) => ToInt(value) is { } number &&
        (comparison == "print"
            ? Print($"CompareIntWithStringClauses: {read} {comparison}")
            : CompareBool(read == number, comparison));

    internal static int? ToInt(ReadOnlySpan<char> word) =>
        int.TryParse(word, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;

    internal static float? ToFloat(ReadOnlySpan<char> word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : null;

    private static Color ToColor(ReadOnlySpan<char> word)
    {
        Vector4 color = default;
        int channel = 0;
        foreach (Range part in word.Split(','))
        {
            color[channel] = ToFloat(word[part]) ?? 0;
            if (++channel == CHANNELS) break;
        }
        return Color.FromVector(color);
    }

    private static bool Compare(float read, float value, string comparison) => comparison switch
    {
        "==" => Maths.Approximately(read, value),
        "!=" => !Maths.Approximately(read, value),
        "<" => read < value,
        ">" => read > value,
        _ => false,
    };

    private static bool Print(FormattableString message)
    {
        Debug.LogFramework(FormattableString.Invariant(message));
        return false;
    }
}

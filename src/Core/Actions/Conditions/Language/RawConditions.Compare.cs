using System.Globalization;

namespace Framework.Actions;

// How the comparison of a condition, such as "target socket_count > 2", is carried out for each type of value. A comparison that a type
// doesn't have fails. "print" fails too, but first shows developers in the log what was read. Most of these messages say "CompareString",
// whatever the type is, so that logs can still be searched for them.
public static partial class RawConditions
{
    private const int CHANNELS = 4; // red, green, blue and alpha

    /// <param name="read">Null for a missing text. It is different from every text, and contains none.</param>
    internal static bool CompareString(string? read, string value, string comparison) => comparison switch
    {
        "is" => read == value,
        "is_not" => read != value,
        "has" or "contains" => read?.Contains(value, StringComparison.OrdinalIgnoreCase) == true,
        "has_not" => read?.Contains(value, StringComparison.OrdinalIgnoreCase) != true,
        "print" => Print($"CompareString: {read} {comparison} {value}"),
        _ => false,
    };

    internal static bool CompareInt(int read, string value, string comparison)
    {
        if (ToInt(value) is not { } number) return false;
        return comparison switch
        {
            "==" => read == number,
            "!=" => read != number,
            "<" => read < number,
            ">" => read > number,
            "print" => Print($"CompareString: {read} {comparison} {value}"),
            _ => false,
        };
    }

    internal static bool CompareFloat(float read, string value, string comparison)
    {
        if (ToFloat(value) is not { } number) return false;
        if (comparison == "print") return Print($"CompareString: {read} {comparison} {value}");
        return Compare(read, number, comparison);
    }

    /// <summary>Compares each channel. All four must pass, so "!=" only holds for a colour that differs in all of them.</summary>
    internal static bool CompareColor(Color read, string value, string comparison)
    {
        Color wanted = ToColor(value); // conditions give colours with two decimals, to which the other colour is rounded below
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

    /// <summary>Checks whether an object was found ("is") or not ("is_not").</summary>
    internal static bool CompareObject(Object? found, string comparison)
    {
        if (comparison == "print") return Print($"CompareString: {found} {comparison}");
        return CompareBool(found != null, comparison);
    }

    /// <summary>Compares the number of an enumeration's value by "is" and "is_not".</summary>
    internal static bool CompareIntWithStringClauses(int read, string value, string comparison)
    {
        if (ToInt(value) is not { } number) return false;
        if (comparison == "print") return Print($"CompareIntWithStringClauses: {read} {comparison}");
        return CompareBool(read == number, comparison);
    }

    /// <returns>The number, or null if the word is none.</returns>
    internal static int? ToInt(ReadOnlySpan<char> word) =>
        int.TryParse(word, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <returns>The number, or null if the word is none.</returns>
    internal static float? ToFloat(ReadOnlySpan<char> word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : null;

    /// <summary>Reads a colour such as <c>1,0.5,0,1</c>. A channel that is missing or is no number counts as 0.</summary>
    private static Color ToColor(ReadOnlySpan<char> word)
    {
        Vector4 color = default;
        int channel = 0;
        foreach (Range part in word.Split(','))
        {
            if (channel == CHANNELS) break;
            color[channel] = ToFloat(word[part]) ?? 0;
            channel++;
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

    /// <returns>Always false, for the caller to return.</returns>
    private static bool Print(FormattableString message)
    {
        Debug.LogFramework(FormattableString.Invariant(message));
        return false;
    }
}

namespace Quorrel.Generator;

/// <summary>The ids under which fields are stored.</summary>
internal static class FieldId
{
    private const int SEED = 23;
    private const int FACTOR = 31;

    /// <summary>The empty field that says that a component is switched off.</summary>
    public static int SwitchedOff { get; } = Of("enabled", "Boolean");

    public static int Of(string name, string word) => (name + word).Aggregate(SEED, (hash, unit) => hash * FACTOR + unit);

    /// <summary>The same for a word of which only the length, and what its letters add to the hash, are known.</summary>
    public static int Of(string name, int wordLength, int wordSum) => Of(name, new string('\0', wordLength)) + wordSum;
}

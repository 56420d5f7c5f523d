namespace Quorrel.Generator;

/// <summary>
/// Makes the ids under which fields are saved. An id is a hash of the field's name and a word for its type, which is mostly the type's
/// short name. Saved worlds contain these ids, so the hash must never change.
/// </summary>
internal static class FieldId
{
    private const int SEED = 23;
    private const int FACTOR = 31;

    /// <summary>The id of a field without content. A component that is switched off has it.</summary>
    public static int SwitchedOff { get; } = Of("enabled", "Boolean");

    public static int Of(string name, string word) => (name + word).Aggregate(SEED, (hash, letter) => hash * FACTOR + letter);

    /// <summary>
    /// Makes the id for a word whose letters are not known: only how many there are, and the hash of the word alone, begun at 0.
    /// </summary>
    public static int Of(string name, int wordLength, int wordHash) => Of(name, new string('\0', wordLength)) + wordHash;
}

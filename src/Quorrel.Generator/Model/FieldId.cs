namespace Quorrel.Generator;

/// <summary>
/// Makes the ids under which fields are saved. An id is a hash of the field's name and a word for its type, which is mostly the type's
/// short name. Saved worlds contain these ids, so the hash must never change.
/// </summary>
internal static class FieldId
{
    private const int SEED = 23;
    private const int FACTOR = 31;

    /// <summary>The id that marks a component as switched off. Its field has no content.</summary>
    public static int SwitchedOff { get; } = Of("enabled", "Boolean");

    /// <param name="typeWord">The word for the field's type, such as "Single" or "Bow[]".</param>
    public static int Of(string name, string typeWord) =>
        (name + typeWord).Aggregate(SEED, (hash, letter) => unchecked(hash * FACTOR + letter));

    /// <summary>
    /// Makes the id for a type whose word is not known: only how many letters it has, and the hash of the word alone, begun at 0. See
    /// <c>SavedWordAttribute</c>.
    /// </summary>
    public static int Of(string name, int wordLength, int wordHash)
    {
        // A letter with the number 0 adds nothing to the hash, but multiplies the hash of the name as any letter does.
        var placeholder = new string('\0', wordLength);
        return unchecked(Of(name, placeholder) + wordHash);
    }
}

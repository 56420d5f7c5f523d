namespace Engine;

/// <summary>
/// Keeps the ids of fields of this type as they are in existing saves. The id of a field is a hash of its name, followed by a word for its
/// type. This word is normally the type's name. For a marked type, it is another word, of which only length and hash are known.
/// </summary>
/// <remarks>
/// The hash begins at 0, and for each letter is multiplied by 31 before the letter is added. The word "ab" would have the length 2 and the
/// hash 97 · 31 + 98 = 3105.
/// </remarks>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedWordAttribute(int wordLength, int wordHash) : Attribute
{
    public int WordLength { get; } = wordLength;

    public int WordHash { get; } = wordHash;
}

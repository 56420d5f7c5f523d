namespace Engine;

/// <summary>
/// Keeps the ids of saved fields of this type as they are in existing saves. Such an id is a hash of the field's name and of a word for its
/// type, which normally is the type's name. For this type it is another word, of which only the effect on the hash is given here.
/// </summary>
/// <param name="length">The number of letters in the word.</param>
/// <param name="sum">What the letters add to the hash.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedWordAttribute(int length, int sum) : Attribute
{
    public int Length { get; } = length;

    public int Sum { get; } = sum;
}

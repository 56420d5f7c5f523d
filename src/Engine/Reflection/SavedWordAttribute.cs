namespace Engine;

/// <summary>The ids of saved fields of this type hash another word than the type's name.</summary>
/// <param name="length">How many letters the word has.</param>
/// <param name="sum">What they add to the hash.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedWordAttribute(int length, int sum) : Attribute
{
    public int Length { get; } = length;

    public int Sum { get; } = sum;
}

namespace Framework.Extensions;

/// <summary>Words that tell other things what this one is, such as "kettle" or "bone".</summary>
[Saved]
public class DataHolderString : DataHolderBase<string>
{
    /// <summary>Whether one of the words contains the value, in upper or lower case.</summary>
    /// <param name="contains">
    /// Not used. It only tells this method from the one that looks for the exact word, and saved events pass it.
    /// </param>
    public bool ValueExists(string? value, bool contains) =>
        value is not null && Values.Exists(held => held?.Contains(value, StringComparison.OrdinalIgnoreCase) == true);
}

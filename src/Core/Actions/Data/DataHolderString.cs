namespace Framework.Extensions;

/// <summary>Words by which other things know what this one is: "kettle", "bone".</summary>
[Saved]
public class DataHolderString : DataHolderBase<string>
{
    /// <summary>Whether any of its texts contains the value, in any case.</summary>
    /// <param name="contains">Only chooses this form over the exact one.</param>
    public bool ValueExists(string? value, bool contains) =>
        value is not null && Values.Exists(held => held?.Contains(value, StringComparison.OrdinalIgnoreCase) == true);
}

namespace Framework.Core;

/// <summary>An option of the promotion's documents, found by its key.</summary>
public abstract class DynamicProperty
{
    public string? Key;
}

public class BooleanDynamicProperty : DynamicProperty
{
    public bool Value;
}

public class StringDynamicProperty : DynamicProperty
{
    public string? Value;
}

/// <summary>Its value is the key of a picture on the file host.</summary>
public class TextureAssetDynamicProperty : DynamicProperty
{
    public string? Value;
}

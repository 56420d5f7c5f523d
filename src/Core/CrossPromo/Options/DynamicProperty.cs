namespace Framework.Core;

/// <summary>
/// An option in one of the promotion's documents on the web host: a key, such as "is_free", and a value. Each kind of value has a class.
/// </summary>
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

public class TextureAssetDynamicProperty : DynamicProperty
{
    public string? Value; // the key of a picture on the web host
}

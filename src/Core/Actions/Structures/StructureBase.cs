namespace Framework.Extensions;

/// <summary>
/// Carries a recorded hierarchy of objects along with an object. The game never reads the record. It keeps this type so that files which
/// contain it can still be loaded and saved.
/// </summary>
[Saved]
public class StructureBase : Behaviour
{
    public int version;
    public StructureData? data;
}

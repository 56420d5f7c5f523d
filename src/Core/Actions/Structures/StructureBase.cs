namespace Framework.Extensions;

/// <summary>Keeps the record of an object's hierarchy with the object. The game only carries it through saves.</summary>
[Saved]
public class StructureBase : Behaviour
{
    public int version;
    public StructureData? data;
}

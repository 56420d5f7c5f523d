namespace Support;

/// <summary>Refers to an asset, so that the asset is saved with the object of this component.</summary>
[Saved]
public class ReferenceHolder : Behaviour
{
    public Object? held;
}

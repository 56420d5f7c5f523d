namespace Support;

/// <summary>Takes an asset along into a save.</summary>
[Saved]
public class ReferenceHolder : Behaviour
{
    public Object? held;
}

namespace Support;

/// <summary>Takes an asset along into a save.</summary>
[Saved]
public class Holder : Behaviour
{
    public Object? held;
}

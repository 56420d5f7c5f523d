namespace Framework.Core;

/// <summary>A lift's cabin, which takes what is put into it from floor to floor.</summary>
[Saved]
public class ElevatorShareable : Shareable
{
    public int lastFloorIndex; // where a lift last delivered it
}

namespace Framework.Core;

/// <summary>A lift's cabin, which the rooms on all floors share. It comes to each floor with whatever was put into it on another.</summary>
[Saved]
public class ElevatorShareable : Shareable
{
    public int lastFloorIndex; // the floor to which the cabin came last
}

namespace Framework.Core;

/// <summary>A lift's cabin. It comes to each floor with whatever was put into it on another one.</summary>
[Saved]
public class ElevatorShareable : Shareable
{
    public int lastFloorIndex; // the floor to which the cabin came last
}

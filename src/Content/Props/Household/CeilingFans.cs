namespace Content.Household;

/// <summary>A fan that hangs from the ceiling. A touch starts it, and the next one stops it.</summary>
public static class CeilingFans
{
    private const float SEEN_FROM_THE_SIDE = 0.22f; // height of the blades' circle, as a share of its width

    public static void AddCeilingFan(this Stage room, float x)
    {
        Piece fan = room.AddGroup("Fan", x, 0);
        Piece blades = fan.AddGroup("Seen from the side", 0, 74).Scaled(1, SEEN_FROM_THE_SIDE).Put(Pictures.Bedroom.FanBlades);
        Switch running =
            fan.Layers(Pictures.Bedroom.FanBody).AddSwitch().Spins(blades, secondsPerTurn: 0.7f).Loops(Sounds.Kitchen.Fan);
        fan.Pressed().Flips(running).Wobbles().Sounds(Sounds.Switch.Lamp);
    }
}

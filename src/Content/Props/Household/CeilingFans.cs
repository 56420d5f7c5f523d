namespace Content.Household;

/// <summary>A fan on the ceiling: a touch sets it going, and the next stops it.</summary>
public static class CeilingFans
{
    public static void AddCeilingFan(this Stage room, float x)
    {
        Piece fan = room.Thing("Fan", x, 0);
        Piece blades = fan.Thing("Seen from the side", 0, 74).Scaled(1, 0.22f).Put(Pictures.Bedroom.FanBlades);
        Switch running =
            fan.Layers(Pictures.Bedroom.FanBody).Switch().Spins(blades, secondsPerTurn: 0.7f).Loops(Sounds.Kitchen.Fan);
        fan.Pressed().Flips(running).Wobbles().Sounds(Sounds.Switch.Lamp);
    }
}

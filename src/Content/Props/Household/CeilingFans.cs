namespace Content.Household;

/// <summary>A fan that hangs from the ceiling. A touch starts it, and the next one stops it.</summary>
public static class CeilingFans
{
    private const float BLADES_HEIGHT_SHARE = 0.22f; // of the blades' width: they are seen from the side
    private const float BLADES_Y = 74; // pixels below the ceiling

    /// <summary>Hangs the fan from the ceiling.</summary>
    public static void AddCeilingFan(this Stage room, float x)
    {
        Piece fan = room.AddGroup("Fan", x, 0);
        Piece blades = fan.AddGroup("Seen from the side", 0, BLADES_Y).Scaled(1, BLADES_HEIGHT_SHARE).Put(Pictures.Bedroom.FanBlades);
        Switch running =
            fan.Layers(Pictures.Bedroom.FanBody).AddSwitch().Spins(blades, secondsPerTurn: 0.7f).Loops(Sounds.Kitchen.Fan);
        fan.Pressed().Flips(running).Wobbles().Sounds(Sounds.Switch.Lamp);
    }
}

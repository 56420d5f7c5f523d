using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A lantern on the ceiling of the stable. When night falls it comes on, and makes the whole stable lighter.</summary>
public static class StableLanterns
{
    public static void AddStableLantern(this Stage room, float x)
    {
        Piece lantern = room.AddGroup("Stable lantern", x, 40);
        Piece look = lantern.AddGroup("Look").Layers(Lantern);
        Switch lit = lantern.AddSwitch().Shows(lantern.AddLight(0, 60)).Shows(lantern.AddRoomLight(amount: 0.3f));
        look.Pressed().Flips(lit).Swings().Sounds(Sounds.Switch.Lamp);
        lantern.AtNight().AlsoSwitches(lit);
    }
}

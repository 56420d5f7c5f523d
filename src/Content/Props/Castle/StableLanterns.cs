using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A lantern that hangs from the ceiling. It comes on when night falls, and then lights all that is under the roof.</summary>
public static class StableLanterns
{
    private const float BRIGHTENS = 0.3f;

    public static void AddStableLantern(this Stage room, float x)
    {
        Piece lantern = room.Thing("Stable lantern", x, 40);
        Piece look = lantern.Thing("Look").Layers(Lantern);
        Switch lit = lantern.Switch().Shows(lantern.Light(0, 60)).Shows(lantern.RoomLight(BRIGHTENS));
        look.Pressed().Flips(lit).Swings().Sounds(Sounds.Switch.Lamp);
        lantern.AtNight().Works(lit);
    }
}

using static Content.Pictures.Roof;

namespace Content.Games;

/// <summary>Telescopes for a far view. A touch shows what one sees: a ship, and at night the moon and a planet.</summary>
public static class Telescopes
{
    public static void AddTelescope(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Telescope", x, y, shadow: 60).Layers(TelescopeStand), tube = stand.Thing("Tube", 0, -150);
        tube.Put(TelescopeTube).Turned(-24);
        stand.ShowsFarAway(tube, 0, -330);
    }

    /// <summary>Adds one as they stand at the sea.</summary>
    public static void AddLookoutsTelescope(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Lookout's telescope", x, y).Layers(Pictures.Harbour.CoinTelescope);
        stand.ShowsFarAway(stand, -90, -290); // it stands at the place's end
    }

    private static void ShowsFarAway(this Piece stand, Piece tube, float x, float y)
    {
        Piece view = stand.Thing("View", x, y).Scaled(0.6f).Glowing().Unmeasured();
        Piece ship = view.Put(TelescopeViewShip), sky = view.Put(TelescopeViewMoon);
        stand.AtNight().Shows(sky).Hides(ship);
        tube.Pressed().Cycles(sky, TelescopeViewPlanet, TelescopeViewMoon).Swings(degrees: 10).Sounds(Sounds.Magic.Sparkle)
            .Flashes(view, seconds: 2.4f);
    }
}

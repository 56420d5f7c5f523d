using static Content.Pictures.Roof;

namespace Content.Games;

/// <summary>
/// Whatever brings a far view near: on a stand, or to carry and hold to somebody's eye. A touch shows what one sees: a ship, and at
/// night the moon and a planet.
/// </summary>
public static class Telescopes
{
    public static readonly ToyKind Telescope = new(Icons.Telescope, Stuff.Metal, 66) { Powers = ShowsFarAway };
    public static readonly ToyKind Spyglass = new(Pictures.ShipDeck.Spyglass, Stuff.Metal, 0)
    {
        Powers = toy => ShowsFarAway(toy.WornOverAnEye(width: 112)),
    };
    public static readonly ToyKind Binoculars = new(Pictures.Station.Binoculars, Stuff.Plastic, 0)
    {
        Powers = toy => ShowsFarAway(toy.WornOverTheEyes(width: 80)),
    };
    public static readonly ToyKind MagnifyingGlass = new(Icons.MagnifyingGlassTiltedLeft, Stuff.Glass, 50)
    {
        Powers = ShowsSmallThings,
        GrippedAt = new(5, -15),
    };

    public static void AddTelescope(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Telescope", x, y, shadow: 60).Layers(TelescopeStand);
        Piece tube = stand.Thing("Tube", 0, -150);
        tube.Put(TelescopeTube).Turned(-24);
        tube.Pulled().Swings(degrees: 10).ShowsFarAway(stand, 0, -330);
    }

    /// <summary>Adds one as they stand at the sea.</summary>
    public static void AddLookoutsTelescope(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Lookout's telescope", x, y).Layers(Pictures.Harbour.CoinTelescope);
        stand.Pulled().Swings(degrees: 10).ShowsFarAway(stand, -90, -290); // it stands at the place's end
    }

    private static void ShowsFarAway(Toy toy) => toy.UsedWhenGiven().Tapped.ShowsFarAway(toy.Root, 0, -190);

    private static void ShowsSmallThings(Toy toy)
    {
        Piece view = toy.Root.Thing("View", 0, -80).IgnoredByFingers();
        view.Put(Icons.MagnifyingGlassTiltedLeft).High(220);
        view.Put(Icons.LadyBeetle, -24, -84).High(90);
        toy.UsedWhenGiven().Tapped.Sounds(Sounds.Magic.Sparkle).Flashes(view, seconds: 2.4f);
    }

    private static void ShowsFarAway(this Moment touched, Piece telescope, float x, float y)
    {
        Piece view = telescope.Thing("View", x, y).Scaled(0.6f).Glowing().IgnoredByFingers();
        Piece ship = view.Put(TelescopeViewShip);
        Piece sky = view.Put(TelescopeViewMoon);
        telescope.AtNight().Shows(sky).Hides(ship);
        touched.Cycles(sky, TelescopeViewPlanet, TelescopeViewMoon).Sounds(Sounds.Magic.Sparkle).Flashes(view, seconds: 2.4f);
    }
}

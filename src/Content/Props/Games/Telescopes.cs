using static Content.Pictures.Roof;

namespace Content.Games;

/// <summary>
/// Telescopes on stands, and spyglasses, binoculars and magnifying glasses that people can hold to their eyes. A touch shows for a moment
/// what can be seen through them. For telescopes this is a ship by day, and the moon and a planet by night.
/// </summary>
public static class Telescopes
{
    public static readonly ToyKind Telescope = new(Icons.Telescope, Stuff.Metal, Height: 66) { SetUp = SetUpTelescope };
    public static readonly ToyKind Spyglass = new(Pictures.ShipDeck.Spyglass, Stuff.Metal, AS_DRAWN)
    {
        SetUp = toy => SetUpTelescope(toy.WornOverAnEye(width: 112)),
    };
    public static readonly ToyKind Binoculars = new(Pictures.Station.Binoculars, Stuff.Plastic, AS_DRAWN)
    {
        SetUp = toy => SetUpTelescope(toy.WornOverTheEyes(width: 80)),
    };
    public static readonly ToyKind MagnifyingGlass = new(Icons.MagnifyingGlassTiltedLeft, Stuff.Glass, Height: 50)
    {
        SetUp = SetUpMagnifyingGlass,
        GrippedAt = new(5, -15),
    };

    private const float AS_DRAWN = 0; // the height that keeps a toy in the size of its picture
    private const float SECONDS_SHOWN = 2.4f;

    public static void AddTelescope(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Telescope", x, y, shadowRadius: 60).Layers(TelescopeStand);
        Piece tube = stand.AddGroup("Tube", 0, -150);
        tube.Put(TelescopeTube).Turned(-24);
        tube.Pulled().Swings(degrees: 10).ShowsFarView(stand, 0, -330);
    }

    /// <summary>Adds a telescope of the kind that stands at the seaside.</summary>
    public static void AddLookoutsTelescope(this Stage room, float x, float y)
    {
        const float VIEW_X = -90; // to the left of the telescope, which stands at the right edge of the harbour

        Piece stand = room.AddFurniture("Lookout's telescope", x, y).Layers(Pictures.Harbour.CoinTelescope);
        stand.Pulled().Swings(degrees: 10).ShowsFarView(stand, VIEW_X, -290);
    }

    private static void SetUpTelescope(Toy toy) => toy.UsedWhenGiven().Tapped.ShowsFarView(toy.Root, 0, -190);

    private static void SetUpMagnifyingGlass(Toy toy)
    {
        Piece view = toy.Root.AddGroup("View", 0, -80).IgnoredByFingers();
        view.Put(Icons.MagnifyingGlassTiltedLeft).ScaledToHeight(220);
        view.Put(Icons.LadyBeetle, -24, -84).ScaledToHeight(90);
        toy.UsedWhenGiven().Tapped.Sounds(Sounds.Magic.Sparkle).ShowsBriefly(view, SECONDS_SHOWN);
    }

    /// <summary>
    /// Shows the far view for a moment. By night, each touch shows the planet or the moon by turns. The position is the middle of the round
    /// picture, from the telescope's pivot.
    /// </summary>
    private static void ShowsFarView(this Moment touched, Piece telescope, float x, float y)
    {
        Piece view = telescope.AddGroup("View", x, y).Scaled(0.6f).Glowing().IgnoredByFingers();
        Piece ship = view.Put(TelescopeViewShip);
        Piece nightSky = view.Put(TelescopeViewMoon);
        telescope.AtNight().Shows(nightSky).Hides(ship);
        touched.Cycles(nightSky, TelescopeViewPlanet, TelescopeViewMoon).Sounds(Sounds.Magic.Sparkle).ShowsBriefly(view, SECONDS_SHOWN);
    }
}

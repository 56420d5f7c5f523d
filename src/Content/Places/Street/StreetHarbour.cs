using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The harbour at the end of the street: a ship at the quay with an animal behind each porthole, and beside it the sea with a sailboat, a
/// dolphin and a gull.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down, from the middle of the harbour's door. The ship is to the right of the door, and the sea to
/// the left.
/// </remarks>
internal static class StreetHarbour
{
    // The foot of the gull on the quay.
    public const float GULL_X = -380;
    public const float GULL_Y = -58;

    public static void AddHarbour(this Backdrop scenery)
    {
        Piece harbour = scenery.AddFront(StreetFronts.HARBOUR_X, Pictures.Street.Harbour, HarbourDoorClosed);
        harbour.WobblesWhenTapped(Sounds.Tap.Metal).LitAtNight(HarbourLights).AddSnowOnEdge(left: 106, right: 464, y: -550);
        harbour.AddSailboat();
        harbour.AddDolphin();
        harbour.AddGull();
        harbour.AddPortholes();

        Piece funnel = harbour.AddGroup("Funnel", 350, -530).TouchArea(0, 0, width: 120, height: 120);
        funnel.Pressed().Wobbles(harbour).Sounds(Sounds.Vehicle.ShipHorn).Puffs(Puff.Steam, 0, -40);
        harbour.AddOrnament(HarbourAnchor, -214, -341).Turned(8).Pressed().Swings(degrees: 30).Sounds(Sounds.Tap.Metal);
    }

    private static void AddSailboat(this Piece harbour)
    {
        Piece sailboat = harbour.AddOrnament(HarbourSailboat, -404, -156);
        harbour.Always().Sways(sailboat, degrees: 5, seconds: 3);
        sailboat.Pressed().Hops(height: 12, sideways: 40, seconds: 2).Sounds(Sounds.Water.Splash);
    }

    /// <summary>Adds a dolphin, which is only seen while it leaps out of the water at a touch.</summary>
    private static void AddDolphin(this Piece harbour)
    {
        Piece sea = harbour.AddGroup("Sea", -436, -60);
        Piece dolphin = sea.Put(Icons.Dolphin).ScaledToHeight(58);
        Moment touched = sea.TouchArea(0, 0, width: 60, height: 90).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        touched.ShowsBriefly(dolphin, seconds: 1).Hops(dolphin, height: 130, seconds: 1);
    }

    /// <summary>Adds a gull on the quay. At a touch it flies up, and comes back.</summary>
    private static void AddGull(this Piece harbour)
    {
        const float FLIGHT_SECONDS = 1.8f;
        const float WINGBEAT_SECONDS = 0.16f;

        Piece gull = harbour.AddGroup("Gull", GULL_X, GULL_Y);
        Piece standing = gull.Put(Pictures.Harbour.GullStanding).ScaledToHeight(54);
        Piece flying = gull.AddGroup("Flying");
        Piece wings = flying.Put(Pictures.Harbour.GullUp).Scaled(0.8f);
        wings.GameObject.Animate(new AnimationClip("Wings") { Loops = true }
            .Frames(AnimationClip.ITSELF, WINGBEAT_SECONDS, Pictures.Harbour.GullUp, Pictures.Harbour.GullDown));

        // The flying gull is shown in place of the standing one until it is back on the quay.
        Moment startled = gull.Pulled().Sounds(Sounds.Animal.Gull).Hides(standing).ShowsBriefly(flying, FLIGHT_SECONDS);
        startled.Hops(height: 330, sideways: -60, seconds: FLIGHT_SECONDS);
        startled.After(FLIGHT_SECONDS).Shows(standing).Wobbles();
    }

    /// <summary>Adds a row of portholes. A touch on one lets its animal look out.</summary>
    private static void AddPortholes(this Piece harbour)
    {
        (Picture Face, float X, SoundAsset Voice)[] crew =
        [
            (Icons.Octopus, 136, Sounds.Tap.Plop), (Icons.CatFace, 226, Sounds.Animal.Cat),
            (Icons.Parrot, 316, Sounds.Animal.Bird), (Icons.Penguin, 406, Sounds.Animal.Duck),
        ];
        foreach ((Picture face, float x, SoundAsset voice) in crew)
        {
            Piece porthole = harbour.AddGroup("Porthole", x, -270);
            Piece sailor = porthole.Put(face, 0, 19).ScaledToHeight(38);
            porthole.TouchArea(0, 0, width: 70, height: 70).Pressed().ShowsBriefly(sailor, seconds: 1.3f).Wobbles(sailor).Sounds(voice);
        }
    }
}

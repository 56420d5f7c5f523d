using static Content.Pictures.Doors;
using static Content.Pictures.ShipDeck;
using Galley = Content.Pictures.ShipGalley;

namespace Content;

/// <summary>How the ways off the deck look: the gangway, the hatch and the galley's deckhouse.</summary>
internal static class ShipDeckWays
{
    public static void DrawGate(Piece gate) => gate.Layers(GangwayGate, GangwayRopeOpen);

    /// <summary>A touch opens its lid. The ship's cat lives below.</summary>
    public static void DrawHatch(Piece hatch)
    {
        Piece open = hatch.Put(HatchLidOpen, 0, -106);
        hatch.Put(HatchBack);
        Piece cat = hatch.Thing("Ship's cat", -44, -84);
        cat.Put(Icons.Cat).High(92);
        cat.Pressed().Hops(height: 24).Sounds(Sounds.Animal.Cat).Puffs(Puff.Hearts, 0, -70);
        cat.ComesAlong();
        Piece front = hatch.Thing("Front").Layers(HatchFront);
        Piece shut = hatch.Put(HatchLidClosed);
        hatch.Switch().FlippedBy(front, shut).Locked(shut).Opens(shut, open, DoorSounds.Cupboard).Shows(cat);
    }

    /// <summary>Adds the house around the galley's door, by that.</summary>
    public static void AddDeckhouse(this Stage room, float x, float y)
    {
        const float MIDDLE = 81;

        Piece house = room.Stand("Deckhouse", x + MIDDLE, y, shadow: 232).Thing("House", -MIDDLE).Layers(DeckhouseView, Deckhouse);
        house.Knocks(Sounds.Door.Knock);
        house.SnowCap(-146, 232, -420).SnowCap(274, 310, -420).SnowCap(230, 280, -518);
        house.Always().Streams(Puff.Smoke, 253, -536);
        Piece window = house.Thing("Window by night", 216, -236).Glowing().Unmeasured();
        window.Put(Galley.PortholeNight).Scaled(0.75f);
        house.AtNight().Shows(window).Shows(house.Light(0, -230));
    }
}

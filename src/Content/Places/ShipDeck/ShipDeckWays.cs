using static Content.Pictures.Doors;
using static Content.Pictures.ShipDeck;
using Galley = Content.Pictures.ShipGalley;

namespace Content;

/// <summary>
/// What the ways off the pirate ship's deck look like: the gate to the gangway, the hatch to the cabin, and the deckhouse with the galley's
/// door.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down, from the middle of the door's threshold. Parts are drawn in the order in which they are
/// added.
/// </remarks>
internal static class ShipDeckWays
{
    public static void DrawGate(Piece gate) => gate.Layers(GangwayGate, GangwayRopeOpen);

    /// <summary>Adds the hatch. A touch opens its lid, under which the ship's cat lives.</summary>
    public static void DrawHatch(Piece hatch)
    {
        Piece openLid = hatch.Put(HatchLidOpen, 0, -106);
        hatch.Put(HatchBack);
        Piece cat = hatch.AddGroup("Ship's cat", -44, -84);
        cat.Put(Icons.Cat).ScaledToHeight(92);
        cat.Pressed().Hops(height: 24).Sounds(Sounds.Animal.Cat).Puffs(Puff.Hearts, 0, -70);
        cat.CanBePulledOut();
        Piece front = hatch.AddGroup("Front").Layers(HatchFront);
        Piece shutLid = hatch.Put(HatchLidClosed);

        // A touch on the front or on the lid opens the hatch, and so does any key.
        Switch isOpen = hatch.AddSwitch().FlippedBy(front, shutLid).OpenedByKey(shutLid);
        isOpen.Opens(shutLid, openLid, DoorSounds.Cupboard).Shows(cat);
    }

    /// <summary>Adds the house around the galley's door. The position is the middle of the door's threshold.</summary>
    public static void AddDeckhouse(this Stage room, float x, float y)
    {
        const float MIDDLE_X = 81; // from the door

        // The house's shadow lies below its middle. The pictures are placed from the door, so their group goes back there.
        Piece house = room.AddFurniture("Deckhouse", x + MIDDLE_X, y, shadowRadius: 232).AddGroup("House", -MIDDLE_X)
            .Layers(DeckhouseView, Deckhouse);
        house.WobblesWhenTapped(Sounds.Door.Knock);
        house.AddSnowOnEdge(left: -146, right: 232, y: -420).AddSnowOnEdge(left: 274, right: 310, y: -420); // the roof, beside the chimney
        house.AddSnowOnEdge(left: 230, right: 280, y: -518); // the chimney
        house.Always().Streams(Puff.Smoke, 253, -536);
        Piece window = house.AddGroup("Window by night", 216, -236).Glowing().IgnoredByFingers();
        window.Put(Galley.PortholeNight).Scaled(0.75f);
        house.AtNight().Shows(window).Shows(house.AddLight(0, -230));
    }
}

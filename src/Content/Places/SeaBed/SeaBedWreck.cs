using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>
/// A sunken boat to play in, with a galley, a room with a hammock, and a cabin for small things. Each has a shutter that opens and shuts at
/// a touch.
/// </summary>
/// <remarks>
/// People can't stand in these rooms: under the sea they float upright, so their heads would be in the ceiling. Positions are pixels to the
/// right and down from the middle of the wreck's foot. They follow its pictures, and parts are drawn in the order in which they are added.
/// </remarks>
internal static class SeaBedWreck
{
    // The middle of two of its rooms. The third one, the galley, has two halves.
    private const float BUNK_X = 150;
    private const float CABIN_X = -279;

    private static readonly SocketTag?[] _babiesAndDolls = [SocketTagValues.AREA_CHARACTER_SITTING_BABY];

    /// <param name="x">The middle of the wreck's foot.</param>
    /// <param name="y">The foot of the wreck.</param>
    public static void AddWreck(this Stage room, float x, float y)
    {
        Piece wreck = room.AddFurniture("Wreck", x, y, shadowRadius: 430).Layers(WreckBack);
        Piece galley = wreck.AddGroup("Galley");
        Piece bunk = wreck.AddGroup("Bunk");
        Piece cabin = wreck.AddGroup("Cabin");
        AddGalley(galley);
        AddBunk(bunk);
        AddCabin(cabin);
        wreck.Put(WreckFront);
        Piece bow = wreck.AddGroup("Bow", 348, -120).TouchArea(0, 0, width: 90, height: 170);
        bow.Tapped().Wobbles(wreck).Sounds(Sounds.Door.Knock);
        AddDeck(wreck); // after the front, since people on the deck are before that

        wreck.AddShutter(
            galley, WreckShutterGalleyClosed, shutAt: (-213, -34), WreckShutterGalleyOpen, openAt: (-366, -34), isOpen: true);
        wreck.AddShutter(bunk, WreckShutterBunkClosed, shutAt: (BUNK_X, -34), WreckShutterBunkOpen, openAt: (0, -34), isOpen: false);
        wreck.AddShutter(
            cabin, WreckShutterCabinClosed, shutAt: (CABIN_X, -366), WreckShutterCabinOpen, openAt: (-402, -366), isOpen: true);

        AddLantern(wreck);
        AddPorthole(wreck);
    }

    private static void AddLantern(Piece wreck)
    {
        Piece lantern = wreck.AddGroup("Lantern", -84, -468).TouchArea(0, 0, width: 76, height: 90);
        Switch lit = lantern.AddSwitch().FlippedBy(lantern).Shows(lantern.AddLight(0, 0, size: 0.6f));
        lantern.Tapped().Sounds(Sounds.Switch.Lamp);
        wreck.AtNight().AlsoSwitches(lit);
    }

    /// <summary>Adds a porthole out of which a puffer fish looks at a touch.</summary>
    private static void AddPorthole(Piece wreck)
    {
        Piece porthole = wreck.AddGroup("Porthole", 372, -270).TouchArea(0, 0, width: 76, height: 76);
        Piece puffer = porthole.Put(FishPuffer).Scaled(0.5f);
        porthole.Pressed().ShowsBriefly(puffer, seconds: 1.6f).Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
    }

    /// <summary>Adds a kitchen with a stool for one person, and three boards with food.</summary>
    private static void AddGalley(Piece galley)
    {
        const float STOOL_X = -268;

        galley.AddContainer(STOOL_X, -38, width: 184, reachAbove: 230);
        Holder upper = galley.AddContainer(-118, -222, width: 92, reachAbove: 70);
        Holder lower = galley.AddContainer(-118, -150, width: 92, reachAbove: 56);
        galley.AddContainer(-118, -38, width: 92, reachAbove: 84).AddToy(Beverages.Teapot);
        upper.AddToy(Foods.HoneyPot, height: 40);
        lower.AddToy(Foods.Cookie, -22);
        lower.AddToy(Foods.Doughnut, 22);
        galley.Put(SpongeStool, STOOL_X, -38).Scaled(0.58f);
        galley.AddSeat(STOOL_X, -84, width: 180).AddPerson(SeaBedPeople.Kailani);
    }

    /// <summary>Adds the room with a hammock, which takes only babies and dolls.</summary>
    private static void AddBunk(Piece bunk)
    {
        Holder floor = bunk.AddContainer(BUNK_X, -38, width: 280, reachAbove: 90);
        floor.AddToy(CuddlyToys.TeddyBear, -94);
        floor.AddToy(Reading.OpenBook, 90);

        bunk.Put(HammockBack, BUNK_X, -24);
        Holder hammock = bunk.AddSeat(BUNK_X, -164, width: 240).TakesOnly(_babiesAndDolls);
        Piece front = bunk.Put(HammockFront, BUNK_X, -24);
        front.TouchArea(0, -92, width: 200, height: 50).Pressed().Swings(degrees: 3).Sounds(Sounds.Tap.Cushion);
        hammock.AddToy(FishPuffer, Stuff.Plush).BehavesLikeDoll().SoundsWhenTapped(Sounds.Toy.Squeak);
    }

    private static void AddCabin(Piece cabin)
    {
        Holder floor = cabin.AddContainer(CABIN_X, -368, width: 220, reachAbove: 150);
        floor.AddToy(Treasures.Scroll, -72, height: 42);
        floor.AddToy(Treasures.Compass, 12);
        floor.AddToy(Treasures.OldKey, 78);
        cabin.AddSeat(-330, -388, width: 110).TakesOnly(_babiesAndDolls);
    }

    private static void AddDeck(Piece wreck)
    {
        Holder deck = wreck.AddContainer(170, -366, width: 440, reachAbove: 100);
        wreck.AddSeat(-20, -376, width: 150);
        wreck.AddSeat(130, -376, width: 150);
        deck.AddToy(SeaFinds.CoralStarfish, -150);
        deck.AddToy(Telescopes.Telescope, 60);
    }

    /// <summary>Adds a shutter that hides one room of the wreck while it is shut.</summary>
    /// <param name="shutAt">The position of the shut shutter's picture.</param>
    /// <param name="openAt">The position of the open shutter's picture, which is beside the room.</param>
    private static void AddShutter(
        this Piece wreck, Piece room, Picture shutLook, (float X, float Y) shutAt, Picture openLook, (float X, float Y) openAt, bool isOpen)
    {
        Piece shutter = wreck.AddGroup("Shutter");
        Piece shut = shutter.Put(shutLook, shutAt.X, shutAt.Y);
        Piece open = shutter.Put(openLook, openAt.X, openAt.Y);
        Switch opened = shutter.AddSwitch(isOpen).FlippedBy(shut, open).OpenedByKey(shut); // any of the keys that lie about
        opened.Opens(shut, open, DoorSounds.Cupboard).Shows(room);
        opened.TurnedOn.Puffs(Puff.Bubbles, shutAt.X, shutAt.Y - 120);
    }
}

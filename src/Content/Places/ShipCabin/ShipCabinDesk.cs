using Content.Cooking;
using Content.Games;
using Content.Pirates;
using Content.Puzzles;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>
/// The captain's desk before the window at the ship's stern, and what is beside it: a globe, and a parrot that guards a key.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the cabin; those of parts count from the foot of their prop.</remarks>
internal static class ShipCabinDesk
{
    private const float DESK_X = 1570; // the middle of the desk, of the chair behind it and of the window
    private const float WINDOW_Y = 262;

    public static void AddSternWindow(this Backdrop scenery) =>
        scenery.AddWindowView(Window, DESK_X, WINDOW_Y).WithWindowFrame(WindowFrame);

    /// <summary>Adds the desk with a girl who reads a map, and the things to its right.</summary>
    public static void AddCaptainsDesk(this Stage room)
    {
        room.AddGroup("Window sill", DESK_X, WINDOW_Y + 102).AddShelf(left: -190, right: 190, y: 0);
        Piece chair = room.AddFurniture("Captain's chair", DESK_X, 590).Layers(Chair);
        chair.AddSeat(0, -78).AddPerson(ShipCabinPeople.MapReader).Holds(Telescopes.MagnifyingGlass);
        Piece table = room.AddFurniture("Map table", DESK_X, 634, shadowRadius: 165);
        table.Put(Table).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -164, right: 164, y: -112);
        top.AddToy(Treasures.Compass, -136);
        top.AddToy(TableMap, Stuff.Paper, -6);
        top.AddToy(Beverages.Goblet, 128);

        room.AddGlobe(1846, 624);
        room.AddParrot(2006, 608);
    }

    /// <summary>Adds a globe that spins at a touch. When it comes to rest, a whale leaps out of its sea.</summary>
    private static void AddGlobe(this Stage room, float x, float y)
    {
        Piece globe = room.AddFurniture("Globe", x, y, shadowRadius: 54).Layers(GlobeStand);
        Piece ball = globe.Put(Globe1, 0, -128);
        Switch turning = globe.AddSwitch().Animates(ball, secondsEach: 0.08f, Globe2, Globe3, Globe4, Globe1);
        Piece whale = globe.AddGroup("Whale", 0, -128);
        whale.Put(Icons.SpoutingWhale, 0, 30).ScaledToHeight(60);

        globe.Pulled().Wobbles(ball).Sounds(Sounds.Tap.Spin).TurnsOn(turning);
        Moment atRest = turning.TurnsOffAfter(seconds: 1.3f);
        atRest.Sounds(Sounds.Water.Squirt).ShowsBriefly(whale, seconds: 1.5f).Hops(whale, height: 60, seconds: 1.2f)
            .Puffs(Puff.Drops, 0, -190);
    }

    /// <summary>Adds a parrot that talks at a touch. It holds a golden key in its beak until a child takes that.</summary>
    private static void AddParrot(this Stage room, float x, float y)
    {
        Piece perch = room.AddFurniture("Perch", x, y, shadowRadius: 46).Layers(Perch);
        Piece parrot = perch.AddGroup("Parrot", 0, -256);
        Picture[] beakOpensAndShuts = [Parrot1, Parrot2, Parrot1, Parrot2, Parrot3, Parrot2, Parrot3, Parrot2, Parrot1];
        ActionSpriteAnimator talking = parrot.AddAnimatedPicture(secondsEach: 0.14f, beakOpensAndShuts).FromTheStart();
        parrot.Eats();
        parrot.Pressed().Hops(parrot, height: 14).PlaysNextSound(Sounds.Cabin.Parrot).Does(talking.Execute);

        Holder beak = perch.AddKeyPlace(54, -320);
        beak.AddToy(PirateChests.NewKey());
        SoundAsset complaint = Sounds.Cabin.Parrot[1];
        beak.ThingLeft.Sounds(complaint).Does(talking.Execute);
    }
}

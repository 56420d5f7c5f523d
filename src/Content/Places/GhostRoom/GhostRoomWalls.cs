using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>
/// The paintings, the portholes and the shelf on the walls, a spider and a bat that hang from the ceiling, and a ghost that likes stories.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the cabin; those of parts count from the foot of their furniture.</remarks>
internal static class GhostRoomWalls
{
    private const float PORTHOLE_Y = 206;

    private static readonly float[] _portholeXs = [2400, 2644, 3560];
    private static readonly Asset<GameObject> _bat = CuddlyToys.LightAnimal(Bat1, Sounds.Animal.Mouse).Template("Bat");

    /// <summary>Adds what is seen through the portholes. <see cref="AddHauntedWalls"/> adds their frames.</summary>
    public static void AddGhostRoomPortholeViews(this Backdrop scenery)
    {
        foreach (float x in _portholeXs) scenery.AddWindowView(Pictures.ShipGalley.Porthole, x, PORTHOLE_Y);
    }

    public static void AddHauntedWalls(this Stage room)
    {
        room.AddWatchfulPaintings(2050, 172);
        foreach (float x in _portholeXs) room.AddGroup("Porthole", x, PORTHOLE_Y).WithWindowFrame(PortholeFrame);

        Surface shelf = room.AddGroup("Shelf", 3050, 330).Layers(Shelf).AddShelf(left: -128, right: 128, y: 0).MadeOf(Grounds.Wood);
        shelf.AddHauntedCandle(-88);
        shelf.AddToy(Playthings.CrystalBall, -14);
        shelf.AddToy(Treasures.OldKey, 44);
        shelf.AddToy(Reading.Books, 98);

        // The ghosts' windows belong to the scenery, which can't hold toys. So their sills get shelves here.
        Piece sills = room.AddGroup("Window sills", GhostRoom.GHOST_WINDOWS_X, 257);
        sills.AddShelf(left: -242, right: -138, y: 0).MadeOf(Grounds.Wood);
        sills.AddShelf(left: -52, right: 52, y: 0).MadeOf(Grounds.Wood);
        sills.AddShelf(left: 138, right: 242, y: 0).MadeOf(Grounds.Wood);

        room.AddOrnament(CobwebRound, 3020, 170).Pressed().Wobbles().Sounds(Sounds.Ghost.Bones).Puffs(Puff.Dust);
        room.AddShySpider(3260, GhostRoom.CEILING_Y);
        room.AddBat(3400, GhostRoom.CEILING_Y);
        room.AddListeningGhost(750, 640);
    }

    /// <summary>Adds a ghost that comes at night to listen to the reader in the rocking chair.</summary>
    private static void AddListeningGhost(this Stage room, float x, float y)
    {
        const float HOVERING_HEIGHT = 80;

        // The ghost floats over this place on the floor, which decides what is drawn in front of it.
        Piece place = room.AddFurniture("Listener", x, y + HOVERING_HEIGHT);
        Piece ghost = place.AddGroup("Ghost", 0, -HOVERING_HEIGHT).Glowing(amount: 0.6f);
        Piece look = ghost.Put(GhostSleepy1);
        ghost.Always().Animates(look, secondsEach: 0.3f, GhostSleepy1, GhostSleepy2, GhostSleepy3, GhostSleepy4);
        ghost.Pressed().Hops(height: 40).Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Hearts, 0, -70);
        place.AtNight().Shows(ghost).TurnedOn.Puffs(Puff.Sparkles, 0, -100);
    }

    /// <summary>Adds a sleeping bat. At a touch it flies about for a moment, and falls asleep again.</summary>
    private static void AddBat(this Stage room, float x, float y)
    {
        const float FLIGHT_SECONDS = 3;

        Piece bat = room.AddGroup("Bat", x, y);
        Piece asleep = bat.Put(BatAsleep).Eats(); // a child can feed the bat while it sleeps
        Piece awake = bat.AddGroup("Awake", 0, 70).IgnoredByFingers();
        Piece wings = awake.Put(Bat1);
        Switch flying = bat.AddSwitch().Hides(asleep).Shows(awake).Animates(wings, secondsEach: 0.15f, Bat1, Bat2);
        flying.TurnsOffAfter(FLIGHT_SECONDS);

        // The bat flies down from the ceiling and to the side, and back.
        flying.TurnedOn.Hops(awake, height: -130, sideways: 130, seconds: FLIGHT_SECONDS).Sounds(Sounds.Pet.Flutter);
        bat.TouchArea(0, 56, width: 90, height: 120).Pressed().TurnsOn(flying).Sounds(Sounds.Animal.Mouse);
        bat.CanBePulledOut(_bat);
    }
}

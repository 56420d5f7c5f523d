using Content.Household;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>What hangs on the walls and from the ceiling, and looks back.</summary>
internal static class GhostRoomWalls
{
    private static readonly Asset<GameObject> _bat = CuddlyToys.Light(Bat1, Sounds.Animal.Mouse).Template("Bat");

    public static void AddHauntedWalls(this Stage room)
    {
        room.AddWatchfulPaintings(2050, 172);
        foreach (float x in new float[] { 2400, 2644, 3560 }) room.Thing("Porthole", x, 206).Pane(PortholeFrame);

        Surface shelf = room.Thing("Shelf", 3050, 330).Layers(Shelf).Shelf(-128, 128, 0).MadeOf(Grounds.Wood);
        shelf.AddHauntedCandle(-88);
        shelf.Toy(Playthings.CrystalBall, -14);
        shelf.Toy(Treasures.OldKey, 44);
        shelf.Toy(Reading.Books, 98);

        Piece sills = room.Thing("Window sills", 1450, 257);
        foreach (float window in new float[] { -190, 0, 190 }) sills.Shelf(window - 52, window + 52, 0).MadeOf(Grounds.Wood);

        room.Ornament(CobwebRound, 3020, 170).Pressed().Wobbles().Sounds(Sounds.Ghost.Bones).Puffs(Puff.Dust);
        room.AddShySpider(3260, 66);
        room.AddBat(3400, 66);
        room.AddListener(750, 640);
    }

    /// <summary>When it is dark, a ghost in a nightcap comes to hear the story.</summary>
    private static void AddListener(this Stage room, float x, float y)
    {
        Piece place = room.Stand("Listener", x, y + 80);
        Piece ghost = place.Thing("Ghost", 0, -80).Glowing(0.6f);
        Piece look = ghost.Put(GhostSleepy1);
        ghost.Always().Flickers(look, 0.3f, GhostSleepy1, GhostSleepy2, GhostSleepy3, GhostSleepy4);
        ghost.Pressed().Hops(height: 40).Sounds(Sounds.Ghost.Giggle).Puffs(Puff.Hearts, 0, -70);
        place.AtNight().Shows(ghost).TurnedOn.Puffs(Puff.Sparkles, 0, -100);
    }

    /// <summary>Woken, it flutters a round before it dozes off again.</summary>
    private static void AddBat(this Stage room, float x, float y)
    {
        const float FLIES_FOR = 3; // seconds

        Piece bat = room.Thing("Bat", x, y);
        Piece asleep = bat.Put(BatAsleep).Eats();
        Piece awake = bat.Thing("Awake", 0, 70).Unmeasured();
        Piece wings = awake.Put(Bat1);
        Switch flying = bat.Switch().Hides(asleep).Shows(awake).Flickers(wings, 0.15f, Bat1, Bat2);
        flying.Lasts(FLIES_FOR);
        flying.TurnedOn.Hops(awake, height: -130, sideways: 130, seconds: FLIES_FOR).Sounds(Sounds.Pet.Flutter);
        bat.TouchArea(0, 56, 90, 120).Pressed().TurnsOn(flying).Sounds(Sounds.Animal.Mouse);
        bat.ComesAlong(_bat);
    }
}

using Content.Games;
using Content.Lights;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The masts of the pirate ship, one with a lookout and one with a sail, and its ropes, pennants and lamps.</summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class ShipDeckRigging
{
    private const float SHROUDS_DISTANCE = 170; // from their mast
    private const float SHROUDS_Y = 440;

    // The middle of either line of pennants.
    private const float LEFT_PENNANTS_X = 2120;
    private const float RIGHT_PENNANTS_X = 3570;

    public static void AddRopes(this Backdrop scenery)
    {
        AddShrouds(scenery.AddOrnament(Shrouds, ShipDeck.SAIL_X + SHROUDS_DISTANCE, SHROUDS_Y));
        AddShrouds(scenery.AddOrnament(Shrouds, ShipDeck.LOOKOUT_X - SHROUDS_DISTANCE, SHROUDS_Y).Mirrored());
        AddPennants(scenery, RIGHT_PENNANTS_X, 24);
        AddPennants(scenery, LEFT_PENNANTS_X, 16);
    }

    private static void AddShrouds(Piece ropes) => ropes.Tapped().Wobbles().Sounds(Sounds.Lifts.Ropes);

    private static void AddPennants(Backdrop scenery, float x, float y)
    {
        Piece line = scenery.AddGroup("Pennants", x, y).IgnoredByLamps().Layers(PennantLine);
        line.Tapped().Swings(degrees: 3).Sounds(Sounds.Tap.Rustle);
    }

    /// <summary>Adds the lamps that hang from the lines of pennants.</summary>
    public static void AddDeckLamps(this Stage room)
    {
        room.AddShipsLamp(LEFT_PENNANTS_X - 60, 46);
        room.AddShipsLamp(RIGHT_PENNANTS_X, 60);
    }

    /// <summary>Adds a mast with ladders that lead up to a lookout. In the lookout there are a child, a flag and the ship's bell.</summary>
    public static void AddLookout(this Stage room, float x, float y)
    {
        Piece mast = room.AddFurniture("Lookout's mast", x, y, shadowRadius: 60);
        mast.AddGroup("Pole").Layers(Mast).WobblesWhenPressed(Sounds.Tap.Wood);
        float[] ladderYs = [-4, -104, -204];
        foreach (float ladderY in ladderYs) mast.Put(Ladder, 0, ladderY);

        Piece nest = mast.AddGroup("Nest", 0, -300);
        nest.Put(LookoutBack);
        nest.AddFoothold(0, -8).ForChildren().AddPerson(ShipDeckPeople.Lookout).Wears(Telescopes.Spyglass);
        nest.AddContainer(0, -30, width: 150);
        AddFlag(nest, 92, -64);
        nest.AddGroup("Front").Layers(LookoutFront).WobblesWhenPressed(Sounds.Tap.Wood);
        AddBell(nest, -64, 16);
    }

    private static void AddFlag(Piece nest, float x, float y)
    {
        Piece flag = nest.AddGroup("Flag", x, y);
        Piece cloth = flag.Put(Flag1);
        nest.Always().Animates(cloth, secondsEach: 0.5f, Flag1, Flag2);
        flag.Pressed().Wobbles().Sounds(Sounds.Weather.Gust);
    }

    private static void AddBell(Piece nest, float x, float y)
    {
        Piece bell = nest.AddGroup("Ship's bell", x, y);
        bell.Put(BellClapper, 0, 8);
        bell.Put(Bell);
        bell.Pulled().Swings().Sounds(Sounds.Bell.Hand);
    }

    /// <summary>Adds a mast with a sail, which a finger pulls up and down.</summary>
    public static void AddSailMast(this Stage room, float x, float y)
    {
        Piece mast = room.AddFurniture("Sail's mast", x, y);
        mast.Put(Mast);
        Piece sail = mast.AddGroup("Sail", 0, -578);
        Piece open = sail.Put(SailOpen);
        Piece furled = sail.Put(SailFurled);

        // The switch is on while the sail is furled. A pull upwards furls it.
        Switch isFurled = sail.AddSwitch().PulledAlong(Vector2.UnitY, open, furled);
        isFurled.Opens(whileOff: open, whileOn: furled, new DoorSounds(Sounds.Door.CurtainClose, Sounds.Weather.Gust));
    }
}

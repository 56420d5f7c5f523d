using Content.Games;
using Content.Lights;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The masts of the pirate ship, one with a lookout and one with a sail, and its ropes, pennants and lamps.</summary>
internal static class ShipDeckRigging
{
    public static void AddRopes(this Backdrop scenery)
    {
        AddShrouds(scenery.AddOrnament(Shrouds, ShipDeck.SAIL_X + 170, 440));
        AddShrouds(scenery.AddOrnament(Shrouds, ShipDeck.LOOKOUT_X - 170, 440).Mirrored());
        AddPennants(scenery, 3570, 24);
        AddPennants(scenery, 2120, 16);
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
        room.AddShipsLamp(2060, 46);
        room.AddShipsLamp(3570, 60);
    }

    /// <summary>Adds a mast with ladders that lead up to a lookout. There are a child, a flag and the ship's bell.</summary>
    public static void AddLookout(this Stage room, float x, float y)
    {
        Piece mast = room.AddFurniture("Lookout's mast", x, y, shadowRadius: 60);
        mast.AddGroup("Pole").Layers(Mast).WobblesWhenPressed(Sounds.Tap.Wood);
        const float LADDER_HEIGHT = 100;
        for (int i = 0; i < 3; i++) mast.Put(Ladder, 0, -4 - i * LADDER_HEIGHT);

        Piece nest = mast.AddGroup("Nest", 0, -300);
        nest.Put(LookoutBack);
        nest.AddFoothold(0, -8).ForChildren().AddPerson(ShipDeckPeople.Lookout).Wears(Telescopes.Spyglass);
        nest.AddContainer(0, -30, width: 150);
        Piece flag = nest.AddGroup("Flag", 92, -64);
        Piece cloth = flag.Put(Flag1);
        nest.Always().Animates(cloth, secondsEach: 0.5f, Flag1, Flag2);
        flag.Pressed().Wobbles().Sounds(Sounds.Weather.Gust);
        nest.AddGroup("Front").Layers(LookoutFront).WobblesWhenPressed(Sounds.Tap.Wood);

        Piece bell = nest.AddGroup("Ship's bell", -64, 16);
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
        sail.AddSwitch().PulledAlong(Vector2.UnitY, open, furled)
            .Opens(open, furled, new DoorSounds(Sounds.Door.CurtainClose, Sounds.Weather.Gust));
    }
}

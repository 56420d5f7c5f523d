using Content.Beauty;
using Content.Cooking;
using Content.Fairies;
using Content.Toys;
using Content.Water;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>A waterfall with its pond, somebody who fishes there, and the bridge over the stream.</summary>
internal static class FairyGardenWater
{
    public const float BRIDGE = 2506;

    private const float POND = 1910; // pixels
    private const float FALLS = 0.12f; // seconds a picture

    public static void AddFairyWater(this Stage room)
    {
        AddWaterfall(room, 1890, 600);
        AddPond(room, POND, 652);
        room.AddTwigRod(2256, 702);
        room.Person(FairyGardenPeople.Basil, 2350, 716).Holds(Toy.Loose(AcornCup, Stuff.Wood).Holds(Drinks.Water));
        AddBridge(room, BRIDGE, 694);
        AddStream(room, BRIDGE, 740);
    }

    /// <summary>Somebody lives behind it.</summary>
    private static void AddWaterfall(Stage room, float x, float y)
    {
        const float TOP = -336;

        Piece rock = room.Stand("Waterfall", x, y).Layers(WaterfallRock);
        Piece otter = rock.Put(Icons.Otter, 0, -110).High(90);
        Piece water = rock.Put(Waterfall1, 0, TOP);
        rock.Always().Flickers(water, FALLS, Waterfall1, Waterfall2, Waterfall3);
        foreach (int side in new int[] { -1, 1 }) rock.Shelf(side * 100 - 56, side * 100 + 56, -330).MadeOf(Grounds.Grass);
        rock.TouchArea(0, -170, 160, 330).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -40).Peeks(otter, 96, -20);
    }

    private static void AddPond(Stage room, float x, float y)
    {
        Piece pond = room.Stand("Pond", x, y).Layers(PondBack);
        room.Patch("Pond", x, y + 6, 540, 80, Grounds.Water);
        Piece blossom = AddPad(pond, LilyPadFlower, -150, 14);
        blossom.Pressed().Puffs(Puff.Sparkles, 0, -30);
        blossom.Container(0, -4, width: 70, reach: 40);
        AddPad(pond, LilyPad, 126, -16).Container(0, -4, width: 70, reach: 40).Toy(CuddlyToys.Frog, high: 44);
        AddWater(pond, -240, 26, width: 100);
        AddWater(pond, -12, 26, width: 196); // between the pads
        AddWater(pond, 228, 26, width: 124);
        pond.Put(PondFront);
    }

    /// <summary>Toys float there, and one of the people bathes, in it to the hips.</summary>
    private static void AddWater(Piece bed, float x, float y, float width)
    {
        bed.Container(x, y, width, reach: 60, below: 50).Bathes().Given.Puffs(Puff.Drops);
        bed.BathingPlace(x, y + 6, MathF.Max(width, 160));
    }

    private static Piece AddPad(Piece pond, Picture look, float x, float y)
    {
        Piece pad = pond.Ornament(look, x, y);
        pad.Pressed().Wobbles().Sounds(Sounds.Water.Bubbles);
        return pad;
    }

    /// <summary>The scenery has its picture.</summary>
    private static void AddStream(Stage room, float x, float y) =>
        AddWater(room.Thing("Stream", x, y).AtDepth(y), 0, 6, width: 150);

    /// <summary>Three stand on it between its railings.</summary>
    private static void AddBridge(Stage room, float x, float y)
    {
        Piece bridge = room.Stand("Bridge", x, y).Layers(BridgeBack);
        bridge.Shelf(-66, 66, -84).MadeOf(Grounds.Wood);
        Holder top = bridge.Footing(0, -84);
        foreach (int side in new int[] { -1, 1 })
        {
            bridge.Footing(side * 124, -52);
            bridge.Shelf(side * 100 - 34, side * 100 + 34, -62).MadeOf(Grounds.Wood);
            bridge.Shelf(side * 158 - 24, side * 158 + 24, -32).MadeOf(Grounds.Wood);
        }
        bridge.Put(BridgeFront);
        bridge.Thing("Foot", 190, 0).TouchArea(0, 0, Board.FINGER, Board.FINGER).Pressed().Wobbles(bridge).Sounds(Sounds.Door.Knock);
        top.Person(FairyGardenPeople.Primrose)
            .Holds(Toy.Loose(FairyWand, Stuff.Wood).Enchants(SpecialSeeds.SpecialEffects.floating, Palette.Rainbow[2]));
    }
}

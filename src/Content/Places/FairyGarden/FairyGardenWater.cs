using Content.Beauty;
using Content.Cooking;
using Content.Fairies;
using Content.Toys;
using Content.Water;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>The waterfall, the pond with a fishing rod, and the bridge over the stream.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the garden; those of parts count from the foot of what they belong to.
/// </remarks>
internal static class FairyGardenWater
{
    public const float BRIDGE_X = 2506;

    private const float WATERFALL_FRAME_SECONDS = 0.12f;
    private const float LEAST_BATHING_WIDTH = 160; // so that a finger easily lets go of people over a narrow piece of water

    public static void AddFairyWater(this Stage room)
    {
        AddWaterfall(room, 1890, 600);
        AddPond(room, 1910, 652);
        room.AddTwigRod(2256, 702);
        room.AddPerson(FairyGardenPeople.Basil, 2350, 716).Holds(Toy.FromPicture(AcornCup, Stuff.Wood).Holds(Drinks.Water));
        AddBridge(room, BRIDGE_X, 694);
        AddStream(room, BRIDGE_X, 740);
    }

    /// <summary>Adds the waterfall, from behind which an otter peeks at a touch.</summary>
    private static void AddWaterfall(Stage room, float x, float y)
    {
        Piece rock = room.AddFurniture("Waterfall", x, y).Layers(WaterfallRock);
        Piece otter = rock.Put(Icons.Otter, 0, -110).ScaledToHeight(90);
        Piece water = rock.Put(Waterfall1, 0, -336);
        rock.Always().Animates(water, WATERFALL_FRAME_SECONDS, Waterfall1, Waterfall2, Waterfall3);

        // On top, to the left and to the right of the water.
        rock.AddShelf(left: -156, right: -44, y: -330).MadeOf(Grounds.Grass);
        rock.AddShelf(left: 44, right: 156, y: -330).MadeOf(Grounds.Grass);
        rock.TouchArea(0, -170, width: 160, height: 330).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -40)
            .Peeks(otter, 96, -20);
    }

    /// <summary>Adds the pond, with two lily pads that hold small toys, and water to bathe in around them.</summary>
    private static void AddPond(Stage room, float x, float y)
    {
        Piece pond = room.AddFurniture("Pond", x, y).Layers(PondBack);
        room.AddGroundPatch("Pond", x, y + 6, width: 540, height: 80, Grounds.Water);
        Piece blossom = AddLilyPad(pond, LilyPadFlower, -150, 14);
        blossom.Pressed().Puffs(Puff.Sparkles, 0, -30);
        blossom.AddContainer(0, -4, width: 70, reachAbove: 40);
        AddLilyPad(pond, LilyPad, 126, -16).AddContainer(0, -4, width: 70, reachAbove: 40).AddToy(CuddlyToys.Frog, height: 44);

        // The water to the left of the pads, between them, and to the right.
        AddWater(pond, -240, 26, width: 100);
        AddWater(pond, -12, 26, width: 196);
        AddWater(pond, 228, 26, width: 124);
        pond.Put(PondFront);
    }

    /// <summary>Adds water in which toys float and one person bathes, who stands in it up to the hips.</summary>
    private static void AddWater(Piece bed, float x, float y, float width)
    {
        bed.AddContainer(x, y, width, reachAbove: 60, reachBelow: 50).FilledWithWater().GivenByFinger.Puffs(Puff.Drops);
        bed.AddBathingPlace(x, y + 6, MathF.Max(width, LEAST_BATHING_WIDTH));
    }

    private static Piece AddLilyPad(Piece pond, Picture look, float x, float y)
    {
        Piece pad = pond.AddOrnament(look, x, y);
        pad.Pressed().Wobbles().Sounds(Sounds.Water.Bubbles);
        return pad;
    }

    /// <summary>Adds the water of the stream. Its picture is part of the scenery.</summary>
    private static void AddStream(Stage room, float x, float y) =>
        AddWater(room.AddGroup("Stream", x, y).DrawnAsIfAtY(y), 0, 6, width: 150);

    /// <summary>Adds the bridge, on which three people stand between the railings: in the middle, and lower down at either end.</summary>
    private static void AddBridge(Stage room, float x, float y)
    {
        const float TOP_Y = -84;

        Piece bridge = room.AddFurniture("Bridge", x, y).Layers(BridgeBack);
        bridge.AddShelf(left: -66, right: 66, y: TOP_Y).MadeOf(Grounds.Wood);
        Holder top = bridge.AddFoothold(0, TOP_Y);

        // The left end and the right end slope down in two steps.
        foreach (int side in (int[])[-1, 1])
        {
            bridge.AddFoothold(side * 124, -52);
            AddStep(side * 100, y: -62, halfWidth: 34);
            AddStep(side * 158, y: -32, halfWidth: 24);
        }

        bridge.Put(BridgeFront);
        Piece post = bridge.AddGroup("Foot", 190, 0).TouchArea(0, 0, width: Board.FINGER_SIZE, height: Board.FINGER_SIZE);
        post.Pressed().Wobbles(bridge).Sounds(Sounds.Door.Knock);

        Person fairy = top.AddPerson(FairyGardenPeople.Primrose);
        Color hairColor = Palette.Rainbow[2]; // of people at whom the wand is held
        fairy.Holds(Toy.FromPicture(FairyWand, Stuff.Wood).Enchants(SpecialSeeds.SpecialEffects.floating, hairColor));

        void AddStep(float stepX, float y, float halfWidth) =>
            bridge.AddShelf(left: stepX - halfWidth, right: stepX + halfWidth, y: y).MadeOf(Grounds.Wood);
    }
}

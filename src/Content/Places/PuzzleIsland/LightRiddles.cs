using Content.Household;
using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>The sun mirrors, and the bow with its monkeys.</summary>
internal static class LightRiddles
{
    public static void AddLightRiddles(this Stage room)
    {
        room.AddSunMirrors(PuzzleIsland.SUN_STONE_X, 604).Toy(GreatGem, Stuff.Glass);

        room.AddHangingMonkey(3840, 0);
        Holder pouch = room.AddSoftBow(PuzzleIsland.BOW_X, 650);
        pouch.SoftThing(SoftPompom);
        room.AddCatchingMonkey(4384, 640);

        Holder basket = room.Toy(Baskets.Flat, PuzzleIsland.BOW_X - 96, 742).Named("Soft basket").Inside;
        basket.SoftThing(SoftMallow, -42);
        basket.SoftThing(SoftCushion);
        basket.SoftThing(SoftWoolball, 42);
    }
}

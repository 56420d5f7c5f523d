using Content.Household;
using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>
/// Two riddles of the puzzle island: mirrors that guide a sunbeam to a hidden gem, and a bow that shoots soft things to monkeys.
/// </summary>
internal static class LightRiddles
{
    public static void AddLightRiddles(this Stage room)
    {
        Holder shrine = room.AddSunMirrors(PuzzleIsland.SUN_STONE_X, PuzzleIsland.FOOT_Y);
        shrine.Toy(GreatGem, Stuff.Glass);

        room.AddHangingMonkey(3840, 0);
        Holder pouch = room.AddSoftBow(PuzzleIsland.BOW_X, 650);
        pouch.SoftThing(SoftPompom);
        room.AddCatchingMonkey(4384, 640);

        // More to shoot with.
        Holder basket = room.Toy(Baskets.Flat, PuzzleIsland.BOW_X - 96, 742).Named("Soft basket").Inside;
        basket.SoftThing(SoftMallow, -42);
        basket.SoftThing(SoftCushion);
        basket.SoftThing(SoftWoolball, 42);
    }
}

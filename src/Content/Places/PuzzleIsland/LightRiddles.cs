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
        shrine.AddToy(GreatGem, Stuff.Glass);

        room.AddHangingMonkey(3840, 0);
        Holder pouch = room.AddSoftBow(PuzzleIsland.BOW_X, 650);
        pouch.AddSoftThing(SoftPompom);
        room.AddCatchingMonkey(4384, 640);

        // More to shoot with.
        Holder basket = room.AddToy(Baskets.Flat, PuzzleIsland.BOW_X - 96, 742).Named("Soft basket").Inside;
        basket.AddSoftThing(SoftMallow, -42);
        basket.AddSoftThing(SoftCushion);
        basket.AddSoftThing(SoftWoolball, 42);
    }
}

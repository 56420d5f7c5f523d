using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>The shadow's stone and its cave, and the ten things that it may long for, all over the island.</summary>
internal static class ShadowRiddle
{
    public static void AddShadowRiddle(this Stage room)
    {
        room.AddShadowHunt(PuzzleIsland.CAVE, 604);
        room.Wish(WishPineapple, Stuff.Food, 2116, 700);
        room.Wish(WishUmbrella, Stuff.Cloth, 980, 700);
        room.Wish(WishButterfly, Stuff.Paper, 2000, 690);
        room.Wish(WishCrown, Stuff.Metal, 2450, 720);
        room.Wish(WishTeapot, Stuff.China, 1530, 712);
        room.Wish(WishFeather, Stuff.Paper, 1680, 710);
        room.Wish(WishGuitar, Stuff.Wood, 2330, 690);
        room.Wish(WishSnail, Stuff.Plush, 1390, 722);
        room.Wish(WishDrum, Stuff.Wood, 1100, 700);
        room.Wish(WishKey, Stuff.Metal, 1910, 716);
    }
}

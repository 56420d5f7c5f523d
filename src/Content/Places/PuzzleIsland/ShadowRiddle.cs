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
        room.Wish(WishUmbrella, Stuff.Cloth, 884, 692); // over the picnic
        room.Wish(WishButterfly, Stuff.Paper, 3540, 716); // at the end of the race
        room.Wish(WishCrown, Stuff.Metal, 2450, 720);
        room.Wish(WishTeapot, Stuff.China, 944, 718);
        room.Wish(WishFeather, Stuff.Paper, 2002, 716); // the parrot's
        room.Wish(WishGuitar, Stuff.Wood, 424, 704); // for the band
        room.Wish(WishSnail, Stuff.Plush, 3452, 738);
        room.Wish(WishDrum, Stuff.Wood, 560, 728);
        room.Wish(WishKey, Stuff.Metal, 1560, 728);
    }
}

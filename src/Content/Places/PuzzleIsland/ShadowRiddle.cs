using Content.Cooking;
using Content.Music;
using Content.Pirates;
using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>The stone that shows a shadow, the cave beside it, and the ten things on the island to which the shadow may belong.</summary>
internal static class ShadowRiddle
{
    // Nothing reads this field: to declare it gives the pineapple its pictures with bites out of it.
    private static readonly Bitten _bitten = Bitten.FromAbove(WishPineapple);

    public static void AddShadowRiddle(this Stage room)
    {
        room.AddShadowHunt(PuzzleIsland.CAVE_X, 604);
        room.Wish(WishPineapple, Stuff.Food, 2116, 700).Tasty();
        room.Wish(WishUmbrella, Stuff.Cloth, 880, 694);
        room.Wish(WishButterfly, Stuff.Paper, 3540, 712).Alive().Says(Sounds.Animal.Wings)
            .Tapped.Hops(height: 90, seconds: 1);
        room.Wish(WishCrown, Stuff.Metal, 1696, 740).WornOnHair(width: 112);
        room.Wish(WishTeapot, Stuff.China, 930, 720).Holds(Drinks.Tea).NeverRunsOut();
        room.Wish(WishFeather, Stuff.Paper, 2002, 716).WornInTheHair();
        room.Wish(WishGuitar, Stuff.Wood, 424, 704).Says(Sounds.Play.Guitar).PlayedWhenGiven();
        room.Wish(WishSnail, Stuff.Plush, 3420, 742).Doll().Says(Sounds.Toy.WhistleDown)
            .Tapped.Hops(height: 4, sideways: 40, seconds: 1.4f);
        room.Wish(WishDrum, Stuff.Wood, 560, 728).Says(Sounds.Play.Drum).DrummedOn().PlayedWhenGiven();
        room.Wish(WishKey, Stuff.Metal, 1644, 744).Unlocks();
    }
}

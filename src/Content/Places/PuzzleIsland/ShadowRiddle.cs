using Content.Cooking;
using Content.Music;
using Content.Pirates;
using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>
/// The riddle of a shadowy hero on a stone, who wishes for one thing after another. The child sees only the shadow of each thing, and
/// brings the thing to which it belongs.
/// </summary>
internal static class ShadowRiddle
{
    public static void AddShadowRiddle(this Stage room)
    {
        room.AddShadowHunt(PuzzleIsland.CAVE_X, PuzzleIsland.FOOT_Y);

        // The things that the hero may wish for lie all over the island. There has to be one for each picture in ShadowHunts.Things.
        room.AddWish(WishPineapple, Stuff.Food, 2116, 700).BecomesFood();
        room.AddWish(WishUmbrella, Stuff.Cloth, 880, 694);
        room.AddWish(WishButterfly, Stuff.Paper, 3540, 712).BehavesLikeAnimal().SoundsWhenTapped(Sounds.Animal.Wings)
            .Tapped.Hops(height: 90, seconds: 1);
        room.AddWish(WishCrown, Stuff.Metal, 1696, 740).WornOnHair(width: 112);
        room.AddWish(WishTeapot, Stuff.China, 930, 720).Holds(Drinks.Tea).NeverRunsOut();
        room.AddWish(WishFeather, Stuff.Paper, 2002, 716).WornInTheHair();
        room.AddWish(WishGuitar, Stuff.Wood, 424, 704).SoundsWhenTapped(Sounds.ToyMusic.Guitar).PlayedWhenGiven();
        room.AddWish(WishSnail, Stuff.Plush, 3420, 742).BehavesLikeDoll().SoundsWhenTapped(Sounds.Toy.WhistleDown)
            .Tapped.Hops(height: 4, sideways: 40, seconds: 1.4f);
        room.AddWish(WishDrum, Stuff.Wood, 560, 728).SoundsWhenTapped(Sounds.ToyMusic.Drum).SoundsUnderDrumsticks().PlayedWhenGiven();
        room.AddWish(WishKey, Stuff.Metal, 1644, 744).Unlocks();
    }
}

using Content.Cooking;
using Content.Games;
using Content.Toys;

namespace Content;

/// <summary>The toys, snacks and coins on the floor of the hall of games, and the shelf of trophies.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. Toys on furniture only have an x, which counts from
/// the middle of that.
/// </remarks>
internal static class ArcadeToys
{
    public static void AddArcadeToys(this Stage room)
    {
        Surface shelf = room.Thing("Trophy shelf", 3070, 158).Layers(Pictures.LivingRoom.ShelfShort).Answers(Sounds.Tap.Wood)
            .Shelf(left: -96, right: 96, y: -4);
        shelf.Toy(Playthings.Rocket, -58);
        shelf.Toy(Playthings.Robot, 6, height: 58);
        shelf.Toy(Playthings.NestingDolls, 62);

        room.Toy(Playthings.RacingCar, 1436, 736);
        room.Clothing(Clothes.Crown, 1534, 718).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);

        // Left over from a birthday party.
        room.Toy(Playthings.PartyPopper, 2430, 738);
        room.Toy(Foods.Doughnut, 2488, 744);
        room.Toy(Foods.SoftIceCream, 2380, 744);
        room.Coin(2300, 728);

        // Small games to play anywhere, with something to eat.
        room.Toy(Playthings.VideoGame, 2830, 728);
        room.Toy(Icons.Joystick, Stuff.Plastic, 2896, 738, height: 62).Says(Sounds.Toy.RobotPhrases).Tapped.Swings();
        room.Toy(ToyDice.Die, 2946, 746);
        room.Toy(Foods.HotDog, 2778, 744);
        room.Toy(Foods.Pretzel, 2862, 750);

        room.Toy(Playthings.Kite, 3610, 730);
        room.Toy(Playthings.FlyingDisc, 3676, 744);
        room.Coin(3540, 742);
    }
}

using Content.Cooking;
using Content.Games;
using Content.Toys;

namespace Content;

/// <summary>The toys, snacks and coins on the floor of the hall of games, and the shelf of trophies.</summary>
internal static class ArcadeToys
{
    public static void AddArcadeToys(this Stage room)
    {
        Surface shelf = room.AddGroup("Trophy shelf", 3070, 158).Layers(Pictures.LivingRoom.ShelfShort).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -96, right: 96, y: -4);
        shelf.AddToy(Playthings.Rocket, -58);
        shelf.AddToy(Playthings.Robot, 6, height: 58);
        shelf.AddToy(Playthings.NestingDolls, 62);

        room.AddToy(Playthings.RacingCar, 1436, 736);
        room.AddClothing(Clothes.Crown, 1534, 718).SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);

        // Left over from a birthday party.
        room.AddToy(Playthings.PartyPopper, 2430, 738);
        room.AddToy(Foods.Doughnut, 2488, 744);
        room.AddToy(Foods.SoftIceCream, 2380, 744);
        room.AddCoin(2300, 728);

        // Small games to play anywhere, with something to eat.
        room.AddToy(Playthings.VideoGame, 2830, 728);
        room.AddToy(Icons.Joystick, Stuff.Plastic, 2896, 738, height: 62).SoundsWhenTapped(Sounds.Toy.RobotPhrases).Tapped.Swings();
        room.AddToy(ToyDice.Die, 2946, 746);
        room.AddToy(Foods.HotDog, 2778, 744);
        room.AddToy(Foods.Pretzel, 2862, 750);

        room.AddToy(Playthings.Kite, 3610, 730);
        room.AddToy(Playthings.FlyingDisc, 3676, 744);
        room.AddCoin(3540, 742);
    }
}

namespace Content;

/// <summary>What children have brought along, won and left behind in the hall of games.</summary>
internal static class ArcadeToys
{
    public static void AddArcadeToys(this Stage room)
    {
        Surface shelf = room.Thing("Trophy shelf", 3070, 158).Layers(Pictures.LivingRoom.ShelfShort).Answers(Sounds.Tap.Wood)
            .Shelf(-96, 96, -4);
        shelf.Toy(Icons.Rocket, Stuff.Plastic, -58, high: 66).Says(Sounds.Toy.Rocket).Tapped.Hops(height: 60);
        shelf.Toy(Icons.Robot, Stuff.Metal, 4, high: 62).Says(Sounds.Toy.Robot).Tapped.Shakes();
        shelf.Toy(Icons.NestingDolls, Stuff.Wood, 62, high: 58).Tapped.Swings();

        room.Toy(Icons.RacingCar, Stuff.Plastic, 1440, 736, high: 40).Rolls();
        room.Clothing(Clothes.Crown, 1534, 718).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);

        // Somebody has had a birthday.
        room.Toy(Icons.PartyPopper, Stuff.Paper, 2430, 738, high: 66).Says(Sounds.Toy.PartyHorn).Tapped.Puffs(Puff.Confetti, 0, -50);
        room.Food(Icons.Doughnut, 2488, 744, high: 46);
        room.Food(Icons.SoftIceCream, 2380, 744, high: 60);
        room.Coin(2300, 728);

        // Two have played on without a machine, until they were hungry.
        room.Toy(Icons.VideoGame, Stuff.Plastic, 2830, 728, high: 58).Says(Sounds.PhoneGame.Treat);
        room.Toy(Icons.Joystick, Stuff.Plastic, 2896, 738, high: 62).Says(Sounds.Toy.RobotPhrases).Tapped.Swings();
        room.Toy(Icons.GameDie, Stuff.Plastic, 2946, 746, high: 42).Says(Sounds.Toy.Blocks).Tapped.Spins();
        room.Food(Icons.HotDog, 2778, 744, high: 44);
        room.Food(Icons.Pretzel, 2862, 750, high: 40);

        room.Toy(Icons.Kite, Stuff.Cloth, 3610, 730, high: 88).Tapped.Swings();
        room.Toy(Icons.FlyingDisc, Stuff.Plastic, 3676, 744, high: 40).Tapped.Spins();
        room.Coin(3540, 742);
    }
}

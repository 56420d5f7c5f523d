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

        room.Toy(Icons.RacingCar, Stuff.Plastic, 1440, 736, high: 34).Rolls();
        room.Toy(Icons.Crown, Stuff.Metal, 1530, 704, high: 46).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
        room.Toy(Icons.FlyingDisc, Stuff.Plastic, 1548, 754, high: 40).Tapped.Spins();
        room.Coin(2300, 728);
        room.Toy(Icons.PartyPopper, Stuff.Paper, 2420, 742, high: 54).Says(Sounds.Toy.PartyHorn).Tapped.Puffs(Puff.Confetti, 0, -40);
        room.Food(Icons.Doughnut, 2506, 716, high: 44);
        room.Toy(Icons.VideoGame, Stuff.Plastic, 2760, 738, high: 44).Says(Sounds.PhoneGame.Treat);
        room.Food(Icons.HotDog, 2680, 712, high: 44);
        room.Toy(Icons.Joystick, Stuff.Plastic, 2950, 740, high: 54).Says(Sounds.Toy.RobotPhrases).Tapped.Swings();
        room.Food(Icons.Pretzel, 3050, 714, high: 44);
        room.Toy(Icons.GameDie, Stuff.Plastic, 3130, 732, high: 44).Says(Sounds.Toy.Blocks).Tapped.Spins();
        room.Food(Icons.SoftIceCream, 3290, 716, high: 58);
        room.Toy(Icons.Kite, Stuff.Cloth, 3640, 742, high: 60).Tapped.Swings();
        room.Coin(3560, 716);
    }
}

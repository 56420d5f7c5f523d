namespace Content;

/// <summary>What the children have left lying about.</summary>
internal static class PlaygroundToys
{
    public static void AddWhatLiesAbout(this Stage room)
    {
        room.Toy(Icons.KickScooter, Stuff.LightMetal, 376, 712, high: 110).Says(Sounds.Bell.Bicycle);
        room.Clothing(Clothes.Helmet, 1860, 748);
        room.Toy(Icons.Chestnut, Stuff.Wood, 452, 738, high: 30);
        room.Toy(Icons.MapleLeaf, Stuff.Plant, 930, 700, high: 36).Tapped.Spins();
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1380, 724, high: 56).Says(Sounds.Playground.Kick).Tapped.Hops(height: 110);
        room.Toy(Icons.LadyBeetle, Stuff.Plastic, 1490, 668, high: 30)
            .Says(Sounds.Animal.Wings).Tapped.Hops(height: 140, seconds: 1);
        room.Toy(Icons.Cat, Stuff.Plush, 4510, 736, high: 84).Mirrored()
            .Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Tagged(Tags.Sitting);
        room.Toy(Icons.Dog, Stuff.Plush, 2690, 720, high: 88).Says(Sounds.Animal.Puppy).Tagged(Tags.Sitting).Tapped.Hops();
        room.Toy(Icons.FlyingDisc, Stuff.Plastic, 3290, 736, high: 40)
            .Says(Sounds.Handle.Throw).Tapped.Hops(height: 130, seconds: 0.9f);
        room.Clothing(Clothes.RollerSkates, 3380, 690);
        room.Toy(Icons.Bubbles, Stuff.Plastic, 3460, 744, high: 46).Says(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -40);
        room.Toy(Icons.Hedgehog, Stuff.Plush, 5830, 720, high: 52).Says(Sounds.Body.Sneeze).Tapped.Spins();
        room.Toy(Icons.Rose, Stuff.Plant, 5740, 690, high: 54).Tapped.Puffs(Puff.Hearts, 0, -50);
    }
}

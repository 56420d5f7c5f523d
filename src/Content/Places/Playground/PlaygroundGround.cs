using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>The sandpit, the drinking fountain, the picnic, and what the children have left lying about.</summary>
internal static class PlaygroundGround
{
    private const float FULL_SPOUT = 40; // drops a second

    private static readonly Asset<GameObject> _shell =
        Toy.Template("Buried shell", () => Toy.Loose(Icons.SpiralShell, Stuff.Stone, high: 36).Says(Sounds.Weather.Gust));
    private static readonly Asset<GameObject> _gem =
        Toy.Template("Buried gem", () => Toy.Loose(Icons.GemStone, Stuff.Glass, high: 36).Says(Sounds.Magic.Sparkle));
    private static readonly Asset<GameObject> _crab =
        Toy.Template("Buried crab", () => Toy.Loose(Icons.Crab, Stuff.Plastic, high: 42).Says(Sounds.House.Snip));

    /// <summary>A finger that digs in it always finds something.</summary>
    public static void AddDiggingPit(this Stage room, float x, float y)
    {
        Piece pit = room.Stand("Sandpit", x, y, shadow: 176).Layers(SandpitBack);
        pit.FillWithSand(-30);
        pit.Seat(-84, -50).ForChildren().Person(Cast.Juno);
        pit.Layers(SandpitFront).Dispenses(_shell, _gem, _crab).Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -40);
        room.Toy(Icons.Bucket, Stuff.Plastic, x - 216, y - 4, high: 52);
    }

    /// <summary>It spouts at a touch, and dies down.</summary>
    public static void AddDrinkingFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.Stand("Drinking fountain", x, y, shadow: 36).Layers(Pictures.Playground.DrinkingFountain);
        ParticleSystemEntity water = Puff.Drops.StreamFrom(fountain.Thing("Spout", 0, -140), FULL_SPOUT);
        (water.shapeAngle, water.speed) = (12, new Vector2(3.2f, 4));
        water.lifetime = new Vector2(0.9f);

        var ebb = fountain.Add<ParticleSystemEmissionLerp>();
        (ebb.particleEntity, ebb.defaultValue, ebb.duration, ebb.inSaveHierarchy) = (water, FULL_SPOUT, 3, true);
        fountain.Pressed().Wobbles().Sounds(Sounds.Water.Fill).Does(ebb.Revert, water.Play, ebb.Execute);
    }

    public static void AddPicnic(this Stage room, float x, float y)
    {
        room.Bench(x, y);
        room.Food(Icons.Sandwich, x + 180, y + 14, high: 40);
        room.Food(Icons.Watermelon, x + 246, y - 10, high: 44);
        room.Toy(Icons.BabyBottle, Stuff.Plastic, x + 300, y + 20, high: 48).Sipped();
        room.Toy(Icons.Backpack, Stuff.Cloth, x - 176, y + 18, high: 66).Hangs().Says(Sounds.Handle.Zip);
        room.Toy(Icons.Ant, Stuff.Plastic, x + 364, y + 6, high: 28).Says(Sounds.Animal.Cricket).Tapped.Hops();
    }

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

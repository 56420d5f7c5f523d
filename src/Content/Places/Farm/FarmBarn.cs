using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The barn, which is open in front: the horse in its box, tools on their hooks, and hay in the loft.</summary>
internal static class FarmBarn
{
    private static readonly Bitten _bitten = new(HayBunch);
    private static readonly Asset<GameObject> _hay = Toy.FoodTemplate("Hay", HayBunch, high: 60);

    public static void AddBarn(this Stage room, float x, float y)
    {
        Piece barn = room.Stand("Barn", x, y, shadow: 370).Layers(StableBack).BeyondLamps();
        barn.Thing("Window", -170, -232).TouchArea(0, 0, 100, 100).Tapped().Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles);
        barn.Put(HayRackBack, -250, -110);
        barn.Refills(-250, -116, _hay);
        barn.Put(HayRackFront, -250, -110).Answers(Sounds.Tap.Rustle);

        Surface box = barn.Shelf(-306, -18, -8).MadeOf(Grounds.Wood);
        Surface stand = barn.Shelf(20, 306, -8).MadeOf(Grounds.Wood);
        box.Take(Horses.NewHorse(), -160);
        barn.Hook(92, -200).Toy(Horses.Saddle);
        barn.Hook(146, -200).Take(Sheep.NewShears());
        barn.Hook(192, -200);
        barn.Hook(242, -200).Clothing(Clothes.StrawHat);
        stand.Toy(HayFork, Stuff.Wood, 44).FallsOver();
        stand.Toy(Buckets.Bucket, 92);
        stand.Toy(HayHeaps.Bale, 240);
        stand.Toy(MilkCan, Stuff.Metal, 156).Holds(Drinks.Milk).NeverRunsOut();

        barn.Thing("Stall door", -304).Door(StallDoorClosed, StallDoorOpen, sounds: new(Sounds.Door.Gate, Sounds.Door.Gate));
        barn.LampInside(-300, size: 1.2f);
        barn.Put(StableFront).BeyondLamps().TouchArea(0, -520, 300, 60).Answers(Sounds.Tap.Wood);
        barn.Thing("Loft", 0, -428).TouchArea(0, 0, 140, 110).Dispenses(_hay).Sounds(Sounds.Tap.Rustle);
        barn.Shelf(-68, 68, -374).MadeOf(Grounds.Wood);
        barn.SnowOnRoof(-262, 262, -474, -570);

        Piece trough = room.Stand("Trough", x - 230, y + 84, shadow: 100).Layers(TroughBack);
        Piece water = trough.Put(TroughWater);
        trough.Shelf(-74, 74, -44).Bathes().Toy(Playthings.Duck, 30, high: 40).Shadowless();
        trough.Put(TroughFront).Pressed().Wobbles(water).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50);
    }
}

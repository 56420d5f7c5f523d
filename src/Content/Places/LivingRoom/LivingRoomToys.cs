using Content.Animals;
using Content.Cooking;
using Content.Lights;
using Content.Toys;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>What lies about on the floor: toys, the cat in its basket, and the trunk.</summary>
internal static class LivingRoomToys
{
    public static void AddToys(this Stage room)
    {
        room.Rug(Carpet, 1700, 700);
        room.Person(Cast.Pia, 1590, 728);
        room.Take(Belongings.Rattle(), 1490, 734);
        room.Take(Belongings.Dummy(), 1420, 706);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1692, 728, high: 56).Says(Sounds.Toy.Squeak).Tapped.Hops();
        room.Toy(Icons.Robot, Stuff.Metal, 1770, 716, high: 60).Says(Sounds.Toy.Robot, Sounds.Toy.Clockwork).Tapped.Swings();
        room.Toy(CushionGreen, Stuff.Cloth, 1960, 744, high: 84);

        room.Toy(CushionPurple, Stuff.Cloth, 1270, 724, high: 72);
        room.Toy(Icons.Yarn, Stuff.Cloth, 2484, 746, high: 48).Tapped.Hops(height: 10, sideways: -50, seconds: 0.8f);
        room.AddCatBasket(2640, 716);
        room.Toy(Icons.Guitar, Stuff.Wood, 3030, 690, high: 100).StandingOn(32).ShadowMoved(-22, -2).Says(Sounds.Play.Guitar)
            .Tapped.Puffs(Puff.Notes, 0, -60);
        room.AddBlocks(3200, 744);
        room.Clothing(Clothes.Sneakers, 230, 724);
        room.Person(Cast.Zuri, 640, 742);

        room.AddTeaParty(3960, 712);

        room.AddTrunk(850, 720);
        room.AddTorch(2330, 668);
    }

    private static void AddTeaParty(this Stage room, float x, float y)
    {
        room.Rug(Carpet, x, y);
        room.Toy(Icons.TeddyBear, Stuff.Plush, x - 96, y - 18, high: 92).Doll().Named("Guest").Tapped.Swings()
            .Puffs(Puff.Hearts, 0, -80);
        room.Toy(Icons.Rabbit, Stuff.Plush, x + 110, y - 14, high: 88).Doll().Tapped.Hops().Puffs(Puff.Hearts, 0, -80);
        room.Toy(Icons.Teapot, Stuff.China, x + 8, y + 2, high: 56).Named("Toy teapot").Holds(Drinks.Tea).NeverRunsOut()
            .Tapped.Puffs(Puff.Steam, -20, -40);
        room.Toy(Icons.HotBeverage, Stuff.China, x - 44, y + 26, high: 40).Holds(Drinks.Tea);
        room.Food(Icons.Cupcake, x + 62, y + 30, high: 44);
        room.Person(Cast.Lumi, x + 220, y + 24).Holds(Pictures.Kitchen.CupYellow, Stuff.China, high: 40);
    }

    private static void AddCatBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Cat basket", x, y, shadow: 76).Layers(CatBasketBack);
        Holder cushion = basket.Container(0, -12, width: 124, reach: 90).For(3).Sounding(Sounds.Tap.Cushion);
        cushion.Taking(SocketTagValues.AREA_PET_SLEEPING, SocketTagValues.SHELF).Pet(Species.Cat);
        basket.Layers(CatBasketFront).Answers(Sounds.Tap.Cushion);
    }

    /// <summary>No wonder that it is so heavy.</summary>
    private static void AddTrunk(this Stage room, float x, float y)
    {
        Toy trunk = room.Toy(HeavyBox, Stuff.Heavy, x, y).Bulky().Says(Sounds.Door.Knock);
        Piece elephant = trunk.Look.Put(Icons.Elephant, 0, -14).High(84).Unmeasured().Hindmost();

        trunk.Tapped.Peeks(elephant, 0, -68).Sounds(Sounds.Animal.Elephant).Puffs(Puff.Drops, -50, -130);
    }
}

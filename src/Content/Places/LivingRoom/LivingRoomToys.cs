using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Lights;
using Content.Music;
using Content.Toys;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// What is on the floor of the living room: toys, cushions, a cat in its basket, and a heavy trunk with an elephant in it.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class LivingRoomToys
{
    public static void AddToys(this Stage room)
    {
        room.Clothing(Clothes.Sneakers, 312, 736);
        room.Person(Cast.Zuri, 640, 742);
        room.AddTrunk(850, 720);
        room.AddCushion(CushionPurple, 1234, 742, height: 76); // a seat at the tea table

        room.AddPiasRug(1700, 700);
        room.Toy(Torches.Torch, 2380, 714);
        room.AddCatWithYarn(2640, 716);
        room.AddBuildingSite(3160, 744);
        room.AddTeaParty(3960, 712);
    }

    private static void AddPiasRug(this Stage room, float x, float y)
    {
        room.Rug(Carpet, x, y);
        room.AddCushion(CushionGreen, x - 226, y + 12, height: 92);
        room.Take(Belongings.Dummy(), x - 190, y + 42);
        room.Person(Cast.Pia, x - 110, y + 28);
        room.Take(Belongings.Rattle(), x - 34, y + 38);
        room.Toy(Balls.SoccerBall, x + 170, y + 10);
    }

    private static void AddCatWithYarn(this Stage room, float x, float y)
    {
        room.AddCatBasket(x, y);
        room.Toy(Playthings.Yarn, x - 92, y + 26);
    }

    /// <summary>Adds a cushion on which somebody can sit.</summary>
    private static void AddCushion(this Stage room, Picture picture, float x, float y, float height) =>
        room.Toy(picture, Stuff.Cloth, x, y, height).Carries(look => look.Seat(0, -0.6f * height, width: 100).Sounding(Sounds.Tap.Cushion));

    /// <summary>Adds a toy robot that seems to build a tower of blocks, and a guitar to play to it.</summary>
    private static void AddBuildingSite(this Stage room, float x, float y)
    {
        room.Toy(ToyInstruments.AcousticGuitar, x - 200, y - 40).StandingOn(32).ShadowMoved(-22, -2);
        room.Toy(Playthings.Robot, x - 112, y - 14);
        room.AddBlocks(x + 40, y);
    }

    private static void AddTeaParty(this Stage room, float x, float y)
    {
        room.Rug(Carpet, x, y);
        room.Toy(CuddlyToys.TeddyBear, x - 96, y - 18).Named("Guest").Tapped.PuffsOver(Puff.Hearts);
        room.Toy(CuddlyToys.Rabbit, x + 110, y - 14);
        room.Toy(Beverages.Teapot, x + 8, y + 2).Named("Toy teapot");
        room.Toy(Beverages.HotBeverage, x - 44, y + 26).Holds(Drinks.Tea);
        room.Toy(Foods.Cupcake, x + 62, y + 30);
        room.Person(Cast.Lumi, x + 220, y + 24).Holds(Toy.Loose(Pictures.Kitchen.CupYellow, Stuff.China, height: 40).Holds(Drinks.Tea));
    }

    private static void AddCatBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Cat basket", x, y, shadow: 76).Layers(CatBasketBack);
        AddInside().Capacity(2);

        // The cat lies in a holder of its own. If it shared one with the toys, the food that a child gives it would go into the basket.
        AddInside().Capacity(1).Taking(SocketTagValues.AREA_PET_SLEEPING).Pet(Species.Cat);
        basket.Layers(CatBasketFront).Answers(Sounds.Tap.Cushion);

        Holder AddInside() => basket.Container(0, -12, width: 124, reach: 90).Sounding(Sounds.Tap.Cushion);
    }

    /// <summary>
    /// Adds a heavy trunk, out of which an elephant peeks at a tap. Toys that are packed into the trunk show over its rim.
    /// </summary>
    private static void AddTrunk(this Stage room, float x, float y)
    {
        Piece elephant = null!; // set by the lambda below, which lays out the trunk
        Toy trunk = room.Toy(HeavyBoxBack, Stuff.Heavy, x, y).Named("Trunk").Says(Sounds.Door.Knock).Carries(look =>
        {
            elephant = look.Put(Icons.Elephant, 0, -14).High(84).IgnoredByFingers();
            Holder inside = look.Container(0, -84, width: 124, below: 84).Taking(SocketTagValues.CONTAINER_BAG).Capacity(4);
            inside.HidingPlace(0, 8, bottom: 60).ForChildren();
            look.Put(HeavyBox);
            return inside;
        }).Bulky();

        trunk.Tapped.Peeks(elephant, 0, -68).Sounds(Sounds.Animal.Elephant).Puffs(Puff.Drops, -50, -130);
    }
}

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
/// <remarks>Each group of things has its x and y in the room, in pixels. Its things count from there.</remarks>
internal static class LivingRoomToys
{
    public static void AddToys(this Stage room)
    {
        room.AddClothing(Clothes.Sneakers, 312, 736);
        room.AddPerson(Cast.Zuri, 640, 742);
        room.AddTrunk(850, 720);
        room.AddCushion(CushionPurple, 1234, 742, height: 76); // a seat at the tea table

        room.AddBabysRug(1700, 700);
        room.AddToy(Torches.Torch, 2380, 714);
        room.AddCatWithYarn(2640, 716);
        room.AddBuildingSite(3160, 744);
        room.AddTeaParty(3960, 712);
    }

    /// <summary>Adds a rug on which a baby plays.</summary>
    private static void AddBabysRug(this Stage room, float x, float y)
    {
        room.AddRug(Carpet, x, y);
        room.AddCushion(CushionGreen, x - 226, y + 12, height: 92);
        room.AddToy(Belongings.Dummy(), x - 190, y + 42);
        room.AddPerson(Cast.Pia, x - 110, y + 28);
        room.AddToy(Belongings.Rattle(), x - 34, y + 38);
        room.AddToy(Balls.SoccerBall, x + 170, y + 10);
    }

    private static void AddCatWithYarn(this Stage room, float x, float y)
    {
        room.AddCatBasket(x, y);
        room.AddToy(Playthings.Yarn, x - 92, y + 26);
    }

    /// <summary>Adds a cushion on which somebody can sit.</summary>
    private static void AddCushion(this Stage room, Picture picture, float x, float y, float height) =>
        room.AddToy(picture, Stuff.Cloth, x, y, height)
            .HasInside(look => look.AddSeat(0, -0.6f * height, width: 100).ReceivesWithSound(Sounds.Tap.Cushion));

    /// <summary>Adds a toy robot beside a tower of blocks, and a guitar.</summary>
    private static void AddBuildingSite(this Stage room, float x, float y)
    {
        room.AddToy(ToyInstruments.AcousticGuitar, x - 200, y - 40).WithShadowRadius(32).ShadowMoved(-22, -2);
        room.AddToy(Playthings.Robot, x - 112, y - 14);
        room.AddBlocks(x + 40, y);
    }

    /// <summary>Adds a rug on which cuddly animals and a baby drink tea.</summary>
    private static void AddTeaParty(this Stage room, float x, float y)
    {
        room.AddRug(Carpet, x, y);
        room.AddToy(CuddlyToys.TeddyBear, x - 96, y - 18).Named("Guest").Tapped.PuffsFromTop(Puff.Hearts);
        room.AddToy(CuddlyToys.Rabbit, x + 110, y - 14);
        room.AddToy(Beverages.Teapot, x + 8, y + 2).Named("Toy teapot");
        room.AddToy(Beverages.HotBeverage, x - 44, y + 26).Holds(Drinks.Tea);
        room.AddToy(Foods.Cupcake, x + 62, y + 30);
        room.AddPerson(Cast.Lumi, x + 220, y + 24)
            .Holds(Toy.FromPicture(Pictures.Kitchen.CupYellow, Stuff.China, height: 40).Holds(Drinks.Tea));
    }

    /// <summary>Adds a basket with a sleeping cat, which has room for two toys as well.</summary>
    private static void AddCatBasket(this Stage room, float x, float y)
    {
        Piece basket = room.AddFurniture("Cat basket", x, y, shadowRadius: 76).Layers(CatBasketBack);
        AddInside().Capacity(2);

        // The cat lies in a holder of its own. If it shared one with the toys, the food that a child gives it would go into the basket.
        AddInside().Capacity(1).TakesOnly(SocketTagValues.AREA_PET_SLEEPING).AddPet(Species.Cat);
        basket.Layers(CatBasketFront).WobblesWhenPressed(Sounds.Tap.Cushion);

        Holder AddInside() => basket.AddContainer(0, -12, width: 124, reachAbove: 90).ReceivesWithSound(Sounds.Tap.Cushion);
    }

    /// <summary>
    /// Adds a heavy trunk, out of which an elephant peeks at a tap. Toys that are packed into the trunk show over its rim.
    /// </summary>
    private static void AddTrunk(this Stage room, float x, float y)
    {
        Toy trunk = room.AddToy(HeavyBoxBack, Stuff.Heavy, x, y).Named("Trunk").SoundsWhenTapped(Sounds.Door.Knock);
        Piece elephant = trunk.Look.Put(Icons.Elephant, 0, -14).ScaledToHeight(84).IgnoredByFingers();
        trunk.HasInside(look =>
        {
            Holder inside = look.AddContainer(0, -84, width: 124, reachBelow: 84).TakesOnly(SocketTagValues.CONTAINER_BAG).Capacity(4);
            inside.AddHidingPlace(0, 8, bottom: 60).ForChildren();
            look.Put(HeavyBox);
            return inside;
        });
        trunk.Bulky();
        trunk.Tapped.Peeks(elephant, 0, -68).Sounds(Sounds.Animal.Elephant).Puffs(Puff.Drops, -50, -130);
    }
}

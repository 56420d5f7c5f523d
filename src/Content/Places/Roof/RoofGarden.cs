using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Lights;
using Content.Water;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>A garden high above the town: flowers, deck chairs, a telescope, and a picnic that the pigeons like.</summary>
internal static class RoofGarden
{
    private static readonly Picture[] _planted =
        [Pictures.Garden.PlantFlowerPink, Pictures.Garden.PlantLarge, Pictures.Garden.PlantFlowerBlue, Pictures.Garden.PlantFlowerYellow];

    public static void AddRoofGarden(this Stage room)
    {
        room.AddPlanter(575, 606);
        room.AddBulbString(900, 178, size: 0.63f);
        room.AddDeckChair(830, 620, DeckChairCoralBack, DeckChairCoralFront)
            .Person(RoofPeople.Neighbour).Holds(Drinks.NewFruitCocktail());
        room.AddTelescope(1070, 620);
        room.AddWaterTank(1250, 600);
        room.AddBirds(room.AddBirdTable(3836, 602), room.AddBirdBath(2112, 612));
        room.AddDeckChair(4000, 620, DeckChairBlueBack, DeckChairBlueFront);
        room.AddPicnicBlanket(1700, 704);
        room.AddKites(3945);
        room.Person(RoofPeople.KiteFlyer, 3315, 700);
        room.AddWhatLiesOnTheRoof();
    }

    private static void AddPlanter(this Stage room, float x, float y)
    {
        room.Stand("Pergola", x, y - 10).Layers(Pergola);
        Piece planter = room.Stand("Planter", x, y, shadow: 130).Layers(PlanterBack);
        foreach ((int i, Picture plant) in _planted.Index())
            planter.Put(plant, -78 + 52 * i, -44).Pressed().Swings(degrees: 8).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -70);
        planter.Layers(PlanterFront);
    }

    private static Holder AddDeckChair(this Stage room, float x, float y, Picture back, Picture front)
    {
        Piece chair = room.Stand("Deck chair", x, y, shadow: 92).Layers(back);
        chair.TouchArea(0, -60, 210, 110).Answers(Sounds.Tap.Spring);
        Holder seat = chair.Seat(0, -82);
        chair.Layers(front);
        return seat;
    }

    private static void AddWaterTank(this Stage room, float x, float y)
    {
        Piece tank = room.Stand("Water tank", x, y, shadow: 150), lodger = tank.Put(Icons.Frog, 60, -280).High(64).Unmeasured();
        tank.Layers(WaterTank).SnowOnRoof(-139, 141, eavesY: -392, ridgeY: -470);
        tank.Thing("Barrel", 0, -300).TouchArea(0, 0, 240, 130).Pressed().Sounds(Sounds.Tap.Wood).Sounds(Sounds.Animal.Frog)
            .Puffs(Puff.Drops, 110, -20).Peeks(lodger, 92, -20);
        Piece handle = tank.Put(TankTap, 0, -195);
        Piece water = tank.Thing("Water", -26, -172), jet = water.Put(TankWater1);
        tank.AddTap(handle, water, Sounds.Water.Running).Flickers(jet, 0.1f, TankWater1, TankWater2).Lasts(4);
    }

    private static void AddPicnicBlanket(this Stage room, float x, float y)
    {
        room.Stand("Picnic blanket", x, y).Layers(PicnicBlanket);
        room.Food(Icons.BaguetteBread, x - 90, y + 4, high: 70);
        room.Food(Icons.CheeseWedge, x - 30, y, high: 44);
        room.Food(Icons.Strawberry, x + 30, y + 4, high: 38);
        room.Food(Icons.Watermelon, x + 90, y + 2, high: 44);
        room.Food(Icons.Lemon, x + 150, y + 8, high: 36);
        Dishes.NewSandwich().On(room, x - 150, y + 14);
        room.AddPigeon(x + 262, y);
    }

    /// <summary>It has its eye on the strawberries, and always one in its beak when it is chased away.</summary>
    private static void AddPigeon(this Stage room, float x, float y)
    {
        const float FLIGHT = 2; // seconds

        Piece pigeon = room.Stand("Pigeon", x, y, shadow: 30), body = pigeon.Thing("Body");
        Piece standing = body.Put(PigeonStand), wings = body.Put(PigeonFly1), loot = body.Put(Icons.Strawberry, 60, -24).High(30);
        Switch flying = pigeon.Switch().Hides(standing).Shows(wings).Shows(loot).Flickers(wings, 0.12f, PigeonFly1, PigeonFly2);
        flying.Lasts(FLIGHT);
        pigeon.TouchArea(0, -30, 110, 90).Pressed().TurnsOn(flying).Hops(body, height: 330, sideways: -120, FLIGHT)
            .Sounds(Sounds.Animal.Wings).Puffs(Puff.Dust);
    }

    private static void AddKites(this Stage room, float x)
    {
        foreach ((int i, Picture kite) in new[] { KiteFish, KiteDiamond, KiteButterfly }.Index())
            room.Toy(kite, Stuff.Paper, x + 85 * i, 690 - 24 * i, high: 130).Says(Sounds.Weather.Gust)
                .Tapped.Hops(height: 170, sideways: 40, seconds: 1.6f);
    }

    private static void AddWhatLiesOnTheRoof(this Stage room)
    {
        room.Toy(Icons.Tulip, Stuff.Plant, 440, 736, high: 64).Tapped.Puffs(Puff.Hearts, 0, -50);
        room.Toy(Icons.Sunflower, Stuff.Plant, 530, 740, high: 66).Tapped.Spins();
        room.Toy(Icons.PottedPlant, Stuff.China, 630, 734, high: 72);
        room.Food(Icons.IceCream, 1000, 738, high: 60);
        room.Toy(Icons.Sponge, Stuff.Plastic, 1230, 736, high: 36).Says(Sounds.Toy.Squeak);
        room.Toy(Icons.Soap, Stuff.Plastic, 1420, 734, high: 40).Tapped.Puffs(Puff.Bubbles, 0, -30);
        room.Food(Icons.Peanuts, 1500, 700, high: 40);
        room.Food(Icons.EarOfCorn, 1900, 736, high: 58);
        room.Toy(Icons.YoYo, Stuff.Plastic, 2760, 730, high: 40).Tapped.Spins();
        room.Toy(Icons.Compass, Stuff.Metal, 2960, 736, high: 44).Tapped.Spins();
        room.Toy(Icons.Gloves, Stuff.Cloth, 3330, 734, high: 48);
        room.Toy(Icons.Camera, Stuff.Plastic, 3600, 738, high: 48).Says(Sounds.House.Camera);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 720, 730, high: 56);
        room.Toy(Icons.OpenBook, Stuff.Book, 900, 722, high: 40);
        room.Toy(Icons.Airplane, Stuff.Plastic, 1100, 734, high: 54).Says(Sounds.Handle.Throw)
            .Tapped.Hops(height: 150, sideways: 60, seconds: 1);
        room.Toy(Icons.Bucket, Stuff.LightMetal, 1330, 726, high: 60);
        room.Toy(Icons.NestWithEggs, Stuff.Plant, 2020, 730, high: 50).Says(Sounds.Animal.Chick);
        room.Toy(Icons.Feather, Stuff.Paper, 2090, 738, high: 46).Tapped.Hops(height: 120, seconds: 1.4f);
        room.Toy(Icons.Goggles, Stuff.Plastic, 3060, 730, high: 40);
        room.Toy(Icons.Skis, Stuff.Wood, 3240, 734, high: 84).Says(Sounds.Handle.Throw);
        room.Toy(Icons.Sled, Stuff.Wood, 3420, 738, high: 56).Says(Sounds.Handle.Throw);
        room.Toy(Icons.Snowman, Stuff.Plush, 3700, 736, high: 80).Says(Sounds.Body.Sneeze).Tapped.Wobbles();
        room.Toy(Icons.Backpack, Stuff.Cloth, 3770, 734, high: 66).Hangs().Says(Sounds.Handle.Zip);
        room.Toy(Icons.ArtistPalette, Stuff.Wood, 2860, 738, high: 44);
    }
}

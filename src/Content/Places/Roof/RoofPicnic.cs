using Content.Cooking;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>The picnic on the roof of the town house, from which a pigeon steals.</summary>
internal static class RoofPicnic
{
    private static readonly Asset<GameObject> _toyPigeon = CuddlyToys.LightAnimal(PigeonStand, Sounds.Animal.Wings).Template("Pigeon");

    /// <summary>Adds a blanket with food, and a pigeon that steals from it.</summary>
    public static void AddPicnicWithPigeon(this Stage room, float x, float y)
    {
        room.AddPicnicBlanket(PicnicBlanket, x, y);
        room.AddToy(Foods.BaguetteBread, x - 76, y - 8);
        room.AddToy(Dishes.Sandwich, x - 128, y + 12);
        room.AddToy(Foods.CheeseWedge, x - 32, y + 18);
        room.AddToy(Foods.Strawberry, x + 26, y + 2);
        room.AddToy(Foods.Watermelon, x + 74, y - 6);
        room.AddToy(Foods.EarOfCorn, x + 110, y + 16);
        room.AddPigeon(x + 262, y);
    }

    /// <summary>Adds a pigeon that flies up at a touch, with a strawberry from the picnic in its beak, and comes back.</summary>
    private static void AddPigeon(this Stage room, float x, float y)
    {
        const float FLIGHT_SECONDS = 2;

        Piece pigeon = room.AddFurniture("Pigeon", x, y, shadowRadius: 30);
        Piece body = pigeon.AddGroup("Body");
        Piece standing = body.Put(PigeonStand);
        Piece wings = body.Put(PigeonFly1);
        Piece strawberry = body.Put(Icons.Strawberry, 60, -24).ScaledToHeight(30);
        Switch flying = pigeon.AddSwitch().Hides(standing).Shows(wings).Shows(strawberry)
            .Animates(wings, secondsEach: 0.12f, PigeonFly1, PigeonFly2);
        flying.TurnsOffAfter(FLIGHT_SECONDS);
        standing.Eats();

        Moment touched = pigeon.TouchArea(0, -30, width: 110, height: 90).Pressed();
        touched.TurnsOn(flying).Hops(body, height: 330, sideways: -120, FLIGHT_SECONDS).Sounds(Sounds.Animal.Wings).Puffs(Puff.Dust);
        pigeon.CanBePulledOut(_toyPigeon); // a mere touch only startles the pigeon
    }
}

using Content.Cooking;
using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>A pizza scooter to push about. Somebody can sit on it, and the box behind the seat holds a pizza.</summary>
public static class Scooters
{
    public static void AddScooter(this Stage room, float x, float y)
    {
        Piece rearWheel = null!;
        Piece frontWheel = null!;
        Toy scooter = room.Toy(PizzaScooterBack, Stuff.Metal, x, y).Named("Scooter").Carries(look =>
        {
            Holder rider = look.Seat(-22, -104);
            look.Put(PizzaScooterFront).Covers(rider);
            rearWheel = look.Put(ScooterWheel, -74, -25);
            frontWheel = look.Put(ScooterWheel, 78, -25);
            look.Thing("Pizza box", -118, -106).AddPizza();
            return rider;
        });
        scooter.Bulky().Says(Sounds.Vehicle.Honk);
        scooter.PickedUp.Sounds(Sounds.Vehicle.Vroom).Spins(rearWheel, turns: 4, seconds: 2).Spins(frontWheel, turns: 4, seconds: 2);
    }

    private static void AddPizza(this Piece box)
    {
        Switch lid = box.Door(PizzaScooterBoxClosed, PizzaScooterBoxOpen, isOpen: true, sounds: DoorSounds.Lid);
        Holder inside = box.Container(0, -72, width: 84, reach: 60);
        inside.Toy(Foods.Pizza, 6);
        lid.Shows(inside);
    }
}

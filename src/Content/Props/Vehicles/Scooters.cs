using Content.Cooking;
using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>
/// A pizza scooter, which is a toy to push about. One person can sit on it, and there is a pizza in the box behind the seat.
/// </summary>
public static class Scooters
{
    /// <summary>Adds the scooter, with its pivot between the wheels on the ground at this position.</summary>
    public static void AddScooter(this Stage room, float x, float y)
    {
        // These are set while the scooter gets its pictures, which are drawn in the order of the lines, from back to front.
        Piece rearWheel = null!;
        Piece frontWheel = null!;
        Toy scooter = room.AddToy(PizzaScooterBack, Stuff.Metal, x, y).Named("Scooter").HasInside(look =>
        {
            Holder rider = look.AddSeat(-22, -104);
            look.Put(PizzaScooterFront).KeepsTouchesFrom(rider);
            rearWheel = look.Put(ScooterWheel, -74, -25);
            frontWheel = look.Put(ScooterWheel, 78, -25);
            look.AddGroup("Pizza box", -118, -106).AddPizza();
            return rider; // counts as the inside of the scooter
        });
        scooter.Bulky().SoundsWhenTapped(Sounds.Vehicle.Honk);
        scooter.PickedUp.Sounds(Sounds.Vehicle.Vroom)
            .Spins(rearWheel, turns: 4, seconds: 2)
            .Spins(frontWheel, turns: 4, seconds: 2);
    }

    /// <summary>Adds the lid of the box, and a pizza that can be taken out while the lid is open.</summary>
    private static void AddPizza(this Piece box)
    {
        Switch lid = box.AddDoor(PizzaScooterBoxClosed, PizzaScooterBoxOpen, isOpen: true, sounds: DoorSounds.Lid);
        Holder inside = box.AddContainer(0, -72, width: 84, reachAbove: 60);
        inside.AddToy(Foods.Pizza, 6);
        lid.Shows(inside);
    }
}

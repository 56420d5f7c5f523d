using Content.Cooking;
using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>A scooter that brings pizza.</summary>
public static class Scooters
{
    public static void AddScooter(this Stage room, float x, float y)
    {
        Piece scooter = room.Stand("Scooter", x, y, shadow: 112).Layers(PizzaScooterBack);
        scooter.Seat(-22, -104);
        scooter.Layers(PizzaScooterFront).Answers(Sounds.Tap.Spring).AddWheels(ScooterWheel, -74, 78, y: -25);
        scooter.Horn(64, -150, Sounds.Vehicle.Honk);

        Piece box = scooter.Thing("Pizza box", -118, -106);
        Switch lid = box.Door(PizzaScooterBoxClosed, PizzaScooterBoxOpen, isOpen: true,
            sounds: DoorSounds.Lid);
        Surface inside = box.Shelf(-42, 42, -72);
        inside.Toy(Foods.Pizza, 6);
        lid.Shows(inside);
    }
}

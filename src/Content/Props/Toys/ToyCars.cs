using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>A toy car on which a doll can ride. It rolls on for a while when it is put on the floor.</summary>
public static class ToyCars
{
    public static void AddToyCar(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        Toy car = room.AddToy("Toy car", Stuff.Wood, x, y, look =>
        {
            look.Put(CarBody);
            wheels = [look.Put(CarWheel, -32, -15), look.Put(CarWheel, 34, -15)];
        });
        car.SoundsWhenTapped(Sounds.Vehicle.Honk).Rolls(wheels).CarriesADoll();
    }
}

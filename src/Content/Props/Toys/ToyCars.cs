using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>A toy car that rolls on when it is put down.</summary>
public static class ToyCars
{
    public static void AddToyCar(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        Toy car = room.Toy("Toy car", Stuff.Wood, x, y, look =>
            wheels = [look.Layers(CarBody).Put(CarWheel, -32, -15), look.Put(CarWheel, 34, -15)]);
        car.Says(Sounds.Vehicle.Honk).Rolls(wheels).CarriesADoll();
    }
}

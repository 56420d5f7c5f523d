using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>Somebody brings the pizza that was ordered.</summary>
public static class PizzaCars
{
    public static readonly PhoneTask Called = new(PizzaSelectUIButton.PIZZA_TASK_ID, Pictures.Ui.AppPizza, AddPizzaCar)
    {
        Place = 3,
        AsksOn = ScreenType.Pizza,
    };

    private static void AddPizzaCar(Piece car)
    {
        Piece body = car.Body(shadow: 240).Layers(PizzaCarBack);
        Holder seat = body.Cabin().Seat(79, -94); // in which the courier keeps the pizza
        body.Layers(PizzaCarFront).Answers(Sounds.Tap.Metal);
        body.CarDoor(PizzaCarHatchClosed, PizzaCarHatchOpen);
        body.CarDoor(PizzaCarDoorClosed, PizzaCarDoorHalf, PizzaCarDoorOpen);
        body.Put(PizzaCarSlice, -60, -348).Pressed().Swings(degrees: 8, seconds: 1.5f).Sounds(Sounds.Toy.Squeak);
        body.Lamp(HeadLight, 224, -112);

        PizzaVehicleTask task = car.Add<PizzaVehicleTask>();
        task.chairSocket = seat.Socket;
        task.characterTag = Callers.Courier.Tag;
        task.navigateToOtherAppsMode = ShareableVehicleTaskBase.NavigateToOtherAppsMode.None; // pizza is brought to this street only
        task.pizzaBoxes = [.. PizzaBoxes.Kinds.Select(box => box.Value)];
        task.OnWheels(car, body, (Pictures.Street.CarWheel, -150, 152, -39), (Sounds.Called.PizzaHorn, 200, -60), Sounds.Vehicle.CarEngine);
    }
}

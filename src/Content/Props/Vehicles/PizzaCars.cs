using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>The car in which a courier brings the pizza that was ordered by phone.</summary>
public static class PizzaCars
{
    /// <summary>The button on the phone that calls the car.</summary>
    public static readonly PhoneTask Task = new(PizzaSelectUIButton.PIZZA_TASK_ID, Pictures.Ui.AppPizza, AddPizzaCar)
    {
        Order = 3, // among the buttons of the phone
        ChoicePage = ScreenType.Pizza, // where the child first chooses a pizza
    };

    /// <summary>Builds the car on an empty object. The parts are drawn in this order, from back to front.</summary>
    private static void AddPizzaCar(Piece car)
    {
        Piece body = car.AddBody(shadowRadius: 240).Layers(PizzaCarBack);

        // A plain seat, because AddCabSeat makes one that empties the hands of whoever sits down, and the courier holds the pizza.
        Holder driverSeat = body.AddPassengerCabin().AddSeat(79, -94);
        body.Layers(PizzaCarFront).WobblesWhenPressed(Sounds.Tap.Metal);
        body.AddVehicleDoor(PizzaCarHatchClosed, PizzaCarHatchOpen);
        body.AddVehicleDoor(PizzaCarDoorClosed, PizzaCarDoorHalf, PizzaCarDoorOpen);
        body.Put(PizzaCarSlice, -60, -348).Pressed().Swings(degrees: 8, seconds: 1.5f).Sounds(Sounds.Toy.Squeak);
        body.AddHeadlight(224, -112);

        PizzaVehicleTask task = car.Add<PizzaVehicleTask>();
        task.chairSocket = driverSeat.Socket;
        task.characterTag = Callers.Courier.Tag;
        task.navigateToOtherAppsMode = ShareableVehicleTaskBase.NavigateToOtherAppsMode.None; // pizza is brought to this street only
        task.pizzaBoxes = [.. PizzaBoxes.Kinds.Select(box => box.Value)];
        task.AddDrive(
            car, body, new Wheels(Pictures.Street.CarWheel, RearX: -150, FrontX: 152, Y: -39),
            new Horn(Sounds.CalledVehicle.PizzaCarHorn, X: 200, Y: -60), engine: Sounds.Vehicle.CarEngine);
    }
}

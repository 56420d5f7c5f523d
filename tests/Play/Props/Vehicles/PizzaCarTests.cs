using Content;
using Framework.Extensions;

namespace Play.Vehicles;

/// <summary>
/// Tests the pizza car. The child chooses a pizza on the phone. A courier drives into the street, gets out with its box, and drives off
/// again when the car is sent away.
/// </summary>
public class PizzaCarTests : VehicleTest
{
    private const string COURIER = "Courier";

    [Fact]
    public void The_courier_brings_the_pizza_that_was_chosen_and_drives_off_without_it()
    {
        PizzaVehicleTask car = Order("heart");
        Draggable pizza = Assert.Single(All<Draggable>(), toy => IsPizza(toy, "heart"));
        Assert.False(Person(COURIER).Transform.IsChildOf(car.Transform));
        Assert.True(pizza.Transform.IsChildOf(Person(COURIER).Transform));

        // While the car waits, the phone leads to no other game.
        Carry(Toy(COURIER), Toy(COURIER).Transform.PositionXY + new Vector2(8, 0)); // away from the car
        Assert.False(Phone.PhoneUI!.vehicleNavigationUI.goToPhoneInstalledAppsScreenButton.IsInteractable);

        SendAway(car);
        Assert.False(pizza.Transform.IsChildOf(Person(COURIER).Transform));
        AssertIsWithinStreet(pizza);
        Assert.Single(People, COURIER); // in the whole world, there is still only one courier
    }

    [Fact]
    public void What_the_courier_held_in_another_place_is_in_the_street_afterwards()
    {
        SendAway(Order("cheese"));
        CallPerson(Callers.Courier, new Vector2(Camera.Main!.Transform.X, 1.2f));
        Draggable courier = Toy(COURIER);
        string held = PutAnyToyInto(Person(COURIER).socketData.handLeft!).Name;
        WaitSeconds(1);
        courier.Transform.X = Rooms.CurrentRoom!.LeftLimit - 500; // as far from the street as another place is

        Order("salami");
        Assert.StartsWith("Pizza box salami", Person(COURIER).socketData.handLeft!.ElementAt(0)?.Name);
        AssertIsWithinStreet(Toy(held));
    }

    [Fact]
    public void Ordered_at_home_while_the_car_still_stands_in_the_street_the_next_pizza_comes_as_well()
    {
        Order("cheese");
        Enter(LivingRoom.Definition);
        ChooseOnPhone("heart");
        AwaitRoom(Street.Definition);
        WaitUntil(() => All<Draggable>().Exists(toy => IsPizza(toy, "heart")));
    }

    private static bool IsPizza(Draggable toy, string kind) => toy.Name.StartsWith($"Pizza box {kind}", StringComparison.Ordinal);

    /// <summary>Asserts that a toy is not beyond the ends of the street, where no finger could reach it.</summary>
    private static void AssertIsWithinStreet(Draggable toy) =>
        Assert.InRange(toy.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);

    /// <summary>Puts the first toy of the street that fits into a socket there.</summary>
    private static Draggable PutAnyToyInto(Socket socket)
    {
        foreach (Draggable toy in All<Draggable>())
        {
            if (socket.TryToReceive(toy.GetComponent<SocketHandlerBase>())) return toy;
        }
        throw new InvalidOperationException($"No toy fits into {socket.Name}.");
    }

    private static void ChooseOnPhone(string pizza)
    {
        string[] kinds = ["cheese", "salami", "mushroom", "pepper", "pineapple", "heart"]; // in the order of the buttons' indexes
        int index = Array.IndexOf(kinds, pizza);
        Phone.ShowPhoneUI();
        Phone.PhoneUI!.ShowCustomScreen(ScreenType.Pizza);
        Phone.PhoneUI.GetComponentsBelow<PizzaSelectUIButton>().Single(button => button.index == index).OnPointerClick(default!);
    }

    /// <summary>Orders a pizza, and waits until the courier has got out with it.</summary>
    private PizzaVehicleTask Order(string pizza)
    {
        ChooseOnPhone(pizza);
        var car = (PizzaVehicleTask)Phone.CurrentlyStartedTask!;
        WaitUntil(() => car.VehicleState == ShareableVehicleTaskBase.State.Wait);
        WaitSeconds(1);
        return car;
    }
}

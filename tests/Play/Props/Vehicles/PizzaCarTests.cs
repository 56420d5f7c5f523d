using Content;
using Framework.Extensions;

namespace Play.Vehicles;

public class PizzaCarTests : VehicleTest
{
    private const string COURIER = "Courier";

    [Fact]
    public void The_courier_brings_the_pizza_that_was_chosen_and_drives_off_without_it()
    {
        PizzaVehicleTask car = Order("heart");
        Draggable pizza = Assert.Single(All<Draggable>(), toy => toy.Name.StartsWith("Pizza box heart", StringComparison.Ordinal));
        Assert.False(Person(COURIER).Transform.IsChildOf(car.Transform));
        Assert.True(pizza.Transform.IsChildOf(Person(COURIER).Transform));

        Carry(Toy(COURIER), Toy(COURIER).Transform.PositionXY + new Vector2(8, 0));
        Assert.False(Phone.PhoneUI!.vehicleNavigationUI.goToPhoneInstalledAppsScreenButton.IsInteractable); // to no other game
        SendAway(car);
        Assert.False(pizza.Transform.IsChildOf(Person(COURIER).Transform));
        AssertInStreet(pizza);
        Assert.Single(People, COURIER);
    }

    [Fact]
    public void What_the_courier_held_in_another_place_is_in_the_street_afterwards()
    {
        SendAway(Order("cheese"));
        CallPerson(Callers.Courier, new Vector2(Camera.Main!.Transform.X, 1.2f));
        Draggable courier = Toy(COURIER);
        Draggable held = All<Draggable>().First(TakenByCourier);
        string name = held.Name;
        WaitSeconds(1);
        courier.Transform.X = Rooms.CurrentRoom!.LeftLimit - 500; // as far away as other places are

        Order("salami");
        Assert.StartsWith("Pizza box salami", Person(COURIER).socketData.handLeft!.ElementAt(0)?.Name);
        AssertInStreet(Toy(name));

        bool TakenByCourier(Draggable toy) =>
            Person(COURIER).socketData.handLeft!.TryToReceive(toy.GetComponent<SocketHandlerBase>());
    }

    [Fact]
    public void Ordered_at_home_while_the_car_still_stands_in_the_street_the_next_pizza_comes_as_well()
    {
        Order("cheese");
        Enter(LivingRoom.Definition);
        Choose("heart");
        AwaitRoom(Street.Definition);
        WaitUntil(() => All<Draggable>().Exists(toy => toy.Name.StartsWith("Pizza box heart", StringComparison.Ordinal)));
    }

    private static void AssertInStreet(Draggable toy) =>
        Assert.InRange(toy.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);

    private static void Choose(string pizza)
    {
        string[] kinds = ["cheese", "salami", "mushroom", "pepper", "pineapple", "heart"];
        Phone.ShowPhoneUI();
        Phone.PhoneUI!.ShowCustomScreen(ScreenType.Pizza);
        Phone.PhoneUI.GetComponentsBelow<PizzaSelectUIButton>().Single(button => button.index == Array.IndexOf(kinds, pizza))
            .OnPointerClick(default!);
    }

    private PizzaVehicleTask Order(string pizza)
    {
        Choose(pizza);
        var car = (PizzaVehicleTask)Phone.CurrentlyStartedTask!;
        WaitUntil(() => car.VehicleState == ShareableVehicleTaskBase.State.Wait);
        WaitSeconds(1);
        return car;
    }
}

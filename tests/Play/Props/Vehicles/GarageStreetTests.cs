using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>Tests what happens to the cars of the garage in the street, and how they share it with taxis and buses.</summary>
public class GarageStreetTests : GarageTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sent_away_or_followed_home_the_pickup_drives_in_at_the_gate_with_all_that_is_in_it(bool isSentAway)
    {
        BringIntoView("pickup");
        CallOntoPlatform();
        Carry(Toy("hammer"), Person("Maisie").socketData.handLeft!);
        Carry(Toy("oil-can"), Person("Maisie").socketData.handRight!);
        Carry(Toy("Maisie"), CarOnPlatform!.sockets[0]);
        Carry(Toy("jack"), CarOnPlatform.sockets[1]); // the open back of the pickup

        SendIntoStreet();
        if (isSentAway) SendCarHome();
        else Tap(DoorTo(Garage.Definition).GetRequiredComponent<Clickable>());
        AwaitRoom(Garage.Definition);
        WaitUntil(() => CarOnPlatform is { VehicleState: State.Wait });
        Assert.All(["Maisie", "hammer", "oil-can", "jack"], name => Assert.True(Toy(name).IsChildOf(CarOnPlatform!)));
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(Person("Maisie").Transform.PositionXY));

        // Nobody and nothing exists twice.
        Enter(Street.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name is "Maisie" or "jack");
        Enter(Garage.Definition);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Maisie")));
    }

    [Fact]
    public void Whoever_calls_a_taxi_gets_it_and_is_not_led_to_the_garage_by_the_car_that_makes_way()
    {
        CallOntoPlatform();
        Carry(Toy("Maisie"), CarOnPlatform!.sockets[0]);
        Tap(SEND_OUT);
        AwaitRoom(Street.Definition);
        Enter(LivingRoom.Definition); // before the car has driven into the street
        ManagerRunner.Find<PhoneSystemManager>()!.PrepareTask(Taxis.Task.Id, "");
        Enter(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<TaxiVehicleTask>() is { VehicleState: State.Wait });
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Maisie")));
    }

    [Fact]
    public void The_phone_may_be_used_beside_a_car_that_has_come_in_unless_a_taxi_was_called_meanwhile()
    {
        CallOntoPlatform();
        Assert.True(IsPhoneEnabled());
        ManagerRunner.Find<PhoneSystemManager>()!.PrepareTask(Taxis.Task.Id, "");
        CallOntoPlatform();
        Assert.False(IsPhoneEnabled());

        static bool IsPhoneEnabled() => ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled;
    }

    [Fact]
    public void It_drives_to_the_child_in_the_street_though_a_bus_waits_at_its_stop()
    {
        CallOntoPlatform();
        Enter(Street.Definition);
        ManagerRunner.Find<PhoneSystemManager>()!.StartTask(Buses.Task.Id, "");
        WaitUntil(() => Scenes.FindComponent<BusVehicleTask>() is { VehicleState: State.Wait });
        Enter(Garage.Definition);

        SendIntoStreet();
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Assert.True(view.Contains(Scenes.FindComponent<GarageVehicleTask>()!.Transform.PositionXY));
        Assert.True(view.Contains(Part<Transform>($"Door to {Garage.Definition.Name}").PositionXY));
    }

    [Fact]
    public void One_that_was_sent_away_from_the_street_opens_its_door_in_the_yard_again()
    {
        CallOntoPlatform();
        string name = CarOnPlatform!.Name;
        SendIntoStreet();
        SendCarHome();
        WaitSeconds(6); // for the car to drive out of the street
        Enter(Garage.Definition);
        Assert.True(FindCar(name).doorAnimators[0].GetComponent<Clickable>()!.clickableCollider.IsEnabled);
    }

    /// <summary>Presses the button that sends away the car in the street.</summary>
    private static void SendCarHome() => Find<VehicleNavigatorUIButton>().cancelVehicleTaskButton.Clicked.Invoke();
}

using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

public class CarServiceTests : PlaceTest
{
    private const string HAND_SCANNER = "Hand scanner/Trigger";
    private const string SCAN = "button-scan";
    private const string POLISH = "polishButton";
    private const string LEVER = "Lever/Stick";
    private const float WORKED = 6.5f; // seconds

    /// <summary>All cars are in the yard: the one that was on the lift has been out for a drive.</summary>
    public CarServiceTests() : base(Garage.Definition)
    {
        SendIntoStreet();
        Enter(Garage.Definition);
    }

    private static CarService Works => Part<CarService>("Car service");

    private static GarageVehicleTask? Car => Works.CarInGarage;

    private static string[] Cars =>
        [.. Scenes.FindComponents<GarageVehicleTask>(includeInactive: true).Select(car => car.Name).Order()];

    private static string InView() => All<GarageVehicleTask>().Single(car => car != Car).Name;

    private static Sprite[] OnScreen => Works.screenIssuesAnimation.sprites;

    [Fact]
    public void At_the_first_visit_a_car_is_on_the_lift_and_another_in_view()
    {
        StartAnew();
        Enter(Garage.Definition);
        Assert.Equal(("bug", State.Wait), (Car!.Name, Car.VehicleState));
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE + CarService.PLATFORM_HEIGHT, Car.Transform.Y, 0.001f);
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>("Send into the street")));
        string[] seen = [InView()];
        for (int page = 0; page < 3; page++)
        {
            Tap("arrow-left");
            WaitSeconds(1.5f);
            seen = [.. seen, InView()];
        }
        Assert.Equal([3, seen[0]], new object[] { seen.Distinct().Count(), seen[3] }); // never the empty place of the one on the lift
        Tap("wheel-heart");
        Restart();
        Assert.Equal(Pictures.Garage.WheelHeart.Value, Car!.rearWheel.GetRequiredComponent<SpriteRenderer>().Sprite);
        Assert.Equal([0, 3, 0, 0], Works.previewCarsPropertiesList!.Select(car => car.wheelDecorationSpriteIndex));
        SendIntoStreet();
        Enter(Garage.Definition);
        Assert.Null(Car);
        Assert.Equal(4, Cars.Length);
    }

    [Fact]
    public void A_key_starts_the_car_that_it_is_held_to()
    {
        StartAnew();
        Enter(Garage.Definition);
        Hold(Toy("car-key"), Car!.Transform.PositionXY);
        WaitSeconds(1);
        Assert.Equal(1, CountPlaying(Sounds.Vehicle.CarEngine));
    }

    [Fact]
    public void A_car_is_called_in_mended_and_sent_out_with_who_sits_in_it_and_keeps_its_looks()
    {
        string[] all = [.. GarageCars.All.Select(car => car.Id).Order()];
        Assert.Equal(all, Cars);
        Tap("arrow-left");
        WaitSeconds(1);
        Carry(Toy("Maisie"), Waiting("bug").sockets[0]);
        Tap("wheel-heart");
        Color paint = PaintOf(Waiting("bug"));

        CallIn();
        Assert.Equal(("bug", State.Wait), (Car!.Name, Car.VehicleState));
        Assert.InRange(Car.Transform.X, GarageCars.PLATFORM_X - 0.01f, GarageCars.PLATFORM_X + 0.01f);
        Assert.True(Person("Maisie").Transform.IsChildOf(Car.Transform));

        Tap(SCAN);
        Assert.Equal(Works.previewCarsPropertiesList![1].issuesIndexesToActivate.Select(issue => Works.spriteIssues[issue]), OnScreen);
        Tap(LEVER);
        WaitSeconds(1);
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE + CarService.PLATFORM_HEIGHT, Car.Transform.Y, 0.001f);
        Mend();
        Tap(SCAN);
        WaitSeconds(1);
        Assert.Equal([Works.doneCarSprite!], OnScreen);
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE, Car.Transform.Y, 0.001f); // there is nothing left to lift it for

        SendIntoStreet();
        GarageVehicleTask arrived = Scenes.FindComponent<GarageVehicleTask>()!;
        Assert.Equal(CarService.Y_POSITION_ON_STREET, arrived.Transform.Y, 0.001f);
        Vector2 door = Part<Transform>($"Door to {Garage.Definition.Name}").PositionXY;
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(door)); // the child comes out of it, too
        Assert.True(Person("Maisie").Transform.IsChildOf(arrived.Transform));
        AssertLooks(arrived);

        Enter(Garage.Definition);
        Assert.Equal(all, Cars);
        AssertLooks(Waiting("bug"));

        void AssertLooks(GarageVehicleTask car)
        {
            Assert.Equal(paint, PaintOf(car));
            Assert.Equal(Pictures.Garage.WheelHeart.Value, car.rearWheel.GetRequiredComponent<SpriteRenderer>().Sprite);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sent_away_or_followed_home_the_pickup_drives_in_at_the_gate_with_all_that_is_in_it(bool isSentAway)
    {
        Tap("arrow-left");
        WaitSeconds(1);
        Tap("arrow-left");
        WaitSeconds(1);
        CallIn();
        Carry(Toy("hammer"), Person("Maisie").socketData.handLeft!);
        Carry(Toy("oil-can"), Person("Maisie").socketData.handRight!);
        Carry(Toy("Maisie"), Car!.sockets[0]);
        Carry(Toy("jack"), Car.sockets[1]);
        SendIntoStreet();
        if (isSentAway) Find<VehicleNavigatorUIButton>().cancelVehicleTaskButton.Clicked.Invoke();
        else Tap(DoorTo(Garage.Definition).GetRequiredComponent<Clickable>());
        AwaitRoom(Garage.Definition);
        WaitUntil(() => Car is { VehicleState: State.Wait });
        Assert.All(["Maisie", "hammer", "oil-can", "jack"], name => Assert.True(Toy(name).IsChildOf(Car!)));
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(Person("Maisie").Transform.PositionXY));
        Enter(Street.Definition);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), thing => thing.Name is "Maisie" or "jack");
        Enter(Garage.Definition);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Maisie")));
    }

    [Fact]
    public void Whoever_calls_a_taxi_gets_it_and_is_not_led_to_the_garage_by_the_car_that_makes_way()
    {
        CallIn();
        Carry(Toy("Maisie"), Car!.sockets[0]);
        Tap("Send into the street");
        AwaitRoom(Street.Definition);
        Enter(LivingRoom.Definition); // before it has driven in
        ManagerRunner.Find<PhoneSystemManager>()!.PrepareTask(Taxis.Task.Id, "");
        Enter(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<TaxiVehicleTask>() is { VehicleState: State.Wait });
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Maisie")));
    }

    [Fact]
    public void The_phone_may_be_used_beside_a_car_that_has_come_in_unless_a_taxi_was_called_meanwhile()
    {
        CallIn();
        Assert.True(ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled);
        ManagerRunner.Find<PhoneSystemManager>()!.PrepareTask(Taxis.Task.Id, "");
        CallIn();
        Assert.False(ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled);
    }

    [Theory]
    [InlineData("arrow-left", -1)]
    [InlineData("arrow-right", 1)]
    public void The_row_drives_where_the_arrow_points_and_looks_there(string arrow, int way)
    {
        GarageVehicleTask leaving = Waiting(InView());
        float x = leaving.Transform.X;
        Press(Part<Clickable>(arrow)).Up();
        WaitSeconds(0.3f);
        Assert.Equal(way, Math.Sign(leaving.Transform.X - x));
        WaitSeconds(1);
        Assert.Equal(way, Waiting(InView()).Transform.LocalScale.X);
    }

    [Theory, InlineData("Body"), InlineData("racer-door-closed"), InlineData("wheel-plain")]
    public void A_tap_on_the_car_in_the_window_calls_it_in_but_a_finger_that_slides_the_room_does_not(string part)
    {
        Tap("arrow-right");
        WaitSeconds(1);
        Finger finger = Press(Part<Clickable>("racer/Body"));
        finger.MoveTo(finger.WorldPoint - new Vector2(3, 0), frames: 6).Up();
        WaitSeconds(1);
        Assert.False(Works.carWasCalled);

        Tap(Waiting("racer").GetComponentsBelow<Clickable>().Find(each => each.Name == part)!);
        WaitSeconds(0.3f);
        Assert.Equal((true, "racer-door-closed"), (Works.carWasCalled, SpriteOf("racer-door-closed")));
        WaitUntil(() => Car is { VehicleState: State.Wait });
        Assert.Equal("racer", Car!.Name);
    }

    [Fact]
    public void Painted_in_the_yard_a_car_keeps_its_colour()
    {
        string car = InView();
        Hold(Toy("paint-pink"), Waiting(car).Transform.PositionXY - new Vector2(0, 0.4f)).Up();
        LeaveAndComeBack();
        Assert.Equal(Color.Hex(0xff8ab8).WithoutGloss(), PaintOf(Waiting(car)));
    }

    [Fact]
    public void While_one_is_on_the_lift_another_is_looked_for_and_called_in_its_place()
    {
        string[] all = Cars;
        CallIn();
        GarageVehicleTask first = Car!;
        Tap(LEVER);
        WaitSeconds(1);
        Carry(Toy("Tobi"), first.sockets[0]);
        CallIn(); // the next one has come to the window by itself
        Assert.Equal("bug", Car!.Name);
        Assert.Equal($"Place of {first.Name}", first.Transform.Parent?.Name);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Tobi")));
        LeaveAndComeBack();
        Assert.Equal(all, Cars);
        SendIntoStreet();
        Enter(Garage.Definition);
        Assert.Equal(all, Cars);
    }

    [Fact]
    public void It_drives_to_the_child_in_the_street_though_a_bus_waits_at_its_stop()
    {
        CallIn();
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
        CallIn();
        string name = Car!.Name;
        Tap("Send into the street");
        AwaitRoom(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<GarageVehicleTask>() is { VehicleState: State.Wait });
        Find<VehicleNavigatorUIButton>().cancelVehicleTaskButton.Clicked.Invoke();
        WaitSeconds(6);
        Enter(Garage.Definition);
        Assert.True(Waiting(name).doorAnimators[0].GetComponent<Clickable>()!.clickableCollider.IsEnabled);
    }

    [Theory]
    [InlineData(0.4f)] // driving off
    [InlineData(1.4f)] // driving in
    [InlineData(4)] // served
    public void Left_at_any_moment_the_garage_has_all_its_cars_and_works(float seconds)
    {
        string[] all = Cars;
        Tap(HAND_SCANNER);
        WaitSeconds(seconds);
        LeaveAndComeBack();
        WaitUntil(() => Car is { VehicleState: State.Wait });
        Assert.Equal(all, Cars);

        Mend();
        Tap(POLISH);
        LeaveAndComeBack();
        Assert.All(Works.maincontrolButtons, button => Assert.True(button.IsEnabled));
        Tap(SCAN);
        Assert.Equal([Works.doneCarSprite!], OnScreen);

        Tap("Send into the street");
        WaitSeconds(1.1f);
        LeaveAndComeBack(); // it was on its way out
        Assert.Equal(all, Cars);
        SendIntoStreet();
        Enter(Garage.Definition);
        Assert.Equal(all, Cars);
        CallIn();
    }

    [Fact]
    public void Who_sits_in_a_car_that_was_not_chosen_gets_out_before_the_window()
    {
        Carry(Toy("Maisie"), Waiting("camper").sockets[0]);
        Tap("arrow-right");
        WaitSeconds(1);
        CallIn();
        Assert.Equal("racer", Car!.Name);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Maisie")));
        Assert.StartsWith("Floor", Toy("Maisie").Transform.Parent!.Name);
        Assert.InRange(Toy("Maisie").Transform.X, 10, 17);
    }

    [Fact]
    public void What_is_packed_onto_the_pickup_stays_there_when_people_get_out()
    {
        Tap("arrow-left");
        WaitSeconds(1);
        Tap("arrow-left");
        WaitSeconds(1);
        CallIn();
        Carry(Toy("Tobi"), Car!.sockets[0]);
        Carry(Toy("sandwich"), Car.sockets[1]);
        LeaveAndComeBack();
        Assert.False(Person("Tobi").Transform.IsChildOf(Car!.Transform));
        Assert.True(Toy("sandwich").Transform.IsChildOf(Car.Transform));
        Assert.NotNull(Reach.FindTouchableSpot(Toy("sandwich")));
    }

    [Fact]
    public void Whoever_comes_in_hears_no_car_doors()
    {
        AssertStaysSilent(Sounds.Vehicle.Door, 0.3f); // of the four that have just been put into their row
        LeaveAndComeBack();
        AssertStaysSilent(Sounds.Vehicle.Door, 0.3f);
    }

    [Fact]
    public void The_row_moves_on_past_the_empty_place_of_a_car_that_cannot_be_read()
    {
        StartAnew();
        Device.Files.DeleteFile($"{Saves.GetSharablesPath()}/{GarageCars.Bug.Id}{SaveManager.ShareableTasksExtension}");
        Enter(Garage.Definition);
        Assert.Equal(["camper", "pickup", "racer"], Cars);
        Tap("arrow-left");
        WaitSeconds(1.5f);
        CallIn();
        Assert.Equal("pickup", Car!.Name);
    }

    [Fact]
    public void A_garage_that_has_lost_its_car_and_one_that_has_one_already_are_ready_for_the_next()
    {
        CallIn();
        Assert.Null(Part<CarServiceSendToStreet>("Gate").StartPhoneSystemManagerTask(GarageCars.Bug.Id, Works));
        Object.DestroyNow(Car!.GameObject); // fetched into the street by an errand of before a power cut
        LeaveAndComeBack();
        CallIn();
    }

    [Fact]
    public void Tapped_twice_the_lever_leaves_the_car_on_the_platform()
    {
        CallIn();
        Tap(LEVER);
        WaitSeconds(0.2f);
        Tap(LEVER);
        WaitSeconds(1.2f);
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE, Car!.Transform.Y, 0.001f);
    }

    [Fact]
    public void Whoever_stands_on_the_empty_platform_is_lifted_and_no_car_hides_them()
    {
        Carry(Toy("Tobi"), 2500, 430);
        float low = Toy("Tobi").Transform.Y;
        Tap(LEVER);
        WaitSeconds(1);
        Assert.Equal(low + CarService.PLATFORM_HEIGHT, Toy("Tobi").Transform.Y, 0.001f);
        CallIn();
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Tobi")));
    }

    [Fact]
    public void Raised_in_the_last_moment_the_car_leaves_on_the_ground_all_the_same()
    {
        CallIn();
        GarageVehicleTask car = Car!;
        Tap("Send into the street");
        Tap(LEVER);
        WaitUntil(() => car.Transform.X > GarageCars.PLATFORM_X + 5);
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE, car.Transform.Y, 0.001f);
    }

    [Fact]
    public void Paint_from_a_pot_or_the_mixer_colours_the_car_and_a_sponge_cleans_it()
    {
        CallIn();
        Hold(Toy("paint-pink"), Car!.Transform.PositionXY - new Vector2(0, 0.4f)).Up();
        WaitSeconds(1.5f);
        Assert.Equal(Color.Hex(0xff8ab8).WithoutGloss(), PaintOf(Car));

        Tap("Mixer/Funnel 0");
        Tap("Mixer/Funnel 1");
        Tap("mixButton");
        WaitSeconds(WORKED);
        Assert.Equal(Color.Hex(0xffa24a).WithoutGloss(), PaintOf(Car)); // red and yellow
    }

    [Fact]
    public void Whatever_looks_like_it_mends_a_car()
    {
        CallIn();
        string[] tools = ["tyre", "jack", "oil-can", "hammer", "wrench"];
        foreach ((int i, Socket broken) in BrokenParts().Index()) Hold(Toy(tools[i]), broken.Transform.PositionXY).Rest(45).Up();
        WaitSeconds(1);
        Tap(SCAN);
        WaitSeconds(1);
        Assert.Equal([Works.doneCarSprite!], OnScreen);
    }

    private static Socket[] BrokenParts() => [.. Car!.GetComponentsBelow<Socket>().Where(place => place.Name == "Mending")];

    private static GarageVehicleTask Waiting(string name) => Part<GarageVehicleTask>(name);

    private static Color PaintOf(GarageVehicleTask car) => CarService.FindGameObjectsByKeyTag(car.GameObject, GarageCars.PaintKind!)[0]
        .GetRequiredComponent<FlatLightReceiver>().GetOriginalColor(0);

    private void StartAnew()
    {
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        AwaitRoom(MainMenu.Definition);
    }

    private void SendIntoStreet()
    {
        Tap("Send into the street");
        AwaitRoom(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<GarageVehicleTask>() is { VehicleState: State.Wait });
    }

    private void CallIn()
    {
        GarageVehicleTask? before = Car;
        Tap(HAND_SCANNER);
        WaitUntil(() => Car is { VehicleState: State.Wait } && Car != before);
    }

    // With all that a child finds there for it.
    private void Mend()
    {
        Tap(POLISH);
        WaitSeconds(WORKED);
        Carry(Toy("pump-nozzle"), SocketOf("Valve"));
        Carry(Toy("charger-plug"), SocketOf("Socket"));
        Assert.All(["pump-nozzle", "charger-plug"], plug => Assert.NotNull(Reach.FindTouchableSpot(Toy(plug)))); // to be taken out again
        foreach (Socket broken in BrokenParts())
            Hold(Toy("wrench"), broken.Transform.PositionXY).Rest(45).Up();
        WaitSeconds(1);

        static Socket SocketOf(string name) => Car!.GetComponentsBelow<Socket>().Single(place => place.Name == name);
    }
}

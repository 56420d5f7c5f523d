using Content;
using Content.Vehicles;
using Framework.Actions;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

public class CalledVehicleTests : VehicleTest
{
    public static TheoryData<string> Seated => [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, FireEngines.Task.Id];

    public static TheoryData<string> Callable =>
        [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, PizzaCars.Task.Id, Sleighs.Task.Id];

    [Theory, MemberData(nameof(Seated))]
    public void Who_gets_in_is_driven_out_and_stands_where_the_child_looks(string task)
    {
        string[] everybody = People;
        ShareableVehicleTask vehicle = Call(task);
        float height = vehicle.body.Transform.LocalY;
        CharacterController passenger = Seat(Person("Jin"), vehicle);
        Assert.True(passenger.Transform.IsChildOf(vehicle.Transform));
        WaitSeconds(1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Jin"))); // by a finger that takes them out again

        SendAway(vehicle);
        Assert.False(passenger.Transform.IsChildOf(vehicle.Transform));
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(passenger.Transform.PositionXY));
        AssertNobodyIsLostOrDoubled(everybody);

        vehicle = Call(task); // it comes again
        Assert.Equal(height, vehicle.body.Transform.LocalY); // it shook on the way
        AssertNobodyIsLostOrDoubled(everybody);
    }

    [Theory, MemberData(nameof(Callable))]
    public void All_of_it_is_as_dark_as_the_night(string task) => AssertNone(Call(task)
        .GetComponentsBelow<SpriteRenderer>(includeInactive: true)
        .Where(part => part.GetComponentAbove<FlatLightReceiver>(includeInactive: true) is null).Select(part => part.Transform.Path));

    [Fact]
    public void A_bus_stops_where_the_child_looks_if_its_sign_is_far_away()
    {
        float x = Here.Place.Point(6000, 0).X;
        LookAt(x);
        Assert.Equal(x, Call(Buses.Task.Id).Transform.X, tolerance: 7f);
    }

    [Fact]
    public void Whom_a_taken_seat_refuses_keeps_the_baby_on_their_arm()
    {
        Socket seat = Seat(Person("Jin"), Call(Taxis.Task.Id)).GetComponentAbove<Socket>()!;

        Assert.False(seat.TryToReceive(Toy("Neighbour").GameObject));

        Assert.True(Toy("Lulu").IsChildOf(Toy("Neighbour")));
    }

    [Fact]
    public void Who_stands_on_the_road_steps_back_and_who_gets_out_stands_beside_others()
    {
        Draggable neighbour = Toy("Neighbour");
        Draggable jin = Toy("Jin");
        Draggable child = All<CharacterController>().First(who => who.age == CharacterAge.Child).GetRequiredComponent<Draggable>();
        float end = Rooms.CurrentRoom!.RightLimit - 3;
        Carry(neighbour, new Vector2(end - 8, 1.2f));
        Assert.InRange(neighbour.GetLowestPoint, 0, 0.6f);
        Carry(child, new Vector2(end - 7, 1.2f));
        LookAt(end - 8);

        ShareableVehicleTask taxi = Call(Taxis.Task.Id);
        Assert.InRange(neighbour.GetLowestPoint, 1, 1.4f);
        Assert.NotNull(Reach.FindTouchableSpot(neighbour));
        Assert.InRange(child.GetLowestPoint, 1, 1.4f);
        Assert.False(child.draggableCollider.Bounds.Center.X - taxi.Transform.X is > -1.5f and < 1.5f, "Only curls stick out.");

        Carry(neighbour, new Vector2(end, 1.2f));
        Seat(Person("Jin"), taxi);
        SendAway(taxi);
        Assert.True(MathF.Abs(jin.Transform.X - neighbour.Transform.X) > 1, $"{Reach.NameOf(jin)} and {Reach.NameOf(neighbour)}");
    }

    [Fact]
    public void Who_stands_in_the_hospitals_door_stays_there_while_a_taxi_drives_by()
    {
        PlacementCollider counter = Part<PlacementCollider>("Automatic door/Shelf");
        Draggable theo = Toy("Theo");
        LookAt(counter.Transform.X);
        Clickable leaf = Part<Transform>("Automatic door").GetComponentsBelow<Clickable>()[0];
        Tap(leaf);
        WaitSeconds(1.5f);
        Carry(theo, new Vector2(counter.Transform.X, counter.EventCollider!.Bounds.Max.Y + 1.2f));
        Tap(leaf.GetCollider()!.Bounds.Center.XY());
        WaitSeconds(2);
        Assert.True(counter.IsHoldingMe(theo.GameObject));

        LookAt(counter.Transform.X + 25);
        Call(Taxis.Task.Id);
        Assert.True(counter.IsHoldingMe(theo.GameObject));
    }

    [Theory, MemberData(nameof(Seated))]
    public void Who_was_put_before_it_and_not_into_it_is_still_there_when_it_has_left(string task)
    {
        ShareableVehicleTask vehicle = Call(task);
        Draggable jin = Toy("Jin");
        float x = vehicle.Transform.X + 3.2f; // at its bonnet
        LookAt(x);
        Carry(jin, new Vector2(x, 1.2f));
        Assert.False(jin.IsChildOf(vehicle));

        SendAway(vehicle);
        Assert.InRange(jin.Transform.X, x - 6, x + 6);
    }

    [Fact]
    public void The_firefighter_has_the_same_size_in_the_engine_that_fetches_him_again()
    {
        ShareableVehicleTask engine = Call(FireEngines.Task.Id);
        CharacterController driver = Assert.Single(engine.GetComponentsBelow<CharacterController>());
        float size = driver.Transform.WorldScale.Y;
        LookAt(engine.Transform.X);
        Carry(driver.GetRequiredComponent<Draggable>(), new Vector2(engine.Transform.X - 6, 2));
        Assert.False(driver.IsChildOf(engine));

        SendAway(engine);
        engine = Call(FireEngines.Task.Id);
        Assert.Equal(size, Assert.Single(engine.GetComponentsBelow<CharacterController>()).Transform.WorldScale.Y, 0.01f);
    }

    [Theory, MemberData(nameof(Callable))]
    public void A_vehicle_that_is_left_at_any_moment_is_whole_afterwards(string task)
    {
        string[] everybody = People;
        foreach (float seconds in new float[] { 0.1f, 2.5f })
        {
            Phone.StartTask(task, "");
            WaitSeconds(seconds);
            LeaveAndComeBack();
            AssertNobodyIsLostOrDoubled(everybody);
            Hold(Toy("Neighbour"), Toy("Neighbour").Transform.PositionXY).Up(); // fingers are heard
            if (Scenes.FindComponents<ShareableVehicleTask>().Find(it => it.VehicleState == State.Wait) is not { } waiting) continue;
            Assert.InRange(waiting.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);

            waiting.Cancel();
            waiting.StartLeaveTheSceneProcess();
            WaitSeconds(0.3f);
            LeaveAndComeBack();
            AssertNobodyIsLostOrDoubled(everybody);
            Assert.Null(Phone.CurrentlyStartedTask);
        }
    }

    [Fact]
    public void A_task_picked_elsewhere_sends_the_waiting_vehicle_off_and_comes_after_it()
    {
        Call(Taxis.Task.Id);
        Enter(Shop.Definition);
        Phone.PrepareTask(Buses.Task.Id, "");
        Enter(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<BusVehicleTask>() is { VehicleState: State.Wait });
        Assert.Equal(Buses.Task.Id, Phone.CurrentlyStartedTask!.TaskId!.Name);
        float bus = Scenes.FindComponent<BusVehicleTask>()!.Transform.X;
        Assert.All(All<CharacterController>().Where(person => MathF.Abs(person.Transform.X - bus) < 6), IsReached);

        static void IsReached(CharacterController person) => Assert.NotNull(Reach.FindTouchableSpot(person.GetRequiredComponent<Draggable>()));
    }

    [Fact]
    public void The_fire_engine_leaves_its_station_empty_until_it_is_back()
    {
        VehicleStation station = All<VehicleStation>()[0];
        ShareableVehicleTask engine = Assert.Single(station.GetComponentsBelow<ShareableVehicleTask>());
        LeaveAndComeBack();
        station = All<VehicleStation>()[0];
        engine = Assert.Single(station.GetComponentsBelow<ShareableVehicleTask>());

        Assert.Same(engine, Call(FireEngines.Task.Id));
        Assert.Empty(station.GetComponentsBelow<ShareableVehicleTask>());
        SendAway(engine);
        Assert.Single(station.GetComponentsBelow<ShareableVehicleTask>());

        Enter(Shop.Definition);
        Phone.PrepareTask(FireEngines.Task.Id, "");
        Enter(Street.Definition);
        Assert.InRange(Scenes.FindComponent<SimpleVehicleTask>()!.Transform.Y, 0, 0.5f); // on the road
    }

    [Theory, MemberData(nameof(Seated))]
    public void Its_doors_swing_at_a_slow_touch_and_at_a_quick_one(string task)
    {
        ShareableVehicleTask vehicle = Call(task);
        List<ActionSpriteAnimator> doors = vehicle.GetComponentsBelow<ActionSpriteAnimator>();
        Assert.NotEmpty(doors);
        foreach ((ActionSpriteAnimator door, int frames) in doors.SelectMany(door => (new int[] { 8, 2 }).Select(frames => (door, frames))))
        {
            bool wasOpen = door.currentIndex > 0;
            Press(door.GetComponent<Clickable>()!).Rest(frames).Up();
            WaitSeconds(1);
            Assert.NotEqual(wasOpen, door.currentIndex > 0);
        }
    }

    [Fact]
    public void Who_stands_behind_its_bonnet_is_taken_by_the_face()
    {
        ShareableVehicleTask taxi = Call(Taxis.Task.Id);
        CharacterController passerBy = All<CharacterController>().First(person => person.GetComponentAbove<Socket>() is null);
        passerBy.Transform.X = taxi.Transform.X + 2;
        LookAt(taxi.Transform.X);
        WaitSeconds(0.5f);
        Assert.Same(
            passerBy.GetComponent<Draggable>(),
            ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(passerBy.socketData.face!.Transform.PositionXY));
    }

    // Somebody may have come from elsewhere to drive.
    private static void AssertNobodyIsLostOrDoubled(string[] everybody)
    {
        Assert.Distinct(People);
        Assert.Empty(everybody.Except(People));
    }

    private static CharacterController Seat(CharacterController person, ShareableVehicleTask vehicle)
    {
        SocketHandlerBase? handler = person.GetComponent<SocketHandlerBase>();
        Assert.Contains(vehicle.GetComponentsBelow<Socket>(), seat => seat.TryToReceive(handler));
        return person;
    }
}

using Content;
using Content.Vehicles;
using Framework.Actions;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>
/// Vehicles that the phone calls into the street. Each stops where the child looks, waits, and drives out with its passengers, who are back
/// in the street at once. Whoever stands on the road steps back onto the pavement before a vehicle comes.
/// </summary>
public class CalledVehicleTests : VehicleTest
{
    private const float ABOVE_ROAD_Y = 1.2f; // units: whoever is let go here comes to stand on the road

    /// <summary>The vehicles in which people can sit.</summary>
    public static TheoryData<string> Seated => [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, FireEngines.Task.Id];

    /// <summary>The vehicles that come from elsewhere. The fire engine has its station in the street.</summary>
    public static TheoryData<string> Callable =>
        [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, PizzaCars.Task.Id, Sleighs.Task.Id];

    [Theory, MemberData(nameof(Seated))]
    public void Who_gets_in_is_driven_out_and_stands_where_the_child_looks(string task)
    {
        string[] everybody = People;
        ShareableVehicleTask vehicle = Call(task);
        float bodyHeight = vehicle.body.Transform.LocalY;
        CharacterController passenger = Seat(Person("Jin"), vehicle);
        Assert.True(passenger.Transform.IsChildOf(vehicle.Transform));
        WaitSeconds(1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Jin"))); // a finger could take him out again

        SendAway(vehicle);
        Assert.False(passenger.Transform.IsChildOf(vehicle.Transform));
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(passenger.Transform.PositionXY));
        AssertNobodyIsLostOrDoubled(everybody);

        // The body of the vehicle shakes while it drives. It must be at its old height when the vehicle comes again.
        vehicle = Call(task);
        Assert.Equal(bodyHeight, vehicle.body.Transform.LocalY);
        AssertNobodyIsLostOrDoubled(everybody);
    }

    [Theory, MemberData(nameof(Callable))]
    public void All_of_it_is_as_dark_as_the_night(string task)
    {
        List<SpriteRenderer> parts = Call(task).GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        AssertNone(parts.Where(part => part.GetComponentAbove<FlatLightReceiver>(includeInactive: true) is null)
            .Select(part => part.Transform.Path));
    }

    [Fact]
    public void A_bus_stops_where_the_child_looks_if_its_sign_is_far_away()
    {
        const float HALF_VIEW_WIDTH = 7; // units, rounded up

        float x = Here.Place.Point(6000, 0).X;
        LookAt(x);
        Assert.Equal(x, Call(Buses.Task.Id).Transform.X, tolerance: HALF_VIEW_WIDTH);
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
        float exitX = Rooms.CurrentRoom!.RightLimit - 3; // where passengers get out
        float stopX = exitX - 8; // where the taxi will stop, because the child looks there

        Carry(neighbour, new Vector2(stopX, ABOVE_ROAD_Y));
        Assert.InRange(neighbour.GetLowestPoint, 0, 0.6f); // on the road
        Carry(child, new Vector2(stopX + 1, ABOVE_ROAD_Y));
        LookAt(stopX);

        // Both step back. The child also steps aside: behind the taxi, only the hair would be seen.
        ShareableVehicleTask taxi = Call(Taxis.Task.Id);
        AssertIsOnPavement(neighbour);
        Assert.NotNull(Reach.FindTouchableSpot(neighbour));
        AssertIsOnPavement(child);
        float fromTaxiToChild = child.draggableCollider.Bounds.Center.X - taxi.Transform.X;
        Assert.False(fromTaxiToChild is > -1.5f and < 1.5f, "Only curls stick out.");

        // Jin gets out beside the neighbour, and not in front of her.
        Carry(neighbour, new Vector2(exitX, ABOVE_ROAD_Y));
        Seat(Person("Jin"), taxi);
        SendAway(taxi);
        Assert.True(MathF.Abs(jin.Transform.X - neighbour.Transform.X) > 1, $"{Reach.NameOf(jin)} and {Reach.NameOf(neighbour)}");

        static void AssertIsOnPavement(Draggable person) => Assert.InRange(person.GetLowestPoint, 1, 1.4f);
    }

    [Fact]
    public void Who_stands_in_the_hospitals_door_stays_there_while_a_taxi_drives_by()
    {
        PlacementCollider threshold = Part<PlacementCollider>("Automatic door/Shelf");
        Draggable theo = Toy("Theo");
        LookAt(threshold.Transform.X);

        // Puts Theo into the open door, and taps the door again.
        Clickable leaf = Part<Transform>("Automatic door").GetComponentsBelow<Clickable>()[0];
        Tap(leaf);
        WaitSeconds(1.5f);
        Carry(theo, new Vector2(threshold.Transform.X, threshold.EventCollider!.Bounds.Max.Y + 1.2f));
        Tap(leaf.GetCollider()!.Bounds.Center.XY());
        WaitSeconds(2);
        Assert.True(threshold.IsHoldingMe(theo.GameObject));

        LookAt(threshold.Transform.X + 25); // so the taxi drives by, and stops further on
        Call(Taxis.Task.Id);
        Assert.True(threshold.IsHoldingMe(theo.GameObject));
    }

    [Theory, MemberData(nameof(Seated))]
    public void Who_was_put_before_it_and_not_into_it_is_still_there_when_it_has_left(string task)
    {
        ShareableVehicleTask vehicle = Call(task);
        Draggable jin = Toy("Jin");
        float bonnetX = vehicle.Transform.X + 3.2f;
        LookAt(bonnetX);
        Carry(jin, new Vector2(bonnetX, ABOVE_ROAD_Y));
        Assert.False(jin.IsChildOf(vehicle));

        SendAway(vehicle);
        Assert.InRange(jin.Transform.X, bonnetX - 6, bonnetX + 6);
    }

    [Fact]
    public void The_firefighter_has_the_same_size_in_the_engine_that_fetches_him_again()
    {
        ShareableVehicleTask engine = Call(FireEngines.Task.Id);
        CharacterController driver = Assert.Single(engine.GetComponentsBelow<CharacterController>());
        float size = driver.Transform.WorldScale.Y;

        // Puts him into the street behind the engine.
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
        foreach (float secondsAfterCall in new float[] { 0.1f, 2.5f })
        {
            Phone.StartTask(task, "");
            WaitSeconds(secondsAfterCall);
            LeaveAndComeBack();
            AssertNobodyIsLostOrDoubled(everybody);
            Hold(Toy("Neighbour"), Toy("Neighbour").Transform.PositionXY).Up(); // fails if the room ignores fingers

            ShareableVehicleTask? waiting = Scenes.FindComponents<ShareableVehicleTask>().Find(each => each.VehicleState == State.Wait);
            if (waiting is null) continue; // the call was forgotten
            Assert.InRange(waiting.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);

            // The child leaves once more, while the vehicle drives out.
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
        CallFromShop(Buses.Task.Id);
        WaitUntil(() => Scenes.FindComponent<BusVehicleTask>() is { VehicleState: State.Wait });
        Assert.Equal(Buses.Task.Id, Phone.CurrentlyStartedTask!.TaskId!.Name);

        // The bus hides nobody who stands near it.
        float busX = Scenes.FindComponent<BusVehicleTask>()!.Transform.X;
        Assert.All(
            All<CharacterController>().Where(person => MathF.Abs(person.Transform.X - busX) < 6),
            person => Assert.NotNull(Reach.FindTouchableSpot(person.GetRequiredComponent<Draggable>())));
    }

    [Fact]
    public void The_fire_engine_leaves_its_station_empty_until_it_is_back()
    {
        Assert.Single(EnginesIn(All<VehicleStation>()[0]));
        LeaveAndComeBack();
        VehicleStation station = All<VehicleStation>()[0];
        ShareableVehicleTask engine = Assert.Single(EnginesIn(station));

        Assert.Same(engine, Call(FireEngines.Task.Id));
        Assert.Empty(EnginesIn(station));
        SendAway(engine);
        Assert.Single(EnginesIn(station));

        CallFromShop(FireEngines.Task.Id);
        Assert.InRange(Scenes.FindComponent<SimpleVehicleTask>()!.Transform.Y, 0, 0.5f); // on the road

        static List<ShareableVehicleTask> EnginesIn(VehicleStation station) => station.GetComponentsBelow<ShareableVehicleTask>();
    }

    [Theory, MemberData(nameof(Seated))]
    public void Its_doors_swing_at_a_slow_touch_and_at_a_quick_one(string task)
    {
        const int SLOW_FRAMES = 8;
        const int QUICK_FRAMES = 2;

        ShareableVehicleTask vehicle = Call(task);
        List<ActionSpriteAnimator> doors = vehicle.GetComponentsBelow<ActionSpriteAnimator>();
        Assert.NotEmpty(doors);
        foreach (ActionSpriteAnimator door in doors)
        {
            foreach (int frames in new int[] { SLOW_FRAMES, QUICK_FRAMES })
            {
                bool wasOpen = door.currentIndex > 0;
                Press(door.GetComponent<Clickable>()!).Rest(frames).Up();
                WaitSeconds(1);
                Assert.NotEqual(wasOpen, door.currentIndex > 0);
            }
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

        Vector2 face = passerBy.socketData.face!.Transform.PositionXY;
        Assert.Same(passerBy.GetComponent<Draggable>(), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(face));
    }

    /// <summary>Checks that everybody is still there once. Others may have come from elsewhere to drive.</summary>
    private static void AssertNobodyIsLostOrDoubled(string[] everybody)
    {
        Assert.Distinct(People);
        Assert.Empty(everybody.Except(People));
    }

    /// <summary>Puts somebody into the first seat that takes them; fails if none does.</summary>
    private static CharacterController Seat(CharacterController person, ShareableVehicleTask vehicle)
    {
        SocketHandlerBase? handler = person.GetComponent<SocketHandlerBase>();
        foreach (Socket seat in vehicle.GetComponentsBelow<Socket>())
        {
            if (seat.TryToReceive(handler)) return person;
        }
        Assert.Fail($"{vehicle.Name} has no seat for {person.Name}.");
        return person;
    }

    /// <summary>Calls a vehicle while the child is in the shop, and comes back into the street.</summary>
    private void CallFromShop(string task)
    {
        Enter(Shop.Definition);
        Phone.PrepareTask(task, "");
        Enter(Street.Definition);
    }
}

using Content;
using Content.Vehicles;
using Framework.Actions;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>
/// Tests vehicles that the phone has called into the street. They wait there until they are sent away, also while the child is elsewhere.
/// </summary>
public class WaitingVehicleTests : VehicleTest
{
    public static TheoryData<string> VehiclesWithSeats => [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, FireEngines.Task.Id];

    [Theory, MemberData(nameof(VehiclesWithSeats))]
    public void After_the_child_was_elsewhere_it_still_takes_passengers(string task)
    {
        Call(task);
        LeaveAndComeBack();
        ShareableVehicleTask vehicle = Scenes.FindComponents<ShareableVehicleTask>().Single(each => each.VehicleState == State.Wait);
        Socket lastSeat = vehicle.GetComponentsBelow<Socket>()[^1]; // the driver may stand in front of the first one
        Carry(Toy("Jin"), lastSeat);
        Assert.True(Person("Jin").Transform.IsChildOf(vehicle.Transform));
    }

    [Theory, InlineData("Cat"), InlineData("crayon")]
    public void What_is_behind_it_stays_on_the_pavement_when_the_game_starts_again(string name)
    {
        ShareableVehicleTask taxi = Call(Taxis.Task.Id);
        taxi.Transform.X = Toy(name).Transform.X;
        float y = Toy(name).Transform.Y;
        Restart();
        WaitSeconds(2);
        Assert.Equal(y, Toy(name).Transform.Y, 0.1f);
    }

    [Fact]
    public void Stopped_on_its_way_in_by_a_save_it_hides_nobody_there()
    {
        Phone.StartTask(Buses.Task.Id, "");
        WaitSeconds(1); // the bus is still driving in
        LeaveAndComeBack();
        AssertNone(All<CharacterController>().Where(IsHidden).Select(Reach.NameOf));

        static bool IsHidden(CharacterController person) =>
            Reach.FindTouchableSpot(person.GetRequiredComponent<Draggable>()) is null;
    }

    [Fact]
    public void Picked_once_more_elsewhere_it_just_goes_on_waiting()
    {
        Call(Taxis.Task.Id);
        Enter(Shop.Definition);
        Phone.PrepareTask(Taxis.Task.Id, ""); // the phone calls the taxi once more
        Enter(Street.Definition);
        WaitSeconds(5);
        Assert.Equal(State.Wait, Assert.Single(Scenes.FindComponents<TaxiVehicleTask>()).VehicleState);
        Assert.Equal("", Saves.GetQueuedTaskId());
    }

    [Fact]
    public void A_toy_that_rides_along_gets_out_in_the_street()
    {
        var taxi = (TaxiVehicleTask)Call(Taxis.Task.Id);
        Draggable? teddy = null;
        foreach (Draggable each in All<Draggable>().Where(toy => toy.Name == "teddy-bear"))
        {
            if (!taxi.sockets[0].TryToReceive(each.GetComponent<SocketHandlerBase>())) continue;
            teddy = each;
            break;
        }
        Assert.NotNull(teddy);
        SendAway(taxi);
        Assert.False(teddy.Transform.IsChildOf(taxi.Transform));
        Assert.InRange(teddy.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
    }

    [Fact]
    public void A_passengers_ring_of_moods_does_not_stay_behind()
    {
        var taxi = (TaxiVehicleTask)Call(Taxis.Task.Id);
        Carry(Toy("Jin"), taxi.sockets[0]);
        ContextMenu ring = Person("Jin").FindOwn<ContextMenu>()!;
        Tap(Toy("Jin"));
        WaitSeconds(0.7f);
        Assert.True(ring.isOpen);

        taxi.StartLeaveTheSceneProcess();
        WaitSeconds(0.7f);
        Assert.False(ring.isOpen);
    }

    [Fact]
    public void Whoever_drives_is_fetched_even_out_of_the_strip_of_people()
    {
        SendAway(Call(FriendsCars.OfRory.Id));
        Person("Rory").GetComponent<SocketHandlerBase>()!.IsEnabled = false; // as it is while somebody is in the strip
        Phone.StartTask(FriendsCars.OfRory.Id, "");
        SimpleVehicleTask car = Scenes.FindComponents<SimpleVehicleTask>().Single(each => each.VehicleState == State.Execute);
        Assert.True(Person("Rory").Transform.IsChildOf(car.Transform));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_next_one_comes_whole_though_the_child_left_while_the_first_drove_off(bool drivesToOtherGame)
    {
        // A taxi drives off to another game, or because it was sent away.
        ShareableVehicleTask taxi = Call(Taxis.Task.Id);
        if (drivesToOtherGame) taxi.GameId = App.SEA_GAME_ID;
        else taxi.Cancel();
        taxi.StartLeaveTheSceneProcess();
        WaitSeconds(0.3f);

        // A bus is on its way to this game, and arrives after the child has come back.
        Saves.SaveVehicleTaskInfo(Buses.Task.Id, App.HOME);
        LeaveAndComeBack();
        WaitUntil(() => Scenes.FindComponent<BusVehicleTask>() is { VehicleState: State.Wait });
        Assert.Equal(Buses.Task.Id, Phone.CurrentlyStartedTask?.TaskId?.Name);
        Assert.InRange(Scenes.FindComponent<BusVehicleTask>()!.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
    }

    [Fact]
    public void An_ambulance_flashes_as_fast_at_its_second_call_and_not_once_it_is_parked()
    {
        var ambulance = (AmbulanceVehicleTask)Call(Ambulances.Task.Id);
        ActionBase lamp = ambulance.beacons.GetComponentBelow<ActionBase>(includeInactive: true)!;
        int switches = CountSwitches();
        Assert.InRange(switches, 8, 11);
        SendAway(ambulance);
        Assert.Equal(0, CountSwitches());
        Call(Ambulances.Task.Id);
        Assert.Equal(switches, CountSwitches(), tolerance: 1f);

        // Counts how often the lamp goes on or off within a second.
        int CountSwitches()
        {
            int count = 0;
            for (int frame = 0; frame < Time.TargetFrameRate; frame++)
            {
                bool wasOn = lamp.isOn;
                Tick();
                if (lamp.isOn != wasOn) count++;
            }
            return count;
        }
    }
}

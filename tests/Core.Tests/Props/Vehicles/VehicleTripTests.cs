using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Core.Tests;

/// <summary>
/// Tests a taxi that drives Nora and Ida to the family's other game and back. Whatever comes between, both are found in the
/// street afterwards.
/// </summary>
public class VehicleTripTests() : MenuTest(Managers, [.. _family, _tag, _taxi])
{
    private const string TAXI = "taxi";
    private const string THIS_APP = LocalPlatform.DEFAULT_APP;
    private const string SISTER_APP = "talloway.sister";

    private static readonly string[] _passengers = ["Ida", "Nora"];

    private static readonly Asset[] _family = AppFamily.CreateAssets((1, THIS_APP), (2, SISTER_APP));

    private static readonly Asset<ShareableVehicleTaskTag> _tag = new("Tags/Taxi", () => new ShareableVehicleTaskTag { Name = TAXI });

    private static readonly Asset<GameObject> _taxi = new("Taxi", BuildTaxi);

    public enum Leg { Leaving, Arriving }

    private static PhoneSystemManager Phone => Runner.GetManager<PhoneSystemManager>()!;

    private static string NamesInReach => string.Join(", ", FindAll<CharacterController>()
        .Where(person => person.GameObject.IsActiveInHierarchy && person.Transform.X is >= 0 and <= 30)
        .Select(person => person.Name).Order());

    private static TaxiVehicleTask? WaitingTaxi => FindAll<TaxiVehicleTask>().Find(taxi => taxi.VehicleState == State.Wait);

    [Theory]
    [InlineData(Leg.Leaving, DiskFault.Hiccup)]
    [InlineData(Leg.Leaving, DiskFault.Full)]
    [InlineData(Leg.Leaving, DiskFault.PowerCut)]
    [InlineData(Leg.Arriving, DiskFault.Hiccup)]
    [InlineData(Leg.Arriving, DiskFault.PowerCut)]
    public void At_whichever_write_the_disk_fails(Leg leg, DiskFault fault)
    {
        FailAtEveryStep(fault, Prepare, check: (_, when) => AssertBothAreMet(when));

        Action Prepare()
        {
            StartAnew();
            TakeSeats();
            if (leg == Leg.Leaving) return () => RunToEnd(DriveAway(to: SISTER_APP));
            RunToEnd(DriveAway(to: SISTER_APP));
            SwitchToApp(SISTER_APP);
            return () =>
            {
                RunToEnd(Arrive());
                Game.Pause();
            };
        }
    }

    [Theory]
    [InlineData(Disturbance.Close)]
    [InlineData(Disturbance.Kill)]
    [InlineData(Disturbance.Pause)]
    [InlineData(Disturbance.Leave)]
    public void In_whichever_moment_they_are_disturbed(Disturbance disturbance) =>
        DisturbAtEveryMoment(StartAnewAndDrive, () => Disturb(disturbance), AssertBothAreMet);

    [Fact]
    public void In_whichever_moment_the_taxi_is_called_again()
    {
        DisturbAtEveryMoment(StartAnewAndDrive, CallAgain, AssertBothAreMet);

        void CallAgain()
        {
            if (Rooms.CurrentRoom != World.Outside.Room || Rooms.IsLoadingRoom) return;
            Phone.StartTask(TAXI, Device.AppIdentifier);
            WaitSeconds(1);
        }
    }

    [Fact]
    public void Paused_as_they_are_driven_in_they_stay_in_the_taxi()
    {
        StartAnew();
        TakeSeats();
        RunToEnd(DriveAway(to: SISTER_APP));
        SwitchToApp(SISTER_APP);
        StartGoingTo(World.Outside);
        WaitUntil(() => FindAll<TaxiVehicleTask>().Exists(taxi => taxi.VehicleState == State.Execute));
        Game.Pause();
        Game.Resume();
        WaitSeconds(1);
        Assert.All(_passengers, name => Assert.True(Person(name).Transform.IsChildOf(WaitingTaxi!.Transform)));
    }

    [Fact]
    public void If_the_other_game_ends_before_they_are_there_they_are_back_at_once()
    {
        StartAnew();
        TakeSeats();
        RunToEnd(DriveAway(to: SISTER_APP));
        Game.Resume();
        WaitSeconds(1);
        Assert.Equal("Ida, Nora", NamesInReach);
        Assert.False(Saves.PhoneTaskIsActive(TAXI));
    }

    private static ManagerBase[] Managers()
    {
        // Both games play in the world of this app, and so use its files.
        var core = ((TestPlatform)Platform.Current).FoldersOf(THIS_APP);
        AppFileInterface.FileInterface = new SimpleFileInterface(core.AppFiles);
        return [new AppManager(), PhoneVehicle.CreatePhone(TAXI, _taxi)];
    }

    private static GameObject BuildTaxi()
    {
        TaxiVehicleTask taxi = PhoneVehicle.Build<TaxiVehicleTask>(_tag);
        taxi.rearDoorAnimator = PhoneVehicle.AddDoor(on: taxi, MenuScene.CreateSprite("Shut"), MenuScene.CreateSprite("Open"));
        taxi.sockets = [PhoneVehicle.AddSeat(on: taxi, -1), PhoneVehicle.AddSeat(on: taxi, 1)];
        return taxi.GameObject;
    }

    private static void TakeSeats()
    {
        foreach (string name in _passengers)
        {
            CharacterController person = Person(name);
            if (person.Transform.IsChildOf(WaitingTaxi!.Transform)) continue;
            Assert.Contains(WaitingTaxi.sockets, seat => seat.TryToReceive(person.GetComponent<SocketHandlerBase>()));
        }
    }

    private static void RunToEnd(IEnumerable<bool> frames)
    {
        const int MOST_FRAMES = 200; // a taxi that a disk fault has stopped never arrives
        foreach (bool _ in frames.Take(MOST_FRAMES)) { }
    }

    private void StartAnew()
    {
        Device.InstalledApps = [THIS_APP, SISTER_APP];
        Device.OpenedApps.Clear();
        if (Device.AppIdentifier != THIS_APP) SwitchToApp(THIS_APP);
        StartNewWorld(home: null, outside: () =>
        {
            PlacementCollider floor = Things.AddFloor();
            foreach (string name in _passengers) BuildPerson(name, 12, floor);
        });
        GoTo(World.Menu); // puts the taxi on the phone
        GoTo(World.Outside);
        Phone.StartTask(TAXI, THIS_APP);
        WaitUntil(() => WaitingTaxi is not null);
    }

    private IEnumerable<bool> StartAnewAndDrive()
    {
        StartAnew();
        return DriveThereAndBack();
    }

    /// <summary>Drives both people to the other game and back. Yields once in each frame.</summary>
    private IEnumerable<bool> DriveThereAndBack()
    {
        foreach (string app in new string[] { SISTER_APP, THIS_APP })
        {
            TakeSeats();
            foreach (bool _ in DriveAway(to: app)) yield return true;
            SwitchToApp(app);
            foreach (bool _ in Arrive()) yield return true;
            Assert.All(_passengers, name => Assert.True(Person(name).Transform.IsChildOf(WaitingTaxi!.Transform)));
        }
    }

    /// <summary>Sends the taxi to a game, until that hides this one. Yields once in each frame.</summary>
    private IEnumerable<bool> DriveAway(string to)
    {
        WaitingTaxi!.GameId = Runner.GetManager<AppManager>()!.GetGameIdFromIdentifier(to);
        WaitingTaxi.StartLeaveTheSceneProcess();

        // The other game needs some frames to start before this one is hidden.
        const int FRAMES_TO_START = 10;
        int framesSinceOpened = 0;
        while (framesSinceOpened < FRAMES_TO_START)
        {
            yield return true;
            Tick();
            if (Device.OpenedApps.LastOrDefault() == to) framesSinceOpened++;
        }
        Game.Pause();
    }

    /// <summary>Goes to the street, and waits until the taxi has driven in. Yields once in each frame.</summary>
    private IEnumerable<bool> Arrive()
    {
        StartGoingTo(World.Outside);
        while (WaitingTaxi is null)
        {
            yield return true;
            Tick();
        }
    }

    private void SwitchToApp(string app)
    {
        Game.Dispose(); // saves
        Device.AppIdentifier = app;
        Restart();
    }

    private void AssertBothAreMet(string when)
    {
        string[] visits = [THIS_APP, SISTER_APP, THIS_APP];
        foreach ((int visit, string app) in visits.Index())
        {
            SwitchToApp(app);
            GoTo(World.Outside);
            WaitSeconds(4);
            if (visit == 0) continue; // at the first visit, they may still be on their way to the other game
            Assert.True(NamesInReach == "Ida, Nora", $"The street of {app} has '{NamesInReach}' {when}.");
        }
        Assert.False(Saves.PhoneTaskIsActive(TAXI), $"The taxi would come once more {when}.");
    }
}

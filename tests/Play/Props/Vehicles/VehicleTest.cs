using Content;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>A test in the street, into which the phone calls vehicles.</summary>
public abstract class VehicleTest() : PlaceTest(Street.Definition)
{
    protected static PhoneSystemManager Phone => ManagerRunner.Find<PhoneSystemManager>()!;

    /// <summary>Everybody in the world, in alphabetical order.</summary>
    protected static string[] People =>
        [.. Scenes.FindComponents<CharacterController>(includeInactive: true).Select(person => person.Name).Order()];

    /// <summary>Waits until it has arrived.</summary>
    protected ShareableVehicleTask Call(string task)
    {
        var vehicle = (ShareableVehicleTask)Phone.StartTask(task, "")!;
        WaitUntil(() => vehicle.VehicleState == State.Wait);
        return vehicle;
    }

    /// <summary>Waits until it is gone.</summary>
    protected void SendAway(ShareableVehicleTask vehicle)
    {
        vehicle.Cancel();
        vehicle.StartLeaveTheSceneProcess();
        WaitUntil(() => vehicle.VehicleState is State.Left or State.Start);
        WaitSeconds(2);
    }
}

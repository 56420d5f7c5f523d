namespace Framework.Extensions;

/// <summary>
/// The spot where a vehicle stands until it is called, such as a fire engine in its station. The vehicle is put back there when it has
/// driven out of the street.
/// </summary>
public sealed class VehicleStation : Prop
{
    public string taskId = ""; // the name of the vehicle's task, by which the phone finds the vehicle as well
    public float roadY; // the y at which the vehicle drives through the street

    private Action? _stopWatching; // the vehicle that was found last

    protected override void Start() => WhenLoaded(FindVehicle);

    /// <summary>Finds the vehicle, and follows its trips. This is called again at each load of the room.</summary>
    private void FindVehicle()
    {
        ShareableVehicleTask? vehicle = Scenes.FindComponents<ShareableVehicleTask>().Find(candidate => candidate.TaskName == taskId);
        if (vehicle is null) return;
        _stopWatching?.Invoke();
        vehicle.OnExecuteStarted += PutOntoRoad;
        vehicle.OnTaskEnded += ParkIfAtHome;
        _stopWatching = WhenGone(() =>
        {
            vehicle.OnExecuteStarted -= PutOntoRoad;
            vehicle.OnTaskEnded -= ParkIfAtHome;
        });
        if (IsInStreet(vehicle)) PutOntoRoad(vehicle); // it was called before the room was complete
        else ParkIfAtHome(vehicle);
    }

    /// <summary>Whether a vehicle drives or waits in the street. Otherwise, it was not called yet, or has left again.</summary>
    private static bool IsInStreet(ShareableVehicleTaskBase vehicle) =>
        vehicle.VehicleState is not (ShareableVehicleTaskBase.State.Start or ShareableVehicleTaskBase.State.Left);

    private void PutOntoRoad(ShareableVehicleTaskBase vehicle)
    {
        vehicle.Transform.Y = roadY;
        SortingGroup group = vehicle.GetRequiredComponent<SortingGroup>();
        group.SetInteractiveSortingLayer();
        group.SortingOrder = ShareableVehicleTaskBase.STREET_SORTING_ORDER;
    }

    private void ParkIfAtHome(ShareableVehicleTaskBase vehicle)
    {
        // A vehicle that is on its way to another game waits beyond the end of the street until that game has fetched it.
        if (!vehicle.IsTaskForCurrentGame || IsInStreet(vehicle)) return;
        vehicle.Transform.SetParent(Transform);
        vehicle.Transform.LocalPosition = Vector3.Zero;

        // From now on, the vehicle is drawn together with the station.
        SortingGroup group = vehicle.GetRequiredComponent<SortingGroup>();
        group.SortingLayerId = 0;
        group.SortingOrder = 0;
    }
}

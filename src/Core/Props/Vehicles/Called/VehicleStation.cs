namespace Framework.Extensions;

/// <summary>
/// The spot where a vehicle stands until it is called, such as a fire engine in its station. The vehicle is put back there when it has
/// driven out of the street.
/// </summary>
public sealed class VehicleStation : Prop
{
    public string taskId = ""; // the name of the task of the vehicle, by which the phone finds it
    public float roadHeight; // the y at which the vehicle drives through the street

    private Action? _leaveVehicle;

    protected override void Start() => WhenLoaded(FindVehicle);

    private void FindVehicle()
    {
        ShareableVehicleTask? vehicle = Scenes.FindComponents<ShareableVehicleTask>().Find(candidate => candidate.TaskName == taskId);
        if (vehicle is null) return;
        _leaveVehicle?.Invoke();
        vehicle.OnExecuteStarted += PutOntoRoad;
        vehicle.OnTaskEnded += Park;
        _leaveVehicle = WhenGone(() =>
        {
            vehicle.OnExecuteStarted -= PutOntoRoad;
            vehicle.OnTaskEnded -= Park;
        });
        if (IsAtHome(vehicle)) Park(vehicle);
        else PutOntoRoad(vehicle); // it was called before the room was complete
    }

    private static bool IsAtHome(ShareableVehicleTaskBase vehicle) =>
        vehicle.VehicleState is ShareableVehicleTaskBase.State.Start or ShareableVehicleTaskBase.State.Left;

    private void PutOntoRoad(ShareableVehicleTaskBase vehicle)
    {
        vehicle.Transform.Y = roadHeight;
        SortingGroup group = vehicle.GetRequiredComponent<SortingGroup>();
        group.SetInteractiveSortingLayer();
        group.SortingOrder = ShareableVehicleTaskBase.STREET_SORTING_ORDER;
    }

    private void Park(ShareableVehicleTaskBase vehicle)
    {
        // A vehicle that is on its way to another game waits beyond the end of the street until that game has fetched it.
        if (!vehicle.IsTaskForCurrentGame || !IsAtHome(vehicle)) return;
        vehicle.Transform.SetParent(Transform);
        vehicle.Transform.LocalPosition = Vector3.Zero;
        SortingGroup group = vehicle.GetRequiredComponent<SortingGroup>();
        group.SortingLayerId = 0;
        group.SortingOrder = 0;
    }
}

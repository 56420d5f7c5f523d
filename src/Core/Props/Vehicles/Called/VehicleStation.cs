namespace Framework.Extensions;

/// <summary>Where a called vehicle stands until somebody calls it, and where it is back once its errand is over.</summary>
public sealed class VehicleStation : Prop
{
    public string taskId = "";
    public float roadHeight; // where it drives

    private Action? _forgetVehicle;

    protected override void Start() => WhenLoaded(TakeIn);

    private void TakeIn()
    {
        ShareableVehicleTask? vehicle = Scenes.FindComponents<ShareableVehicleTask>().Find(it => it.TaskName == taskId);
        if (vehicle is null) return;
        _forgetVehicle?.Invoke();
        vehicle.OnExecuteStarted += Vehicle_OnExecuteStarted;
        vehicle.OnTaskEnded += Vehicle_OnTaskEnded;
        _forgetVehicle = WhenGone(() =>
        {
            vehicle.OnExecuteStarted -= Vehicle_OnExecuteStarted;
            vehicle.OnTaskEnded -= Vehicle_OnTaskEnded;
        });
        if (IsOver(vehicle)) Park(vehicle);
        else Vehicle_OnExecuteStarted(vehicle); // it was called from elsewhere, and is under way already
    }

    private static bool IsOver(ShareableVehicleTaskBase errand) =>
        errand.VehicleState is ShareableVehicleTaskBase.State.Start or ShareableVehicleTaskBase.State.Left;

    private void Vehicle_OnExecuteStarted(ShareableVehicleTaskBase vehicle)
    {
        vehicle.Transform.Y = roadHeight;
        SortingGroup group = vehicle.GetRequiredComponent<SortingGroup>();
        group.SetInteractiveSortingLayer();
        group.SortingOrder = ShareableVehicleTaskBase.STREET_SORTING_ORDER;
    }

    private void Vehicle_OnTaskEnded(ShareableVehicleTaskBase vehicle) => Park(vehicle);

    // A vehicle on its way to another app waits outside until that one has fetched it.
    private void Park(ShareableVehicleTaskBase vehicle)
    {
        if (!vehicle.IsTaskForCurrentGame || !IsOver(vehicle)) return;
        vehicle.Transform.SetParent(Transform);
        vehicle.Transform.LocalPosition = Vector3.Zero;
        SortingGroup group = vehicle.GetRequiredComponent<SortingGroup>();
        group.SortingLayerId = 0;
        group.SortingOrder = 0;
    }
}

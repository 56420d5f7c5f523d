namespace Framework.Extensions;

/// <summary>The sign at the stop: a tap calls the bus, unless a vehicle is about already.</summary>
[Saved]
public class StreetBusMap : Prop, IStreetBusMap
{
    public string taskId = "";
    public float busXPosition; // where the bus stops
    public Clickable openClickable = null!;

    private PhoneSystemManager? _phoneSystemManager;

    public float XPosition => busXPosition;

    protected override void Start()
    {
        ManagerRunner.FindManagerRunner()?.FillManager(ref _phoneSystemManager);
        WhenTapped(openClickable, CallBus);
    }

    private void CallBus()
    {
        bool isBusy = Scenes.FindComponents<ShareableVehicleTaskBase>().Exists(vehicle => vehicle.VehicleState
            is not (ShareableVehicleTaskBase.State.Start or ShareableVehicleTaskBase.State.Left));
        if (!isBusy) _phoneSystemManager?.StartTask(taskId, Platform.Current.AppIdentifier);
    }
}

namespace Framework.Extensions;

/// <summary>The sign at a bus stop. A tap on it calls the bus, unless any vehicle is on its way or waits in the street.</summary>
[Saved]
public class StreetBusMap : Prop, IStreetBusMap
{
    public string taskId = ""; // the name of the bus's task, by which the phone finds the bus
    public float busXPosition; // where the bus stops, in units of the world
    public Clickable openClickable = null!; // the sign

    private PhoneSystemManager? _phoneSystemManager;

    public float XPosition => busXPosition;

    protected override void Start()
    {
        ManagerRunner.FindManagerRunner()?.FillManager(ref _phoneSystemManager);
        WhenTapped(openClickable, CallBus);
    }

    private void CallBus()
    {
        if (!Scenes.FindComponents<ShareableVehicleTaskBase>().Exists(IsBusy))
            _phoneSystemManager?.StartTask(taskId, Platform.Current.AppIdentifier);
    }

    private static bool IsBusy(ShareableVehicleTaskBase vehicle) =>
        vehicle.VehicleState is not (ShareableVehicleTaskBase.State.Start or ShareableVehicleTaskBase.State.Left);
}

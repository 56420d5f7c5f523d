using Framework.UI;
using NavigateMode = Framework.Core.ShareableVehicleTaskBase.NavigateToOtherAppsMode;

namespace Framework.Core;

/// <summary>The two buttons for the vehicle that waits in the street: one sends it to another game, one away.</summary>
[Saved]
public class VehicleNavigatorUIButton : Behaviour
{
    private const float PALE = 0.5f;

    public Button goToPhoneInstalledAppsScreenButton = null!;
    public Button cancelVehicleTaskButton = null!;
    public AudioClip? navigateSound;
    public AudioClip? cancelSound;

    private PhoneSystemManager? _phoneSystemManager;
    private RoomManager? _roomManager;

    private PhoneUI? PhoneUI => _phoneSystemManager?.PhoneUI.OrNone();

    protected override void WhenCreated()
    {
        _phoneSystemManager = ManagerRunner.Find<PhoneSystemManager>();
        _roomManager = ManagerRunner.Find<RoomManager>();
    }

    protected override void Start()
    {
        if (goToPhoneInstalledAppsScreenButton == null || cancelVehicleTaskButton == null)
        {
            Debug.LogWarning($"{GetType().Name} Must have references to go to phone & cancel vehicle buttons!", this);
            return;
        }
        goToPhoneInstalledAppsScreenButton.Clicked.AddListener(GoToPhone);
        cancelVehicleTaskButton.Clicked.AddListener(CancelVehicle);
        Hide();
    }

    protected override void WhenDestroyed()
    {
        goToPhoneInstalledAppsScreenButton.OrNone()?.Clicked.RemoveListener(GoToPhone);
        cancelVehicleTaskButton.OrNone()?.Clicked.RemoveListener(CancelVehicle);
    }

    /// <summary>Only in the street.</summary>
    /// <param name="showNavigation">Whether the vehicle can be sent to another game.</param>
    public void Show(bool showNavigation)
    {
        if (_roomManager?.CurrentRoom is not { RoomType: Room.RoomTypes.Entrance }) return;
        GameObject.IsActiveSelf = true;
        goToPhoneInstalledAppsScreenButton.IsInteractable = showNavigation;
        if (goToPhoneInstalledAppsScreenButton.GetComponent<Image>() is { } face)
            face.Color = face.Color with { A = showNavigation ? 1 : PALE };
        _phoneSystemManager?.DisablePhoneButton();
    }

    public void Hide() => GameObject.IsActiveSelf = false;

    private static ShareableVehicleTask? FindWaitingVehicleOnScene() => Scenes.FindComponents<ShareableVehicleTask>()
        .Find(vehicle => vehicle.VehicleState == ShareableVehicleTaskBase.State.Wait);

    private void GoToPhone()
    {
        if (CoreAppConnectionHandler.IsLinkNeeded && CoreAppConnectionHandler.TryToShowPopup(force: true)) return;
        if (FindWaitingVehicleOnScene() is not { } vehicle) return;
        ListenForEnd(vehicle);
        SoundManager.GetSoundManager()?.Play(navigateSound);
        if (vehicle.navigateToOtherAppsMode == NavigateMode.None) vehicle.StartLeaveTheSceneProcess();
        if (vehicle.navigateToOtherAppsMode != NavigateMode.AfterSceneUI) return;
        _phoneSystemManager?.ShowPhoneUI();
        PhoneUI?.ShowCustomScreen(ScreenType.InstalledGames);
    }

    private void CancelVehicle()
    {
        if (FindWaitingVehicleOnScene() is not { } vehicle) return;
        ListenForEnd(vehicle);
        vehicle.Cancel();
        vehicle.StartLeaveTheSceneProcess();
        if (PhoneUI is { GameObject.IsActiveInHierarchy: true } phone) phone.ShowDefaultScreen();
        _phoneSystemManager?.CancelActiveTask();
        SoundManager.GetSoundManager()?.Play(cancelSound);
        Hide();
    }

    private void ListenForEnd(ShareableVehicleTaskBase vehicle)
    {
        vehicle.OnTaskEnded -= CurrentTask_OnTaskEnded;
        vehicle.OnTaskEnded += CurrentTask_OnTaskEnded;
    }

    private void CurrentTask_OnTaskEnded(ShareableVehicleTaskBase vehicle)
    {
        vehicle.OnTaskEnded -= CurrentTask_OnTaskEnded;
        if (_phoneSystemManager is not { CurrentlyStartedTask: null }) return; // the next one is on its way
        _phoneSystemManager.EnablePhoneButton();
        Hide();
    }
}

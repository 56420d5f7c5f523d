using Framework.UI;
using NavigateMode = Framework.Core.ShareableVehicleTaskBase.NavigateToOtherAppsMode;

namespace Framework.Core;

/// <summary>
/// The two buttons that the child sees in the street while a vehicle waits there. One sends the vehicle to another game of the family, the
/// other one sends it away.
/// </summary>
[Saved]
public class VehicleNavigatorUIButton : Behaviour
{
    private const float DISABLED_ALPHA = 0.5f;

    public Button goToPhoneInstalledAppsScreenButton = null!; // sends the vehicle to another game
    public Button cancelVehicleTaskButton = null!; // sends the vehicle away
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
        goToPhoneInstalledAppsScreenButton.Clicked.AddListener(SendToOtherGame);
        cancelVehicleTaskButton.Clicked.AddListener(CancelVehicle);
        Hide();
    }

    protected override void WhenDestroyed()
    {
        goToPhoneInstalledAppsScreenButton.OrNone()?.Clicked.RemoveListener(SendToOtherGame);
        cancelVehicleTaskButton.OrNone()?.Clicked.RemoveListener(CancelVehicle);
    }

    /// <summary>Shows the buttons if the child is in the street. Meanwhile, the round menu's phone button is off.</summary>
    /// <param name="showNavigation">Whether the vehicle can be sent to another game. If not, that button is disabled.</param>
    public void Show(bool showNavigation)
    {
        if (_roomManager?.CurrentRoom is not { RoomType: Room.RoomTypes.Entrance }) return;
        GameObject.IsActiveSelf = true;
        goToPhoneInstalledAppsScreenButton.IsInteractable = showNavigation;
        if (goToPhoneInstalledAppsScreenButton.GetComponent<Image>() is { } picture)
            picture.Color = picture.Color with { A = showNavigation ? 1 : DISABLED_ALPHA };
        _phoneSystemManager?.DisablePhoneButton();
    }

    public void Hide() => GameObject.IsActiveSelf = false;

    private static ShareableVehicleTask? FindWaitingVehicle() => Scenes.FindComponents<ShareableVehicleTask>()
        .Find(vehicle => vehicle.VehicleState == ShareableVehicleTaskBase.State.Wait);

    private void SendToOtherGame()
    {
        // If the games can't share their world yet, a grown-up is asked to link them first.
        if (CoreAppConnectionHandler.IsLinkNeeded && CoreAppConnectionHandler.TryToShowPopup(force: true)) return;
        if (FindWaitingVehicle() is not { } vehicle) return;
        ListenForEnd(vehicle);
        SoundManager.GetSoundManager()?.Play(navigateSound);
        switch (vehicle.navigateToOtherAppsMode)
        {
            case NavigateMode.None: // mostly, the button is disabled for such a vehicle (see Show)
                vehicle.StartLeaveTheSceneProcess();
                break;
            case NavigateMode.AfterSceneUI:
                AskForGame();
                break;
            case NavigateMode.AfterSelected: // the game was chosen in the street already, so a tap is only heard
                break;
        }
    }

    /// <summary>Opens the phone on the screen on which the child chooses the game.</summary>
    private void AskForGame()
    {
        _phoneSystemManager?.ShowPhoneUI();
        PhoneUI?.ShowCustomScreen(ScreenType.InstalledGames);
    }

    private void CancelVehicle()
    {
        if (FindWaitingVehicle() is not { } vehicle) return;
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
        vehicle.OnTaskEnded -= CurrentTask_OnTaskEnded; // a second tap must not add it twice
        vehicle.OnTaskEnded += CurrentTask_OnTaskEnded;
    }

    private void CurrentTask_OnTaskEnded(ShareableVehicleTaskBase vehicle)
    {
        vehicle.OnTaskEnded -= CurrentTask_OnTaskEnded;
        if (_phoneSystemManager is null) return;
        bool isNextTaskRunning = _phoneSystemManager.CurrentlyStartedTask is not null;
        if (isNextTaskRunning) return;
        _phoneSystemManager.EnablePhoneButton();
        Hide();
    }
}

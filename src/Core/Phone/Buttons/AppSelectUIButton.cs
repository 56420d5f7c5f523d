namespace Framework.Core;

/// <summary>
/// A button of the toy phone for one game of the family. A tap sends the vehicle that waits in the street to that game. If the game is not
/// installed, a grown-up is shown where to get it.
/// </summary>
public class AppSelectUIButton : PhoneSystemUIButton
{
    public int gameId; // the game to which the button leads; with 0, a tap does nothing

    private AppIconLoader? _iconLoader;

    protected override void Start()
    {
        if (appManager.IsActiveGame(gameId))
        {
            DestroyNow(GameObject); // no vehicle drives to the game that it is in
            return;
        }
        SetIconsBasedOnInstallStatus(gameId);
        LoadIconAsync().Forget();
    }

    protected override void WhenDestroyed() => _iconLoader?.Cancel();

    /// <summary>
    /// Shows the button if its game is published, and hides it otherwise. Unlike other buttons, it appears even if the game isn't
    /// installed: a grown-up may want to get it.
    /// </summary>
    public override void SetIconsBasedOnInstallStatus(int gameId)
    {
        bool isShown = gameId == 0 || appManager.IsAppPublished(gameId);
        GameObject.IsActiveSelf = isShown;
        if (!isShown) return;
        HideLockedIcon();
        Enable();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!appManager.IsAppInstalled(gameId))
        {
            if (appManager.IsAppPublished(gameId)) appManager.ShowParentalControl(gameId);
            return;
        }
        if (appManager.IsActiveGame(gameId)) return;
        base.OnPointerClick(pointer);
        CancelCalls(nameof(SetupPhoneUI));
        CallLater(nameof(SetupPhoneUI), TWEEN_DURATION); // once the button has bounced
    }

    /// <summary>Sends the waiting vehicle to the button's game, and puts the phone away.</summary>
    public void SetupPhoneUI()
    {
        if (phoneSystemManager.CurrentlyStartedTask is null) LookForVehicle();
        SendToGame(phoneSystemManager.CurrentlyStartedTask);
        phoneUI.ShowDefaultScreen();
        phoneUI.Hide_Internal(); // without the delay of Hide, because the button has finished bouncing
    }

    private void SendToGame(IShareableTask? task)
    {
        if (task is ShareableVehicleTask vehicle)
        {
            vehicle.GameId = gameId;
            vehicle.StartLeaveTheSceneProcess();
        }
        else
        {
            task?.Execute(gameId); // a small game on the phone, which ignores the number
        }
    }

    /// <summary>Makes a vehicle that is in the street the phone's running task, if there is one.</summary>
    private void LookForVehicle()
    {
        string name = GetType().Name;
        Debug.LogWarning($"{name} Can not start null task! Searching on scene for active task. Icon bundle id {gameId}", this);
        bool isFound = phoneSystemManager.SearchVehicleTaskOnSaveScene();
        if (!isFound) Debug.LogWarning($"{name} Could not find task on scene...", this);
    }

    private async Task LoadIconAsync()
    {
        _iconLoader = new AppIconLoader();
        Sprite? loaded = await _iconLoader.LoadIconAsync(gameId);
        if (loaded == null) Debug.Log($"#{GetType().Name} No icon found for {gameId}.");
        else if (icon != null) icon.Sprite = loaded;
    }
}

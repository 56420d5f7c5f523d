namespace Framework.Core;

/// <summary>
/// A button of the toy phone for one game of the family. A tap sends the vehicle that waits in the street to that game. If the game is not
/// installed, a grown-up is shown where to get it.
/// </summary>
public class AppSelectUIButton : PhoneSystemUIButton
{
    public int gameId; // 0 for a button that leads to no particular game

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

    /// <summary>Shows the button if its game is published, even if that is not installed.</summary>
    public override void SetIconsBasedOnInstallStatus(int gameId)
    {
        GameObject.IsActiveSelf = gameId == 0 || appManager.IsAppPublished(gameId);
        if (!GameObject.IsActiveSelf) return;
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

    /// <summary>Sends the waiting vehicle to the game, and puts the phone away.</summary>
    public void SetupPhoneUI()
    {
        if (phoneSystemManager.CurrentlyStartedTask is null) LookForVehicle();
        if (phoneSystemManager.CurrentlyStartedTask is ShareableVehicleTask vehicle)
        {
            vehicle.GameId = gameId;
            vehicle.StartLeaveTheSceneProcess();
        }
        else
        {
            phoneSystemManager.CurrentlyStartedTask?.Execute(gameId);
        }
        phoneUI.ShowDefaultScreen();
        phoneUI.Hide_Internal();
    }

    /// <summary>Makes a vehicle that is in the street the phone's current task, if there is one.</summary>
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

namespace Framework.Core;

/// <summary>Sends the waiting vehicle to another game of the family, or a grown-up to where that game can be had.</summary>
public class AppSelectUIButton : PhoneSystemUIButton
{
    public int gameId;

    private AppIconLoader? _iconLoader;

    protected override void Start()
    {
        if (appManager.IsActiveGame(gameId))
        {
            DestroyNow(GameObject);
            return;
        }
        SetIconsBasedOnInstallStatus(gameId);
        LoadIconAsync().Forget();
    }

    protected override void WhenDestroyed() => _iconLoader?.Cancel();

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
        CallLater(nameof(SetupPhoneUI), TWEEN_DURATION);
    }

    /// <summary>Sends the vehicle off, and puts the phone away.</summary>
    public void SetupPhoneUI()
    {
        if (phoneSystemManager.CurrentlyStartedTask is null)
        {
            Debug.LogWarning(
                $"{GetType().Name} Can not start null task! Searching on scene for active task. Icon bundle id {gameId}", this);
            if (!phoneSystemManager.SearchVehicleTaskOnSaveScene())
                Debug.LogWarning($"{GetType().Name} Could not find task on scene...", this);
        }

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

    private async Task LoadIconAsync()
    {
        _iconLoader = new AppIconLoader();
        Sprite? loaded = await _iconLoader.LoadIconAsync(gameId);
        if (loaded == null) Debug.Log($"#{GetType().Name} No icon found for {gameId}.");
        else if (icon != null) icon.Sprite = loaded;
    }
}

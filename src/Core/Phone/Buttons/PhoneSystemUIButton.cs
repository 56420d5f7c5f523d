using Framework.UI;

namespace Framework.Core;

/// <summary>Something to tap on the phone: it bounces and clicks. One that does nothing just now is pale.</summary>
public class PhoneSystemUIButton : Behaviour, IClickHandler
{
    public const float SCALE_VALUE_ADD = 0.1f;
    public const float TWEEN_DURATION = 0.25f;

    private const float PALE = 0.5f;

    public AudioClip? tapAudioClip;
    public AudioClip? notificationAudioClip;
    public Image? icon;
    public Image? lockedIcon; // lies over the icon
    public Image? notificationImage; // the badge of a task that is new

    protected PhoneSystemManager phoneSystemManager = null!;
    protected SaveManager saveManager = null!;
    protected AppManager appManager = null!;
    protected PhoneUI phoneUI = null!;
    protected bool isEnabled = true;

    public Sprite? IconSprite { set => icon?.Sprite = value; }

    protected override void WhenCreated() => InitializeManagers();

    void IClickHandler.OnClick(PointerEvent pointer) => OnPointerClick(pointer);

    /// <summary>A button is asked about its task before the screen that it lies on has ever been shown.</summary>
    public virtual void InitializeManagers()
    {
        if (phoneSystemManager != null || ManagerRunner.FindManagerRunner() is not { } runner) return;
        phoneSystemManager = runner.GetManager<PhoneSystemManager>()!;
        saveManager = runner.GetManager<SaveManager>()!;
        appManager = runner.GetManager<AppManager>()!;
        phoneUI = phoneSystemManager.PhoneUI!;
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        Transform.KillTweens(complete: true);
        Transform.PunchScale(new Vector3(SCALE_VALUE_ADD), TWEEN_DURATION);
        SoundManager.GetSoundManager()?.Play(tapAudioClip);
    }

    public virtual void Enable() => Show(isEnabled: true);

    public virtual void Disable() => Show(isEnabled: false);

    /// <summary>Whoever leads to an app that is not on the device is not there either.</summary>
    public virtual void SetIconsBasedOnInstallStatus(int gameId)
    {
        if (gameId != 0 && !(appManager.IsAppPublished(gameId) && appManager.IsAppInstalled(gameId)))
        {
            GameObject.IsActiveSelf = false;
            return;
        }
        HideLockedIcon();
        Enable();
    }

    public void EnableNotificationIcon(bool isSilent = false)
    {
        if (notificationImage == null) return;
        notificationImage.GameObject.IsActiveSelf = true;
        // The game also looks for new tasks while the phone is put away.
        if (!isSilent && GameObject.IsActiveInHierarchy) SoundManager.GetSoundManager()?.Play(notificationAudioClip);
    }

    public void DisableNotificationIcon() => notificationImage.OrNone()?.GameObject.IsActiveSelf = false;

    public void ShowLockedIcon() => ShowLock(true);

    public void HideLockedIcon() => ShowLock(false);

    /// <summary>One vehicle or game at a time, and each only once.</summary>
    protected bool ShouldBeDisabled(string taskId) =>
        phoneSystemManager.CurrentlyStartedTask is not null || phoneSystemManager.IsTaskActiveInJson(taskId);

    private void Show(bool isEnabled)
    {
        this.isEnabled = isEnabled;
        if (icon == null) Debug.LogWarning($"Icon not set on {GameObject}", this);
        else icon.Color = icon.Color with { A = isEnabled ? 1 : PALE };
    }

    private void ShowLock(bool isShown)
    {
        if (lockedIcon == null) Debug.LogWarning($"Locked icon not set on {GameObject}", this);
        else lockedIcon.GameObject.IsActiveSelf = isShown;
    }
}

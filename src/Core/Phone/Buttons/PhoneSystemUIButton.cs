using Framework.UI;

namespace Framework.Core;

/// <summary>
/// A button of the toy phone, which bounces and clicks when it is tapped. Its icon is pale while the button is disabled. It may have a
/// badge, which marks something new, and a lock.
/// </summary>
public class PhoneSystemUIButton : Behaviour, IClickHandler
{
    public const float SCALE_VALUE_ADD = 0.1f; // by how much a tapped button grows for a moment, as a share of its size
    public const float TWEEN_DURATION = 0.25f; // seconds for which a tapped button bounces

    private const float DISABLED_ALPHA = 0.5f;

    public AudioClip? tapAudioClip;
    public AudioClip? notificationAudioClip; // heard when the badge appears
    public Image? icon;
    public Image? lockedIcon; // the lock, which lies over the icon
    public Image? notificationImage; // the badge

    protected PhoneSystemManager phoneSystemManager = null!;
    protected SaveManager saveManager = null!;
    protected AppManager appManager = null!;
    protected PhoneUI phoneUI = null!;
    protected bool isEnabled = true; // whether a tap does anything; the button itself stays switched on, to bounce and to tell why not

    public Sprite? IconSprite { set => icon?.Sprite = value; }

    protected override void WhenCreated() => InitializeManagers();

    void IClickHandler.OnClick(PointerEvent pointer) => OnPointerClick(pointer);

    /// <summary>
    /// Finds the managers, unless they are found already. Call this first if you use a button whose screen was never shown: the button has
    /// not run <see cref="WhenCreated"/> by then.
    /// </summary>
    public virtual void InitializeManagers()
    {
        if (phoneSystemManager != null || ManagerRunner.FindManagerRunner() is not { } runner) return;
        phoneSystemManager = runner.GetManager<PhoneSystemManager>()!;
        saveManager = runner.GetManager<SaveManager>()!;
        appManager = runner.GetManager<AppManager>()!;
        phoneUI = phoneSystemManager.PhoneUI!;
    }

    /// <summary>
    /// Makes the button bounce and click, even if it is disabled. A subclass that does more has to ask <see cref="isEnabled"/> or
    /// <see cref="ShouldBeDisabled"/> itself.
    /// </summary>
    public virtual void OnPointerClick(PointerEvent pointer)
    {
        Transform.KillTweens(complete: true);
        Transform.PunchScale(new Vector3(SCALE_VALUE_ADD), TWEEN_DURATION);
        SoundManager.GetSoundManager()?.Play(tapAudioClip);
    }

    public virtual void Enable() => SetEnabled(true);

    public virtual void Disable() => SetEnabled(false);

    /// <summary>
    /// Hides the button if its game is not published or not installed. Otherwise, unlocks and enables the button. This never shows a hidden
    /// button again.
    /// </summary>
    /// <param name="gameId">The game to which the button leads; 0 if it leads to no other game, and is always available.</param>
    public virtual void SetIconsBasedOnInstallStatus(int gameId)
    {
        bool isAvailable = gameId == 0 || (appManager.IsAppPublished(gameId) && appManager.IsAppInstalled(gameId));
        if (!isAvailable)
        {
            GameObject.IsActiveSelf = false;
            return;
        }
        HideLockedIcon();
        Enable();
    }

    /// <summary>Shows the badge.</summary>
    public void EnableNotificationIcon(bool isSilent = false)
    {
        if (notificationImage == null) return;
        notificationImage.GameObject.IsActiveSelf = true;
        bool isOnScreen = GameObject.IsActiveInHierarchy; // badges are also updated while the phone is put away
        if (!isSilent && isOnScreen) SoundManager.GetSoundManager()?.Play(notificationAudioClip);
    }

    /// <summary>Hides the badge.</summary>
    public void DisableNotificationIcon() => notificationImage.OrNone()?.GameObject.IsActiveSelf = false;

    public void ShowLockedIcon() => SetLocked(true);

    public void HideLockedIcon() => SetLocked(false);

    /// <summary>
    /// Whether a task can't be started now: some task is running, or this very vehicle is on its way here from another game.
    /// </summary>
    protected bool ShouldBeDisabled(string taskId) =>
        phoneSystemManager.CurrentlyStartedTask is not null || phoneSystemManager.IsTaskActiveInJson(taskId);

    private void SetEnabled(bool isEnabled)
    {
        this.isEnabled = isEnabled;
        if (icon == null) Debug.LogWarning($"Icon not set on {GameObject}", this);
        else icon.Color = icon.Color with { A = isEnabled ? 1 : DISABLED_ALPHA };
    }

    private void SetLocked(bool isLocked)
    {
        if (lockedIcon == null) Debug.LogWarning($"Locked icon not set on {GameObject}", this);
        else lockedIcon.GameObject.IsActiveSelf = isLocked;
    }
}

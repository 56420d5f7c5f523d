namespace Framework.Core.Managers;

/// <summary>Which menus lie over a room.</summary>
public enum MenuPreset
{
    /// <summary>The menus with which a child plays: the round menu, and the present that waits in a corner.</summary>
    GamePlay,

    /// <summary>The button that resets the world, as in the main menu.</summary>
    ResetOnly,

    /// <summary>The button of the round menu, which can't be used.</summary>
    OptionsOnly,

    /// <summary>No menus at all.</summary>
    Disabled,
}

/// <summary>
/// Shows and hides the menus, their buttons and the toy phone, and plays the main music. These are the methods that the rest of the game
/// may call. <see cref="MenuManager"/> does the work.
/// </summary>
public abstract class MenuManagerBase : ManagerBase
{
    public override int Order => ManagerOrder.MENU_MANAGER;

    /// <summary>Plays the main menu's music.</summary>
    /// <param name="delay">Seconds until the music starts.</param>
    public abstract void PlayMainMusic(float delay);

    public abstract void StopMainMusic();

    /// <summary>Shows the menus of a preset, and hides all others.</summary>
    public abstract void ChangeMenuToPreset(MenuPreset preset);

    /// <summary>Changes to <see cref="MenuPreset.Disabled"/>.</summary>
    public abstract void ChangeToDisabled();

    /// <summary>Changes to <see cref="MenuPreset.GamePlay"/>, unless a mini game is played.</summary>
    public abstract void ChangeToGamePlay();

    /// <summary>Changes to <see cref="MenuPreset.OptionsOnly"/>.</summary>
    public abstract void ChangeToOptionsOnly();

    /// <summary>Changes to <see cref="MenuPreset.ResetOnly"/>.</summary>
    public abstract void ChangeToResetOnly();

    /// <summary>
    /// Hides the button that resets the world, and the present that waits in a corner. <see cref="LoadMenusStates"/> brings back only the
    /// button; the present comes back with <see cref="ChangeToGamePlay"/>.
    /// </summary>
    public abstract void SaveAndHideAll();

    /// <summary>Notes whether the button that resets the world is visible.</summary>
    public abstract void SaveMenusState();

    /// <summary>Shows or hides the button that resets the world, as it was when that was last noted.</summary>
    public abstract void LoadMenusStates();

    /// <summary>Shows on the phone's button that the phone has something new.</summary>
    public abstract void ShowPhoneNotification();

    public abstract void HidePhoneNotification();

    public abstract void EnablePhoneButton();

    public abstract void DisablePhoneButton();
}

namespace Framework.Core.Managers;

/// <summary>Which menus and buttons lie over a room: all of them, some, or none.</summary>
public enum MenuPreset { GamePlay, ResetOnly, OptionsOnly, Disabled }

/// <summary>
/// Shows and hides the menus, their buttons and the toy phone, and plays the main music. These are the methods that the rest of the game
/// may call. <see cref="MenuManager"/> does the work.
/// </summary>
public abstract class MenuManagerBase : ManagerBase
{
    public override int Order => ManagerOrder.MENU_MANAGER;

    /// <param name="delay">In seconds.</param>
    public abstract void PlayMainMusic(float delay);

    public abstract void StopMainMusic();

    public abstract void ChangeMenuToPreset(MenuPreset preset);

    public abstract void ChangeToDisabled();

    public abstract void ChangeToGamePlay();

    public abstract void ChangeToOptionsOnly();

    public abstract void ChangeToResetOnly();

    /// <summary>
    /// Hides the button that resets the world, and the present that waits in a corner. <see cref="LoadMenusStates"/> only brings back the
    /// button.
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

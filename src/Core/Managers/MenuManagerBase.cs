namespace Framework.Core.Managers;

/// <summary>Which of the menus a room shows.</summary>
public enum MenuPreset { GamePlay, ResetOnly, OptionsOnly, Disabled }

/// <summary>What the rest of the game may ask of the menus.</summary>
public abstract class MenuManagerBase : ManagerBase
{
    public override int Order => ManagerOrder.MENU_MANAGER;

    public abstract void PlayMainMusic(float delay);

    public abstract void StopMainMusic();

    public abstract void ChangeMenuToPreset(MenuPreset preset);

    public abstract void ChangeToDisabled();

    public abstract void ChangeToGamePlay();

    public abstract void ChangeToOptionsOnly();

    public abstract void ChangeToResetOnly();

    public abstract void SaveAndHideAll();

    public abstract void SaveMenusState();

    public abstract void LoadMenusStates();

    public abstract void ShowPhoneNotification();

    public abstract void HidePhoneNotification();

    public abstract void EnablePhoneButton();

    public abstract void DisablePhoneButton();
}

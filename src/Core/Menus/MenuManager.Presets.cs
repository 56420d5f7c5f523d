namespace Framework.Core.Managers;

// Each preset says which menus the child sees: see MenuPreset. The change to a preset shows or hides all three menus, whatever preset there
// was before. There is one exception: the change to GamePlay does nothing while a mini game runs.
public partial class MenuManager
{
    private bool _wasResetShown; // at the last call of SaveMenusState

    public override void ChangeMenuToPreset(MenuPreset preset)
    {
        switch (preset)
        {
            case MenuPreset.GamePlay: ChangeToGamePlay(); break;
            case MenuPreset.ResetOnly: ChangeToResetOnly(); break;
            case MenuPreset.OptionsOnly: ChangeToOptionsOnly(); break;
            case MenuPreset.Disabled: ChangeToDisabled(); break;
            default: Debug.LogWarning($"{GetType().Name} {preset} not defined!", this); break;
        }
    }

    /// <summary>Shows no menus at all, such as while a room loads.</summary>
    public override void ChangeToDisabled()
    {
        menuReset?.Hide();
        menuCollectLater?.Hide();
        menuMain?.Hide();
    }

    /// <summary>Shows the menus with which a child plays in a room.</summary>
    public override void ChangeToGamePlay()
    {
        // The end of any pause or camera movement calls this too, and mini games have those as well.
        if (managerRunner.RunningMiniGames > 0) return;

        menuReset?.Hide();
        if (menuCollectLater is { WasShown: true }) menuCollectLater.Show();
        menuMain?.Show();
        menuMain?.Enable();

        // The round menu may have been hidden while it was unfolded, and a hidden menu can't be folded.
        if (menuMain is { IsOpen: true }) menuMain.Close();
    }

    /// <summary>Shows the button of the round menu, but doesn't let it open.</summary>
    public override void ChangeToOptionsOnly()
    {
        menuReset?.Hide();
        menuCollectLater?.Hide();
        menuMain?.Show();
        menuMain?.Disable();
    }

    /// <summary>Shows only the button that resets the world, as in the main menu.</summary>
    public override void ChangeToResetOnly()
    {
        // The strip is closed first. This stops the camera, and the end of a camera movement shows the menus of play again.
        menuCharacter?.HideInstant(force: true);
        menuReset?.Show();
        menuCollectLater?.Hide();
        menuMain?.Hide();
        menuMain?.Enable(); // in case ChangeToOptionsOnly has disabled it
    }

    public override void SaveAndHideAll()
    {
        SaveMenusState();
        menuReset?.Hide();
        menuCollectLater?.Hide();
    }

    /// <summary>Remembers whether the reset button is shown, for <see cref="LoadMenusStates"/>.</summary>
    public override void SaveMenusState() => _wasResetShown = menuReset is { GameObject.IsActiveSelf: true };

    public override void LoadMenusStates() => menuReset?.GameObject.IsActiveSelf = _wasResetShown;

    /// <summary>Shows or hides the corner in which the present waits. In a corner that is shown, there may still be no present.</summary>
    public void SetActiveBottomRightButtons(bool active) => bottomRightButtons?.IsActiveSelf = active;
}

namespace Framework.Core.Managers;

// A preset is which menus the child sees. Nothing remembers the last one: each shows and hides them all anew.
public partial class MenuManager
{
    private SaveStruct _save;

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

    public override void ChangeToDisabled()
    {
        menuReset?.Hide();
        menuCollectLater?.Hide();
        menuMain?.Hide();
        menuMain?.Close(0, force: false, silent: true);
    }

    public override void ChangeToGamePlay()
    {
        if (managerRunner.RunningMiniGames > 0) return; // the pause or the glide that has ended was none of the room's
        menuReset?.Hide();
        if (menuCollectLater is { WasShown: true }) menuCollectLater.Show();
        menuMain?.Show();
        menuMain?.Enable();

        // It was hidden while it was open; opening an open menu folds it.
        if (menuMain is { IsOpen: true }) menuMain.Open();
    }

    public override void ChangeToOptionsOnly()
    {
        menuReset?.Hide();
        menuCollectLater?.Hide();
        menuMain?.Show();
        menuMain?.Disable();
    }

    public override void ChangeToResetOnly()
    {
        // The strip goes first: closing it stops the camera, and the end of a camera's journey brings back the menus of play.
        menuCharacter?.HideInstant(force: true);
        menuReset?.Show();
        menuCollectLater?.Hide();
        menuMain?.Hide();
        menuMain?.Enable();
        menuMain?.Close(0, force: false, silent: true);
    }

    public override void SaveAndHideAll()
    {
        SaveMenusState();
        menuReset?.Hide();
        menuCollectLater?.Hide();
    }

    public override void SaveMenusState() => _save = new SaveStruct(menuReset is { GameObject.IsActiveSelf: true });

    public override void LoadMenusStates() => menuReset?.GameObject.IsActiveSelf = _save.menuReset;

    public void SetActiveBottomRightButtons(bool active) => bottomRightButtons?.IsActiveSelf = active;

    private readonly record struct SaveStruct(bool menuReset);
}

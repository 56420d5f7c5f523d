namespace Framework.Extensions;

// The button that makes the whole world new if a finger stays on it, and the rows of people at the edge of the screen.
public partial class ManagerEvents
{
    public void MenuResetBegin()
    {
        foreach (MenuModule module in MenuModules(MenuModule.Type.Reset)) module.events1?.Invoke();
    }

    public void MenuResetInterrupt()
    {
        foreach (MenuModule module in MenuModules(MenuModule.Type.Reset)) module.events2?.Invoke();
    }

    public void MenuResetEnd()
    {
        foreach (MenuModule module in MenuModules(MenuModule.Type.Reset)) module.events3?.Invoke();
    }

    public void MenuCharacterOnOpen(int menuIndex)
    {
        foreach (MenuModule module in CharacterMenuModules(menuIndex)) module.events1?.Invoke();
    }

    public void MenuCharacterOnClose(int menuIndex)
    {
        foreach (MenuModule module in CharacterMenuModules(menuIndex)) module.events2?.Invoke();
    }

    private void ListenToMenus()
    {
        if (_managers?.GetManager<MenuManager>() is not { } menus) return;
        if (HasMenuModule(MenuModule.Type.Reset))
        {
            menus.menuReset?.OnResetBegin += MenuResetBegin;
            menus.menuReset?.OnResetInterrupted += MenuResetInterrupt;
            menus.menuReset?.OnResetEnd += MenuResetEnd;
        }
        if (HasMenuModule(MenuModule.Type.Character))
        {
            menus.menuCharacter?.OnOpened += MenuCharacterOnOpen;
            menus.menuCharacter?.OnClosed += MenuCharacterOnClose;
        }
    }

    private void StopListeningToMenus()
    {
        if (_managers?.GetManager<MenuManager>() is not { } menus) return;
        menus.menuReset?.OnResetBegin -= MenuResetBegin;
        menus.menuReset?.OnResetInterrupted -= MenuResetInterrupt;
        menus.menuReset?.OnResetEnd -= MenuResetEnd;
        menus.menuCharacter?.OnOpened -= MenuCharacterOnOpen;
        menus.menuCharacter?.OnClosed -= MenuCharacterOnClose;
    }

    private bool HasMenuModule(MenuModule.Type type) => Present(menuModules).Any(module => module.type == type);

    private IEnumerable<MenuModule> MenuModules(MenuModule.Type type) =>
        IsEnabled ? Present(menuModules).Where(module => module.type == type) : [];

    private IEnumerable<MenuModule> CharacterMenuModules(int menuIndex) => MenuModules(MenuModule.Type.Character)
        .Where(module => module.characterMenuIndex < 0 || module.characterMenuIndex == menuIndex);

    /// <summary>What content has wired to a menu.</summary>
    [Saved]
    public class MenuModule : Actions.Module
    {
        public Type type;
        public int characterMenuIndex; // which row of people; below 0 means any
        public FrameworkEvent? events1; // a finger goes down on the reset button, or a row of people opens
        public FrameworkEvent? events2; // the finger leaves the reset button, in any case; or a row of people closes
        public FrameworkEvent? events3; // the finger has stayed long enough, and the world is made new

        /// <summary>The numbers are saved. No event is raised for the main menu.</summary>
        public enum Type { Main = 0, Reset = 1, Character = 2 }
    }
}

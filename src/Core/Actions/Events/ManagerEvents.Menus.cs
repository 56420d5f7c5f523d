namespace Framework.Extensions;

// The reset button, which makes the whole world new if a finger stays on it, and the rows of people at the edge of the screen.
public partial class ManagerEvents
{
    public void MenuResetBegin()
    {
        foreach (MenuModule module in MenuModules(MenuModule.Type.Reset)) module.ResetBegins?.Invoke();
    }

    public void MenuResetInterrupt()
    {
        foreach (MenuModule module in MenuModules(MenuModule.Type.Reset)) module.ResetIsLetGo?.Invoke();
    }

    public void MenuResetEnd()
    {
        foreach (MenuModule module in MenuModules(MenuModule.Type.Reset)) module.ResetIsDone?.Invoke();
    }

    public void MenuCharacterOnOpen(int menuIndex)
    {
        foreach (MenuModule module in CharacterMenuModules(menuIndex)) module.PeopleOpen?.Invoke();
    }

    public void MenuCharacterOnClose(int menuIndex)
    {
        foreach (MenuModule module in CharacterMenuModules(menuIndex)) module.PeopleClose?.Invoke();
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

    /// <summary>Finds what is wired to a menu, or nothing while the component is switched off.</summary>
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

        // The save format fixes these names. What each event is depends on the type, as the properties below say.
        public FrameworkEvent? events1;
        public FrameworkEvent? events2;
        public FrameworkEvent? events3;

        /// <summary>The numbers are saved. For the main menu, there are no events.</summary>
        public enum Type { Main = 0, Reset = 1, Character = 2 }

        /// <summary>A finger goes down on the reset button.</summary>
        internal FrameworkEvent? ResetBegins => events1;

        /// <summary>The finger leaves the reset button, whether it has stayed long enough or not.</summary>
        internal FrameworkEvent? ResetIsLetGo => events2;

        /// <summary>The finger has stayed long enough, and the world is made new.</summary>
        internal FrameworkEvent? ResetIsDone => events3;

        /// <summary>A row of people opens.</summary>
        internal FrameworkEvent? PeopleOpen => events1;

        /// <summary>A row of people closes.</summary>
        internal FrameworkEvent? PeopleClose => events2;
    }
}

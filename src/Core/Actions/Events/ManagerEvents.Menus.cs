namespace Framework.Extensions;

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

    private void InitMenuEvents(bool onDestroy)
    {
        if (managerRunner?.GetManager<MenuManager>() is not { } menus) return;
        menus.menuReset?.OnResetBegin -= MenuResetBegin;
        menus.menuReset?.OnResetInterrupted -= MenuResetInterrupt;
        menus.menuReset?.OnResetEnd -= MenuResetEnd;
        menus.menuCharacter?.OnOpened -= MenuCharacterOnOpen;
        menus.menuCharacter?.OnClosed -= MenuCharacterOnClose;
        if (onDestroy) return;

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

    private bool HasMenuModule(MenuModule.Type type) => Present(menuModules).Any(module => module.type == type);

    private IEnumerable<MenuModule> MenuModules(MenuModule.Type type) =>
        IsEnabled ? Present(menuModules).Where(module => module.type == type) : [];

    private IEnumerable<MenuModule> CharacterMenuModules(int menuIndex) => MenuModules(MenuModule.Type.Character)
        .Where(module => module.characterMenuIndex < 0 || module.characterMenuIndex == menuIndex);

    [Saved]
    public class MenuModule : Actions.Module
    {
        public Type type;
        public int characterMenuIndex; // below 0 means any

        /// <summary>A reset begins, is interrupted, ends; or the character menu opens, closes.</summary>
        public FrameworkEvent? events1;
        public FrameworkEvent? events2;
        public FrameworkEvent? events3;

        public enum Type { Main = 0, Reset = 1, Character = 2 }
    }
}

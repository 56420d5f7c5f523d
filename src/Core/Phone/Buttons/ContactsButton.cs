namespace Framework.Core;

/// <summary>Leads to the contacts. It has a badge while one of them is new.</summary>
[Saved]
public class ContactsButton : CustomScreenUIButton
{
    private ContactsScreen? _contacts;

    protected override void WhenDestroyed() => _contacts?.OnButtonsCreated -= ContactsScreen_OnButtonsCreated;

    /// <summary>By the screen that made it.</summary>
    public void Initialize()
    {
        InitializeManagers();
        _contacts = phoneUI.PhoneScreens.OfType<ContactsScreen>().LastOrDefault(screen =>
            screen.screenType == ScreenType.Contacts && screen.GetType() == typeof(ContactsScreen));
        screenInfo = _contacts!;
        _contacts?.OnButtonsCreated += ContactsScreen_OnButtonsCreated;
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        DisableNotificationIcon();
    }

    private void ContactsScreen_OnButtonsCreated()
    {
        bool hasNew = Array.Exists(_contacts!.taskButtons, button => button.IsNewAmong(phoneUI.notificationTaskIds));
        if (hasNew) EnableNotificationIcon();
        else DisableNotificationIcon();
    }
}

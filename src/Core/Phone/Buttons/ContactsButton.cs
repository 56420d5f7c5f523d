namespace Framework.Core;

/// <summary>
/// The toy phone's button that opens the contacts. It has a badge while there is a contact that the child has never called.
/// </summary>
[Saved]
public class ContactsButton : CustomScreenUIButton
{
    private ContactsScreen? _contacts; // the screen that the button opens

    protected override void WhenDestroyed() => _contacts?.OnButtonsCreated -= ContactsScreen_OnButtonsCreated;

    /// <summary>Finds the screen that the button opens. Whoever creates the button must call this, or a tap opens nothing.</summary>
    public void Initialize()
    {
        InitializeManagers();
        _contacts = phoneUI.PhoneScreens.OfType<ContactsScreen>().LastOrDefault(screen => screen.screenType == ScreenType.Contacts);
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
        bool hasNewContact = Array.Exists(_contacts!.taskButtons, button => button.IsNewAmong(phoneUI.notificationTaskIds));
        if (hasNewContact) EnableNotificationIcon();
        else DisableNotificationIcon();
    }
}

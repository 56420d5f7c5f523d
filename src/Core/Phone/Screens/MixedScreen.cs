namespace Framework.Core;

/// <summary>
/// The toy phone's first screen. It has buttons for vehicles and for the small games on the phone, one that opens the contacts, and one for
/// Santa's sleigh.
/// </summary>
public class MixedScreen : TaskSelectionScreen
{
    public GameObject buttonsParent = null!;
    public GameObject? contactsScreenReference; // a template with a ContactsButton
    public GameObject? santaButtonPrefab; // a template with a SantaButton

    private ContactsButton? _contactsButton;
    private SantaButton? _santaButton;

    protected override Transform ButtonsParent => buttonsParent.Transform;

    protected override void SetupTaskButtons()
    {
        base.SetupTaskButtons();
        if (phoneUI.showContactsButton && HasContacts() && contactsScreenReference != null)
        {
            _contactsButton = Clone(contactsScreenReference, ButtonsParent).GetRequiredComponent<ContactsButton>();
            _contactsButton.Initialize();
        }
        if (phoneUI.showSantaButton && santaButtonPrefab != null)
            _santaButton = Clone(santaButtonPrefab, ButtonsParent).GetRequiredComponent<SantaButton>();
    }

    protected override void ManagerRunner_OnFocus()
    {
        // Another game may have added tasks meanwhile. Their buttons come before these two, so all are created anew.
        DestroyTaskButtons();
        Destroy(GameObject.Of(_contactsButton));
        Destroy(GameObject.Of(_santaButton));
        SetupTaskButtons();
        base.ManagerRunner_OnFocus();
    }

    /// <summary>Whether this game or another one of the family has brought a task for the contacts.</summary>
    private bool HasContacts() =>
        phoneSystemManager!.GetDataTasks().Exists(task => task.screenType == ScreenType.Contacts)
        || phoneSystemManager.GetJsonTasks().Any(task => task.gotoScreenType == ScreenType.Contacts);
}

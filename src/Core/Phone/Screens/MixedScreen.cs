namespace Framework.Core;

/// <summary>The page that the phone opens with: vehicles and games, and the way to the contacts.</summary>
public class MixedScreen : TaskSelectionScreen
{
    public GameObject buttonsParent = null!;
    public GameObject? contactsScreenReference; // a template: the button that leads there
    public GameObject? santaButtonPrefab;

    private ContactsButton? gotoContactsButton;
    private SantaButton? santaButton;

    protected override Transform ButtonsParent => buttonsParent.Transform;

    protected override void SetupTaskButtons()
    {
        base.SetupTaskButtons();
        // At the very first start, only this game's own are known.
        bool hasContacts = phoneSystemManager!.GetDataTasks().Exists(task => task.screenType == ScreenType.Contacts)
            || phoneSystemManager.GetJsonTasks().Any(task => task.gotoScreenType == ScreenType.Contacts);
        if (phoneUI.showContactsButton && hasContacts && contactsScreenReference != null)
        {
            gotoContactsButton = Clone(contactsScreenReference, ButtonsParent).GetRequiredComponent<ContactsButton>();
            gotoContactsButton.Initialize();
        }
        if (phoneUI.showSantaButton && santaButtonPrefab != null)
            santaButton = Clone(santaButtonPrefab, ButtonsParent).GetRequiredComponent<SantaButton>();
    }

    protected override void ManagerRunner_OnFocus()
    {
        DestroyTaskButtons();
        Destroy(GameObject.Of(gotoContactsButton));
        Destroy(GameObject.Of(santaButton));
        SetupTaskButtons();
        base.ManagerRunner_OnFocus();
    }
}

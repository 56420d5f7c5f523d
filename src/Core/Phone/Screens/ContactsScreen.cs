namespace Framework.Core;

/// <summary>The toy phone's screen with the people whom the child can call. They come into the street with a vehicle.</summary>
[Saved]
public class ContactsScreen : TaskSelectionScreen
{
    public GameObject iconsParent = null!; // the parent of the people's buttons
    public GameObject contactsButtonPrefab = null!; // a template with a TaskSelectUIButton

    protected override GameObject ButtonTemplate => contactsButtonPrefab;

    protected override Transform ButtonsParent => iconsParent.Transform;

    public override void Show(string taskId)
    {
        base.Show(taskId);
        phoneUI.backButton.IsActiveSelf = true;
    }

    protected override void ManagerRunner_OnFocus()
    {
        // Another game may have added people meanwhile.
        DestroyTaskButtons();
        SetupTaskButtons();
        base.ManagerRunner_OnFocus();
    }
}

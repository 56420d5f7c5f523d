namespace Framework.Core;

/// <summary>The people who come when they are called.</summary>
[Saved]
public class ContactsScreen : TaskSelectionScreen
{
    public GameObject iconsParent = null!;
    public GameObject contactsButtonPrefab = null!; // has a TaskSelectUIButton

    protected override GameObject ButtonTemplate => contactsButtonPrefab;

    protected override Transform ButtonsParent => iconsParent.Transform;

    public override void Show(string taskId)
    {
        base.Show(taskId);
        phoneUI.backButton.IsActiveSelf = true;
    }

    protected override void ManagerRunner_OnFocus()
    {
        DestroyTaskButtons();
        SetupTaskButtons();
        base.ManagerRunner_OnFocus();
    }
}

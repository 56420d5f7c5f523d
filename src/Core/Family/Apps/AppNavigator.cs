namespace Framework.Core;

/// <summary>A door into a room of another app. What the fingers hold goes along, for the apps share their rooms.</summary>
[Saved]
public sealed class AppNavigator : RoomNavigator
{
    public AppStatusController goToApp = null!;
    public string goToRoomName = "";

    protected override void Start()
    {
        base.Start();
        gotToRoomName = goToRoomName;
    }

    // In this very room they stay where they fall.
    public override void AddToTransferList(IInput input)
    {
        if (currentRoom.OrNone()?.Name != goToRoomName) base.AddToTransferList(input);
    }

    public override IEnumerator IE_PrepareRoomChange()
    {
        foreach (IInput held in inputManager?.GetInputs() ?? []) AddToTransferList(held);
        inputManager?.DropAllInputs();
        yield return Wait.EndOfFrame;

        if (this == null) yield break;
        if (GameObject.IsActiveInHierarchy && goToApp.IsAppInstalled) TransferItems();
        else ClearItemsTransferList();
        GoToApp();
    }

    /// <summary>Has the other app open its room, if it is installed.</summary>
    public void GoToApp()
    {
        if (!GameObject.IsActiveInHierarchy) return;
        TakeTouches(true); // first, for the room may be saved before the other app is there
        if (!goToApp.IsAppInstalled)
        {
            Debug.LogWarning($"{GetType().Name}## Can not open app {goToApp.BundleId}", this);
            return;
        }

        if (!saveManager.OpenAppAtRoom(GoToRoomToJOSN, goToApp.OpenApp)) RoomManager_OnSimpleUnfocusFocus();
    }

    /// <summary>Notes down which room the other app is to open.</summary>
    public void GoToRoomToJOSN() => saveManager.SetGoToRoomInfo(goToRoomName, startLocation);
}

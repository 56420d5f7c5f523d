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
        if (GoToApp()) TransferItems(); // still in time, for that app takes over between two frames
        else RoomManager_OnSimpleUnfocusFocus();
    }

    /// <summary>Has the other app open its room. False if it cannot be opened: nobody leaves then.</summary>
    public bool GoToApp()
    {
        if (!GameObject.IsActiveInHierarchy) return false;
        TakeTouches(true); // first, for the room may be saved before the other app is there
        if (goToApp.IsAppInstalled) return saveManager.OpenAppAtRoom(GoToRoomToJOSN, goToApp.OpenApp);
        Debug.LogWarning($"{GetType().Name}## Can not open app {goToApp.BundleId}", this);
        return false;
    }

    /// <summary>Notes down which room the other app is to open.</summary>
    public void GoToRoomToJOSN() => saveManager.SetGoToRoomInfo(goToRoomName, startLocation);
}

namespace Framework.Core;

/// <summary>
/// A door into a room of another game of the family. All games play in the same world, so whatever the fingers hold goes through the door
/// as well.
/// </summary>
[Saved]
public sealed class AppNavigator : RoomNavigator
{
    public AppStatusController goToApp = null!; // knows the other game
    public string goToRoomName = "";

    protected override void Start()
    {
        base.Start();
        gotToRoomName = goToRoomName; // the base class sends things to the room of this name
    }

    /// <summary>
    /// Takes a thing along, except where both games share a room, such as the street, and the door leads from that room into the same one.
    /// Then the thing just stays there.
    /// </summary>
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
        bool isOpening = GoToApp();
        if (isOpening) TransferItems(); // this is early enough, because the other game takes over only after this frame
        else RoomManager_OnSimpleUnfocusFocus(); // makes the door ready for the next touch
    }

    /// <summary>Lets the other game open its room.</summary>
    /// <returns>False if the other game can't be opened. Then the child and all things stay here.</returns>
    public bool GoToApp()
    {
        if (!GameObject.IsActiveInHierarchy) return false;
        TakeTouches(true); // this must come first, because the room may be saved before the other game opens
        if (goToApp.IsAppInstalled) return saveManager.OpenAppAtRoom(noteRoom: GoToRoomToJOSN, goToApp.OpenApp);
        Debug.LogWarning($"{GetType().Name}## Can not open app {goToApp.BundleId}", this);
        return false;
    }

    /// <summary>Writes into a shared file which room the other game has to open.</summary>
    public void GoToRoomToJOSN() => saveManager.SetGoToRoomInfo(goToRoomName, startLocation);
}

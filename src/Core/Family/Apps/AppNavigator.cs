namespace Framework.Core;

/// <summary>
/// A door into a room of another game of the family. All games play in the same world, so whatever the fingers hold goes through the door
/// as well.
/// </summary>
/// <remarks>
/// When the child goes through, the door notes and drops what the fingers hold. After that frame, it writes down the room for the other
/// game, opens that game, and moves the things into the room. If the other game can't be opened, everything stays here.
/// </remarks>
[Saved]
public sealed class AppNavigator : RoomNavigator
{
    public AppStatusController goToApp = null!; // knows the other game
    public string goToRoomName = ""; // the room of the other game

    protected override void Start()
    {
        base.Start();
        gotToRoomName = goToRoomName; // the base class's field, with a "t": things are sent to the room that it names
    }

    /// <summary>
    /// Takes a thing along, unless the door leads into the room where it stands. That can be in a room which both games share, such as the
    /// street. Then the thing just stays there.
    /// </summary>
    public override void AddToTransferList(IInput input)
    {
        if (currentRoom.OrNone()?.Name != goToRoomName) base.AddToTransferList(input);
    }

    public override IEnumerator IE_PrepareRoomChange()
    {
        TakeFromFingers();
        yield return Wait.EndOfFrame;

        if (this == null) yield break;
        bool isOpening = GoToApp();
        if (isOpening) TransferItems(); // this is early enough, because the other game takes over only after this frame
        else GetReadyAgain();
    }

    /// <summary>Lets the other game open its room.</summary>
    /// <returns>False if the other game can't be opened. Then the child and all things stay here.</returns>
    public bool GoToApp()
    {
        if (!GameObject.IsActiveInHierarchy) return false;
        TakeTouches(isOn: true); // first, because the room may be saved before the other game opens, and a saved door must answer touches
        if (goToApp.IsAppInstalled) return saveManager.OpenAppAtRoom(noteRoom: GoToRoomToJOSN, goToApp.OpenApp);
        Debug.LogWarning($"{GetType().Name}## Can not open app {goToApp.BundleId}", this);
        return false;
    }

    /// <summary>Writes into a shared file which room the other game has to open.</summary>
    public void GoToRoomToJOSN() => saveManager.SetGoToRoomInfo(goToRoomName, startLocation);
}

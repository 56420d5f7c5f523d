namespace Framework.Custom;

/// <summary>
/// Moves people from one socket to another, such as from a gate to the bench of a boat. A button then appears, with which the child
/// confirms the move. If that doesn't happen, the next save can move the people back.
/// </summary>
/// <remarks>
/// A save leaves people in the second socket if the move was confirmed, if <see cref="RevertOnSave"/> is off, or if they are leaving the
/// room with the child. In all other cases, it moves them back.
/// </remarks>
[Saved]
public class CorvelleSecondSocketDetector : Prop
{
    public GameObject? Target; // what the second socket belongs to, such as the boat
    public string SocketName = ""; // the name of the second socket
    public Socket TransferFromSocket = null!; // the first socket
    public Clickable? Transferclick; // the button that confirms the move
    public bool RevertOnSave; // whether a save moves people back if the move was not confirmed
    public bool KeepInSocket; // whether people who are moved back stay in the first socket; otherwise they drop out of it
    public Socket? transferToSocket; // the second socket; found by its name if it is null

    private Transform? _lastMoved; // the person who was moved last; null if nobody has to be moved back
    private InputManager? _fingers;
    private bool _isConfirmed; // this never ends, because the button also takes the child to another room

    protected override void Start()
    {
        ShowButton(false);
        WhenTapped(Transferclick, Confirm);
        _fingers = ManagerRunner.Find<InputManager>();
        BeforeSave(SettleTransfer);
    }

    /// <summary>
    /// Moves everybody to the second socket. Nothing happens if that socket is full or can't be found. If it has room for only some people,
    /// the others fall down.
    /// </summary>
    public void Transfer()
    {
        if (transferToSocket == null) SetTransferSocket();
        if (transferToSocket == null || transferToSocket.IsFull) return;
        while (MoveFirst(TransferFromSocket, transferToSocket)) ShowButton(true);
    }

    /// <summary>Finds the second socket by its name, unless it is known already.</summary>
    public void SetTransferSocket()
    {
        if (Target is not { IsActiveInHierarchy: true } target || transferToSocket != null) return;
        transferToSocket = target.GetComponentsBelow<Socket>().FindLast(socket => socket.Name == SocketName);
    }

    /// <summary>Moves people back, unless they are leaving the room with the child.</summary>
    public void RevertTransfer()
    {
        if (transferToSocket == null || _lastMoved == null) return;
        bool areLeaving = RoomNavigator.IsLeaving(_lastMoved.GetComponent<Draggable>()); // one of them tells, because they go together
        if (areLeaving) return;

        // Nobody is moved back to a full socket, because they would fall down. Unless they are kept there, each makes room for the next.
        while (!TransferFromSocket.IsFull && MoveFirst(transferToSocket, TransferFromSocket))
        {
            if (!KeepInSocket) TransferFromSocket.TryToRemoveAll(drop: true);
        }
        _lastMoved = null;
        ShowButton(false);
    }

    private void Confirm()
    {
        _fingers?.DropAllInputs(); // another finger may be about to pull somebody out
        _isConfirmed = true;
    }

    /// <summary>Ends the move before a save.</summary>
    private void SettleTransfer()
    {
        if (_isConfirmed) _fingers?.DropAllInputs(); // a finger may have taken hold of somebody since
        else if (RevertOnSave) RevertTransfer();
    }

    /// <summary>Moves the first person of one socket to the other. If that doesn't take them, they fall down.</summary>
    /// <returns>False if there was nobody, or if they could not be taken out.</returns>
    private bool MoveFirst(Socket from, Socket to)
    {
        if (from.Count == 0) return false;
        if (from.TryToRemove(Socket.RemoveItemOptions.First, drop: true) is not { } person) return false;
        _lastMoved = person.Transform;
        to.TryToReceive(_lastMoved); // this ends the fall that has just begun; if the socket is full, the person goes on falling
        _lastMoved.LocalScale = Vector3.One; // somebody may have been smaller in the first socket
        return true;
    }

    private void ShowButton(bool isShown) => Transferclick.OrNone()?.GameObject.IsActiveSelf = isShown;
}

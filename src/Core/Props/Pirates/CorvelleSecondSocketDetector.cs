namespace Framework.Custom;

/// <summary>
/// Moves people from one socket to another, such as from a gate to the bench of a boat. A button then appears. If the child presses it,
/// they stay there. If not, they can be moved back before the room is saved.
/// </summary>
[Saved]
public class CorvelleSecondSocketDetector : Prop
{
    public GameObject? Target; // what the second socket belongs to, such as the boat
    public string SocketName = ""; // the name of the second socket
    public Socket TransferFromSocket = null!; // the first socket
    public Clickable? Transferclick; // the button that confirms the move
    public bool RevertOnSave; // whether a save moves people back, if the move was not confirmed
    public bool KeepInSocket; // whether people who are moved back stay in the first socket; if not, they drop out of it
    public Socket? transferToSocket; // the second socket; found by its name if it is null

    private Transform? _lastMoved;
    private InputManager? _fingers;
    private bool _isConfirmed;

    protected override void Start()
    {
        ShowButton(false);
        WhenTapped(Transferclick, Confirm);
        _fingers = ManagerRunner.Find<InputManager>();
        BeforeSave(SettleTransfer);
    }

    /// <summary>Moves everybody to the second socket. Nothing happens if that socket is full or can't be found.</summary>
    public void Transfer()
    {
        if (transferToSocket == null) SetTransferSocket();
        if (transferToSocket == null || transferToSocket.IsFull) return;
        while (MoveFirst(TransferFromSocket, transferToSocket)) ShowButton(true);
    }

    /// <summary>Finds the second socket by its name.</summary>
    public void SetTransferSocket()
    {
        if (Target is not { IsActiveInHierarchy: true } target || transferToSocket != null) return;
        transferToSocket = target.GetComponentsBelow<Socket>().FindLast(socket => socket.Name == SocketName);
    }

    /// <summary>Moves people back, unless they are leaving the room with the child.</summary>
    public void RevertTransfer()
    {
        if (transferToSocket == null || _lastMoved == null) return;
        if (RoomNavigator.IsLeaving(_lastMoved.GetComponent<Draggable>())) return;

        // Nobody is moved back to a full socket, because they would fall out of it.
        while (!TransferFromSocket.IsFull && MoveFirst(transferToSocket, TransferFromSocket))
        {
            if (!KeepInSocket) TransferFromSocket.TryToRemoveAll(drop: true);
        }
        _lastMoved = null;
        ShowButton(false);
    }

    private void Confirm()
    {
        _fingers?.DropAllInputs();
        _isConfirmed = true;
    }

    private void SettleTransfer()
    {
        if (_isConfirmed) _fingers?.DropAllInputs();
        else if (RevertOnSave) RevertTransfer();
    }

    /// <summary>Moves the first item of one socket to the other.</summary>
    /// <returns>False if there was none, or if it could not be taken out.</returns>
    private bool MoveFirst(Socket from, Socket to)
    {
        if (from.Count == 0 || from.TryToRemove(Socket.RemoveItemOptions.First, drop: true) is not { } item) return false;
        _lastMoved = item.Transform;
        to.TryToReceive(_lastMoved);
        _lastMoved.LocalScale = Vector3.One;
        return true;
    }

    private void ShowButton(bool isShown) => Transferclick.OrNone()?.GameObject.IsActiveSelf = isShown;
}

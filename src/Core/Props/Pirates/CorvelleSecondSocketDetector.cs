namespace Framework.Custom;

/// <summary>
/// Sends whoever is in one place to another, such as a seat in a boat. They stay there if the child presses the button that
/// then appears; else they are back before the room is saved.
/// </summary>
[Saved]
public class CorvelleSecondSocketDetector : Prop
{
    public GameObject? Target; // holds the other place
    public string SocketName = ""; // of that place
    public Socket TransferFromSocket = null!;
    public Clickable? Transferclick;
    public bool RevertOnSave;
    public bool KeepInSocket;
    public Socket? transferToSocket;

    private Transform? socketElement; // who was moved last
    private InputManager? inputManager;
    private bool isClicked;

    protected override void Start()
    {
        ShowButton(false);
        WhenTapped(Transferclick, Confirm);
        inputManager = ManagerRunner.Find<InputManager>();
        BeforeSave(SettleTransfer);
    }

    /// <summary>Moves everything over. Without another place, nobody leaves this one.</summary>
    public void Transfer()
    {
        if (transferToSocket == null) SetTransferSocket();
        if (transferToSocket == null || transferToSocket.IsFull) return;
        while (MoveFirst(TransferFromSocket, transferToSocket)) ShowButton(true);
    }

    public void SetTransferSocket()
    {
        if (Target is not { IsActiveInHierarchy: true } target || transferToSocket != null) return;
        transferToSocket = target.GetComponentsBelow<Socket>().FindLast(socket => socket.Name == SocketName);
    }

    /// <summary>Whoever the child has put there, or takes along just now, is not called back.</summary>
    public void RevertTransfer()
    {
        if (transferToSocket == null || socketElement == null) return;
        if (RoomNavigator.IsLeaving(socketElement.GetComponent<Draggable>())) return;
        while (!TransferFromSocket.IsFull && MoveFirst(transferToSocket, TransferFromSocket)) // else they would fall out
        {
            if (!KeepInSocket) TransferFromSocket.TryToRemoveAll(drop: true);
        }
        socketElement = null;
        ShowButton(false);
    }

    private void Confirm()
    {
        inputManager?.DropAllInputs();
        isClicked = true;
    }

    private void SettleTransfer()
    {
        if (isClicked) inputManager?.DropAllInputs();
        else if (RevertOnSave) RevertTransfer();
    }

    /// <returns>Whether there was one that might leave.</returns>
    private bool MoveFirst(Socket from, Socket to)
    {
        if (from.Count == 0 || from.TryToRemove(Socket.RemoveItemOptions.First, drop: true) is not { } item) return false;
        socketElement = item.Transform;
        to.TryToReceive(socketElement);
        socketElement.LocalScale = Vector3.One;
        return true;
    }

    private void ShowButton(bool isShown) => Transferclick.OrNone()?.GameObject.IsActiveSelf = isShown;
}

namespace Framework.Extensions;

/// <summary>
/// One thing that shows in several sockets at once, as an earring does on both ears. Whichever is pulled off, the finger
/// gets the original and the twins are gone.
/// </summary>
[Saved]
public class DraggableTwins : Behaviour
{
    public SocketTag[] cloneSockets = []; // these get twins
    public SocketTag[] originalSocketTags = []; // when one of these takes the original; none means any
    public int nthSocketParent; // how far above that socket the search starts
    public SocketHandlerBase? socketHandlerBase;
    public List<DraggableTwins> clones = [];
    public DraggableTwins? original;

    private bool IsPreview => Name.Contains(DraggablePreview.PREVIEW);

    private bool HidesOthers => Name.Contains(DraggablePreview.HIDE_OTHERS);

    protected override void WhenCreated()
    {
        clones ??= [];
        socketHandlerBase = socketHandlerBase.OrNone() ?? GetComponent<SocketHandlerBase>();
        if (socketHandlerBase is null)
        {
            Debug.LogError($"{Name} missing SocketHandlerBase component!", this);
            return;
        }
        socketHandlerBase.onReceivedBySocket += Draggable_ReceivedBySocket;
        socketHandlerBase.onRemovedFromSocket += Draggable_RemovedFromSocket;
    }

    protected override void WhenDestroyed()
    {
        socketHandlerBase?.onReceivedBySocket -= Draggable_ReceivedBySocket;
        socketHandlerBase?.onRemovedFromSocket -= Draggable_RemovedFromSocket;
    }

    /// <returns>Whether the socket took the twin; if not, there is none.</returns>
    public bool InstantiateTwinInSocket(Socket socket)
    {
        DraggableTwins twin = Clone(this, socket.Transform);
        twin.SetLocalScale(1);
        twin.Transform.Children.FirstOrDefault()?.LocalPosition = Vector3.Zero; // the original's may still be on its way there
        twin.original = this;
        twin.clones = [];
        twin.GameObject.HideFlags = GameObject.HideFlags;
        twin.socketHandlerBase!.CurrentSocket = null;
        socketHandlerBase!.onReceivedBySocket -= Draggable_ReceivedBySocket;

        if (socket.TryToReceive(twin.socketHandlerBase, setting: new() { disableTweens = true, ignoreMaxLimit = IsPreview }))
        {
            clones.Add(twin);
            return true;
        }
        twin.Vanish();
        return false;
    }

    /// <param name="silent">Their sockets tell nobody that they have left.</param>
    public void DestroyClones(bool silent)
    {
        DraggableTwins[] twins = [.. clones.Where(twin => twin != null)];
        clones.Clear();
        foreach (DraggableTwins twin in twins)
        {
            twin.IsEnabled = false; // or its leaving would fetch the original to its place
            SocketHandlerBase handler = twin.socketHandlerBase!;
            Socket? socket = handler.CurrentSocket;
            if (silent && socket is not null) socket.ForceRemoveFromElements(handler);
            else handler.DiscardFromCurrentSocket(drop: true);
            if (twin.HidesOthers) socket?.ActivateAllElements();
            twin.Vanish();
        }
    }

    /// <summary>Copies each twin once more, under its socket.</summary>
    public void InstantiateClones()
    {
        if (!IsEnabled) return;
        foreach (DraggableTwins twin in clones)
        {
            if (twin.OrNone()?.socketHandlerBase?.CurrentSocket is { } socket) Clone(twin, socket.Transform);
            else Debug.Log($"{this} can not reinstantiate clone {twin?.Name}!");
        }
    }

    protected virtual void Draggable_ReceivedBySocket(Socket socket)
    {
        if (!IsEnabled) return;
        if (original != null)
        {
            if (HidesOthers) socket.DeactivateAllElements([socketHandlerBase!]);
        }
        else if (originalSocketTags is not { Length: > 0 } || socket.HasTag(originalSocketTags))
        {
            FindSocketAndInstantiate(socket);
        }
    }

    protected virtual void FindSocketAndInstantiate(Socket socket)
    {
        if (FindSearchRoot(socket) is not { } root) return;
        DestroyClones(silent: true);
        MakeTwins(socket, root.GetComponentsBelow<Socket>(includeInactive: true));
    }

    protected virtual void Draggable_RemovedFromSocket(Socket socket)
    {
        if (!IsEnabled) return;
        if (original != null)
        {
            HandOverTo(original);
            return;
        }
        DestroyClones(silent: false);
        socketHandlerBase!.onReceivedBySocket -= Draggable_ReceivedBySocket; // still there if it made no twin
        socketHandlerBase.onReceivedBySocket += Draggable_ReceivedBySocket;
    }

    protected Transform? FindSearchRoot(Socket socket)
    {
        Transform? root = socket.Transform.GetNthParent(nthSocketParent);
        if (root is null) Debug.LogError($"{Name} socket has no parent", this);
        return root;
    }

    protected void MakeTwins(Socket receiving, IEnumerable<Socket> near)
    {
        foreach (Socket socket in near.Where(socket => socket != receiving && socket.HasTag(cloneSockets)))
        {
            if (!InstantiateTwinInSocket(socket)) Debug.LogWarning($"{this} unable to add clone to {receiving.Name}", this);
        }
    }

    private void HandOverTo(DraggableTwins real)
    {
        real.Transform.Position = Transform.Position;
        if (!IsPreview && ManagerRunner.Find<InputManager>() is { InputsCount: > 0 } input)
            input.SwitchInput(GetComponent<Draggable>()!, real.GetComponent<Draggable>()!, Transform.Position);
        real.socketHandlerBase!.DiscardFromCurrentSocket(drop: true);
    }

    // A save in this very frame would still find it.
    private void Vanish()
    {
        GameObject.HideFlags = NEVER_SAVE;
        Destroy(GameObject);
    }
}

namespace Framework.Extensions;

/// <summary>
/// Shows an item in several sockets at once, as an earring on both ears. One socket holds the original, and the others hold copies of it,
/// its twins. Whichever of them a finger pulls off, the finger gets the original, and the twins vanish. This component is on the original
/// and on its twins.
/// </summary>
[Saved]
public class DraggableTwins : Behaviour
{
    public SocketTag[] cloneSockets = []; // sockets with one of these tags get a twin
    public SocketTag[] originalSocketTags = []; // an original has twins only in sockets with one of these tags; if empty, in all
    public int nthSocketParent; // sockets for twins are searched below the object that is so many levels above the original's socket
    public SocketHandlerBase? socketHandlerBase; // the handler on the same object
    public List<DraggableTwins> clones = []; // if this is an original, its twins
    public DraggableTwins? original; // if this is a twin, its original; null for an original

    // A DraggablePreview marks its copy of an item by the copy's name.
    private bool IsPreview => Name.Contains(DraggablePreview.PREVIEW);

    /// <summary>Whether this is a preview that hides the other items in its socket.</summary>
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

    /// <summary>Makes a twin of this original in a socket.</summary>
    /// <returns>Whether the socket has taken the twin. If not, the twin is destroyed.</returns>
    public bool InstantiateTwinInSocket(Socket socket)
    {
        DraggableTwins twin = Clone(this, socket.Transform);
        twin.SetLocalScale(1);
        twin.Transform.Children.FirstOrDefault()?.LocalPosition = Vector3.Zero; // the original's picture may still glide to its place
        twin.original = this;
        twin.clones = [];
        twin.GameObject.HideFlags = GameObject.HideFlags;
        twin.socketHandlerBase!.CurrentSocket = null;
        socketHandlerBase!.onReceivedBySocket -= Draggable_ReceivedBySocket; // Draggable_RemovedFromSocket begins to listen again

        if (socket.TryToReceive(twin.socketHandlerBase, setting: new() { disableTweens = true, ignoreMaxLimit = IsPreview }))
        {
            clones.Add(twin);
            return true;
        }
        twin.Vanish();
        return false;
    }

    /// <summary>Destroys all twins of this original.</summary>
    /// <param name="silent">Whether their sockets tell nobody that the twins have left.</param>
    public void DestroyClones(bool silent)
    {
        DraggableTwins[] twins = [.. clones.Where(twin => twin != null)];
        clones.Clear();
        foreach (DraggableTwins twin in twins)
        {
            twin.IsEnabled = false; // a twin that leaves its socket would otherwise bring the original there
            SocketHandlerBase handler = twin.socketHandlerBase!;
            Socket? socket = handler.CurrentSocket;
            if (silent && socket is not null) socket.ForceRemoveFromElements(handler);
            else handler.DiscardFromCurrentSocket(drop: true);
            if (twin.HidesOthers) socket?.ActivateAllElements();
            twin.Vanish();
        }
    }

    /// <summary>Makes one more copy of each twin, as a child of the twin's socket.</summary>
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

    /// <summary>Makes the twins of this original.</summary>
    /// <param name="socket">The socket that holds the original.</param>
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
            BringOriginal(original);
            return;
        }
        DestroyClones(silent: false);

        // The original stopped listening when it made its first twin. The first line is for an original that made none, and still listens.
        socketHandlerBase!.onReceivedBySocket -= Draggable_ReceivedBySocket;
        socketHandlerBase.onReceivedBySocket += Draggable_ReceivedBySocket;
    }

    /// <summary>Finds the object on and below which there are sockets for twins.</summary>
    /// <param name="socket">The socket that holds the original.</param>
    protected Transform? FindSearchRoot(Socket socket)
    {
        Transform? root = socket.Transform.GetNthParent(nthSocketParent);
        if (root is null) Debug.LogError($"{Name} socket has no parent", this);
        return root;
    }

    /// <summary>Makes a twin in each socket that is for twins.</summary>
    /// <param name="receiving">The socket that holds the original.</param>
    /// <param name="near">The sockets to choose from.</param>
    protected void MakeTwins(Socket receiving, IEnumerable<Socket> near)
    {
        foreach (Socket socket in near.Where(socket => socket != receiving && socket.HasTag(cloneSockets)))
        {
            if (!InstantiateTwinInSocket(socket)) Debug.LogWarning($"{this} unable to add clone to {receiving.Name}", this);
        }
    }

    /// <summary>Brings the original to this twin, and puts it into the finger that has pulled the twin off.</summary>
    private void BringOriginal(DraggableTwins real)
    {
        real.Transform.Position = Transform.Position;
        if (!IsPreview && ManagerRunner.Find<InputManager>() is { InputsCount: > 0 } input)
            input.SwitchInput(GetComponent<Draggable>()!, real.GetComponent<Draggable>()!, Transform.Position);
        real.socketHandlerBase!.DiscardFromCurrentSocket(drop: true);
    }

    // A destroyed object exists until the frame ends. The flag keeps it out of a save that is written in this frame.
    private void Vanish()
    {
        GameObject.HideFlags = NEVER_SAVE;
        Destroy(GameObject);
    }
}

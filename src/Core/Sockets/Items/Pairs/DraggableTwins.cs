namespace Framework.Extensions;

/// <summary>
/// Shows an item in several sockets at once, as an earring on both ears. One socket holds the original, and the others hold copies, which
/// are called its twins. Whichever of them a finger pulls off, the finger gets the original, and the twins vanish. This component is on the
/// original and on its twins.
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

    // Also true for the twins of a preview, which have its name.
    private bool IsPreview => DraggablePreview.IsPreview(this);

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
        AnswerNextSocket(true);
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
        AnswerNextSocket(false); // the original makes no more twins until it has left its socket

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
            twin.IsEnabled = false; // otherwise the twin would bring the original to its socket, as if a finger had pulled the twin off
            SocketHandlerBase handler = twin.socketHandlerBase!;
            Socket? socket = handler.CurrentSocket;
            if (silent && socket is not null) socket.ForceRemoveFromElements(handler);
            else handler.DiscardFromCurrentSocket(drop: true);
            if (twin.HidesOthers) socket?.ActivateAllElements();
            twin.Vanish();
        }
    }

    /// <summary>
    /// Makes one more copy of each twin, as a child of the twin's socket. No code calls this, but an event in a saved room may do so by
    /// name.
    /// </summary>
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
        DestroyClones(silent: true); // mostly there are none, as they vanish when the original leaves a socket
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
        AnswerNextSocket(true);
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
    /// <param name="ofOriginal">The socket that holds the original.</param>
    /// <param name="near">The sockets to choose from.</param>
    protected void MakeTwins(Socket ofOriginal, IEnumerable<Socket> near)
    {
        foreach (Socket socket in near.Where(socket => socket != ofOriginal && socket.HasTag(cloneSockets)))
        {
            if (!InstantiateTwinInSocket(socket)) Debug.LogWarning($"{this} unable to add clone to {ofOriginal.Name}", this);
        }
    }

    /// <summary>
    /// Sets whether the component answers when a socket receives the item. An original then makes its twins. Once it has begun to, it
    /// doesn't answer any more until it has left its socket.
    /// </summary>
    private void AnswerNextSocket(bool isAnswering)
    {
        socketHandlerBase!.onReceivedBySocket -= Draggable_ReceivedBySocket; // so that it is never there twice
        if (isAnswering) socketHandlerBase.onReceivedBySocket += Draggable_ReceivedBySocket;
    }

    /// <summary>
    /// Brings the original to this twin, and puts it into the finger that has pulled the twin off. The original then leaves its socket, and
    /// that destroys all its twins, this one too.
    /// </summary>
    private void BringOriginal(DraggableTwins originalItem)
    {
        originalItem.Transform.Position = Transform.Position;
        if (!IsPreview && ManagerRunner.Find<InputManager>() is { InputsCount: > 0 } input)
            input.SwitchInput(GetComponent<Draggable>()!, originalItem.GetComponent<Draggable>()!, Transform.Position);
        originalItem.socketHandlerBase!.DiscardFromCurrentSocket(drop: true);
    }

    // A destroyed object exists until the frame ends. The flag keeps the twin out of a save that is written in this frame.
    private void Vanish()
    {
        GameObject.HideFlags = NEVER_SAVE;
        Destroy(GameObject);
    }
}

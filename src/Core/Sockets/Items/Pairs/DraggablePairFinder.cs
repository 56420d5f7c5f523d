namespace Framework.Extensions;

/// <summary>
/// One half of a pair, such as a sock. Tells its listeners when the other half is on the same person, and when one of the two is taken off.
/// Each half has this component.
/// </summary>
[Saved]
public class DraggablePairFinder : Behaviour
{
    public SocketTag[] triggeringSocketTags = []; // the search begins when a socket with one of these tags takes this half
    public SocketTag[] searchedSocketTags = []; // the other half may be in a socket with one of these tags
    public KeyTag? identifierKeyTag; // the same for both halves
    public FrameworkEventTransform PairFound = new();
    public FrameworkEventTransform PairLost = new();
    public DraggablePairFinder? foundPair; // the other half, while both are on the same person

    private DraggableSocketHandler? draggableSocketHandler;

    public event Action<Transform>? OnPairFound;
    public event Action<Transform>? OnPairLost;

    protected override void WhenCreated()
    {
        draggableSocketHandler = GetComponent<DraggableSocketHandler>() ?? throw new InvalidOperationException(
            $"DraggablePairFinder needs to be put next to a DraggableSocketHandler to function on {Name}!");
        draggableSocketHandler.onReceivedBySocket += DraggableSocketHandler_onReceivedBySocket;
        draggableSocketHandler.onRemovedFromSocket += DraggableSocketHandler_onRemovedFromSocket;
    }

    protected override void WhenDestroyed()
    {
        draggableSocketHandler?.onReceivedBySocket -= DraggableSocketHandler_onReceivedBySocket;
        draggableSocketHandler?.onRemovedFromSocket -= DraggableSocketHandler_onRemovedFromSocket;
    }

    public bool HasTriggeringTag(Socket socket) => socket.HasTag(triggeringSocketTags);

    public bool HasSearchedTag(Socket socket) => socket.HasTag(searchedSocketTags);

    /// <summary>Finds the person or thing on which this half is.</summary>
    public Draggable? GetFirstDraggableParent() => Transform.Parent?.GetComponentAbove<Draggable>();

    /// <summary>Finds the sockets of a person or thing in which the other half may be.</summary>
    public List<Socket> GetSearchingSocketsInParent(Draggable draggableParent) => draggableParent.GetComponentsBelow<Socket>()
        .FindAll(socket => HasSearchedTag(socket) && !socket.HasElement(draggableSocketHandler));

    /// <summary>Pairs this half with the first match in each socket. Of several matches, the last one stays its partner.</summary>
    public void SearchForPair(List<Socket> sockets)
    {
        foreach (Socket socket in sockets)
        {
            List<DraggablePairFinder> held = socket.GetComponentsBelow<DraggablePairFinder>();
            if (held.Find(other => other != this && other.identifierKeyTag == identifierKeyTag) is not { } partner) continue;
            OtherPairFoundUs(partner);
            partner.OtherPairFoundUs(this);
        }
    }

    /// <summary>Notes the other half as this one's partner, and tells the listeners.</summary>
    public void OtherPairFoundUs(DraggablePairFinder otherPair)
    {
        foundPair = otherPair;
        PairFound?.Invoke(otherPair.Transform);
        OnPairFound?.Invoke(otherPair.Transform);
    }

    /// <summary>Forgets this half's partner, and tells the listeners.</summary>
    public void OtherPairLostUs()
    {
        if (foundPair is not null) TellOfLoss(foundPair.Transform);
        foundPair = null;
    }

    private void DraggableSocketHandler_onReceivedBySocket(Socket socket)
    {
        if (HasTriggeringTag(socket) && GetFirstDraggableParent() is { } wearer)
            SearchForPair(GetSearchingSocketsInParent(wearer));
    }

    private void DraggableSocketHandler_onRemovedFromSocket(Socket socket)
    {
        if (!HasTriggeringTag(socket) || foundPair.OrNone() is not { } partner) return;
        TellOfLoss(partner.Transform);
        partner.TellOfLoss(Transform);
        partner.foundPair = null;
        foundPair = null;
    }

    private void TellOfLoss(Transform partner)
    {
        PairLost?.Invoke(partner);
        OnPairLost?.Invoke(partner);
    }
}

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

    // Events for content, which are saved with this half. Their argument is the other half.
    public FrameworkEventTransform PairFound = new();
    public FrameworkEventTransform PairLost = new();

    public DraggablePairFinder? foundPair; // the other half, while both are on the same person

    private DraggableSocketHandler? _handler;

    // The same events for components.
    public event Action<Transform>? OnPairFound;
    public event Action<Transform>? OnPairLost;

    protected override void WhenCreated()
    {
        _handler = GetComponent<DraggableSocketHandler>() ?? throw new InvalidOperationException(
            $"DraggablePairFinder needs to be put next to a DraggableSocketHandler to function on {Name}!");
        _handler.onReceivedBySocket += DraggableSocketHandler_onReceivedBySocket;
        _handler.onRemovedFromSocket += DraggableSocketHandler_onRemovedFromSocket;
    }

    protected override void WhenDestroyed()
    {
        _handler?.onReceivedBySocket -= DraggableSocketHandler_onReceivedBySocket;
        _handler?.onRemovedFromSocket -= DraggableSocketHandler_onRemovedFromSocket;
    }

    public bool HasTriggeringTag(Socket socket) => socket.HasTag(triggeringSocketTags);

    public bool HasSearchedTag(Socket socket) => socket.HasTag(searchedSocketTags);

    /// <summary>Finds the person or thing on which this half is.</summary>
    public Draggable? GetFirstDraggableParent() => Transform.Parent?.GetComponentAbove<Draggable>();

    /// <summary>
    /// Finds the sockets of a person or thing in which the other half may be. The one that holds this half isn't among them.
    /// </summary>
    public List<Socket> GetSearchingSocketsInParent(Draggable draggableParent) => draggableParent.GetComponentsBelow<Socket>()
        .FindAll(socket => HasSearchedTag(socket) && !socket.HasElement(_handler));

    /// <summary>Pairs this half with the other half, if that is in one of the sockets. Of several, the last one counts.</summary>
    public void SearchForPair(List<Socket> sockets)
    {
        foreach (Socket socket in sockets)
        {
            List<DraggablePairFinder> halves = socket.GetComponentsBelow<DraggablePairFinder>();
            if (halves.Find(other => other != this && other.identifierKeyTag == identifierKeyTag) is not { } partner) continue;
            OtherPairFoundUs(partner);
            partner.OtherPairFoundUs(this);
        }
    }

    /// <summary>Notes the other half as this one's partner, and tells this half's listeners.</summary>
    public void OtherPairFoundUs(DraggablePairFinder partner)
    {
        foundPair = partner;
        PairFound?.Invoke(partner.Transform);
        OnPairFound?.Invoke(partner.Transform);
    }

    /// <summary>
    /// Tells this half's listeners that its partner is lost, and forgets the partner. No code calls this, but an event in a saved room
    /// may do so by name.
    /// </summary>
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

        // The listeners of both halves are told while each half still knows the other.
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

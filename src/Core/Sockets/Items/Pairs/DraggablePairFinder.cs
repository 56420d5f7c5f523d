namespace Framework.Extensions;

/// <summary>A sock that notices the matching sock on the same person, and notices when one of the two is taken off.</summary>
[Saved]
public class DraggablePairFinder : Behaviour
{
    public SocketTag[] triggeringSocketTags = []; // it searches when one of these takes it
    public SocketTag[] searchedSocketTags = [];
    public KeyTag? identifierKeyTag;
    public FrameworkEventTransform PairFound = new();
    public FrameworkEventTransform PairLost = new();
    public DraggablePairFinder? foundPair;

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

    /// <summary>The person or thing that it is on.</summary>
    public Draggable? GetFirstDraggableParent() => Transform.Parent?.GetComponentAbove<Draggable>();

    public List<Socket> GetSearchingSocketsInParent(Draggable draggableParent) => draggableParent.GetComponentsBelow<Socket>()
        .FindAll(socket => HasSearchedTag(socket) && !socket.HasElement(draggableSocketHandler));

    /// <summary>Pairs with the first match in each socket; the last stays its partner.</summary>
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

    public void OtherPairFoundUs(DraggablePairFinder otherPair)
    {
        foundPair = otherPair;
        PairFound?.Invoke(otherPair.Transform);
        OnPairFound?.Invoke(otherPair.Transform);
    }

    public void OtherPairLostUs()
    {
        if (foundPair is { Transform: var partner }) TellOfLoss(partner);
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
        foundPair = partner.foundPair = null;
    }

    private void TellOfLoss(Transform partner)
    {
        PairLost?.Invoke(partner);
        OnPairLost?.Invoke(partner);
    }
}

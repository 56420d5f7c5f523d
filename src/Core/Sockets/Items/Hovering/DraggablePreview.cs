namespace Framework.Extensions;

/// <summary>
/// A hat that is shown on the head, in place of the old one, while it is held there. The preview is a real copy in the
/// socket, so the socket must have room for one more, or make room by discarding its oldest.
/// </summary>
[Saved]
public class DraggablePreview : DraggableEventSubscriber
{
    /// <summary>Parts of a copy's name, by which other behaviours know it.</summary>
    public const string PREVIEW = "Preview";
    public const string HIDE_OTHERS = "HideOthers";

    private const float INSTANT = 0.01f; // seconds

    public PreviewType previewType;
    public Transform? customClone;
    public PreviewDistribution distribution; // only the save format asks for it: there is one preview at most
    public SelectParent selectParent;
    public int nth;
    public SocketTag[] socketTags = []; // none means any
    public bool dynamic = true; // once in a socket, no previews until it has left one
    public bool instantSnap = true;
    public bool hideOthers = true;
    public bool active = true;

    private readonly List<Transform> previewGOs = [];
    private Transform? originParent;

    public enum PreviewType { Clone = 0, Custom = 1 }

    public enum PreviewDistribution { Single = 0, Multiple = 1 }

    public enum SelectParent { SocketParent = 0, NthParent = 1, Unique = 2 }

    protected override void Start() => active = !(dynamic && Handler is { InSocket: true });

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Handler?.onOverSocketStay += Handler_OnOverSocketStay;
    }

    protected override void WhenDestroyed()
    {
        Handler?.onOverSocketStay -= Handler_OnOverSocketStay;
        base.WhenDestroyed();
        DestroyPreviews();
    }

    public void CreatePreviews(SocketBase socket, ZoneEventData? zoneEventData,
        DraggableEventData? draggableEventData, DraggableSocketHandler? socketHandler)
    {
        if (!IsEnabled || previewGOs.Count > 0) return;
        Transform? custom = previewType == PreviewType.Custom ? customClone.OrNone() : null;
        socketHandler = socketHandler.OrNone() ?? (custom is null ? Handler : custom.GetComponent<DraggableSocketHandler>());

        Transform? preview = null;
        if (socketHandler is not null) preview = CreateDraggablePreview(socket, zoneEventData, draggableEventData, socketHandler);
        else if (custom is not null) preview = CreateGameObjectPreview(socket.Transform, custom);
        if (preview is not null) previewGOs.Add(preview);
    }

    /// <returns>None if the socket would not take it.</returns>
    public Transform? CreateDraggablePreview(SocketBase socket, ZoneEventData? zoneEventData,
        DraggableEventData? draggableEventData, DraggableSocketHandler socketHandler)
    {
        if (socket is not Socket holder || socketHandler.HasTag(socket.tags) is null) return null;
        if (!holder.CanReceive(socketHandler, zoneEventData, draggableEventData)) return null;
        if (holder.Elements.Any(other => other != null && other.Name.Contains(PREVIEW))) return null; // another finger's

        originParent = selectParent == SelectParent.Unique ? socket.Transform : GetOriginParent(socket.Transform);
        DraggableSocketHandler copy = Clone(socketHandler, originParent, keepWorld: true);
        PreviewSetup(copy.Transform);
        EndWithAnyChange(copy);

        float snapDuration = socket.receiveData.snapDuration;
        if (instantSnap) socket.receiveData.snapDuration = INSTANT;
        holder.TryToReceive(copy, zoneEventData, draggableEventData, ReceivingSetting.IgnoreMaxLimit);
        socket.receiveData.snapDuration = snapDuration;

        copy.SetLocalScale(1);
        if (hideOthers) socket.DeactivateAllElements([copy]);
        return copy.Transform;
    }

    public Transform CreateGameObjectPreview(Transform parent, Transform template)
    {
        Transform copy = Clone(template, parent);
        PreviewSetup(copy);
        copy.SetLocalPositionAndRotation(Vector3.Zero, degrees: 0);
        return copy;
    }

    /// <summary>Makes a copy one that is seen, but neither touched nor saved.</summary>
    public void PreviewSetup(Transform clone)
    {
        GameObject copy = clone.GameObject;
        copy.Name = copy.Name.Replace("(Clone)", $"({PREVIEW})") + (hideOthers ? $"({HIDE_OTHERS})" : "");
        copy.HideFlags = NEVER_SAVE;
        copy.GetComponentBelow<Rigidbody2D>(includeInactive: true)?.IsSimulated = false;
        copy.GetComponent<SortingGroup>()?.SetInteractiveSortingLayer(); // the original is in hand, in front of everything
        copy.IsActiveSelf = true;
    }

    public Transform? GetOriginParent(Transform t) => selectParent == SelectParent.NthParent ? t.GetNthParent(nth) : t.Parent;

    public void DestroyPreviews()
    {
        Transform[] previews = [.. previewGOs.Where(preview => preview != null)];
        previewGOs.Clear();
        foreach (Transform preview in previews)
        {
            if (preview.GetComponent<SocketHandlerBase>() is { CurrentSocket: { } socket } handler)
            {
                handler.DiscardFromCurrentSocket(drop: false); // first, for it takes back what it did to the wearer's hair
                if (hideOthers) socket.ActivateAllElements();
            }
            preview.SetNullParent(); // the drop that follows at once must not count it among the socket's children
            Destroy(preview.GameObject);
        }
    }

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (active && Owner is { WasDragged: true } && PreviewsIn(socket)) CreatePreviews(socket, zone, drag, null);
    }

    // Of two heads it has left the first, or another finger has taken its preview away.
    private void Handler_OnOverSocketStay(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        OnSocketEnter(socket, zone, drag);

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (!PreviewsIn(socket)) return;
        DestroyPreviews();
        active = true;
    }

    protected override void OnSocketReceived(Socket socket)
    {
        if (IsEnabled && dynamic) active = false;
    }

    // Another finger may change what the socket holds: that is the truth, and the preview is not.
    private void EndWithAnyChange(SocketHandlerBase copy)
    {
        copy.onSocketReceivingAction += _ => DestroyPreviews();
        copy.onSocketRemovingAction += _ => DestroyPreviews();
        copy.onRemovedFromSocket += _ => DestroyPreviews();
    }

    private bool PreviewsIn(SocketBase socket) =>
        IsEnabled && (socketTags is not { Length: > 0 } || (socket is Socket tagged && tagged.HasTag(socketTags)));
}

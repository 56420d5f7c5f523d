namespace Framework.Extensions;

/// <summary>
/// Shows an item in a socket while a finger holds it over that, as a hat on a head in place of the old hat. The preview is a real copy that
/// the socket takes. So the socket must have room for one more item, or be one that drops its oldest item to make room.
/// </summary>
[Saved]
public class DraggablePreview : DraggableEventSubscriber
{
    // Parts of a preview's name, by which other components recognise it.
    public const string PREVIEW = "Preview";
    public const string HIDE_OTHERS = "HideOthers";

    private const float INSTANT_SNAP_SECONDS = 0.01f;

    public PreviewType previewType;
    public Transform? customClone; // what is shown instead of the item, for PreviewType.Custom
    public PreviewDistribution distribution; // only the save format asks for it: there is one preview at most
    public SelectParent selectParent;
    public int nth; // for NthParent: how many levels above the socket the parent is
    public SocketTag[] socketTags = []; // there are previews only in sockets with one of these tags; if there are none, in all
    public bool dynamic = true; // an item that comes out of a socket has no preview until it has left that socket's zone
    public bool instantSnap = true;
    public bool hideOthers = true; // the other items in the socket are hidden meanwhile
    public bool active = true; // there are previews now

    private readonly List<Transform> previewGOs = [];
    private Transform? originParent;

    /// <summary>Whether a copy of the item is shown, or something else.</summary>
    public enum PreviewType { Clone = 0, Custom = 1 }

    public enum PreviewDistribution { Single = 0, Multiple = 1 }

    /// <summary>The object under which the preview is made: the socket's parent, one further up, or the socket itself.</summary>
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

    /// <summary>Shows a preview in a socket, unless there is one already.</summary>
    /// <param name="socketHandler">What to show. If null, the item or its customClone is shown.</param>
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

    /// <summary>Puts a copy of an item into a socket as a preview.</summary>
    /// <returns>The copy, or null if the socket would not take the item.</returns>
    public Transform? CreateDraggablePreview(SocketBase socket, ZoneEventData? zoneEventData,
        DraggableEventData? draggableEventData, DraggableSocketHandler socketHandler)
    {
        if (socket is not Socket holder || socketHandler.HasTag(socket.tags) is null) return null;
        if (!holder.CanReceive(socketHandler, zoneEventData, draggableEventData)) return null;
        if (holder.Elements.Any(other => other != null && other.Name.Contains(PREVIEW))) return null; // that of another finger

        originParent = selectParent == SelectParent.Unique ? socket.Transform : GetOriginParent(socket.Transform);
        DraggableSocketHandler copy = Clone(socketHandler, originParent, keepWorld: true);
        PreviewSetup(copy.Transform);
        EndWithNextChange(copy);

        float snapDuration = socket.receiveData.snapDuration;
        if (instantSnap) socket.receiveData.snapDuration = INSTANT_SNAP_SECONDS;
        holder.TryToReceive(copy, zoneEventData, draggableEventData, ReceivingSetting.IgnoreMaxLimit);
        socket.receiveData.snapDuration = snapDuration;

        copy.SetLocalScale(1);
        if (hideOthers) socket.DeactivateAllElements([copy]);
        return copy.Transform;
    }

    /// <summary>Shows a copy of an object that is no item as a preview.</summary>
    public Transform CreateGameObjectPreview(Transform parent, Transform template)
    {
        Transform copy = Clone(template, parent);
        PreviewSetup(copy);
        copy.SetLocalPositionAndRotation(Vector3.Zero, degrees: 0);
        return copy;
    }

    /// <summary>Turns a copy into a preview, which is visible, but can't be touched and isn't saved.</summary>
    public void PreviewSetup(Transform clone)
    {
        GameObject copy = clone.GameObject;
        copy.Name = copy.Name.Replace("(Clone)", $"({PREVIEW})") + (hideOthers ? $"({HIDE_OTHERS})" : "");
        copy.HideFlags = NEVER_SAVE;
        copy.GetComponentBelow<Rigidbody2D>(includeInactive: true)?.IsSimulated = false;
        copy.GetComponent<SortingGroup>()?.SetInteractiveSortingLayer(); // the original is held by a finger, and drawn before everything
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
                handler.DiscardFromCurrentSocket(drop: false); // before the others are shown, as leaving undoes what it did to the hair
                if (hideOthers) socket.ActivateAllElements();
            }
            preview.SetNullParent(); // the socket may take the item itself in this frame, and then must not find the preview as a child
            Destroy(preview.GameObject);
        }
    }

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (active && Owner is { WasDragged: true } && PreviewsIn(socket)) CreatePreviews(socket, zone, drag, null);
    }

    // Tries again in each frame. The item may have just left another socket, or another finger may have ended the preview.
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

    // Another finger may put an item into the socket or take one out. The preview must not hide that.
    private void EndWithNextChange(SocketHandlerBase copy)
    {
        copy.onSocketReceivingAction += _ => DestroyPreviews();
        copy.onSocketRemovingAction += _ => DestroyPreviews();
        copy.onRemovedFromSocket += _ => DestroyPreviews();
    }

    private bool PreviewsIn(SocketBase socket) =>
        IsEnabled && (socketTags is not { Length: > 0 } || (socket is Socket tagged && tagged.HasTag(socketTags)));
}

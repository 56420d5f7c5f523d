namespace Framework.Extensions;

/// <summary>
/// Shows how an item would look in a socket while a finger holds the item over the socket. A head, for example, shows the new hat in place
/// of the old one. The preview is a copy of the item that the socket really takes. So there is none in a full socket, unless that drops its
/// oldest item to make room.
/// </summary>
[Saved]
public class DraggablePreview : DraggableEventSubscriber
{
    // Parts of a preview's name, by which a preview is recognised. Copies of a preview have them too.
    public const string PREVIEW = "Preview";
    public const string HIDE_OTHERS = "HideOthers";

    private const float INSTANT_SNAP_SECONDS = 0.01f;

    public PreviewType previewType;
    public Transform? customClone; // what is shown instead of the item, for PreviewType.Custom
    public PreviewDistribution distribution; // only the save format asks for it: there is one preview at most
    public SelectParent selectParent; // the copy is made under this object, and the socket takes it from there at once
    public int nth; // for NthParent: how many levels above the socket the parent is
    public SocketTag[] socketTags = []; // only sockets with one of these tags show previews; if the list is empty, all sockets do
    public bool dynamic = true; // an item that comes into a socket has no previews for a while: see "active"
    public bool instantSnap = true; // the preview is in its place at once, and doesn't glide there
    public bool hideOthers = true; // the other items in the socket are hidden while there is a preview

    // Whether the item may have previews. With "dynamic", this is false from when a socket receives the item until a finger carries the
    // item away from a socket that shows previews.
    public bool active = true;

    private Transform? _preview; // null while there is none

    /// <summary>Whether a copy of the item is shown, or something else.</summary>
    public enum PreviewType { Clone = 0, Custom = 1 }

    public enum PreviewDistribution { Single = 0, Multiple = 1 }

    /// <summary>The socket's parent, one that is <see cref="nth"/> levels above the socket, or the socket itself.</summary>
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

    /// <summary>Returns whether an item is a preview, and not a thing that the child can have.</summary>
    internal static bool IsPreview(SceneObject item) => item.Name.Contains(PREVIEW);

    /// <summary>Shows a preview in a socket, unless the item has one already.</summary>
    public void CreatePreviews(SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData)
    {
        if (!IsEnabled || _preview is not null) return;
        Transform? custom = previewType == PreviewType.Custom ? customClone.OrNone() : null;
        DraggableSocketHandler? shown = custom is null ? Handler : custom.GetComponent<DraggableSocketHandler>();
        if (shown is not null) _preview = CreateDraggablePreview(socket, zoneEventData, draggableEventData, shown);
        else if (custom is not null) _preview = CreateGameObjectPreview(socket.Transform, custom);
    }

    /// <summary>Puts a copy of an item into a socket as a preview.</summary>
    /// <returns>The copy, or null if the socket would not take the item.</returns>
    public Transform? CreateDraggablePreview(SocketBase socket, ZoneEventData? zoneEventData,
        DraggableEventData? draggableEventData, DraggableSocketHandler socketHandler)
    {
        if (socket is not Socket holder || socketHandler.HasTag(socket.tags) is null) return null;
        if (!holder.CanReceive(socketHandler, zoneEventData, draggableEventData)) return null;
        bool showsAnotherItem = holder.Elements.Any(other => other != null && IsPreview(other)); // held by a second finger
        if (showsAnotherItem) return null;

        DraggableSocketHandler copy = Clone(socketHandler, GetOriginParent(socket.Transform), keepWorld: true);
        PreviewSetup(copy.Transform);
        EndWithNextChange(copy);
        var setting = new ReceivingSetting { ignoreMaxLimit = true };
        if (instantSnap) setting.overrideTweenDuration = INSTANT_SNAP_SECONDS;
        holder.TryToReceive(copy, zoneEventData, draggableEventData, setting);

        copy.SetLocalScale(1); // the copy was made as large as the item looks under the finger
        if (hideOthers) socket.DeactivateAllElements([copy]);
        return copy.Transform;
    }

    /// <summary>Shows a copy of an object as a preview. The object has no socket handler, so that no socket can take the copy.</summary>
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

    /// <summary>Finds the object under which a preview is made.</summary>
    /// <param name="t">The socket.</param>
    public Transform? GetOriginParent(Transform t) => selectParent switch
    {
        SelectParent.Unique => t,
        SelectParent.NthParent => t.GetNthParent(nth),
        _ => t.Parent,
    };

    /// <summary>Takes the preview away, if there is one, and shows the other items in its socket again.</summary>
    public void DestroyPreviews()
    {
        Transform? preview = _preview.OrNone();
        _preview = null; // first, because the preview calls this method again when it leaves its socket
        if (preview is null) return;

        if (preview.GetComponent<SocketHandlerBase>() is { CurrentSocket: { } socket } handler)
        {
            handler.DiscardFromCurrentSocket(drop: false); // first: a hat that leaves shows the hair, and the old hat hides it again
            if (hideOthers) socket.ActivateAllElements();
        }
        preview.SetNullParent(); // the socket may take the item itself in this frame, while the preview still exists
        Destroy(preview.GameObject);
    }

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        ShowPreviewIfAllowed(socket, zone, drag);

    // Tries in each frame to show a preview. When the item came over the socket, it may have been in another one. Another finger may also
    // have ended the preview since.
    private void Handler_OnOverSocketStay(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        ShowPreviewIfAllowed(socket, zone, drag);

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (!ShowsPreviewsIn(socket)) return;
        DestroyPreviews();
        active = true;
    }

    protected override void OnSocketReceived(Socket socket)
    {
        if (IsEnabled && dynamic) active = false;
    }

    private void ShowPreviewIfAllowed(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (active && Owner is { WasDragged: true } && ShowsPreviewsIn(socket)) CreatePreviews(socket, zone, drag);
    }

    // Another finger may put an item into the socket or take one out. The preview then ends, so that the child sees the change.
    private void EndWithNextChange(SocketHandlerBase copy)
    {
        copy.onSocketReceivingAction += _ => DestroyPreviews();
        copy.onSocketRemovingAction += _ => DestroyPreviews();
        copy.onRemovedFromSocket += _ => DestroyPreviews();
    }

    private bool ShowsPreviewsIn(SocketBase socket)
    {
        if (!IsEnabled) return false;
        bool isForAllSockets = socketTags is not { Length: > 0 };
        return isForAllSockets || (socket is Socket tagged && tagged.HasTag(socketTags));
    }
}

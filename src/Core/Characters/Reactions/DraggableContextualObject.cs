using Framework.Actions;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Framework.Extensions;

/// <summary>
/// Changes a thing by where it is: an umbrella is open under a finger and in a hand, and closed on the floor. The thing has a module for
/// each look, with the parts that are switched on for it.
/// </summary>
[Saved]
public class DraggableContextualObject : DraggableEventSubscriber
{
    public Module[] modules = [];

    private Draggable? _draggable;
    private Module? _currentModule; // the one that was switched on last
    private bool _isDragged; // a finger has begun to drag the thing, and hasn't let it go yet
    private bool _isFirstLook = true; // the thing makes no sound when it takes its first look

    // A thing that is only tapped doesn't count as being under the finger: it never lands, so it would keep the look for that.
    private bool IsInHand => Owner is { IsInHand: true, WasDragged: true };

    private Context ContextWithoutSocket => IsInHand ? Context.InHand : Context.InAir;

    private IEnumerable<Module> Modules => (modules ?? []).OfType<Module>();

    protected override void Start()
    {
        _draggable = GetComponent<Draggable>();
        _draggable?.onRespawned += Draggable_OnRespawned;
    }

    protected override void WhenDestroyed()
    {
        _draggable?.onRespawned -= Draggable_OnRespawned;
        base.WhenDestroyed();
    }

    /// <summary>Chooses the look anew. Modules for a special context count only now.</summary>
    public void RefreshModules() => Enter(Context.Special, Handler?.CurrentSocket);

    /// <summary>Switches one module on and all others off.</summary>
    /// <param name="index">The index of the module that is switched on.</param>
    /// <param name="force">Whether the module's events and its sound come even if it is on already.</param>
    public void SetContext(int index, bool force)
    {
        if (modules?.ElementAtOrDefault(index) is not { } chosen) return;
        foreach (Module module in Modules)
        {
            Switch(module, module == chosen);
            if (module != chosen) continue;
            if (force || module != _currentModule) Announce(module);
            _currentModule = module;
        }
    }

    protected override void OnPointerDrag(DragInputData inputData)
    {
        if (!_isDragged) Enter(Context.InHand);
        _isDragged = true;
    }

    protected override void OnPointerUp(UpInputData inputData) => _isDragged = false;

    protected override void OnDroppedInAir() => Enter(Context.InAir);

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        Enter(Context.OverSocket, socket as Socket);

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag) => Enter(ContextWithoutSocket);

    protected override void OnTryBeforeReceiving(Socket socket)
    {
        if (Handler is { InSocket: false }) Enter(Context.InSocket, socket);
    }

    protected override void OnSocketReceived(Socket socket) => Enter(Context.InSocket, socket);

    protected override void OnSocketRemove(Socket socket) => Enter(ContextWithoutSocket);

    protected override void OnGroundPlaced(PlacementCollider placement) => LandOn(placement.GameObject);

    protected override void OnGroundDropped(Contact2D collision) => LandOn(collision.Collider.GameObject);

    /// <summary>
    /// Chooses the look of a thing that has come back after it was used up. If the child was in another room meanwhile, no other event
    /// tells where the thing is now.
    /// </summary>
    private void Draggable_OnRespawned(Draggable respawned)
    {
        if (Handler?.CurrentSocket is { } socket) Enter(Context.InSocket, socket);
        else if (Transform.Parent?.GetComponent<PlacementCollider>() is { } surface) LandOn(surface.GameObject);
    }

    private void LandOn(GameObject surface)
    {
        if (surface.Layer == LayerTable.FLOOR) Enter(Context.OnFloor);
        else if (surface.Layer == LayerTable.NON_FLOOR) Enter(Context.OnNonFloor);
    }

    /// <summary>Switches the modules on that match the context, and the others off. If none matches, the default one is on.</summary>
    /// <param name="socket">The socket that the thing is in or over.</param>
    private void Enter(Context context, Socket? socket = null)
    {
        if (SwitchMatching(context, socket)) return;
        Module? fallback = IsInHand ? FindFirst(Context.InHand) : null;
        fallback ??= FindFirst(Context.Default);
        if (fallback is null) return;
        Switch(fallback, true);
        MakeCurrent(fallback);
    }

    /// <returns>Whether any module matches.</returns>
    private bool SwitchMatching(Context context, Socket? socket)
    {
        Component? lastShown = null;
        bool anyMatched = false;
        foreach (Module module in Modules)
        {
            // Two modules may have the same part. What the first has just shown, the second must not hide, so it is passed over.
            int otherPart = Array.FindIndex(module.target ?? [], part => part != lastShown);
            if (otherPart < 0) continue;

            bool matches = module.Matches(context, GameObject, socket);
            Switch(module, matches);
            if (!matches) continue;
            lastShown = module.target![otherPart];
            anyMatched = true;
            MakeCurrent(module);
        }
        return anyMatched;
    }

    private Module? FindFirst(Context context) => Modules.FirstOrDefault(module => module.type == context);

    private void Switch(Module module, bool on)
    {
        foreach (Component? part in module.target ?? [])
        {
            if (part.OrNone() is Transform shown) shown.GameObject.IsActiveSelf = on;
            else if (part.OrNone() is Behaviour behaviour) behaviour.IsEnabled = on;
        }
        if (on && module.draggableCollider != null) Owner?.draggableCollider = module.draggableCollider;
    }

    /// <summary>Remembers which module is on, and plays its sound if it was off before.</summary>
    private void MakeCurrent(Module module)
    {
        if (module == _currentModule) return;
        _currentModule = module;
        Announce(module);
        _isFirstLook = false;
    }

    /// <summary>Raises the events of a module that was switched on, and plays its sound.</summary>
    private void Announce(Module module)
    {
        module.events?.Invoke();
        if (!_isFirstLook) this.PlayHere(module.audio);
    }

    /// <summary>One look of the thing, and where the thing has it.</summary>
    [Saved]
    public class Module
    {
        public Type type;
        public Component[]? target; // the parts that are switched on: of a transform the object, of a behaviour the behaviour itself
        public SocketTag[]? socketTags; // if there are any, only sockets with one of them match
        public RawConditions.Block? conditions; // what else must be true of the thing and the socket
        public Collider2D? draggableCollider; // the area in which a finger finds the thing then; null for no change
        public AudioClip? audio;
        public FrameworkEvent? events;

        /// <summary>
        /// Where the thing is. "InHand" is under a finger; the hand of a person is a socket. "OnNonFloor" is on furniture. "Default" is
        /// used where no other module matches, and "Special" only when <see cref="RefreshModules"/> is called.
        /// </summary>
        public enum Type { Default, InHand, OverSocket, InSocket, OnFloor, OnNonFloor, InAir, Special }

        internal bool Matches(Type context, GameObject thing, Socket? socket)
        {
            if (type != context) return false;
            if (conditions is not null && !conditions.Check(thing, socket?.GameObject)) return false;
            return socket is null || socketTags is null or [] || socket.HasTag(socketTags);
        }
    }
}

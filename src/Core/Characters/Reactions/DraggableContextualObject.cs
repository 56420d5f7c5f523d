using Framework.Actions;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Framework.Extensions;

/// <summary>
/// Changes the look of a thing by where it is: an umbrella is open under a finger and in a hand, and closed on the floor. Each look is a
/// module, with the parts that are switched on for it.
/// </summary>
[Saved]
public class DraggableContextualObject : DraggableEventSubscriber
{
    public Module[] modules = [];

    private Draggable? _draggable;
    private Module? _currentModule; // the one that was switched on last
    private bool _hasAnsweredDrag; // the present drag has changed the look already
    private bool _isFirstLook = true; // the thing makes no sound when it takes the first look that suits where it is

    // A thing that is only tapped doesn't count as carried: it never lands, so it would keep the look for that.
    private bool IsCarried => Owner is { IsInHand: true, WasDragged: true };

    private Context ContextWithoutSocket => IsCarried ? Context.InHand : Context.InAir;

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

    /// <summary>Shows the modules for the context "Special", until the thing is moved. Only events that content wires call this.</summary>
    public void RefreshModules() => ChooseLook(Context.Special, Handler?.CurrentSocket);

    /// <summary>Shows one module, wherever the thing is. Only events that content wires call this.</summary>
    /// <param name="index">The index of the module. If there is none, nothing happens.</param>
    /// <param name="force">Whether the module's events and its sound come even if it is on already.</param>
    public void SetContext(int index, bool force)
    {
        if (modules?.ElementAtOrDefault(index) is not { } chosen) return;
        foreach (Module module in Modules) Switch(module, module == chosen);
        if (force || chosen != _currentModule) Announce(chosen);
        _currentModule = chosen;
    }

    protected override void OnPointerDrag(DragInputData inputData)
    {
        if (!_hasAnsweredDrag) ChooseLook(Context.InHand);
        _hasAnsweredDrag = true;
    }

    protected override void OnPointerUp(UpInputData inputData) => _hasAnsweredDrag = false;

    protected override void OnDroppedInAir() => ChooseLook(Context.InAir);

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        ChooseLook(Context.OverSocket, socket as Socket);

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag) => ChooseLook(ContextWithoutSocket);

    /// <summary>Gives the thing the look for a socket already on its way into it.</summary>
    protected override void OnTryBeforeReceiving(Socket socket)
    {
        if (Handler is { InSocket: false }) ChooseLook(Context.InSocket, socket);
    }

    protected override void OnSocketReceived(Socket socket) => ChooseLook(Context.InSocket, socket);

    protected override void OnSocketRemove(Socket socket) => ChooseLook(ContextWithoutSocket);

    protected override void OnGroundPlaced(PlacementCollider placement) => LandOn(placement.GameObject);

    protected override void OnGroundDropped(Contact2D collision) => LandOn(collision.Collider.GameObject);

    /// <summary>
    /// Chooses the look of a thing that has come back after it was used up. If the child was in another room meanwhile, no other event
    /// tells where the thing is now.
    /// </summary>
    private void Draggable_OnRespawned(Draggable respawned)
    {
        if (Handler?.CurrentSocket is { } socket) ChooseLook(Context.InSocket, socket);
        else if (Transform.Parent?.GetComponent<PlacementCollider>() is { } surface) LandOn(surface.GameObject);
    }

    private void LandOn(GameObject surface)
    {
        if (surface.Layer == LayerTable.FLOOR) ChooseLook(Context.OnFloor);
        else if (surface.Layer == LayerTable.NON_FLOOR) ChooseLook(Context.OnNonFloor);
    }

    /// <summary>
    /// Shows the modules that match the context, and hides the others. If none matches, a thing that a finger carries keeps its look for
    /// that, if it has one. Any other gets its default look.
    /// </summary>
    /// <param name="socket">The socket that the thing is in or over.</param>
    private void ChooseLook(Context context, Socket? socket = null)
    {
        bool hasMatch = SwitchMatching(context, socket);
        if (hasMatch) return;

        Module? fallback = IsCarried ? FindFirst(Context.InHand) : null;
        fallback ??= FindFirst(Context.Default);
        if (fallback is null) return;
        Switch(fallback, true);
        MakeCurrent(fallback);
    }

    /// <summary>Switches the modules on that match the context, and the others off.</summary>
    /// <returns>Whether any module matches.</returns>
    private bool SwitchMatching(Context context, Socket? socket)
    {
        bool hasMatch = false;
        Component? justShown = null;
        foreach (Module module in Modules)
        {
            // Two modules may share their only part. If the first has just shown it, the second must not hide it again. The second is
            // passed over even if it matches, so its events and its sound don't come.
            Component[] otherParts = Array.FindAll(module.target ?? [], part => part != justShown);
            if (otherParts is []) continue;

            bool matches = module.Matches(context, GameObject, socket);
            Switch(module, matches);
            if (!matches) continue;
            hasMatch = true;
            justShown = otherParts[0];
            MakeCurrent(module);
        }
        return hasMatch;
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

    /// <summary>Remembers which module is on, and announces it if another one was on before.</summary>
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
        public Component[]? target; // what is switched on: whole objects, which are named by their transforms, or single behaviours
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

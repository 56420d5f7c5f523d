using Framework.Actions;
using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Framework.Extensions;

/// <summary>Switches parts of a thing by where it is: an umbrella opens in the hand and is closed on the floor.</summary>
[Saved]
public class DraggableContextualObject : DraggableEventSubscriber
{
    public Module[] modules = [];

    private Draggable? draggable;
    private Module? currentModule;
    private bool isDragged;
    private bool firstAct = true; // the first module to become current makes no sound

    // Merely tapped, it stays where it is, and no landing would tell it that it has left the finger.
    private bool IsInHand => Owner is { IsInHand: true, WasDragged: true };

    private Context WhereLoose => IsInHand ? Context.InHand : Context.InAir;

    private IEnumerable<Module> Modules => (modules ?? []).OfType<Module>();

    protected override void Start()
    {
        draggable = GetComponent<Draggable>();
        draggable?.onRespawned += Draggable_OnRespawned;
    }

    protected override void WhenDestroyed()
    {
        draggable?.onRespawned -= Draggable_OnRespawned;
        base.WhenDestroyed();
    }

    public void RefreshModules() => Enter(Context.Special, Handler?.CurrentSocket);

    /// <summary>Switches one module on and all others off.</summary>
    /// <param name="force">Its events and sound come even if it is the current one.</param>
    public void SetContext(int index, bool force)
    {
        if (modules?.ElementAtOrDefault(index) is not { } chosen) return;
        foreach (Module module in Modules)
        {
            Switch(module, module == chosen);
            if (module != chosen) continue;
            if (force || module != currentModule) Announce(module);
            currentModule = module;
        }
    }

    protected override void OnPointerDrag(DragInputData inputData)
    {
        if (!isDragged) Enter(Context.InHand);
        isDragged = true;
    }

    protected override void OnPointerUp(UpInputData inputData) => isDragged = false;

    protected override void OnDroppedInAir() => Enter(Context.InAir);

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        Enter(Context.OverSocket, socket as Socket);

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag) => Enter(WhereLoose);

    protected override void OnTryBeforeReceiving(Socket socket)
    {
        if (Handler is { InSocket: false }) Enter(Context.InSocket, socket);
    }

    protected override void OnSocketReceived(Socket socket) => Enter(Context.InSocket, socket);

    protected override void OnSocketRemove(Socket socket) => Enter(WhereLoose);

    protected override void OnGroundPlaced(PlacementCollider placement) => LandOn(placement.GameObject);

    protected override void OnGroundDropped(Contact2D collision) => LandOn(collision.Collider.GameObject);

    // If the child has left meanwhile, it woke only as it grew back, and did not hear where it was laid.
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

    private void Enter(Context context, Socket? socket = null)
    {
        Component? claimed = null; // what a module has just switched on, the next does not switch off
        bool anyMatched = false;
        foreach (Module module in Modules)
        {
            int unclaimed = Array.FindIndex(module.target ?? [], target => target != claimed);
            if (unclaimed < 0) continue;
            bool matches = module.Matches(context, GameObject, socket);
            Switch(module, matches);
            if (!matches) continue;
            claimed = module.target![unclaimed];
            anyMatched = true;
            MakeCurrent(module);
        }
        if (anyMatched || ((IsInHand ? First(Context.InHand) : null) ?? First(Context.Default)) is not { } fallback) return;
        Switch(fallback, true);
        MakeCurrent(fallback);
    }

    private Module? First(Context context) => Modules.FirstOrDefault(module => module.type == context);

    private void Switch(Module module, bool on)
    {
        foreach (Component? target in module.target ?? [])
        {
            if (target.OrNone() is Transform shown) shown.GameObject.IsActiveSelf = on;
            else if (target.OrNone() is Behaviour behaviour) behaviour.IsEnabled = on;
        }
        if (on && module.draggableCollider != null) Owner?.draggableCollider = module.draggableCollider;
    }

    private void MakeCurrent(Module module)
    {
        if (module == currentModule) return;
        currentModule = module;
        Announce(module);
        firstAct = false;
    }

    private void Announce(Module module)
    {
        module.events?.Invoke();
        if (!firstAct) this.PlayHere(module.audio);
    }

    /// <summary>How the thing is in one context.</summary>
    [Saved]
    public class Module
    {
        public Type type;
        public Component[]? target; // a transform's object is shown, a behaviour is enabled
        public SocketTag[]? socketTags; // none: any socket
        public RawConditions.Block? conditions;
        public Collider2D? draggableCollider;
        public AudioClip? audio;
        public FrameworkEvent? events;

        public enum Type { Default, InHand, OverSocket, InSocket, OnFloor, OnNonFloor, InAir, Special }

        internal bool Matches(Type context, GameObject thing, Socket? socket) => type == context
            && (conditions?.Check(thing, socket?.GameObject) ?? true)
            && (socket is null || socketTags is not { Length: > 0 } || socket.HasTag(socketTags));
    }
}

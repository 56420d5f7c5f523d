namespace Framework.Extensions;

/// <summary>
/// Changes the person who wears or holds a thing, until the thing is taken away. A cap, for example, presses the hair flat, and a boxing
/// glove keeps the hand shut.
/// </summary>
[Saved]
public partial class DraggableCharacterEffects : Behaviour
{
    public TriggerType triggerType; // when the effects begin
    public SocketTag[] triggeringTags = []; // only sockets with one of these tags count, such as a person's hands
    public EffectModule[] effectModules = [];
    public CharacterController? character; // who has the thing

    private DraggableSocketHandler? _socketHandler;

    /// <summary>The thing is held over the socket, is about to go into the socket, or is in the socket.</summary>
    public enum TriggerType { OnEnter, OnReceiving, OnReceived }

    private IEnumerable<EffectModule> Effects => (effectModules ?? []).OfType<EffectModule>();

    private IEnumerable<EffectModule> LastingEffects => Effects.Where(effect => effect.triggerAlsoOnEnable);

    /// <summary>
    /// Whether anything that a person has does something to them. When one thing is taken away, its effect stays if another thing has the
    /// same one.
    /// </summary>
    /// <param name="except">A thing that doesn't count.</param>
    internal static bool IsAffected(CharacterController? person, EffectType type, DraggableCharacterEffects? except = null) =>
        person != null && person.GetComponentsBelow<DraggableCharacterEffects>().Exists(thing =>
            thing != except && thing.character == person && thing.Effects.Any(effect => effect.effectType == type));

    protected override void WhenEnabled()
    {
        foreach (EffectModule effect in LastingEffects) effect.DoEffect(character);
    }

    protected override void WhenDisabled() => Undo(LastingEffects);

    protected override void Start()
    {
        _socketHandler = GetComponent<DraggableSocketHandler>();
        if (_socketHandler is not { } handler)
        {
            Debug.LogError(
                $"DraggableCharacterEffects needs to be put next to a DraggableSocketHandler to function on {Name}!", GameObject);
            return;
        }
        handler.onOverSocketEnter += Handler_OnEnter;
        handler.onOverSocketExit += Handler_OnExit;
        handler.onReceivingBySocket += Handler_OnReceiving;
        handler.onReceivedBySocket += Handler_OnReceived;
        handler.onRemovedFromSocket += Handler_OnRemoved;
        Apply(LastingEffects, handler.CurrentSocket);
    }

    protected override void WhenDestroyed()
    {
        if (_socketHandler is not { } handler) return;
        handler.onOverSocketEnter -= Handler_OnEnter;
        handler.onOverSocketExit -= Handler_OnExit;
        handler.onReceivingBySocket -= Handler_OnReceiving;
        handler.onReceivedBySocket -= Handler_OnReceived;
        handler.onRemovedFromSocket -= Handler_OnRemoved;
    }

    private void Handler_OnEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (triggerType == TriggerType.OnEnter) Apply(Effects, socket as Socket);
    }

    private void Handler_OnExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (triggerType == TriggerType.OnEnter) Undo(socket as Socket);
    }

    private void Handler_OnReceiving(Socket socket)
    {
        if (triggerType == TriggerType.OnReceiving) Apply(Effects, socket);
    }

    private void Handler_OnReceived(Socket socket)
    {
        if (triggerType == TriggerType.OnReceived) Apply(Effects, socket);
    }

    private void Handler_OnRemoved(Socket socket)
    {
        if (triggerType != TriggerType.OnEnter) Undo(socket);
    }

    private void Apply(IEnumerable<EffectModule> effects, Socket? socket)
    {
        if (socket == null || !socket.HasTag(triggeringTags)) return;
        character = socket.GetComponentAbove<CharacterController>(includeInactive: true);
        foreach (EffectModule effect in effects) effect.DoEffect(character);
    }

    private void Undo(Socket? socket)
    {
        if (socket == null || !socket.HasTag(triggeringTags)) return;
        Undo(Effects);
        character = null;
    }

    /// <summary>Undoes effects, except for those that another thing of the person has too.</summary>
    private void Undo(IEnumerable<EffectModule> effects)
    {
        foreach (EffectModule effect in effects)
        {
            if (!IsAffected(character, effect.effectType, except: this)) effect.RedoEffect(character);
        }
    }
}

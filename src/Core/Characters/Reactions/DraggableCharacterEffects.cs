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

    // A hand that is both emptied and shut has to be emptied first. So its "Discard" effect must stand before its "Disable" effect.
    public EffectModule[] effectModules = [];

    public CharacterController? character; // who has the thing

    private DraggableSocketHandler? _socketHandler;

    public enum TriggerType
    {
        /// <summary>The effects last while the thing is held over the socket.</summary>
        OnEnter,

        /// <summary>The effects begin just before the thing goes into the socket, and last until it leaves the socket.</summary>
        OnReceiving,

        /// <summary>The effects last while the thing is in the socket.</summary>
        OnReceived,
    }

    private IEnumerable<EffectModule> Effects => (effectModules ?? []).OfType<EffectModule>(); // a save may hold nulls

    /// <summary>The effects that also begin and end when the thing is switched on and off, for instance by a load.</summary>
    private IEnumerable<EffectModule> EffectsWhileEnabled => Effects.Where(effect => effect.triggerAlsoOnEnable);

    /// <summary>
    /// Whether at least one of the things that a person has or wears has a certain effect on them. Things that are switched off don't
    /// count.
    /// </summary>
    /// <param name="except">A thing that doesn't count.</param>
    internal static bool IsAffected(CharacterController? person, EffectType type, DraggableCharacterEffects? except = null) =>
        person != null && person.GetComponentsBelow<DraggableCharacterEffects>().Exists(thing =>
            thing != except && thing.character == person && thing.Effects.Any(effect => effect.effectType == type));

    protected override void WhenEnabled()
    {
        // A thing that was just created doesn't know its person yet, and this does nothing. Start then begins the effects.
        foreach (EffectModule effect in EffectsWhileEnabled) effect.DoEffect(character);
    }

    protected override void WhenDisabled() => End(EffectsWhileEnabled);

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
        Begin(EffectsWhileEnabled, handler.CurrentSocket);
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
        if (triggerType == TriggerType.OnEnter) Begin(Effects, socket as Socket);
    }

    private void Handler_OnExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (triggerType == TriggerType.OnEnter) EndAll(socket as Socket);
    }

    private void Handler_OnReceiving(Socket socket)
    {
        if (triggerType == TriggerType.OnReceiving) Begin(Effects, socket);
    }

    private void Handler_OnReceived(Socket socket)
    {
        if (triggerType == TriggerType.OnReceived) Begin(Effects, socket);
    }

    private void Handler_OnRemoved(Socket socket)
    {
        if (triggerType != TriggerType.OnEnter) EndAll(socket);
    }

    /// <summary>Begins effects on the person who has the socket, if it has one of the triggering tags.</summary>
    private void Begin(IEnumerable<EffectModule> effects, Socket? socket)
    {
        if (socket == null || !socket.HasTag(triggeringTags)) return;
        character = socket.GetComponentAbove<CharacterController>(includeInactive: true);
        foreach (EffectModule effect in effects) effect.DoEffect(character);
    }

    /// <summary>Ends all effects, because the thing leaves the socket.</summary>
    private void EndAll(Socket? socket)
    {
        if (socket == null || !socket.HasTag(triggeringTags)) return;
        End(Effects);
        character = null;
    }

    /// <summary>Ends effects, except for those that another thing of the person has too.</summary>
    private void End(IEnumerable<EffectModule> effects)
    {
        foreach (EffectModule effect in effects)
        {
            bool hasOtherCause = IsAffected(character, effect.effectType, except: this);
            if (!hasOtherCause) effect.RedoEffect(character); // ends it, in spite of the given name
        }
    }
}

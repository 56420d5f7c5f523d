namespace Framework.Extensions;

/// <summary>What a thing does to the person who has it, until it is taken away: a cap flattens the hair.</summary>
[Saved]
public partial class DraggableCharacterEffects : Behaviour
{
    public TriggerType triggerType;
    public SocketTag[] triggeringTags = [];
    public EffectModule[] effectModules = [];
    public CharacterController? character;

    private DraggableSocketHandler? draggableSocketHandler;

    public enum TriggerType { OnEnter, OnReceiving, OnReceived }

    private IEnumerable<EffectModule> Effects => (effectModules ?? []).OfType<EffectModule>();

    private IEnumerable<EffectModule> LastingEffects => Effects.Where(effect => effect.triggerAlsoOnEnable);

    /// <summary>Whether anything that the person has does that to them: a parcel that goes leaves a boxing glove shut.</summary>
    internal static bool IsAffected(CharacterController? person, EffectType type, DraggableCharacterEffects? except = null) =>
        person != null && person.GetComponentsBelow<DraggableCharacterEffects>().Exists(thing =>
            thing != except && thing.character == person && thing.Effects.Any(effect => effect.effectType == type));

    protected override void WhenEnabled()
    {
        foreach (EffectModule effect in LastingEffects) effect.DoEffect(character);
    }

    protected override void WhenDisabled()
    {
        Undo(LastingEffects);
    }

    protected override void Start()
    {
        draggableSocketHandler = GetComponent<DraggableSocketHandler>();
        if (draggableSocketHandler is not { } handler)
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
        if (draggableSocketHandler is not { } handler) return;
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

    private void Undo(IEnumerable<EffectModule> effects)
    {
        foreach (EffectModule effect in effects)
        {
            if (!IsAffected(character, effect.effectType, except: this)) effect.RedoEffect(character);
        }
    }
}

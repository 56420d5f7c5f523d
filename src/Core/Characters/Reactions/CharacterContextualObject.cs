namespace Framework.Extensions;

/// <summary>Lets a thing answer to who it is offered to, and tells what that person does while they have it.</summary>
[Saved]
public partial class CharacterContextualObject : Behaviour
{
    // Each event carries the person's transform.
    public FrameworkEventTransform Subscribed = new();
    public FrameworkEventTransform Unsubscribed = new();
    public FrameworkEventTransform BodyStateStanding = new();
    public FrameworkEventTransform BodyStateSitting = new();
    public FrameworkEventTransform BodyStateSleeping = new();
    public FrameworkEventTransform HandLeftRise = new();
    public FrameworkEventTransform HandLeftLower = new();
    public FrameworkEventTransform HandLeftChange = new();
    public FrameworkEventTransform HandRightRise = new();
    public FrameworkEventTransform HandRightLower = new();
    public FrameworkEventTransform HandRightChange = new();
    public FrameworkEventTransform HandAnyRise = new();
    public FrameworkEventTransform HandAnyLower = new();
    public FrameworkEventTransform HandAnyChange = new();
    public Module[] modules = []; // the first that fits answers
    // Full, when last seen.
    public bool handLeft;
    public bool handRight;

    private SocketHandlerBase? handler;
    private CharacterBase? characterBase;

    public event Action? OnBodyStateStanding;
    public event Action? OnBodyStateSitting;
    public event Action? OnBodyStateSleeping;

    public event Action? OnHandLeftRise;
    public event Action? OnHandLeftLower;
    public event Action? OnHandLeftChange;

    public event Action? OnHandRightRise;
    public event Action? OnHandRightLower;
    public event Action? OnHandRightChange;

    public event Action? OnHandAnyRise;
    public event Action? OnHandAnyLower;
    public event Action? OnHandAnyChange;

    protected override void Start()
    {
        handler = GetComponentAbove<SocketHandlerBase>(includeInactive: true);
        if (handler is null)
        {
            Debug.LogError($"CharacterContextualObject {Name} didn't find a SocketHandlerBase next to it or in parent.", this);
            IsEnabled = false;
            return;
        }
        handler.onOverSocketEnter += Handler_OnEnter;
        handler.onOverSocketExit += Handler_OnExit;
        handler.onReceivingBySocket += Handler_OnReceiving;
        handler.onReceivedBySocket += Handler_OnReceived;
        handler.onRemovedFromSocket += Handler_OnRemoved;
        if (handler.InSocket) StartFollowing();
    }

    protected override void WhenDestroyed()
    {
        handler?.onOverSocketEnter -= Handler_OnEnter;
        handler?.onOverSocketExit -= Handler_OnExit;
        handler?.onReceivingBySocket -= Handler_OnReceiving;
        handler?.onReceivedBySocket -= Handler_OnReceived;
        handler?.onRemovedFromSocket -= Handler_OnRemoved;
        StopFollowing();
    }

    private void Handler_OnEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket is Socket hovered) Choose(hovered)?.RaiseEnter(hovered);
    }

    private void Handler_OnExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket is Socket hovered) Choose(hovered)?.RaiseExit(hovered);
    }

    private void Handler_OnReceiving(Socket socket) => Choose(socket)?.RaiseReceiving(socket);

    private void Handler_OnReceived(Socket socket)
    {
        StartFollowing();
        Choose(socket)?.RaiseReceived(socket);
    }

    private void Handler_OnRemoved(Socket socket)
    {
        StopFollowing();
        Choose(socket)?.RaiseRemoved(socket);
    }

    private Module? Choose(Socket? socket)
    {
        if (!IsActiveAndEnabled || socket.OrNone()?.GetComponentAbove<CharacterBase>() is not { } person) return null;
        Module? chosen = Array.Find(modules ?? [], module => module is not null && module.Fits(person));
        chosen?.sendTargetTransform?.Invoke(person.Transform);
        chosen?.sendTargetCharacter?.Invoke(person);
        return chosen;
    }

    private void StartFollowing()
    {
        if (GetComponentAbove<CharacterBase>() is not { } person || person == characterBase) return;
        StopFollowing();
        characterBase = person;
        person.onBodyStateChanged += Character_OnBodyStateChanged;
        person.onHandsStateChanged += Character_OnHandsStateChanged;
        handLeft = person.handLeftFull;
        handRight = person.handRightFull;
        Subscribed?.Invoke(person.Transform);
        Character_OnBodyStateChanged(person, person.state);
    }

    private void StopFollowing()
    {
        if (characterBase is not { } person) return;
        person.onBodyStateChanged -= Character_OnBodyStateChanged;
        person.onHandsStateChanged -= Character_OnHandsStateChanged;
        Unsubscribed?.Invoke(person.Transform);
        characterBase = null;
    }

    private void Character_OnBodyStateChanged(CharacterBase person, CharacterState state)
    {
        if (person == null) return;
        (FrameworkEventTransform? wired, Action? code) = state switch
        {
            CharacterState.Standing => (BodyStateStanding, OnBodyStateStanding),
            CharacterState.Sitting => (BodyStateSitting, OnBodyStateSitting),
            CharacterState.Sleeping => (BodyStateSleeping, OnBodyStateSleeping),
            _ => (null, null),
        };
        wired?.Invoke(person.Transform);
        code?.Invoke();
    }

    // The events for any hand come once: with the left hand, if that has changed.
    private void Character_OnHandsStateChanged(CharacterBase person, bool right, bool left)
    {
        if (person == null) return;
        bool leftChanged = left != handLeft;
        if (leftChanged)
        {
            if (left) Raise(OnHandLeftRise + OnHandAnyRise, HandLeftRise, HandAnyRise);
            else Raise(OnHandLeftLower + OnHandAnyLower, HandLeftLower, HandAnyLower);
            Raise(OnHandLeftChange + OnHandAnyChange, HandLeftChange, HandAnyChange);
        }
        if (right != handRight)
        {
            Raise(right ? OnHandRightRise : OnHandRightLower, right ? HandRightRise : HandRightLower);
            if (!leftChanged) Raise(right ? OnHandAnyRise : OnHandAnyLower, right ? HandAnyRise : HandAnyLower);
            Raise(OnHandRightChange, HandRightChange);
            if (!leftChanged) Raise(OnHandAnyChange, HandAnyChange);
        }
        handLeft = left;
        handRight = right;

        void Raise(Action? code, params ReadOnlySpan<FrameworkEventTransform?> wired)
        {
            code?.Invoke();
            foreach (FrameworkEventTransform? each in wired) each?.Invoke(person.Transform);
        }
    }

    [Saved]
    public class FrameworkEventCharacter : FrameworkEvent<CharacterBase>;
}

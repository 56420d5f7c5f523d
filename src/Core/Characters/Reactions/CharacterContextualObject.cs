namespace Framework.Extensions;

/// <summary>
/// Lets a thing do something when it is given to a person, depending on who that is. While the person has the thing, events tell when they
/// sit down, stand up, fall asleep, or raise and lower a hand. A hand counts as raised while its arm is bent.
/// </summary>
[Saved]
public partial class CharacterContextualObject : Behaviour
{
    // The events for content. Each of them passes on the person's transform. Those for components, below, have the same names with "On".
    public FrameworkEventTransform Subscribed = new(); // a person has got the thing
    public FrameworkEventTransform Unsubscribed = new(); // the thing was taken from the person
    public FrameworkEventTransform BodyStateStanding = new();
    public FrameworkEventTransform BodyStateSitting = new();
    public FrameworkEventTransform BodyStateSleeping = new();
    public FrameworkEventTransform HandLeftRise = new();
    public FrameworkEventTransform HandLeftLower = new();
    public FrameworkEventTransform HandLeftChange = new();
    public FrameworkEventTransform HandRightRise = new();
    public FrameworkEventTransform HandRightLower = new();
    public FrameworkEventTransform HandRightChange = new();
    public FrameworkEventTransform HandAnyRise = new(); // either hand
    public FrameworkEventTransform HandAnyLower = new();
    public FrameworkEventTransform HandAnyChange = new();

    public Module[] modules = []; // what the thing does for whom; of the modules that fit a person, only the first counts

    // Whether the hands of the person were raised at the last event.
    public bool handLeft;
    public bool handRight;

    private SocketHandlerBase? _handler;
    private CharacterBase? _person; // who has the thing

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
        _handler = GetComponentAbove<SocketHandlerBase>(includeInactive: true);
        if (_handler is null)
        {
            Debug.LogError($"CharacterContextualObject {Name} didn't find a SocketHandlerBase next to it or in parent.", this);
            IsEnabled = false;
            return;
        }
        _handler.onOverSocketEnter += Handler_OnEnter;
        _handler.onOverSocketExit += Handler_OnExit;
        _handler.onReceivingBySocket += Handler_OnReceiving;
        _handler.onReceivedBySocket += Handler_OnReceived;
        _handler.onRemovedFromSocket += Handler_OnRemoved;
        if (_handler.InSocket) StartFollowing();
    }

    protected override void WhenDestroyed()
    {
        _handler?.onOverSocketEnter -= Handler_OnEnter;
        _handler?.onOverSocketExit -= Handler_OnExit;
        _handler?.onReceivingBySocket -= Handler_OnReceiving;
        _handler?.onReceivedBySocket -= Handler_OnReceived;
        _handler?.onRemovedFromSocket -= Handler_OnRemoved;
        StopFollowing();
    }

    private void Handler_OnEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket is Socket hovered) FindAndTellModule(hovered)?.RaiseEnter(hovered);
    }

    private void Handler_OnExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket is Socket hovered) FindAndTellModule(hovered)?.RaiseExit(hovered);
    }

    private void Handler_OnReceiving(Socket socket) => FindAndTellModule(socket)?.RaiseReceiving(socket);

    private void Handler_OnReceived(Socket socket)
    {
        StartFollowing();
        FindAndTellModule(socket)?.RaiseReceived(socket);
    }

    private void Handler_OnRemoved(Socket socket)
    {
        StopFollowing();
        FindAndTellModule(socket)?.RaiseRemoved(socket);
    }

    /// <summary>Finds the module that fits the person who has a socket, and tells its listeners who that is.</summary>
    /// <returns>Null if nobody has the socket, or if no module fits them.</returns>
    private Module? FindAndTellModule(Socket? socket)
    {
        if (!IsActiveAndEnabled || socket.OrNone()?.GetComponentAbove<CharacterBase>() is not { } person) return null;
        Module? fitting = Array.Find(modules ?? [], module => module is not null && module.Fits(person));
        fitting?.sendTargetTransform?.Invoke(person.Transform);
        fitting?.sendTargetCharacter?.Invoke(person);
        return fitting;
    }

    private void StartFollowing()
    {
        if (GetComponentAbove<CharacterBase>() is not { } person || person == _person) return;
        StopFollowing();
        _person = person;
        person.onBodyStateChanged += Character_OnBodyStateChanged;
        person.onHandsStateChanged += Character_OnHandsStateChanged;
        handLeft = person.handLeftFull;
        handRight = person.handRightFull;
        Subscribed?.Invoke(person.Transform);
        Character_OnBodyStateChanged(person, person.state);
    }

    private void StopFollowing()
    {
        if (_person is not { } person) return;
        person.onBodyStateChanged -= Character_OnBodyStateChanged;
        person.onHandsStateChanged -= Character_OnHandsStateChanged;
        Unsubscribed?.Invoke(person.Transform);
        _person = null;
    }

    private void Character_OnBodyStateChanged(CharacterBase person, CharacterState state)
    {
        if (person == null) return;
        switch (state) // there are no events for the other states
        {
            case CharacterState.Standing: Raise(person, OnBodyStateStanding, BodyStateStanding); break;
            case CharacterState.Sitting: Raise(person, OnBodyStateSitting, BodyStateSitting); break;
            case CharacterState.Sleeping: Raise(person, OnBodyStateSleeping, BodyStateSleeping); break;
        }
    }

    private void Character_OnHandsStateChanged(CharacterBase person, bool right, bool left)
    {
        if (person == null) return;
        bool hasLeftChanged = left != handLeft;
        if (hasLeftChanged)
        {
            if (left) Raise(person, OnHandLeftRise, HandLeftRise);
            else Raise(person, OnHandLeftLower, HandLeftLower);
            Raise(person, OnHandLeftChange, HandLeftChange);
            RaiseForAnyHand(person, left);
        }
        if (right != handRight)
        {
            if (right) Raise(person, OnHandRightRise, HandRightRise);
            else Raise(person, OnHandRightLower, HandRightLower);
            Raise(person, OnHandRightChange, HandRightChange);
            if (!hasLeftChanged) RaiseForAnyHand(person, right); // if both have changed, these events tell only of the left
        }
        handLeft = left;
        handRight = right;
    }

    private void RaiseForAnyHand(CharacterBase person, bool isRaised)
    {
        if (isRaised) Raise(person, OnHandAnyRise, HandAnyRise);
        else Raise(person, OnHandAnyLower, HandAnyLower);
        Raise(person, OnHandAnyChange, HandAnyChange);
    }

    /// <summary>Raises an event for components, and then the same one for content.</summary>
    private static void Raise(CharacterBase person, Action? forComponents, FrameworkEventTransform? forContent)
    {
        forComponents?.Invoke();
        forContent?.Invoke(person.Transform);
    }

    [Saved]
    public class FrameworkEventCharacter : FrameworkEvent<CharacterBase>;
}

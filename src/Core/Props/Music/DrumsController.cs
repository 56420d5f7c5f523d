using Framework.Actions;
using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Custom;

/// <summary>
/// The seat of a drum kit. Whoever sits there plays the drums while one of their hands holds a drumstick. The music plays all the time, but
/// silently while nobody drums.
/// </summary>
[Saved]
public class DrumsController : Prop
{
    public CharacterController? characterController; // the drummer
    public Socket? handRight; // the drummer's hand; see FindHands
    public Socket? handLeft; // the drummer's hand; see FindHands
    public ParticleSystemEntity? psEntity; // notes that fly up all the time, but are transparent while nobody drums
    public KeyTag? keyTag; // marks a thing as a drumstick
    public FrameworkEvent OnMusicPlay = new();
    public FrameworkEvent OnMusicStop = new();

    private Socket? _seat;
    private ActionAudioControl? _music;
    private Action? _stopWatchingHands; // ends the listening to what the drummer's hands take and drop

    protected override void Start()
    {
        _seat = GetComponent<Socket>();
        _music = GetComponent<ActionAudioControl>();
        WhenReceived(_seat, SitDown);
        WhenRemoved(_seat, GetUp);
        WhenDropped(_seat.OrNone()?.zone, HandToDrummer);
        WhenLoaded(GoOnAfterLoad);
    }

    /// <summary>Lets the drums be heard if the drummer has a stick.</summary>
    public void CheckForDrumStick()
    {
        if (HasStick()) StartDrumming();
    }

    /// <summary>Silences the drums.</summary>
    public void StopBehaviour()
    {
        _music.OrNone()?.SetVolume(0, duration: 0);
        psEntity.OrNone()?.ChangeColorRecursive(Color.Clear);
        OnMusicStop.Invoke();
    }

    /// <summary>Returns whether a hand holds a drumstick.</summary>
    public bool IsInHand(Socket? hand) =>
        hand is { Count: > 0 } && IsStick(hand.Elements[0].OrNone());

    private bool IsStick(Component? item) => item?.GetComponent<DataHolderKeyTag>()?.GetValue() is { } kind && kind == keyTag;

    private void GoOnAfterLoad()
    {
        if (_seat?.Elements.FirstOrDefault().OrNone() is { } sitter) SitDown(sitter);
        else StopBehaviour(); // the music may have been saved while it was heard
    }

    /// <summary>Gives the drummer a stick that is let go over the drums, as the drums hide the hands from fingers.</summary>
    private void HandToDrummer(Draggable item)
    {
        if (!IsStick(item)) return;
        FindHands();
        SocketHandlerBase? stick = item.GetComponent<SocketHandlerBase>();
        bool isInRightHand = handRight.OrNone()?.TryToReceive(stick) == true;
        if (!isInRightHand) handLeft.OrNone()?.TryToReceive(stick);
    }

    private void SitDown(SocketHandlerBase item)
    {
        bool isPet = item.GetComponent<Pet>() is not null; // a pet can sit there, but doesn't drum
        if (isPet) return;
        characterController = item.GetComponentBelow<CharacterController>();
        _stopWatchingHands?.Invoke(); // the hands of an earlier drummer
        FindHands();

        // Each of these calls returns an action that ends it.
        _stopWatchingHands = WhenReceived(handRight, _ => CheckForDrumStick()) + WhenReceived(handLeft, _ => CheckForDrumStick())
            + WhenRemoved(handRight, _ => StopWithoutStick()) + WhenRemoved(handLeft, _ => StopWithoutStick());
        if (HasStick()) StartDrumming();
        else StopBehaviour();
    }

    private void StartDrumming()
    {
        if (_music == null) return;
        _music.SetVolume(1, duration: 0);
        psEntity.OrNone()?.ChangeColorRecursive(Color.White);
        OnMusicPlay.Invoke();
    }

    private void GetUp(SocketHandlerBase item)
    {
        bool isPet = item.OrNone()?.GetComponent<Pet>() is not null;
        if (isPet) return;
        _stopWatchingHands?.Invoke();
        _stopWatchingHands = null;

        // These fields are saved with the room. So they must not refer to somebody who may leave it.
        characterController = null;
        handRight = null;
        handLeft = null;
        StopBehaviour();
    }

    private void StopWithoutStick()
    {
        if (!HasStick()) StopBehaviour();
    }

    private bool HasStick()
    {
        FindHands();
        return IsInHand(handRight) || IsInHand(handLeft);
    }

    /// <summary>Brings the fields for the drummer's hands up to date, which is necessary before each use.</summary>
    private void FindHands()
    {
        CharacterBase.SocketData? hands = characterController.OrNone()?.socketData;
        handRight = hands?.handRight;
        handLeft = hands?.handLeft;
    }
}

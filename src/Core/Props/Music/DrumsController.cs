using Framework.Actions;
using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Custom;

/// <summary>A drum kit with its seat: whoever sits there is heard while one of their hands holds a stick.</summary>
[Saved]
public class DrumsController : Prop
{
    public CharacterController? characterController; // the drummer
    public Socket? handRight;
    public Socket? handLeft;
    public ParticleSystemEntity? psEntity; // always runs, but is only seen while there is music
    public KeyTag? keyTag; // what a stick carries
    public FrameworkEvent OnMusicPlay = new();
    public FrameworkEvent OnMusicStop = new();

    private Socket? socketDrum;
    private ActionAudioControl? audioControl; // always plays, but silently
    private Action? _forgetHands;

    protected override void Start()
    {
        socketDrum = GetComponent<Socket>();
        audioControl = GetComponent<ActionAudioControl>();
        WhenReceived(socketDrum, SitDown);
        WhenRemoved(socketDrum, GetUp);
        WhenDropped(socketDrum.OrNone()?.zone, HandOver);
        WhenLoaded(TakeUpAgain);
    }

    public void CheckForDrumStick()
    {
        if (audioControl == null || !HasStick()) return;
        audioControl.SetVolume(1, duration: 0);
        psEntity.OrNone()?.ChangeColorRecursive(Color.White);
        OnMusicPlay.Invoke();
    }

    public void StopBehaviour()
    {
        audioControl.OrNone()?.SetVolume(0, duration: 0);
        psEntity.OrNone()?.ChangeColorRecursive(Color.Clear);
        OnMusicStop.Invoke();
    }

    /// <summary>Whether the hand holds a stick.</summary>
    public bool IsInHand(Socket? hand) =>
        hand is { Count: > 0 } && IsStick(hand.Elements[0].OrNone());

    private bool IsStick(Component? item) => item?.GetComponent<DataHolderKeyTag>()?.GetValue() is { } kind && kind == keyTag;

    private void TakeUpAgain()
    {
        if (socketDrum?.Elements.FirstOrDefault().OrNone() is { } sitter) SitDown(sitter);
        else StopBehaviour();
    }

    /// <summary>Behind the drums, no finger finds the hands.</summary>
    private void HandOver(Draggable item)
    {
        if (!IsStick(item)) return;
        FindHands();
        SocketHandlerBase? stick = item.GetComponent<SocketHandlerBase>();
        if (handRight.OrNone()?.TryToReceive(stick) != true) handLeft.OrNone()?.TryToReceive(stick);
    }

    private void SitDown(SocketHandlerBase item)
    {
        if (item.GetComponent<Pet>() is not null) return;
        characterController = item.GetComponentBelow<CharacterController>();
        _forgetHands?.Invoke();
        FindHands();
        _forgetHands = WhenReceived(handRight, _ => CheckForDrumStick()) + WhenReceived(handLeft, _ => CheckForDrumStick())
            + WhenRemoved(handRight, _ => StopWithoutStick()) + WhenRemoved(handLeft, _ => StopWithoutStick());
        if (HasStick()) CheckForDrumStick();
        else StopBehaviour();
    }

    private void GetUp(SocketHandlerBase item)
    {
        if (item.OrNone()?.GetComponent<Pet>() is not null) return;
        _forgetHands?.Invoke();
        // No file may point into a person's.
        _forgetHands = null;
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

    private void FindHands() =>
        (handRight, handLeft) = characterController == null
            ? (null, null)
            : (characterController.socketData.handRight, characterController.socketData.handLeft);
}

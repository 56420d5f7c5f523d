using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Two figures that fence with whatever is put into their hands. A tap on a figure or on a weapon starts the duel, once both hands are
/// full.
/// </summary>
public class CorvelleFirstDuelingSwords : Prop
{
    // The names of the animator's states.
    public const string RESTING_STATE = "defaultSwordState";
    public const string DUEL_STATE = "Start";

    public List<Socket> sockets = []; // the hands
    public ActionParticleSystemControl? firstSpark;
    public ActionParticleSystemControl? secondSpark;
    public AudioClip? sound;

    private readonly Dictionary<Draggable, Action> _stopsListening = []; // for each weapon in a hand, what stops listening to its taps
    private Animator _animator = null!; // switched on only while they fence
    private AudioController? _duelSound;

    protected override void Start()
    {
        _animator = GameObject.GetRequiredComponent<Animator>();
        _duelSound = this.AllocateHere(sound);
        foreach (Socket hand in sockets)
        {
            WhenReceived(hand, ListenToWeapon);
            WhenRemoved(hand, StopListeningToWeapon);
        }
        foreach (Clickable figure in GetComponentsBelow<Clickable>()) WhenTapped(figure, BeginDuel);
        foreach (Draggable weapon in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            ListenTo(weapon);
            weapon.draggableCollider.IsEnabled = true; // the room may have been saved in the middle of a duel
        }
        _animator.IsEnabled = true;
        _animator.Play(RESTING_STATE);
        StartRoutine(IE_TakeUpRestingPose());
    }

    /// <summary>Called by the animation at the end of the duel.</summary>
    public void AnimationCompleted()
    {
        SetWeaponsTouchable(true);
        _animator.IsEnabled = false;
    }

    /// <summary>Called by the animation at every other blow.</summary>
    public void PlayFirstPs() => firstSpark.OrNone()?.Execute();

    /// <summary>Called by the animation at the blows between.</summary>
    public void PlaySecondPs() => secondSpark.OrNone()?.Execute();

    // The animator needs a frame to lower the arms before it is switched off.
    private IEnumerator IE_TakeUpRestingPose()
    {
        yield return Wait.NextFrame;
        yield return Wait.EndOfFrame;
        bool hasDuelBegun = _animator.StateName != RESTING_STATE;
        if (!hasDuelBegun) _animator.IsEnabled = false;
    }

    private void ListenToWeapon(SocketHandlerBase item)
    {
        if (item is DraggableSocketHandler { draggable: { } weapon }) ListenTo(weapon);
    }

    private void StopListeningToWeapon(SocketHandlerBase item)
    {
        if (item is not DraggableSocketHandler { draggable: { } weapon }) return;
        if (_stopsListening.Remove(weapon, out Action? stopListening)) stopListening();
    }

    private void ListenTo(Draggable weapon)
    {
        if (!_stopsListening.ContainsKey(weapon)) _stopsListening[weapon] = WhenTapped(weapon, BeginDuel);
    }

    private void BeginDuel()
    {
        bool isAnyHandEmpty = sockets.Exists(hand => hand.Count == 0);
        if (_animator.IsEnabled || isAnyHandEmpty) return;
        _duelSound.OrNone()?.Play();
        _animator.IsEnabled = true;
        _animator.Play(DUEL_STATE);
        SetWeaponsTouchable(false);
        InputManager? fingers = ManagerRunner.Find<InputManager>();
        foreach (Draggable weapon in GetComponentsBelow<Draggable>())
            fingers?.DropInput(weapon); // another finger may be about to pull out a weapon
    }

    private void SetWeaponsTouchable(bool isTouchable)
    {
        foreach (Draggable weapon in GetComponentsBelow<Draggable>()) weapon.draggableCollider.IsEnabled = isTouchable;
    }
}

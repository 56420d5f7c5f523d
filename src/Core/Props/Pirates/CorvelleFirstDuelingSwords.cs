using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Two figures that fence with whatever is put into their hands. A tap on a figure or on a weapon starts the duel, once both hands are
/// full.
/// </summary>
public class CorvelleFirstDuelingSwords : Prop
{
    // The names of the animator's states. The animation of the duel calls the public methods below by their names.
    public const string RESTING_STATE = "defaultSwordState";
    public const string DUEL_STATE = "Start";

    public List<Socket> sockets = []; // the hands
    public ActionParticleSystemControl? firstSpark;
    public ActionParticleSystemControl? secondSpark;
    public AudioClip? sound;

    // The weapons in the hands, which can be tapped. Each action ends the listening to that weapon.
    private readonly Dictionary<Draggable, Action> _weapons = [];
    private Animator _animator = null!; // switched on only while the figures fence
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

    /// <summary>Ends the duel. Called at the end of the animation.</summary>
    public void AnimationCompleted()
    {
        SetWeaponsTouchable(true);
        _animator.IsEnabled = false;
    }

    /// <summary>Shows a spark. Called at every other blow.</summary>
    public void PlayFirstPs() => firstSpark.OrNone()?.Execute();

    /// <summary>Shows a spark in another place. Called at the blows between.</summary>
    public void PlaySecondPs() => secondSpark.OrNone()?.Execute();

    /// <summary>Switches the animator off, after a frame in which it lowers the arms.</summary>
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
        if (_weapons.Remove(weapon, out Action? stopListening)) stopListening();
    }

    private void ListenTo(Draggable weapon)
    {
        if (!_weapons.ContainsKey(weapon)) _weapons[weapon] = WhenTapped(weapon, BeginDuel);
    }

    private void BeginDuel()
    {
        bool isAnyHandEmpty = sockets.Exists(hand => hand.Count == 0);
        bool isFencing = _animator.IsEnabled;
        if (isFencing || isAnyHandEmpty) return;
        _duelSound.OrNone()?.Play();
        _animator.IsEnabled = true;
        _animator.Play(DUEL_STATE);
        SetWeaponsTouchable(false);

        // Another finger may be about to pull out a weapon.
        InputManager? fingers = ManagerRunner.Find<InputManager>();
        foreach (Draggable weapon in GetComponentsBelow<Draggable>()) fingers?.DropInput(weapon);
    }

    private void SetWeaponsTouchable(bool isTouchable)
    {
        foreach (Draggable weapon in GetComponentsBelow<Draggable>()) weapon.draggableCollider.IsEnabled = isTouchable;
    }
}

using Framework.Actions;

namespace Framework.Custom;

/// <summary>Two who fence with what they hold. A touch on either of them, or on a weapon, begins it, once no hand is empty.</summary>
public class CorvelleFirstDuelingSwords : Prop
{
    public const string AT_REST = "defaultSwordState";
    public const string DUEL = "Start";

    public List<Socket> sockets = [];
    public ActionParticleSystemControl? firstSpark;
    public ActionParticleSystemControl? secondSpark;
    public AudioClip? sound;

    private readonly Dictionary<Draggable, Action> _forget = [];
    private Animator animator = null!;
    private AudioController? soundAc;

    protected override void Start()
    {
        animator = GameObject.GetRequiredComponent<Animator>();
        soundAc = this.AllocateHere(sound);
        foreach (Socket holder in sockets)
        {
            WhenReceived(holder, Socket_receivedHandlerBase);
            WhenRemoved(holder, Socket_removedHandlerBase);
        }
        foreach (Clickable fencer in GetComponentsBelow<Clickable>()) WhenTapped(fencer, CorvelleFirstDuelingSwords_onPointerTap);
        foreach (Draggable sword in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            HearTapsOn(sword);
            sword.draggableCollider.IsEnabled = true; // the room may have been saved in the middle of a duel
        }
        animator.IsEnabled = true;
        animator.Play(AT_REST);
        StartRoutine(DisableAnimator());
    }

    /// <summary>Called by the duel's clip, like the next two.</summary>
    public void AnimationCompleted()
    {
        SetTouchable(true);
        animator.IsEnabled = false;
    }

    public void PlayFirstPs() => firstSpark.OrNone()?.Execute();

    public void PlaySecondPs() => secondSpark.OrNone()?.Execute();

    private IEnumerator DisableAnimator()
    {
        yield return Wait.NextFrame; // it has taken up its pose by then
        yield return Wait.EndOfFrame;
        if (animator.StateName == AT_REST) animator.IsEnabled = false;
    }

    private void Socket_receivedHandlerBase(SocketHandlerBase item)
    {
        if (item is DraggableSocketHandler { draggable: { } sword }) HearTapsOn(sword);
    }

    private void Socket_removedHandlerBase(SocketHandlerBase item)
    {
        if (item is DraggableSocketHandler { draggable: { } sword } && _forget.Remove(sword, out Action? forget)) forget();
    }

    private void HearTapsOn(Draggable sword)
    {
        if (!_forget.ContainsKey(sword)) _forget[sword] = WhenTapped(sword, CorvelleFirstDuelingSwords_onPointerTap);
    }

    private void CorvelleFirstDuelingSwords_onPointerTap()
    {
        if (animator.IsEnabled || sockets.Exists(holder => holder.Count == 0)) return;
        soundAc.OrNone()?.Play();
        animator.IsEnabled = true;
        animator.Play(DUEL);
        SetTouchable(false);
        InputManager? fingers = ManagerRunner.Find<InputManager>(); // another one is about to pull out a sword
        foreach (Draggable sword in GetComponentsBelow<Draggable>()) fingers?.DropInput(sword);
    }

    private void SetTouchable(bool isTouchable)
    {
        foreach (Draggable sword in GetComponentsBelow<Draggable>()) sword.draggableCollider.IsEnabled = isTouchable;
    }
}

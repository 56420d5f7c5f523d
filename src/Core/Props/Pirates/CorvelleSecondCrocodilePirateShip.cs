using Framework.Actions;
using Framework.Extensions;
using Framework.UI;

namespace Framework;

/// <summary>
/// A ship's plank over the water. Whoever is put on its end jumps into the water, and is in the strip of people afterwards. Meanwhile a
/// harmless crocodile comes up and snaps or chews.
/// </summary>
[Saved]
public class CorvelleSecondCrocodilePirateShip : Prop
{
    // Counted from when somebody is put on the plank.
    private const float SNAP_AFTER_SECONDS = 1;
    private const float JUMP_AFTER_SECONDS = 2;

    private const float FALL_SECONDS = 2; // from the jump until the person is in the strip
    private const float RETRY_SECONDS = 0.1f; // while a finger rests on the person who should jump
    private const int SNAP_PERCENT = 51; // how often the crocodile snaps instead of chewing

    private static readonly Vector2 _jumpImpulse = new(0, 6); // mass times units a second

    public Socket plankSocket = null!; // the end of the plank
    public Socket flySocket = null!; // the air below, which holds people during their jump

    // The crocodile has three animations. Only one of them is shown at a time.
    public ActionGameObjectAnimator crawlingAnimation = null!; // comes up, or sinks back
    public ActionGameObjectAnimator noAnimation = null!; // snaps and misses
    public ActionGameObjectAnimator chewingAnimation = null!;

    public ParticleSystemEntity? splashEffect;

    private readonly List<CharacterWithJump> _jumps = []; // of people who have jumped, and are not in the strip yet

    protected override void Start()
    {
        WhenReceived(plankSocket, _ => ComeUp());
        WhenRemoved(plankSocket, _ => SinkBack());
        WhenRemoved(flySocket, StopJump);
        BeforeSave(PutJumpersAway);

        // The room may have been saved while somebody stood on the plank. They may have been fetched from there since.
        bool isCrocodileUp = !crawlingAnimation.GameObject.IsActiveSelf; // it snaps or chews only while it is up
        if (plankSocket.Count > 0) ComeUp();
        else if (isCrocodileUp) SinkBack();
    }

    /// <summary>Makes the crocodile snap or chew, by chance. Despite the name, it never eats anybody.</summary>
    public void EatTheCharacter()
    {
        ActionGameObjectAnimator animation = Chance.Range(0, 100) < SNAP_PERCENT ? noAnimation : chewingAnimation;
        Show(animation);
        animation.ResetAnimation(updateVisualState: true);
        animation.Execute();
    }

    /// <summary>Makes the person on the plank jump into the water.</summary>
    public void CharacterJump()
    {
        if (plankSocket.Elements.FirstOrDefault()?.GetComponent<Draggable>() is not { } jumper) return;
        if (jumper.IsInHand) // the child may be about to carry them off
        {
            CallLater(nameof(CharacterJump), RETRY_SECONDS);
            return;
        }
        if (!plankSocket.TryToRemove(jumper, drop: false)) return;
        bool isPerson = jumper.GetComponent<CharacterController>() is not null;
        if (isPerson && flySocket.TryToReceive(jumper.GameObject)) BeginJump(jumper);
        else jumper.BeginFall(); // a thing on the plank just falls down
    }

    /// <summary>Returns the jump of a person, or null if they are not jumping.</summary>
    public CharacterWithJump? GetJumpAction(Draggable character) => _jumps.Find(jump => jump.character == character);

    private void BeginJump(Draggable jumper)
    {
        jumper.supportCollider.IsEnabled = false;
        jumper.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        jumper.draggableRigidbody2D.AddForce(_jumpImpulse, ForceMode2D.Impulse);
        _jumps.Add(new CharacterWithJump { character = jumper, jumpCoroutine = StartRoutine(IE_EndJump(jumper)) });
    }

    private void ComeUp()
    {
        CancelCalls();
        Show(crawlingAnimation);
        crawlingAnimation.Pause(); // an animation that still plays backwards would ignore the call to play forwards
        crawlingAnimation.Execute();
        CallLater(nameof(EatTheCharacter), SNAP_AFTER_SECONDS);
        CallLater(nameof(CharacterJump), JUMP_AFTER_SECONDS);
    }

    private void SinkBack()
    {
        CancelCalls();
        Show(crawlingAnimation);
        crawlingAnimation.Pause(); // as in ComeUp
        crawlingAnimation.Revert();
    }

    /// <summary>Shows one of the crocodile's animations, and hides the others.</summary>
    private void Show(ActionGameObjectAnimator shown)
    {
        crawlingAnimation.GameObject.IsActiveSelf = crawlingAnimation == shown;
        noAnimation.GameObject.IsActiveSelf = noAnimation == shown;
        chewingAnimation.GameObject.IsActiveSelf = chewingAnimation == shown;
    }

    private IEnumerator IE_EndJump(Draggable jumper)
    {
        yield return Wait.Seconds(FALL_SECONDS);
        while (jumper != null && jumper.IsInHand) yield return Wait.NextFrame; // put away now, they would stick to the finger unseen
        if (jumper == null) yield break;
        splashEffect?.Play();
        CharacterController person = jumper.GetRequiredComponent<CharacterController>();
        MenuCharacter.PutAway(person); // this takes them out of the air, so StopJump is called
        ManagerRunner.Find<MenuManager>()?.menuMain.OrNone()?.PointTo(person.GetShareableCategory());
    }

    /// <summary>Ends the jump of somebody who has left the air: the child has caught them, or they are in the strip of people.</summary>
    private void StopJump(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } rescued || GetJumpAction(rescued) is not { } jump) return;
        StopRoutine(jump.jumpCoroutine);
        _jumps.Remove(jump);
        rescued.supportCollider.IsEnabled = true;
    }

    /// <summary>Puts everybody who is jumping into the strip of people at once.</summary>
    private void PutJumpersAway()
    {
        foreach (CharacterWithJump jump in _jumps.ToList()) // a copy, because StopJump changes the list
        {
            Draggable jumper = jump.character;
            if (jumper == null || RoomNavigator.IsLeaving(jumper)) continue;
            MenuCharacter.PutAway(jumper.GetRequiredComponent<CharacterController>());
        }
    }

    /// <summary>Somebody who is jumping, and the routine that puts them into the strip of people in the end.</summary>
    public class CharacterWithJump
    {
        public Draggable character = null!;
        public Routine? jumpCoroutine;
    }
}

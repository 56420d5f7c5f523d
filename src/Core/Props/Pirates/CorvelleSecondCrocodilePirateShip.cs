using Framework.Actions;
using Framework.Extensions;
using Framework.UI;

namespace Framework;

/// <summary>
/// Whoever walks the plank jumps into the water, and is found in the strip of people afterwards. A crocodile without teeth
/// comes up to see whether they have brought a sandwich.
/// </summary>
[Saved]
public class CorvelleSecondCrocodilePirateShip : Prop
{
    private const float delay = 1; // seconds
    private const float jumpDelay = 2; // seconds
    private const float resetDelay = 2; // seconds
    private const float LOOKS_AGAIN = 0.1f; // seconds
    private const int MISSES = 51; // times in a hundred

    public Socket plankSocket = null!;
    public Socket flySocket = null!;
    public ActionGameObjectAnimator crawlingAnimation = null!;
    public ActionGameObjectAnimator noAnimation = null!;
    public ActionGameObjectAnimator chewingAnimation = null!;
    public ParticleSystemEntity? splashEffect;

    private readonly List<CharacterController> characters = []; // have jumped, and are not put away yet
    private readonly List<CharacterWithJump> jumpingList = [];

    private static readonly Vector2 _leap = new(0, 6);

    protected override void Start()
    {
        WhenReceived(plankSocket, _ => ComeUp());
        WhenRemoved(plankSocket, _ => SinkBack());
        WhenRemoved(flySocket, Rescue);
        BeforeSave(PutEverybodyAway);
        if (plankSocket.Count > 0) ComeUp(); // left just before the jump
        else if (!crawlingAnimation.GameObject.IsActiveSelf) SinkBack(); // and they were called away
    }

    public void EatTheCharacter()
    {
        ActionGameObjectAnimator snap = Chance.Range(0, 100) < MISSES ? noAnimation : chewingAnimation;
        Show(snap);
        snap.ResetAnimation(updateVisualState: true);
        snap.Execute();
    }

    public void CharacterJump()
    {
        if (plankSocket.Elements.FirstOrDefault()?.GetComponent<Draggable>() is not { } jumper) return;
        if (jumper.IsInHand) // a finger rests on them, and may carry them off
        {
            CallLater(nameof(CharacterJump), LOOKS_AGAIN);
            return;
        }
        if (!plankSocket.TryToRemove(jumper, drop: false)) return;
        if (jumper.GetComponent<CharacterController>() is not { } person || !flySocket.TryToReceive(jumper.GameObject))
        {
            jumper.BeginFall();
            return;
        }

        jumper.supportCollider.IsEnabled = false;
        jumper.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        jumper.draggableRigidbody2D.AddForce(_leap, ForceMode2D.Impulse);
        if (!characters.Contains(person)) characters.Add(person);
        jumpingList.Add(new CharacterWithJump { character = jumper, jumpCoroutine = StartRoutine(ResetCharacter(jumper, resetDelay)) });
    }

    public CharacterWithJump? GetJumpAction(Draggable character) => jumpingList.Find(jump => jump.character == character);

    private void ComeUp()
    {
        CancelCalls();
        Show(crawlingAnimation);
        crawlingAnimation.Pause();
        crawlingAnimation.Execute();
        CallLater(nameof(EatTheCharacter), delay);
        CallLater(nameof(CharacterJump), jumpDelay);
    }

    private void SinkBack()
    {
        CancelCalls();
        Show(crawlingAnimation);
        crawlingAnimation.Pause();
        crawlingAnimation.Revert();
    }

    // There is only one crocodile.
    private void Show(ActionGameObjectAnimator scene)
    {
        foreach (ActionGameObjectAnimator each in (ReadOnlySpan<ActionGameObjectAnimator>)
            [crawlingAnimation, noAnimation, chewingAnimation])
            each.GameObject.IsActiveSelf = each == scene;
    }

    private IEnumerator ResetCharacter(Draggable character, float delay)
    {
        yield return Wait.Seconds(delay);
        while (character != null && character.IsInHand) yield return Wait.NextFrame; // put away, they would stick to the finger unseen
        if (character == null) yield break;
        splashEffect?.Play();
        CharacterController person = character.GetRequiredComponent<CharacterController>();
        PutAway(person);
        ManagerRunner.Find<MenuManager>()?.menuMain.OrNone()?.PointTo(person.GetShareableCategory());
    }

    // The child has caught them in the air, and they stay where they are put now.
    private void Rescue(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } rescued || GetJumpAction(rescued) is not { } jump) return;
        StopRoutine(jump.jumpCoroutine);
        jumpingList.Remove(jump);
        characters.RemoveAll(person => person == null || person.GameObject == rescued.GameObject);
        rescued.supportCollider.IsEnabled = true;
    }

    private void PutEverybodyAway()
    {
        foreach (CharacterController person in characters.ToList())
        {
            if (person != null && !RoomNavigator.IsLeaving(person.GetComponent<Draggable>())) PutAway(person);
        }
        characters.Clear();
    }

    private void PutAway(CharacterController person)
    {
        MenuCharacter.PutAway(person); // out of the air, which stops the jump
        characters.Remove(person);
    }

    public class CharacterWithJump
    {
        public Draggable character = null!;
        public Routine? jumpCoroutine;
    }
}

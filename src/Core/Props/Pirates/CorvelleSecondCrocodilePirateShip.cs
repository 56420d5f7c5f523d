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
    private const float delay = 1, jumpDelay = 2, resetDelay = 2; // seconds
    private const int MISSES = 51;                                // times in a hundred

    // Saved in this order, under these names.
    public Socket plankSocket = null!, flySocket = null!;
    public ActionGameObjectAnimator crawlingAnimation = null!, noAnimation = null!, chewingAnimation = null!;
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
    }

    public void EatTheCharacter()
    {
        crawlingAnimation.GameObject.IsActiveSelf = false;
        ActionGameObjectAnimator snap = Chance.Range(0, 100) < MISSES ? noAnimation : chewingAnimation;
        snap.GameObject.IsActiveSelf = true;
        snap.ResetAnimation(updateVisualState: true);
        snap.Execute();
    }

    public void CharacterJump()
    {
        if (plankSocket.Elements.FirstOrDefault()?.GetComponent<Draggable>() is not { } jumper) return;
        if (!plankSocket.TryToRemove(jumper, drop: false)) return;
        if (jumper.GetComponent<CharacterController>() is not { } person || !flySocket.TryToReceive(jumper.GameObject))
        {
            jumper.BeginFall();
            return;
        }

        jumper.supportCollider.IsEnabled = false;
        jumper.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
        jumper.draggableRigidbody2D.AddForce(_leap, ForceMode2D.Impulse);
        characters.Add(person);
        jumpingList.Add(new CharacterWithJump { character = jumper, jumpCoroutine = StartRoutine(ResetCharacter(jumper, resetDelay)) });
    }

    public CharacterWithJump? GetJumpAction(Draggable character) => jumpingList.Find(jump => jump.character == character);

    private void ComeUp()
    {
        CancelCalls();
        crawlingAnimation.GameObject.IsActiveSelf = true;
        crawlingAnimation.Pause();
        crawlingAnimation.Execute();
        CallLater(nameof(EatTheCharacter), delay);
        CallLater(nameof(CharacterJump), jumpDelay);
    }

    private void SinkBack()
    {
        CancelCalls();
        crawlingAnimation.GameObject.IsActiveSelf = true;
        crawlingAnimation.Pause();
        crawlingAnimation.Revert();
        chewingAnimation.GameObject.IsActiveSelf = noAnimation.GameObject.IsActiveSelf = false;
    }

    private IEnumerator ResetCharacter(Draggable character, float delay)
    {
        yield return Wait.Seconds(delay);
        if (character == null) yield break;
        splashEffect?.Play();
        PutAway(character.GetRequiredComponent<CharacterController>());
    }

    // The child has caught them in the air.
    private void Rescue(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } rescued || GetJumpAction(rescued) is not { } jump) return;
        StopRoutine(jump.jumpCoroutine);
        jumpingList.Remove(jump);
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

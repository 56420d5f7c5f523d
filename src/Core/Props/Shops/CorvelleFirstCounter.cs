using Framework.Actions;

namespace Framework.Custom;

/// <summary>A kiosk whose shutter opens at the third knock: the figure behind it blinks and throws up its hands.</summary>
public class CorvelleFirstCounter : Prop
{
    /// <summary>The <see cref="index"/> of an open one.</summary>
    public const int OPEN_INDEX = 4;

    private const int KNOCKS = 3;
    private const float DOOR_SECONDS = 1;
    private const float GESTURE_SECONDS = 0.5f;
    private const float LEFT_HAND_UP = 95; // degrees
    private const float RIGHT_HAND_UP = -68; // degrees

    public int index; // knocks so far
    public Vector2 doorPos; // the open door's local position; shut, it is at zero
    public Transform door = null!;
    public SpriteRenderer eyeSpriteRenderer = null!;
    public Transform leftHand = null!;
    public Transform rightHand = null!;
    public AudioClip? openSound;
    public AudioClip? closeSound;

    private readonly ActionModuleTransformPosition actionModule = new();

    protected override void Start()
    {
        actionModule.type = ActionModule.PosRotType.Local;
        actionModule.offset = doorPos;
        WhenPressed(GetComponent<Clickable>(), Knock);
    }

    private void Knock()
    {
        if (index == OPEN_INDEX)
        {
            index = 0;
            actionModule.Revert(door, DOOR_SECONDS, 0);
            SoundManager.GetSoundManager()?.Play(closeSound);
        }
        else if (++index >= KNOCKS)
        {
            index = OPEN_INDEX;
            SoundManager.GetSoundManager()?.Play(openSound);
            actionModule.Execute(door, DOOR_SECONDS, 0);
            StartRoutine(BlinkEyes());
            StartRoutine(RotateHands());
        }
    }

    private IEnumerator BlinkEyes()
    {
        eyeSpriteRenderer.IsEnabled = false;
        yield return Wait.Seconds(GESTURE_SECONDS);
        eyeSpriteRenderer.IsEnabled = true;
    }

    private IEnumerator RotateHands()
    {
        TurnHands(LEFT_HAND_UP, RIGHT_HAND_UP);
        yield return Wait.Seconds(GESTURE_SECONDS);
        TurnHands(0, 0);
    }

    private void TurnHands(float left, float right)
    {
        leftHand.TweenLocalRotation(left, GESTURE_SECONDS);
        rightHand.TweenLocalRotation(right, GESTURE_SECONDS);
    }
}

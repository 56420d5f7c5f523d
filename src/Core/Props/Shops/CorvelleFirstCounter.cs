using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A kiosk with a shutter. At the third knock the shutter opens, and the seller behind it blinks and throws up both hands. The next knock
/// shuts it again.
/// </summary>
public class CorvelleFirstCounter : Prop
{
    /// <summary>The value of <see cref="index"/> while the shutter is open.</summary>
    public const int OPEN_INDEX = 4;

    private const int KNOCKS_TO_OPEN = 3; // the number of knocks while the shutter is shut is always lower
    private const float SHUTTER_SECONDS = 1;
    private const float GESTURE_SECONDS = 0.5f;

    // The angles of the hands while they are thrown up, in degrees.
    private const float RAISED_LEFT_HAND = 95;
    private const float RAISED_RIGHT_HAND = -68;

    public int index; // while the shutter is shut, how often somebody has knocked; while it is open, OPEN_INDEX
    public Vector2 doorPos; // the open shutter's local position; the shut one is at zero
    public Transform door = null!; // the shutter
    public SpriteRenderer eyeSpriteRenderer = null!; // the seller's open eyes
    public Transform leftHand = null!;
    public Transform rightHand = null!;
    public AudioClip? openSound;
    public AudioClip? closeSound;

    private readonly ActionModuleTransformPosition _shutterMovement = new();

    protected override void Start()
    {
        _shutterMovement.type = ActionModule.PosRotType.Local;
        _shutterMovement.offset = doorPos;
        WhenPressed(GetComponent<Clickable>(), Knock);
    }

    private void Knock()
    {
        if (index == OPEN_INDEX)
        {
            Shut();
            return;
        }
        index++;
        if (index >= KNOCKS_TO_OPEN) Open();
    }

    private void Shut()
    {
        index = 0;
        _shutterMovement.Revert(door, SHUTTER_SECONDS, outDelay: 0);
        SoundManager.GetSoundManager()?.Play(closeSound);
    }

    private void Open()
    {
        index = OPEN_INDEX;
        SoundManager.GetSoundManager()?.Play(openSound);
        _shutterMovement.Execute(door, SHUTTER_SECONDS, inDelay: 0);
        StartRoutine(IE_Blink());
        StartRoutine(IE_ThrowUpHands());
    }

    private IEnumerator IE_Blink()
    {
        eyeSpriteRenderer.IsEnabled = false;
        yield return Wait.Seconds(GESTURE_SECONDS);
        eyeSpriteRenderer.IsEnabled = true;
    }

    private IEnumerator IE_ThrowUpHands()
    {
        TurnHands(RAISED_LEFT_HAND, RAISED_RIGHT_HAND);
        yield return Wait.Seconds(GESTURE_SECONDS);
        TurnHands(0, 0);
    }

    private void TurnHands(float leftAngle, float rightAngle)
    {
        leftHand.TweenLocalRotation(leftAngle, GESTURE_SECONDS);
        rightHand.TweenLocalRotation(rightAngle, GESTURE_SECONDS);
    }
}

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A shy fish in the hole of a rock. It blinks at the first two taps, and swims away at the third. After a while it comes back into its
/// hole.
/// </summary>
public class CorvelleFirstHidingFish : Prop
{
    private const int TAPS_TO_LEAVE = 3;
    private const float BLINK_SECONDS = 0.5f;
    private const float RETURN_SPEED = 2; // units a second

    public float callBackDelay = 30; // seconds that the fish stays away
    public bool flipX = true; // whether the picture of the swimming fish is drawn facing left
    public Sprite closedEyes = null!;
    public Sprite openedEyes = null!;
    public SwimmingFish swimmingFish = null!; // another object, which is shown instead of this one while the fish is away
    public AudioClip? blinkSound;
    public AudioClip? leavingSound;

    private AudioController? _blinkAudio;
    private AudioController? _leavingAudio;
    private SpriteRenderer _picture = null!; // the fish in its hole
    private CircleCollider2D _touchArea = null!;
    private int _taps; // since the fish was last away

    protected override void Start()
    {
        _leavingAudio = this.AllocateHere(leavingSound);
        _blinkAudio = this.AllocateHere(blinkSound);
        _picture = GetComponent<SpriteRenderer>()!;
        _touchArea = GetComponent<CircleCollider2D>()!;
        WhenTapped(GetComponent<Clickable>()!, AnswerTap);

        // The pictures are saved, but this component is not. So the fish begins at home, wherever it was when the room was saved.
        _picture.Sprite = openedEyes;
        swimmingFish.Transform.LocalPosition = Vector3.Zero;
        ShowAtHome();
    }

    private void AnswerTap()
    {
        _taps++;
        if (_taps < TAPS_TO_LEAVE) StartRoutine(IE_Blink());
        else Leave();
    }

    private IEnumerator IE_Blink()
    {
        _blinkAudio.OrNone()?.Play();
        _touchArea.IsEnabled = false;
        _picture.Sprite = closedEyes;
        yield return Wait.Seconds(BLINK_SECONDS);
        _picture.Sprite = openedEyes;
        _touchArea.IsEnabled = true;
    }

    private void Leave()
    {
        _leavingAudio.OrNone()?.Play();
        _taps = 0;
        _picture.IsEnabled = false;
        _touchArea.IsEnabled = false;
        swimmingFish.GameObject.IsActiveSelf = true;
        swimmingFish.StartSwimming();
        CallLater(nameof(SwimHome), callBackDelay);
    }

    private void SwimHome()
    {
        Transform swimmer = swimmingFish.Transform;
        bool mustSwimRight = swimmer.LocalX < 0;
        swimmer.GetComponentBelow<SpriteRenderer>()?.FlipX = mustSwimRight == flipX;
        swimmingFish.StopSwimming();
        swimmer.TweenLocalPosition(Vector3.Zero, RETURN_SPEED).SpeedBased().Eased(Ease.InOutSine).WhenComplete(ShowAtHome);
    }

    private void ShowAtHome()
    {
        swimmingFish.GameObject.IsActiveSelf = false;
        _picture.IsEnabled = true;
        _touchArea.IsEnabled = true;
    }
}

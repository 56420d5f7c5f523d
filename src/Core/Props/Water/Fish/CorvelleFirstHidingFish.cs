using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A fish in its hole. Two taps make it blink, the third drives it out; after a swim it comes home.</summary>
public class CorvelleFirstHidingFish : Prop
{
    private const int TAPS = 3;
    private const float BLINKS_FOR = 0.5f; // seconds
    private const float SWIMS_HOME_AT = 2; // units a second

    public float callBackDelay = 30; // seconds
    public bool flipX = true; // the swimming one is drawn facing left
    public Sprite closedEyes = null!;
    public Sprite openedEyes = null!;
    public SwimmingFish swimmingFish = null!; // in its place while it is out
    public AudioClip? blinkSound;
    public AudioClip? leavingSound;

    private AudioController? soundAc;
    private AudioController? leavingSoundAc;
    private Clickable clickable = null!;
    private SpriteRenderer sr = null!;
    private CircleCollider2D cc = null!;
    private int tapIndex;

    protected override void Start()
    {
        leavingSoundAc = this.AllocateHere(leavingSound);
        soundAc = this.AllocateHere(blinkSound);
        clickable = GetComponent<Clickable>()!;
        sr = GetComponent<SpriteRenderer>()!;
        cc = GetComponent<CircleCollider2D>()!;
        WhenTapped(clickable, Clickable_onPointerTap);

        // Its parts come back as they were saved, while it starts afresh.
        sr.Sprite = openedEyes;
        swimmingFish.Transform.LocalPosition = Vector3.Zero;
        BeHome();
    }

    private void Clickable_onPointerTap()
    {
        if (++tapIndex < TAPS)
        {
            StartRoutine(Blink());
            return;
        }
        leavingSoundAc.OrNone()?.Play();
        tapIndex = 0;
        sr.IsEnabled = false;
        cc.IsEnabled = false;
        swimmingFish.GameObject.IsActiveSelf = true;
        swimmingFish.StartSwimming();
        CallLater(nameof(CallBackFish), callBackDelay);
    }

    private IEnumerator Blink()
    {
        soundAc.OrNone()?.Play();
        cc.IsEnabled = false;
        sr.Sprite = closedEyes;
        yield return Wait.Seconds(BLINKS_FOR);
        sr.Sprite = openedEyes;
        cc.IsEnabled = true;
    }

    private void CallBackFish()
    {
        Transform swimmer = swimmingFish.Transform;
        swimmer.GetComponentBelow<SpriteRenderer>()?.FlipX = swimmer.LocalX < 0 == flipX;
        swimmingFish.StopSwimming();
        swimmer.TweenLocalPosition(Vector3.Zero, SWIMS_HOME_AT).SpeedBased().Eased(Ease.InOutSine).WhenComplete(BeHome);
    }

    private void BeHome()
    {
        swimmingFish.GameObject.IsActiveSelf = false;
        sr.IsEnabled = true;
        cc.IsEnabled = true;
    }
}

namespace Framework.Custom;

/// <summary>Sea weed that sways at a press. Then a crab climbs out, takes a walk and hides again.</summary>
public class CorvelleFirstSeaWeed : Prop
{
    private const float SECONDS_A_PICTURE = 0.1f;
    private const float SECONDS_A_LEG = 1;

    // As it sways, and as the crab climbs out.
    public List<Sprite> seaWeedSprites = [];
    public List<Sprite> crabSprites = [];
    public SpriteRenderer crabSR = null!;
    // The crab's walk, in the world; it begins and ends at the first.
    public Vector3 posA;
    public Vector3 posB;
    public Vector3 posC;
    public AudioClip? loopSound;

    private AudioController? ac;
    private SpriteRenderer sr = null!;
    private Work _walk = null!;

    protected override void Start()
    {
        sr = GetComponent<SpriteRenderer>()!;
        ac = this.AllocateLoop(loopSound);
        _walk = new Work(this, AnimateSeaWeed, ComeToRest) { WhenInterrupted = Work.Interruption.BreaksOff };
        WhenPressed(GetComponent<Clickable>(), _walk.Begin);
        ComeToRest(); // it may have been saved half way
    }

    private void ComeToRest()
    {
        ac.OrNone()?.Stop();
        crabSR.Transform.KillTweens();
        crabSR.Transform.Position = posA;
        sr.IsEnabled = true;
        crabSR.IsEnabled = false;
        crabSR.FlipX = false;
        sr.Sprite = seaWeedSprites[0];
        crabSR.Sprite = crabSprites[0];
    }

    private IEnumerator AnimateSeaWeed()
    {
        for (int i = 1; i < seaWeedSprites.Count; i++)
        {
            yield return Wait.Seconds(SECONDS_A_PICTURE);
            sr.Sprite = seaWeedSprites[i];
        }
        yield return AnimateCrab();
        yield return HideCrab();
        yield return ReEnableWeed();
    }

    private IEnumerator AnimateCrab()
    {
        crabSR.IsEnabled = true;
        for (int i = 1; i < crabSprites.Count; i++)
        {
            yield return Wait.Seconds(SECONDS_A_PICTURE);
            crabSR.Sprite = crabSprites[i];
        }
        ac.OrNone()?.Play();
        foreach ((Vector3 stop, bool turnsRound) in new (Vector3, bool)[] { (posB, true), (posC, false), (posA, false) })
        {
            crabSR.Transform.TweenPosition(stop, SECONDS_A_LEG).Eased(Ease.Linear);
            yield return Wait.Seconds(SECONDS_A_LEG);
            crabSR.FlipX = turnsRound;
        }
    }

    private IEnumerator HideCrab()
    {
        ac.OrNone()?.Stop();
        for (int i = crabSprites.Count - 1; i >= 0; i--)
        {
            yield return Wait.Seconds(SECONDS_A_PICTURE);
            crabSR.Sprite = crabSprites[i];
        }
        sr.IsEnabled = true;
        crabSR.IsEnabled = false;
    }

    private IEnumerator ReEnableWeed()
    {
        for (int i = seaWeedSprites.Count - 1; i >= 0; i--)
        {
            sr.Sprite = seaWeedSprites[i];
            yield return Wait.Seconds(SECONDS_A_PICTURE);
        }
    }
}

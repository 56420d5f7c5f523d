namespace Framework.Custom;

/// <summary>
/// Sea weed with a crab in it. When the weed is pressed, it sways, and the crab climbs out, takes a walk and hides again.
/// </summary>
public class CorvelleFirstSeaWeed : Prop
{
    private const float SECONDS_PER_PICTURE = 0.1f;
    private const float SECONDS_PER_STRETCH = 1; // of the crab's walk

    public List<Sprite> seaWeedSprites = []; // from the weed at rest to the weed bent aside
    public List<Sprite> crabSprites = []; // from the hidden crab to the walking crab
    public SpriteRenderer crabSR = null!;

    // The crab walks from A to B, then to C, and back to A. These are positions in the world.
    public Vector3 posA;
    public Vector3 posB;
    public Vector3 posC;

    public AudioClip? loopSound; // heard while the crab walks

    private AudioController? _walkingAudio;
    private SpriteRenderer _weed = null!;
    private Work _show = null!;

    protected override void Start()
    {
        _weed = GetComponent<SpriteRenderer>()!;
        _walkingAudio = this.AllocateLoop(loopSound);
        _show = new Work(this, IE_PlayShow, ComeToRest) { WhenInterrupted = Work.Interruption.BreaksOff };
        WhenPressed(GetComponent<Clickable>(), _show.Begin);
        ComeToRest(); // the pictures may have been saved in the middle of the show
    }

    private void ComeToRest()
    {
        _walkingAudio.OrNone()?.Stop();
        crabSR.Transform.KillTweens();
        crabSR.Transform.Position = posA;
        _weed.IsEnabled = true;
        crabSR.IsEnabled = false;
        crabSR.FlipX = false;
        _weed.Sprite = seaWeedSprites[0];
        crabSR.Sprite = crabSprites[0];
    }

    private IEnumerator IE_PlayShow()
    {
        yield return IE_BendWeed();
        yield return IE_ClimbOut();
        yield return IE_Walk();
        yield return IE_HideCrab();
        yield return IE_StraightenWeed();
    }

    private IEnumerator IE_BendWeed()
    {
        for (int i = 1; i < seaWeedSprites.Count; i++)
        {
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
            _weed.Sprite = seaWeedSprites[i];
        }
    }

    private IEnumerator IE_ClimbOut()
    {
        crabSR.IsEnabled = true;
        for (int i = 1; i < crabSprites.Count; i++)
        {
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
            crabSR.Sprite = crabSprites[i];
        }
    }

    private IEnumerator IE_Walk()
    {
        _walkingAudio.OrNone()?.Play();
        yield return IE_WalkTo(posB);
        crabSR.FlipX = true;
        yield return IE_WalkTo(posC);
        crabSR.FlipX = false;
        yield return IE_WalkTo(posA);
        _walkingAudio.OrNone()?.Stop();
    }

    private IEnumerator IE_WalkTo(Vector3 goal)
    {
        crabSR.Transform.TweenPosition(goal, SECONDS_PER_STRETCH).Eased(Ease.Linear);
        yield return Wait.Seconds(SECONDS_PER_STRETCH);
    }

    private IEnumerator IE_HideCrab()
    {
        for (int i = crabSprites.Count - 1; i >= 0; i--)
        {
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
            crabSR.Sprite = crabSprites[i];
        }
        _weed.IsEnabled = true;
        crabSR.IsEnabled = false;
    }

    private IEnumerator IE_StraightenWeed()
    {
        for (int i = seaWeedSprites.Count - 1; i >= 0; i--)
        {
            _weed.Sprite = seaWeedSprites[i];
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
        }
    }
}

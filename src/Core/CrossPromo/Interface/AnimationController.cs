namespace Framework.Core;

/// <summary>Plays one of several animations by chance at regular intervals, to draw attention to a picture.</summary>
public class AnimationController : Behaviour
{
    public Animator? anim; // set when the component starts
    public string[] idleAnimations = []; // the animator's triggers, one for each animation
    public float animationInterval = 2; // seconds
    public float randomIntervalValue; // seconds
    public bool useSoftIntervalRandomiser; // makes the interval longer or shorter, by up to randomIntervalValue

    protected override void Start()
    {
        anim = GetComponent<Animator>();
        float offset = useSoftIntervalRandomiser ? Chance.Range(-randomIntervalValue, randomIntervalValue) : 0;
        if (anim is null)
        {
            Debug.LogError("No Animator Found!", this);
            return;
        }
        if (idleAnimations.Length == 0) return;
        float interval = animationInterval + offset;
        CallRepeatedly(nameof(ChooseRandomAnimation), first: interval, interval);
    }

    public void ChooseRandomAnimation() => ChooseSpecificAnimation(idleAnimations[Chance.Range(0, idleAnimations.Length)]);

    public void ChooseSpecificAnimation(string trigger) => anim!.SetTrigger(trigger);
}

namespace Framework.Core;

/// <summary>
/// Plays one of several animations by chance at regular intervals, to draw attention to a picture. Each object can have an interval of its
/// own, which is chosen by chance at the start, so that pictures side by side don't move in step.
/// </summary>
public class AnimationController : Behaviour
{
    public Animator? anim; // set when the component starts
    public string[] idleAnimations = []; // the animator's triggers, one for each animation
    public float animationInterval = 2; // seconds
    public float randomIntervalValue; // seconds by which the interval may be longer or shorter
    public bool useSoftIntervalRandomiser; // whether randomIntervalValue has an effect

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

    /// <summary>Plays one of the animations. <see cref="Start"/> has this called again and again by its name.</summary>
    public void ChooseRandomAnimation() => ChooseSpecificAnimation(idleAnimations[Chance.Range(0, idleAnimations.Length)]);

    /// <param name="trigger">The animator's trigger that plays the animation.</param>
    public void ChooseSpecificAnimation(string trigger) => anim!.SetTrigger(trigger);
}

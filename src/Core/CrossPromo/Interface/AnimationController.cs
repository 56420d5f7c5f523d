namespace Framework.Core;

/// <summary>Has its animator do one of several things every now and then.</summary>
public class AnimationController : Behaviour
{
    public Animator? anim;
    public string[] idleAnimations = []; // triggers
    public float animationInterval = 2; // seconds
    public float randomIntervalValue;
    public bool useSoftIntervalRandomiser;

    protected override void Start()
    {
        anim = GetComponent<Animator>();
        float offset = useSoftIntervalRandomiser ? Chance.Range(-randomIntervalValue, randomIntervalValue) : 0;
        if (anim is null) Debug.LogError("No Animator Found!", this);
        else if (idleAnimations.Length > 0)
            CallRepeatedly(nameof(ChooseRandomAnimation), animationInterval + offset, animationInterval + offset);
    }

    public void ChooseRandomAnimation() => ChooseSpecificAnimation(idleAnimations[Chance.Range(0, idleAnimations.Length)]);

    public void ChooseSpecificAnimation(string trigger) => anim!.SetTrigger(trigger);
}

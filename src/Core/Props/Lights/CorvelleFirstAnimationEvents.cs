namespace Framework.Custom;

/// <summary>Turns up to four moments of an animation clip into events that can be wired. It stands beside the animator.</summary>
public class CorvelleFirstAnimationEvents : Behaviour
{
    private const string START = nameof(Event_OnAnimationStart);
    private const string END = nameof(Event_OnAnimationEnd);
    private const string FIRST = nameof(Event_OnIntermediarAnimation_1);
    private const string SECOND = nameof(Event_OnIntermediarAnimation_2);

    [NotSaved] public AnimationClip? anim;
    public FrameworkEvent OnAnimationStart = new();
    public FrameworkEvent OnAnimationEnd = new();
    public FrameworkEvent OnIntermediarAnimation_1 = new();
    public FrameworkEvent OnIntermediarAnimation_2 = new();

    private CorvelleFirstAnimationEvents? corvelleAnimation;

    protected override void Start()
    {
        corvelleAnimation = this;
        SetAnimationEvents();
    }

    public void Event_OnAnimationStart() => OnAnimationStart?.Invoke();

    public void Event_OnIntermediarAnimation_1() => OnIntermediarAnimation_1?.Invoke();

    public void Event_OnIntermediarAnimation_2() => OnIntermediarAnimation_2?.Invoke();

    public void Event_OnAnimationEnd() => OnAnimationEnd?.Invoke();

    private void SetAnimationEvents()
    {
        string[]? methods = anim?.Calls.Count switch
        {
            1 => [START],
            2 => [START, END],
            3 => [START, FIRST, END],
            4 => [START, FIRST, SECOND, END],
            _ => null,
        };
        if (methods is not null) anim!.Calls = [.. anim.Calls.Zip(methods, MakeEventConnection)];
    }

    private ClipCall MakeEventConnection(ClipCall call, string method) =>
        call with { Method = method, Argument = corvelleAnimation };
}

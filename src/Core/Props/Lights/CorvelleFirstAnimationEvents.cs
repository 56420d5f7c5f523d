namespace Framework.Custom;

/// <summary>
/// Raises an event at up to four moments of an animation, so that content can wire sounds and effects to them. The clip says when these
/// moments are. The component has to be on the object that has the animator.
/// </summary>
public class CorvelleFirstAnimationEvents : Behaviour
{
    private const string START = nameof(Event_OnAnimationStart);
    private const string MIDDLE_1 = nameof(Event_OnIntermediarAnimation_1);
    private const string MIDDLE_2 = nameof(Event_OnIntermediarAnimation_2);
    private const string END = nameof(Event_OnAnimationEnd);

    // The clip has to contain one to four calls. Start fills in which method each of them calls, so no other object may have the same clip.
    [NotSaved] public AnimationClip? anim;

    public FrameworkEvent OnAnimationStart = new(); // at the clip's first call
    public FrameworkEvent OnAnimationEnd = new(); // at the clip's last call, if there are at least two
    public FrameworkEvent OnIntermediarAnimation_1 = new(); // at the second of three or four calls
    public FrameworkEvent OnIntermediarAnimation_2 = new(); // at the third of four calls

    protected override void Start() => ConnectCallsOfClip();

    // The clip calls these methods by their names.
    public void Event_OnAnimationStart() => OnAnimationStart?.Invoke();

    public void Event_OnIntermediarAnimation_1() => OnIntermediarAnimation_1?.Invoke();

    public void Event_OnIntermediarAnimation_2() => OnIntermediarAnimation_2?.Invoke();

    public void Event_OnAnimationEnd() => OnAnimationEnd?.Invoke();

    private void ConnectCallsOfClip()
    {
        string[]? methods = anim?.Calls.Count switch
        {
            1 => [START],
            2 => [START, END],
            3 => [START, MIDDLE_1, END],
            4 => [START, MIDDLE_1, MIDDLE_2, END],
            _ => null,
        };
        if (methods is null) return; // there is no clip, or it has no calls or too many
        anim!.Calls = [.. anim.Calls.Zip(methods, (call, method) => call with { Method = method, Argument = this })];
    }
}

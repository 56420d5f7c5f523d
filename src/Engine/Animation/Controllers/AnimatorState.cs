namespace Engine;

/// <summary>A named state of a controller, which plays one clip.</summary>
public sealed class AnimatorState
{
    private readonly AnimatorController _controller;

    internal AnimatorState(AnimatorController controller, string name, AnimationClip clip)
    {
        _controller = controller;
        Name = name;
        Clip = clip;
    }

    public string Name { get; }

    public AnimationClip Clip { get; }

    internal List<AnimatorTransition> Transitions { get; } = [];

    internal int? OffsetParameter { get; private set; }

    /// <summary>Adds a way to another state. Without a condition it is taken when the clip has played once.</summary>
    public AnimatorTransition LeadsTo(AnimatorState next)
    {
        var transition = new AnimatorTransition(_controller, next);
        Transitions.Add(transition);
        return transition;
    }

    /// <summary>Shifts a looping clip's poses by a float parameter (1 is a loop), so that neighbours don't move as one.</summary>
    public AnimatorState OffsetBy(string parameter)
    {
        OffsetParameter = _controller.Declare(parameter, AnimatorParameterKind.Float);
        return this;
    }
}

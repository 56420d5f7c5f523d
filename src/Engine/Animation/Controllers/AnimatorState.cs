namespace Engine;

/// <summary>Something that an animated object can be doing, such as walking or sitting. It plays one animation clip.</summary>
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

    /// <summary>The transitions that lead from this state to others.</summary>
    internal List<AnimatorTransition> Transitions { get; } = [];

    /// <summary>The hash of the parameter that <see cref="OffsetBy"/> has set, or null.</summary>
    internal int? OffsetParameter { get; private set; }

    /// <summary>
    /// Adds a transition to another state. It is taken when the clip has played once, unless conditions are added to it.
    /// </summary>
    public AnimatorTransition LeadsTo(AnimatorState next)
    {
        var transition = new AnimatorTransition(_controller, next);
        Transitions.Add(transition);
        return transition;
    }

    /// <summary>
    /// Shifts the time in a looping clip by a float parameter: 0.5 is half a loop. With different values, neighbours don't move in step.
    /// </summary>
    /// <returns>This state.</returns>
    public AnimatorState OffsetBy(string parameter)
    {
        OffsetParameter = _controller.DeclareParameter(parameter, AnimatorParameterKind.Float);
        return this;
    }
}

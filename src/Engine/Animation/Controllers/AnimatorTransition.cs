namespace Engine;

/// <summary>
/// Leads an animator to another state as soon as all conditions hold. A transition without conditions waits for the end of the present
/// clip. Each method that adds something to a transition returns it, for further calls.
/// </summary>
public sealed class AnimatorTransition
{
    private readonly AnimatorController _controller;
    private readonly List<(int Parameter, Predicate<float> Holds)> _conditions = []; // parameters by the hashes of their names
    private readonly List<int> _triggers = []; // those of the conditions' parameters that are triggers
    private bool _waitsForEnd;

    internal AnimatorTransition(AnimatorController controller, AnimatorState to)
    {
        _controller = controller;
        To = to;
    }

    internal AnimatorState To { get; }

    internal float BlendSeconds { get; private set; }

    internal bool HasTrigger => _triggers.Count > 0;

    /// <summary>Adds the condition that a trigger is set. Taking the transition resets the trigger.</summary>
    public AnimatorTransition OnTrigger(string trigger)
    {
        _triggers.Add(Animator.HashOf(trigger));
        return AddCondition(trigger, AnimatorParameterKind.Trigger, value => value != 0f);
    }

    /// <summary>Adds the condition that a bool parameter is true or, if <paramref name="isSet"/> is false, that it is false.</summary>
    public AnimatorTransition When(string flag, bool isSet = true) =>
        AddCondition(flag, AnimatorParameterKind.Bool, value => (value != 0f) == isSet);

    /// <summary>Adds the condition that a float parameter is greater than a limit.</summary>
    public AnimatorTransition WhenAbove(string number, float limit) =>
        AddCondition(number, AnimatorParameterKind.Float, value => value > limit);

    /// <summary>Adds the condition that the present clip, or a loop of it, has just ended.</summary>
    public AnimatorTransition AtEnd()
    {
        _waitsForEnd = true;
        return this;
    }

    /// <summary>Makes the old pose change gradually into the new clip, instead of at once.</summary>
    public AnimatorTransition Blending(float seconds)
    {
        BlendSeconds = seconds;
        return this;
    }

    /// <summary>Returns whether all conditions hold. If they do, this resets the triggers, and the caller must change the state.</summary>
    /// <param name="isAtEnd">Whether the present clip, or a loop of it, has just ended.</param>
    internal bool TryTake(AnimatorParameters parameters, bool isAtEnd)
    {
        bool needsEnd = _waitsForEnd || _conditions.Count == 0;
        if (needsEnd && !isAtEnd) return false;
        foreach (var (parameter, holds) in _conditions)
        {
            if (!holds(parameters[parameter])) return false;
        }

        foreach (int trigger in _triggers) parameters[trigger] = 0f;
        return true;
    }

    private AnimatorTransition AddCondition(string parameter, AnimatorParameterKind kind, Predicate<float> holds)
    {
        int hash = _controller.DeclareParameter(parameter, kind);
        _conditions.Add((hash, holds));
        return this;
    }
}

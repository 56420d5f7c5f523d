namespace Engine;

/// <summary>A way into a state, taken as soon as all of its conditions hold.</summary>
public sealed class AnimatorTransition
{
    private readonly AnimatorController _controller;
    private readonly List<(int Parameter, Predicate<float> Holds)> _conditions = [];
    private readonly List<int> _triggers = [];
    private bool _waitsForEnd;

    internal AnimatorTransition(AnimatorController controller, AnimatorState to)
    {
        _controller = controller;
        To = to;
    }

    internal AnimatorState To { get; }

    internal float BlendSeconds { get; private set; }

    internal bool HasTrigger => _triggers.Count > 0;

    /// <summary>Needs a trigger to be set, and uses it up.</summary>
    public AnimatorTransition OnTrigger(string trigger)
    {
        _triggers.Add(Animator.HashOf(trigger));
        return Needs(trigger, AnimatorParameterKind.Trigger, value => value != 0f);
    }

    public AnimatorTransition When(string flag, bool isSet = true) =>
        Needs(flag, AnimatorParameterKind.Bool, value => (value != 0f) == isSet);

    public AnimatorTransition WhenAbove(string number, float limit) =>
        Needs(number, AnimatorParameterKind.Float, value => value > limit);

    /// <summary>Also waits for the clip, or the loop of it that is playing, to end.</summary>
    public AnimatorTransition AtEnd()
    {
        _waitsForEnd = true;
        return this;
    }

    /// <summary>Glides from the old pose into the new clip instead of jumping.</summary>
    public AnimatorTransition Blending(float seconds)
    {
        BlendSeconds = seconds;
        return this;
    }

    /// <summary>Whether it is open; if so, its triggers are used up.</summary>
    internal bool TryTake(AnimatorParameters parameters, bool isAtEnd)
    {
        if ((_waitsForEnd || _conditions.Count == 0) && !isAtEnd) return false;
        foreach (var (parameter, holds) in _conditions)
            if (!holds(parameters[parameter])) return false;

        foreach (int trigger in _triggers) parameters[trigger] = 0f;
        return true;
    }

    private AnimatorTransition Needs(string parameter, AnimatorParameterKind kind, Predicate<float> holds)
    {
        _conditions.Add((_controller.Declare(parameter, kind), holds));
        return this;
    }
}
